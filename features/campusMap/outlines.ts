// For a map drawn without art: the zones as polygons.
import { CAMPUS_IDS, type CampusId, type SchoolCode } from "@/core/campuses"
import type { CampusMapViewport } from "./mapSpace"
import { ZONE_GEOMETRY, zoneArea } from "./zoneGeometry"

/**
 * Gives the corners as x, y pairs in order round the shape, from the top left and clockwise on the
 * screen.
 */
type Outline = (area: CampusMapViewport) => number[][]

const rectangle: Outline = ({ x, y, width, height }) => [
  [x, y],
  [x + width, y],
  [x + width, y + height],
  [x, y + height],
]

/**
 * Cuts the box in by one or two units. With x 23, y 28.5, width 36 and height 14.5, right is 59,
 * bottom 43 and the middle 41, 35.75, so the corners run from 24,29.5 to 24,35.75.
 */
const octagon: Outline = ({ x: left, y: top, width, height }) => {
  const [right, bottom, middleX, middleY] = [left + width, top + height, left + width / 2, top + height / 2]
  return [
    [left + 1, top + 1],
    [middleX, top + 1],
    [right - 1, top + 2],
    [right - 1, middleY],
    [right - 2, bottom - 1],
    [middleX, bottom - 1],
    [left + 2, bottom - 1],
    [left + 1, middleY],
  ]
}

/** Each as the `points` of an SVG polygon, in map units. */
type PolygonsByZone = Record<string, string>

/**
 * Joining turns each inner pair into text with a comma: [[10, 7], [46, 7]] becomes "10,7 46,7".
 */
const polygons = (campus: CampusId, outline: Outline): PolygonsByZone =>
  Object.fromEntries(
    Object.entries(ZONE_GEOMETRY[campus]).map(([id, box]) => [id, outline(zoneArea(box)).join(" ")]),
  )

const OSM_ZONE_POLYS: Record<SchoolCode, PolygonsByZone> = {
  ZUR: polygons("ZUR", octagon),
  DOD: polygons("DOD", octagon),
}

/**
 * The octagons come last to replace the rectangles made for the same two campuses.
 */
export const ZONE_POLYS = {
  ...Object.fromEntries(CAMPUS_IDS.map((campus) => [campus, polygons(campus, rectangle)])),
  ...OSM_ZONE_POLYS,
} as Record<CampusId, PolygonsByZone>
