import type { CampusId } from "@/core/campuses"

export const CAMPUS_VIEWBOX_HEIGHT = 62
/** @public No screen calls this yet. */
export const CAMPUS_VIEWBOX = `0 0 100 ${CAMPUS_VIEWBOX_HEIGHT}`

/**
 * x runs from 0 to 100 across the art and y from 0 to 62 down it, whatever the art's shape, so a unit across and a
 * unit down differ in length. North is up.
 */
export type CampusMapPoint = Readonly<{ x: number; y: number }>

/** A rectangle in map units, such as the part of a map that a box shows. */
export type CampusMapViewport = Readonly<{ x: number; y: number; width: number; height: number }>
export const WHOLE_MAP: CampusMapViewport = { x: 0, y: 0, width: 100, height: CAMPUS_VIEWBOX_HEIGHT }

/** Only the ZUR main campus has two arts. Every stored point is in the frame of the official one. */
export type CampusMapVariant = "official" | "illustrated"

export const isIllustratedZur = (campus: CampusId, variant: CampusMapVariant) =>
  campus === "ZUR" && variant === "illustrated"

/** Width ÷ height of each art. */
export const CAMPUS_ASPECT: Record<CampusId, number> = {
  ZUR: 0.875,
  ZUR_SIGS: 4 / 3,
  DOD: 1.298,
  DOD_MEDICAL: 2304 / 1669,
  DOD_CHANGPING_NEW: 32 / 21,
  DOD_CHANGPING: 4 / 3,
  DOD_DAXING: 4 / 3,
  DOD_SHENZHEN: 2304 / 1339,
}

export const campusMapAspect = (campus: CampusId, variant: CampusMapVariant = "official"): number =>
  isIllustratedZur(campus, variant) ? 320 / 357 : CAMPUS_ASPECT[campus]

/** Where the illustrated ZUR art lies in the frame of the official one. */
export const ZUR_ILLUSTRATED_TRANSFORM = { xScale: 0.8, xOffset: 14, yOffset: 3.2 } as const

export function campusMapPointForVariant(
  campus: CampusId,
  point: CampusMapPoint,
  variant: CampusMapVariant = "official",
): CampusMapPoint {
  if (!isIllustratedZur(campus, variant)) return point
  const { xScale, xOffset, yOffset } = ZUR_ILLUSTRATED_TRANSFORM
  return { x: (point.x - xOffset) / xScale, y: point.y - yOffset }
}

/** Where a point of the shown art lies in a box that shows the viewport, as a style. Nothing is clamped. */
export const placeInViewport = ({ x, y }: CampusMapPoint, viewport = WHOLE_MAP) =>
  ({
    left: `${((x - viewport.x) / viewport.width) * 100}%`,
    top: `${((y - viewport.y) / viewport.height) * 100}%`,
  }) as const

/** The same for a rectangle. */
export const spanInViewport = (area: CampusMapViewport, viewport = WHOLE_MAP) =>
  ({
    ...placeInViewport(area, viewport),
    width: `${(area.width / viewport.width) * 100}%`,
    height: `${(area.height / viewport.height) * 100}%`,
  }) as const
