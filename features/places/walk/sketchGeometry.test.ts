/*
 * Checks the framing of a walk's sketch and the spreading of nodes that lie too near each other.
 * Real routes go through `placeStops` and then `viewAround`, so a moved stop or a changed margin
 * shows up here as other figures.
 */
import { WHOLE_MAP } from "@/features/campusMap/mapSpace"
import { spreadNodes } from "../guide/spreadNodes"
import { placeStops, viewAround } from "./sketchGeometry"
import { WALK_ROUTES } from "./walkRoutes"

const close = (figures: Record<string, number>) =>
  Object.fromEntries(Object.entries(figures).map(([name, value]) => [name, expect.closeTo(value, 3)]))

test.each([
  ["zur-garden-short", "official", { x: 11.447, y: 15.5, width: 50.806, height: 31.5 }],
  ["zur-garden-short", "illustrated", { x: 3.159, y: 12.3, width: 50.806, height: 31.5 }],
  // Centred, these would reach beyond the art's upper and lower edge.
  ["zur-east-night", "official", { x: 12.903, y: 0, width: 87.097, height: 54 }],
  ["pku-sports", "official", { x: 18.569, y: 18.5, width: 70.161, height: 43.5 }],
  ["sigs-life-sport", "official", WHOLE_MAP],
] as const)("the sketch of %s on the %s art keeps the art's shape and stays on it", (id, variant, view) => {
  // An id that `WALK_ROUTES` lacks makes `placeStops` throw, despite the `!`.
  const route = WALK_ROUTES.find((route) => route.id === id)!
  expect(viewAround(placeStops(route, variant))).toEqual(close(view))
})

/**
 * Each node's part of a parting along the diagonal: (0.707, 0.707) has length 1, so two opposite
 * moves give the gap of 2.
 */
const DIAGONAL = Math.SQRT1_2

test.each([
  [
    "far enough apart stay",
    [0, 5],
    [
      [0, 0],
      [0, 0],
    ],
  ],
  [
    "too close each give way by half",
    [0, 1],
    [
      [-0.5, 0],
      [0.5, 0],
    ],
  ],
  [
    "at one point part diagonally",
    [3, 3],
    [
      [DIAGONAL, -DIAGONAL],
      [-DIAGONAL, DIAGONAL],
    ],
  ],
] as const)("two nodes %s", (_, xs, offsets) => {
  const nodes = xs.map((x) => ({ x, y: 0, label: "" }))
  // `toMatchObject` leaves the nodes' other fields out of the comparison.
  expect(spreadNodes(nodes, 2)).toMatchObject(offsets.map(([ox, oy]) => close({ ox, oy })))
})
