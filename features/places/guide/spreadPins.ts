import type { CampusId } from "@/core/campuses"
import {
  CAMPUS_VIEWBOX_HEIGHT,
  type CampusMapPoint,
  type CampusMapVariant,
  campusMapAspect,
  campusMapPointForVariant,
} from "@/features/campusMap/mapSpace"
import { spreadNodes } from "./spreadNodes"

type ShownMap = {
  campus: CampusId
  variant: CampusMapVariant
  /** In pixels; 0 while it isn't known. */
  width: number
}

/** Gives each pin the pixels (`ox`, `oy`) by which it steps aside, so that none covers another on this map. */
export function spreadPins<Pin extends { point: CampusMapPoint }>(
  pins: readonly Pin[],
  distance: number,
  { campus, variant, width }: ShownMap,
) {
  const height = width / campusMapAspect(campus, variant)
  const inPixels = pins.map((pin) => {
    const { x, y } = campusMapPointForVariant(campus, pin.point, variant)
    return { ...pin, x: (x / 100) * width, y: (y / CAMPUS_VIEWBOX_HEIGHT) * height }
  })
  return spreadNodes(inPixels, width > 0 ? distance : 0)
}
