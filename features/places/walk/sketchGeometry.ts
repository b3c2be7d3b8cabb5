import { clamp } from "@/core/numbers"
import {
  CAMPUS_VIEWBOX_HEIGHT,
  type CampusMapPoint,
  type CampusMapVariant,
  type CampusMapViewport,
  campusMapPointForVariant,
  WHOLE_MAP,
} from "@/features/campusMap/mapSpace"
import { walkStopPoint } from "@/features/campusMap/walkStops"
import { LAYOUT_HEIGHT, routeCampus, type WalkRoute } from "./walkRoute"

/** In map units: what a stop keeps from the map's edge, and the view from the outermost stops. */
const EDGE = 3.5
const MARGIN = 14

export type SketchNode = CampusMapPoint & { label: string }

/** A route's stops in the units of the shown art. */
export function placeStops(route: WalkRoute, variant: CampusMapVariant): SketchNode[] {
  const campus = routeCampus(route)
  return route.stops.map((label, index) => {
    const { x = 0, y = 0 } = route.points[index] ?? {}
    const schematic = { x, y: (y * CAMPUS_VIEWBOX_HEIGHT) / LAYOUT_HEIGHT }
    const point = campusMapPointForVariant(campus, walkStopPoint(campus, label, schematic), variant)
    return {
      label,
      x: clamp(point.x, EDGE, WHOLE_MAP.width - EDGE),
      y: clamp(point.y, EDGE, WHOLE_MAP.height - EDGE),
    }
  })
}

function spanOf(values: readonly number[]) {
  const [least, most] = [Math.min(...values), Math.max(...values)]
  return { middle: (least + most) / 2, length: most - least + 2 * MARGIN }
}

/** The part of the map around some points. It takes the same share of width and height, so the art keeps its shape. */
export function viewAround(points: readonly CampusMapPoint[]): CampusMapViewport {
  const across = spanOf(points.map(({ x }) => x))
  const down = spanOf(points.map(({ y }) => y))
  const share = Math.min(1, Math.max(across.length / WHOLE_MAP.width, down.length / WHOLE_MAP.height))
  const width = WHOLE_MAP.width * share
  const height = WHOLE_MAP.height * share
  return {
    x: clamp(across.middle - width / 2, 0, WHOLE_MAP.width - width),
    y: clamp(down.middle - height / 2, 0, WHOLE_MAP.height - height),
    width,
    height,
  }
}
