/*
 * Lists the landmarks that a campus map names. Their points are spread in from the walk stops, so
 * moving a stop there moves its landmark too. CampusMapLayers writes the label at the bare point,
 * while CampusLandmarkOverlay first converts the point to the shown art, then shifts the label by
 * its offsets.
 */
import type { CampusId } from "@/core/campuses"
import type { CampusMapPoint } from "../mapSpace"
import { OSM_WALK_STOP_COORDS } from "../walkStops"

export type CampusLandmark = CampusMapPoint & {
  label: string
  /** One character for the kind of place. */
  kind: string
  /** In layout points, from the label's place under its dot. */
  labelOffsetX?: number
  /**
   * Negative moves the label up, positive down.
   */
  labelOffsetY?: number
  /** False for a label without a dot. */
  marker?: boolean
}

/**
 * The stops' names are literal keys, so a misspelt one below does not compile.
 */
const { ZUR, DOD } = OSM_WALK_STOP_COORDS

/**
 * Labels serve as React keys, so they must differ within a campus, but they need not equal the
 * stop's name. 湖心岛亭 and 未名湖 share the point 36.5, 32.1: only the first has a dot, and their
 * offsets push the labels to opposite sides.
 */
export const CAMPUS_LANDMARKS: Record<CampusId, readonly CampusLandmark[]> = {
  ZUR: [
    { ...ZUR.图书馆老馆, label: "图书馆老馆", kind: "馆", labelOffsetX: -39, labelOffsetY: -24 },
    { ...ZUR.水木zu, label: "水木zu", kind: "亭", labelOffsetX: -39, labelOffsetY: 5 },
    { ...ZUR.大礼堂, label: "大礼堂", kind: "堂", labelOffsetX: 24, labelOffsetY: -19 },
    { ...ZUR.zu学堂, label: "zu学堂", kind: "堂", labelOffsetX: 30, labelOffsetY: -13 },
    { ...ZUR.日晷草坪, label: "日晷", kind: "晷", labelOffsetX: -38, labelOffsetY: 1 },
    { ...ZUR.二校门, label: "二校门", kind: "门", labelOffsetX: -36, labelOffsetY: 8 },
    { ...ZUR.新zu学堂, label: "新zu学堂", kind: "堂", labelOffsetX: 0, labelOffsetY: -25 },
    { ...ZUR.主楼, label: "主楼", kind: "楼", labelOffsetX: 18, labelOffsetY: -9 },
  ],
  DOD: [
    { ...DOD.西门, label: "西门", kind: "门", labelOffsetX: -25, labelOffsetY: 5 },
    { ...DOD.静园, label: "静园", kind: "园", labelOffsetX: -31, labelOffsetY: 7 },
    { ...DOD.百年纪念讲堂, label: "百年纪念讲堂", kind: "堂", labelOffsetX: 20, labelOffsetY: 7 },
    { ...DOD.钟亭, label: "钟亭", kind: "亭", labelOffsetX: -28, labelOffsetY: -25 },
    { ...DOD.湖心岛视角, label: "湖心岛亭", kind: "亭", labelOffsetX: 27, labelOffsetY: -26 },
    { ...DOD.博雅塔, label: "博雅塔", kind: "塔", labelOffsetX: 25, labelOffsetY: -10 },
    { ...DOD.图书馆, label: "图书馆", kind: "图", labelOffsetX: 26, labelOffsetY: 5 },
    { ...DOD.未名湖, label: "未名湖", kind: "湖", labelOffsetX: -32, labelOffsetY: 15, marker: false },
  ],
  ZUR_SIGS: [],
  DOD_MEDICAL: [],
  DOD_CHANGPING_NEW: [],
  DOD_CHANGPING: [],
  DOD_DAXING: [],
  DOD_SHENZHEN: [],
}
