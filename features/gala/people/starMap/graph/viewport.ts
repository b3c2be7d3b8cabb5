import { clamp } from "@/core/numbers"
import { pointDistance, type StarPoint } from "../geometry/numbers"
import { GALA_RELATIONSHIP_VIEW, type GalaChainNode } from "../geometry/orbits"

/** A point p of the drawing shows at p × scale + (x, y), all in view units. */
export type GraphViewport = StarPoint & { scale: number }

export const WHOLE_VIEW: GraphViewport = { x: 0, y: 0, scale: 1 }
export const STAR_MAP_ZOOM = { least: 0.68, most: 2.4, out: 0.82, in: 1.22 }
/** In pixels: the size of a star's target, and how near to it a drag must begin to move it. */
export const HIT_SIZE = 44

const VIEW_CENTRE = { x: GALA_RELATIONSHIP_VIEW.width / 2, y: GALA_RELATIONSHIP_VIEW.height / 2 }

export const clampScale = (scale: number): number => clamp(scale, STAR_MAP_ZOOM.least, STAR_MAP_ZOOM.most)

export const shiftedPoint = <Place extends StarPoint>(place: Place, by: StarPoint): Place => ({
  ...place,
  x: place.x + by.x,
  y: place.y + by.y,
})

export const scaledPoint = ({ x, y }: StarPoint, factor: number): StarPoint => ({
  x: x * factor,
  y: y * factor,
})

/** Where a point of the drawing shows. */
export const shownAt = (point: StarPoint, viewport: GraphViewport): StarPoint =>
  shiftedPoint(scaledPoint(point, viewport.scale), viewport)

/** Zooms so that what shows at `about` stays there. */
export function changeZoom(viewport: GraphViewport, factor: number, about = VIEW_CENTRE): GraphViewport {
  const scale = clampScale(viewport.scale * factor)
  const growth = scale / viewport.scale
  return { scale, x: about.x - (about.x - viewport.x) * growth, y: about.y - (about.y - viewport.y) * growth }
}

/** The star that shows nearest to a point, if any is within reach; the earlier of two equally near. */
export function chainNodeAt(
  point: StarPoint,
  reach: number,
  nodes: readonly GalaChainNode[],
  viewport: GraphViewport,
) {
  const gap = (node: GalaChainNode) => pointDistance(shownAt(node, viewport), point)
  return nodes.filter((node) => gap(node) <= reach).sort((a, b) => gap(a) - gap(b))[0]
}
