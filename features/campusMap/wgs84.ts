import type { SchoolCode } from "@/core/campuses"
import { CAMPUS_VIEWBOX_HEIGHT, type CampusMapPoint, ZUR_ILLUSTRATED_TRANSFORM } from "./mapSpace"

/** The south, west, north and east edges of the illustrated ZUR art and of the DOD art, in degrees. */
const CAMPUS_WGS84_BOX = {
  ZUR: { lat0: 39.989, lng0: 116.3085, lat1: 40.0125, lng1: 116.336 },
  DOD: { lat0: 39.9845, lng0: 116.292, lat1: 40.0025, lng1: 116.3225 },
} as const satisfies Record<SchoolCode, object>

/** How far off the art a position may lie, in map units. */
const MARGIN = 3

/** A position in the frame of a main campus's official art; null for one that is no number or lies off the art. */
export function campusMapPointFromWgs84(campus: SchoolCode, lat: number, lng: number): CampusMapPoint | null {
  if (!Number.isFinite(lat) || !Number.isFinite(lng)) return null
  const { lat0, lng0, lat1, lng1 } = CAMPUS_WGS84_BOX[campus]
  const x = ((lng - lng0) / (lng1 - lng0)) * 100
  const y = ((lat1 - lat) / (lat1 - lat0)) * CAMPUS_VIEWBOX_HEIGHT
  const { xScale, xOffset, yOffset } = ZUR_ILLUSTRATED_TRANSFORM
  const point = campus === "ZUR" ? { x: x * xScale + xOffset, y: y + yOffset } : { x, y }
  return isNear(point.x, 100) && isNear(point.y, CAMPUS_VIEWBOX_HEIGHT) ? point : null
}

const isNear = (value: number, length: number) => value >= -MARGIN && value <= length + MARGIN
