import type { CampusId } from "@/core/campuses"
import { CAMPUS_ASPECT, CAMPUS_VIEWBOX_HEIGHT, type CampusMapPoint } from "@/features/campusMap/mapSpace"
import type { Point } from "../svg"
import type { FieldKind } from "./fields"
import type { Plot } from "./geometry"
import type { HouseKind } from "./houses"
import type { TreeKind } from "./nature"
import { SIGHTS, type SightKind } from "./sights"

/** Every map is drawn on a sheet this wide, and as high as its aspect makes it. */
export const SHEET_WIDTH = 1000

export const onSheet = ({ x, y }: CampusMapPoint, aspect: number): Point => [
  (x / 100) * SHEET_WIDTH,
  ((y / CAMPUS_VIEWBOX_HEIGHT) * SHEET_WIDTH) / aspect,
]

export const offSheet = ([x, y]: Point, campus: CampusId): CampusMapPoint => ({
  x: (x / SHEET_WIDTH) * 100,
  y: (y / SHEET_WIDTH) * CAMPUS_ASPECT[campus] * CAMPUS_VIEWBOX_HEIGHT,
})

export type Placed<Kind> = Plot & { kind: Kind }

/**
 * What the app's tables don't say about a campus, on the sheet of its official art. Lines and outlines are written as
 * "x,y x,y …". The houses under pins and the paths of the walks are added from the tables.
 */
export type Geography = {
  campus: CampusId
  /** How large houses, trees and roads are drawn: a small campus is seen from closer by. */
  scale: number
  /** What lies within the walls. */
  grounds: string[]
  /** The town's roads, outside the walls. */
  streets: string[]
  roads: string[]
  /** Footpaths that no walk gives. */
  paths?: string[]
  rivers?: string[]
  lakes?: string[]
  islands?: string[]
  bridges?: string[]
  /** Where trees stand close and no house is added. */
  parks?: string[]
  /** Filled with houses of these kinds, as far as there is room. */
  quarters: [outline: string, ...kinds: HouseKind[]][]
  houses?: Placed<HouseKind>[]
  sights: Placed<SightKind>[]
  fields: Placed<FieldKind>[]
  /** A kind that is named twice is twice as common. */
  trees: [TreeKind, ...TreeKind[]]
  hills?: string
  boats?: string
  compass: Point
  /** Where the ship's penguins look on. */
  visitors?: Point
}

export const plot = <Kind>(kind: Kind, at: Point, width: number, height: number): Placed<Kind> => ({
  kind,
  at,
  width,
  height,
})

/** A sight that stands just behind the point, so that a landmark's dot lies on its doorstep. */
export function sight(kind: SightKind, [x, y]: Point, scale = 1): Placed<SightKind> {
  const { width, height } = SIGHTS[kind]
  return plot(kind, [x, y + 4 - (height * scale) / 2], width * scale, height * scale)
}
