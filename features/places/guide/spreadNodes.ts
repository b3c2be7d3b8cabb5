import type { CampusMapPoint } from "@/features/campusMap/mapSpace"

const MOST_PASSES = 12

/** Gives each node the offset (`ox`, `oy`) that takes it to `distance` from every other. */
export function spreadNodes<Node extends CampusMapPoint>(nodes: readonly Node[], distance: number) {
  const spread = nodes.map((node) => ({ ...node, ox: 0, oy: 0 }))
  for (let pass = 0, hasMoved = true; hasMoved && pass < MOST_PASSES; pass++) {
    hasMoved = false
    for (const [index, first] of spread.entries()) {
      for (const [between, second] of spread.slice(index + 1).entries()) {
        let dx = second.x + second.ox - first.x - first.ox
        let dy = second.y + second.oy - first.y - first.oy
        if (Math.hypot(dx, dy) >= distance) continue
        // Two at one point have no line between them to move along: they part diagonally.
        if (Math.hypot(dx, dy) < 0.001) [dx, dy] = [-0.3 * (between + 1), 0.3]
        const gap = Math.hypot(dx, dy)
        const push = (distance - gap) / 2 / gap
        first.ox -= dx * push
        first.oy -= dy * push
        second.ox += dx * push
        second.oy += dy * push
        hasMoved = true
      }
    }
  }
  return spread
}
