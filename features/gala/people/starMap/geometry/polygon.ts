/*
 * Answers geometric questions about closed polygons given as vertex lists, where the last vertex
 * joins the first without being repeated. Containment and edge distance both walk the same list of
 * edges, and the search for the deepest point combines them over a grid laid on the bounding box.
 * Nothing here keeps state.
 */
import { clamp } from "@/core/numbers"
import type { StarPoint } from "./numbers"

export type Vertex = readonly [x: number, y: number]
export type Polygon = readonly Vertex[]
export type StarBox = StarPoint & { w: number; h: number }

const DEEPEST_GRID = 28

/** Each vertex with the one before it, the closing edge first. */
const edgesOf = (polygon: Polygon) => polygon.map((to, index) => [polygon.at(index - 1) ?? to, to] as const)

/** By the even-odd rule. */
export function galaPointInPolygon(x: number, y: number, polygon: Polygon): boolean {
  // An edge counts when its ends lie on different sides of the height y and it crosses that height
  // right of x. A horizontal edge never passes the first test, so the division by yj - yi cannot
  // meet zero.
  const crossed = edgesOf(polygon).filter(
    ([[xj, yj], [xi, yi]]) => yi > y !== yj > y && x < xi + ((y - yi) * (xj - xi)) / (yj - yi),
  )
  return crossed.length % 2 === 1
}

export function galaDistToPolygonEdge(x: number, y: number, polygon: Polygon): number {
  const distances = edgesOf(polygon).map(([[ax, ay], [bx, by]]) => {
    const [dx, dy] = [bx - ax, by - ay]
    // Clamping to 0..1 keeps the nearest point on the edge and not on its extension. Two equal
    // neighbouring vertices give a length of 0; the 1 then makes this the distance to that vertex.
    const along = clamp(((x - ax) * dx + (y - ay) * dy) / (dx * dx + dy * dy || 1), 0, 1)
    return Math.hypot(x - ax - along * dx, y - ay - along * dy)
  })
  return Math.min(...distances)
}

export function boundsOf(polygon: Polygon): StarBox {
  const xs = polygon.map(([x]) => x)
  const ys = polygon.map(([, y]) => y)
  const [x, y] = [Math.min(...xs), Math.min(...ys)]
  return { x, y, w: Math.max(...xs) - x, h: Math.max(...ys) - y }
}

/** The point of a grid over the polygon that lies farthest inside it. */
export function deepestPoint(polygon: Polygon): StarPoint {
  const box = boundsOf(polygon)
  // Depth -1 lets any inside point win, even one on an edge with depth 0. If no grid point falls
  // inside, as with a very thin shape, the middle of the box is returned.
  let best = { x: box.x + box.w / 2, y: box.y + box.h / 2, depth: -1 }
  for (let column = 0; column < DEEPEST_GRID; column++) {
    for (let row = 0; row < DEEPEST_GRID; row++) {
      const x = box.x + ((column + 0.5) / DEEPEST_GRID) * box.w
      const y = box.y + ((row + 0.5) / DEEPEST_GRID) * box.h
      if (!galaPointInPolygon(x, y, polygon)) continue
      const depth = galaDistToPolygonEdge(x, y, polygon)
      if (depth > best.depth) best = { x, y, depth }
    }
  }
  return { x: best.x, y: best.y }
}

/** How far the polygon reaches from a point in a direction. */
export const extentAlong = (polygon: Polygon, from: StarPoint, direction: StarPoint): number =>
  Math.max(...polygon.map(([x, y]) => (x - from.x) * direction.x + (y - from.y) * direction.y))
