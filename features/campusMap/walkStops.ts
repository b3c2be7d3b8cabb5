/*
 * Keeps the map points of the main campuses' walk stops and finds one by campus and name. The one
 * table is exported under two types: OSM_WALK_STOP_COORDS keeps the stops' literal names, so the
 * compiler checks code that names a stop, as the landmarks do, while WALK_STOP_COORDS accepts any
 * string, which walkStopPoint needs. Names that share a point repeat its numbers, so a correction
 * has to be made under each of them, as for 未名湖北岸 and 北岸. The illustrated ZUR art needs the points
 * converted by campusMapPointForVariant first.
 */
import type { CampusId, SchoolCode } from "@/core/campuses"
import { ownValue } from "@/core/ownValue"
import type { CampusMapPoint } from "./mapSpace"

/** The named stops of the main campuses' walks. Some names share a point: a place and its outer side. */
export const OSM_WALK_STOP_COORDS = {
  ZUR: {
    西门: { x: 14, y: 38.5 },
    西院: { x: 20.4, y: 37.2 },
    二校门: { x: 44.2, y: 37.1 },
    日晷草坪: { x: 44.8, y: 33.2 },
    大礼堂: { x: 44.8, y: 30.1 },
    zu学堂: { x: 47.9, y: 33 },
    学堂路: { x: 52.9, y: 33.5 },
    学堂路口: { x: 52.9, y: 33.5 },
    东主楼: { x: 69.4, y: 34.7 },
    主楼: { x: 70, y: 35.3 },
    主楼广场: { x: 70, y: 36.3 },
    新zu学堂: { x: 57.5, y: 35.1 },
    音乐厅: { x: 54.3, y: 34.5 },
    校史馆: { x: 56.8, y: 34.2 },
    图书馆老馆: { x: 46, y: 26.5 },
    北馆外侧: { x: 40.5, y: 25 },
    荷塘: { x: 37.2, y: 30.6 },
    荷塘南岸: { x: 37.2, y: 31.1 },
    荷塘北岸: { x: 37.2, y: 30.1 },
    水木zu: { x: 37.5, y: 29.5 },
    近春园: { x: 29.4, y: 34.3 },
    近春园入口: { x: 27.6, y: 34.3 },
    近春园出口: { x: 30.8, y: 33.2 },
    古月堂: { x: 35.4, y: 33 },
    古月堂外侧: { x: 35.4, y: 33 },
    工字厅外圈: { x: 38.3, y: 31.6 },
    西操: { x: 37.9, y: 24.7 },
    西操外侧: { x: 37.9, y: 24.7 },
    西体育馆: { x: 33.6, y: 24.6 },
    艺教楼: { x: 33.7, y: 28.5 },
    东操: { x: 72.2, y: 24.2 },
    东操外侧: { x: 72.2, y: 24.2 },
    紫荆操场: { x: 63.5, y: 12.3 },
    紫荆生活区: { x: 58.7, y: 10.3 },
  },
  DOD: {
    西门: { x: 21.3, y: 34.4 },
    办公楼: { x: 27.6, y: 31.6 },
    华表: { x: 24.5, y: 32 },
    静园: { x: 33, y: 41.6 },
    静园草坪: { x: 34, y: 40.6 },
    燕南园外侧: { x: 34.8, y: 48.5 },
    三角地: { x: 40.5, y: 49.9 },
    百年纪念讲堂: { x: 41, y: 47.7 },
    图书馆: { x: 37.3, y: 37.8 },
    图书馆前: { x: 37.3, y: 39.5 },
    图书馆前广场: { x: 37.3, y: 39.5 },
    图书馆南侧: { x: 37.3, y: 39.9 },
    图书馆北侧: { x: 37.3, y: 35.7 },
    未名湖: { x: 36.5, y: 32.1 },
    未名湖南岸: { x: 36.5, y: 36.1 },
    未名湖北岸: { x: 36.5, y: 28.1 },
    北岸: { x: 36.5, y: 28.1 },
    博雅塔: { x: 45.2, y: 34 },
    博雅塔外侧: { x: 45.2, y: 34 },
    博雅塔视角: { x: 47.2, y: 32.6 },
    塔影: { x: 47.2, y: 32.6 },
    湖心岛视角: { x: 36.5, y: 32.1 },
    钟亭: { x: 40.3, y: 24.1 },
    钟亭附近: { x: 40.3, y: 24.1 },
    朗润园: { x: 44.5, y: 15.2 },
    朗润园公共道路: { x: 44.5, y: 15.2 },
    镜春园: { x: 38.4, y: 21.5 },
    镜春园外侧: { x: 38.4, y: 21.5 },
    勺园: { x: 25.3, y: 43.5 },
    勺园水面外侧: { x: 25.9, y: 42.1 },
    体育馆: { x: 56, y: 52.2 },
    体育馆外侧: { x: 56, y: 52.2 },
    五四场: { x: 49.6, y: 55.8 },
    五四场外圈: { x: 49.6, y: 55.8 },
    东部教学区: { x: 57.4, y: 44.8 },
    东门: { x: 57.7, y: 40.3 },
  },
} as const satisfies Record<SchoolCode, Record<string, CampusMapPoint>>

/**
 * The same points, for a stop whose name may be any text.
 * @alias
 */
export const WALK_STOP_COORDS: Record<SchoolCode, Record<string, CampusMapPoint>> = OSM_WALK_STOP_COORDS

/** The other campuses' stops have no points of their own, even where a name is the same. */
export function walkStopPoint(campus: CampusId, stop: string, fallback: CampusMapPoint): CampusMapPoint {
  // This also narrows campus to the table's two keys, without which the index below would not
  // compile. The campus matters as much as the name: 西门 is at 14, 38.5 on ZUR and at 21.3, 34.4 on
  // DOD.
  if (campus !== "ZUR" && campus !== "DOD") return fallback
  // A stop that the campus lacks, such as 荷塘 on DOD, gives the caller's own fallback object, not a
  // copy.
  return ownValue(WALK_STOP_COORDS[campus], stop) ?? fallback
}
