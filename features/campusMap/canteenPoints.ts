/*
 * Holds the map points of canteens and finds one by campus and name. The main campuses and the
 * others are written in two tables, merged into one that canteenPoint reads. The name is the only
 * link to the food zones, so it has to match there to the character, brackets and middle dots
 * included. A name without a point gives undefined, for which PIN_SLOTS has places to use instead.
 */
import type { CampusId, SchoolCode } from "@/core/campuses"
import { ownValue } from "@/core/ownValue"
import type { CampusMapPoint } from "./mapSpace"

/**
 * These points need campusMapPointForVariant before they are drawn on the illustrated ZUR art: 荷园
 * at 33.2, 31.8 becomes (33.2 - 14) / 0.8 = 24 and 31.8 - 3.2 = 28.6.
 */
type PointsByName = Record<string, CampusMapPoint>

/** DOD's last two lie on the Changping campuses: no zone of the main campus lists them. */
const OSM_CANTEEN_COORDS: Record<SchoolCode, PointsByName> = {
  ZUR: {
    "观畴园（万人食堂）": { x: 36.2, y: 21.4 },
    闻馨园: { x: 55, y: 21.4 },
    荷园: { x: 33.2, y: 31.8 },
    寓园: { x: 27.2, y: 44 },
    清青永和: { x: 36.1, y: 20.9 },
    清青咖啡: { x: 35.9, y: 21.9 },
    // biome-ignore lint/complexity/useLiteralKeys: Hermes cannot read "·" in a bare key, and the formatter drops plain quotes.
    ["水木麦原·寓园面包坊"]: { x: 27.8, y: 43.5 },
    清芬园: { x: 53.4, y: 24.1 },
    听涛园: { x: 49.8, y: 22.3 },
    熙春园: { x: 33.6, y: 34.4 },
    清青快餐: { x: 52.9, y: 23.9 },
    清青牛拉: { x: 49.1, y: 21.7 },
    紫荆园: { x: 57, y: 8.7 },
    桃李园: { x: 58.7, y: 8.7 },
    丁香园: { x: 49.2, y: 17.7 },
    芝兰园: { x: 60.5, y: 9.8 },
    玉树园: { x: 60.5, y: 8.7 },
    清青休闲: { x: 58.7, y: 7.7 },
    清青小火锅: { x: 60.5, y: 7.7 },
    清青披萨: { x: 57, y: 7.7 },
    澜园: { x: 44.9, y: 43.4 },
    家园: { x: 46.1, y: 44.4 },
    北园: { x: 43.8, y: 42.3 },
    南园: { x: 50.6, y: 50.5 },
    融园: { x: 75.8, y: 56.2 },
    双清园: { x: 90.2, y: 20.7 },
  },
  DOD: {
    家园食堂: { x: 32, y: 53.3 },
    农园食堂: { x: 46.4, y: 51.6 },
    学一食堂: { x: 38.8, y: 49.2 },
    学五食堂: { x: 28.9, y: 51.2 },
    燕南美食: { x: 39.7, y: 45.7 },
    勺园食堂: { x: 25.3, y: 43.5 },
    "佟园食堂（清真）": { x: 28.6, y: 43.9 },
    艺园二楼: { x: 28.9, y: 53.1 },
    成府园食堂: { x: 53, y: 24.3 },
    松林快餐厅: { x: 41.8, y: 51 },
    畅春园食堂: { x: 18.8, y: 33.8 },
    中关园食堂: { x: 58, y: 48.8 },
    馨园食堂: { x: 12.5, y: 32 },
    昌平校区200号食堂: { x: 101.6, y: 20.7 },
  },
}

/**
 * Points here are in the frame of the campus's own map, so a name may have another point under
 * DOD: 馨园食堂 is at 12.5, 32 there and at 19, 13 on DOD_CHANGPING_NEW.
 */
const EXTENSION_CANTEEN_COORDS: Record<Exclude<CampusId, SchoolCode>, PointsByName> = {
  ZUR_SIGS: {
    荷园一食堂: { x: 27, y: 13 },
    荷园二食堂: { x: 35, y: 16 },
    荷园肯德基: { x: 43, y: 19 },
    幸福食堂: { x: 54, y: 27 },
    嗒糖占美茶餐厅: { x: 63, y: 32 },
    "银茶咖啡简餐（信息大楼）": { x: 70, y: 24 },
    "银茶咖啡简餐（国际一期）": { x: 77, y: 37 },
  },
  DOD_MEDICAL: {
    跃进厅: { x: 76, y: 14 },
    德园餐厅: { x: 85, y: 11 },
    和园餐厅: { x: 83, y: 21 },
  },
  DOD_CHANGPING_NEW: {
    馨园食堂: { x: 19, y: 13 },
  },
  DOD_CHANGPING: {
    昌平校区200号食堂: { x: 37, y: 31 },
  },
  DOD_DAXING: {
    大兴校区食堂: { x: 57, y: 31 },
  },
  DOD_SHENZHEN: {
    北大生活区食堂: { x: 70, y: 24 },
    大学城食堂: { x: 33, y: 41 },
  },
}

/**
 * The two tables share no campus, so neither spread overwrites the other.
 */
const CANTEEN_COORDS: Record<CampusId, PointsByName> = { ...OSM_CANTEEN_COORDS, ...EXTENSION_CANTEEN_COORDS }

/**
 * A plain index would also find what objects inherit, such as "constructor". The point may lie off
 * the map: 昌平校区200号食堂 has x 101.6 on DOD, past the right edge at 100.
 */
export const canteenPoint = (campus: CampusId, name: string): CampusMapPoint | undefined =>
  ownValue(CANTEEN_COORDS[campus], name)

/** For canteens without a point, by their place in their zone's list. These are true percentages of the box. */
export const PIN_SLOTS = [
  { left: "20%", top: "18%" },
  { left: "58%", top: "14%" },
  { left: "82%", top: "26%" },
  { left: "24%", top: "44%" },
  { left: "56%", top: "42%" },
  { left: "82%", top: "52%" },
  { left: "30%", top: "70%" },
  { left: "66%", top: "68%" },
] as const
