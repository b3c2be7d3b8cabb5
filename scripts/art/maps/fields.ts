// Sports grounds and lawns from above. Each lies along the x axis, round the origin.
import { box, INK, stroke } from "../pens"
import { type Drawing, times } from "../svg"
import { TINT } from "./colours"

type Field = (length: number, breadth: number) => Drawing

/**
 * Centred on the origin, so that a field can be turned or shrunk without moving.
 */
const slab = (length: number, breadth: number, colour: string, radius: number, pen?: "thin" | "fine") =>
  box(-length / 2, -breadth / 2, length, breadth, colour, pen, radius)

const chalk = (d: string) => stroke(d, INK.white, 0.8)
const frame = (length: number, breadth: number) =>
  `M${-length / 2} ${-breadth / 2}h${length}v${breadth}h${-length}Z`
/**
 * Two half circles are needed, since an SVG arc that ends where it starts draws nothing.
 */
const ring = (radius: number) =>
  `M${-radius} 0a${radius} ${radius} 0 1 0 ${radius * 2} 0a${radius} ${radius} 0 1 0 ${-radius * 2} 0`

/**
 * Four pale bands with equal gaps, symmetric about the middle: a length of 80 gives bands from -35
 * to -25, -15 to -5, 5 to 15 and 25 to 35.
 */
const mown = (length: number, breadth: number) =>
  times(4, (index) =>
    box(
      -length / 2 + (index * length) / 4 + length / 16,
      -breadth / 2,
      length / 8,
      breadth,
      "rgba(255,255,255,0.16)",
    ),
  ).join("")

const pitchLines: Field = (length, breadth) => {
  // Each box is left open on the goal line, which the frame already draws. On a length of 70 it
  // reaches 10 inwards.
  const goals = [-1, 1].map(
    (side) =>
      `M${(side * length) / 2} ${-breadth / 4}h${(-side * length) / 7}v${breadth / 2}h${(side * length) / 7}`,
  )
  return (
    mown(length, breadth) +
    chalk(`${frame(length, breadth)}M0 ${-breadth / 2}v${breadth}${ring(breadth / 6)}${goals.join("")}`)
  )
}

const track: Field = (length, breadth) => {
  const lane = breadth * 0.06
  // Sides and corner radius shrink by the same amount, which keeps the bends round and the lanes
  // parallel. A breadth of 50 has lanes of 3, and three lanes in it is 32 broad with a radius of
  // 16.
  const bend = (lanes: number, colour: string, pen?: "thin") =>
    slab(length - lanes * lane * 2, breadth - lanes * lane * 2, colour, breadth / 2 - lanes * lane, pen)
  // A lane line is what remains of a sand slab at 0.9 lanes once clay covers it from 1.1 lanes
  // inwards, so these slabs must keep their order.
  return (
    bend(0, TINT.clay, "thin") +
    [1, 2].map((lanes) => bend(lanes - 0.1, TINT.sand) + bend(lanes + 0.1, TINT.clay)).join("") +
    bend(3, TINT.turf) +
    pitchLines(length - breadth * 0.75, breadth * 0.5)
  )
}

/**
 * Checking with satisfies keeps the exact keys, from which FieldKind is derived, so adding an
 * entry here also adds a kind.
 */
export const FIELDS = {
  track,
  pitch: (length, breadth) =>
    slab(length, breadth, TINT.turf, 2, "thin") + pitchLines(length - 6, breadth - 6),
  tennis: (length, breadth) =>
    slab(length, breadth, TINT.slate, 2, "thin") +
    chalk(
      `${frame(length - 7, breadth - 7)}${frame(length / 2.4, breadth - 12)}M${-length / 4.8} 0H${length / 4.8}`,
    ) +
    stroke(`M0 ${2 - breadth / 2}V${breadth / 2 - 2}`, INK.line, 0.9),
  basketball: (length, breadth) =>
    slab(length, breadth, "#e3ad6b", 2, "thin") + pitchLines(length - 6, breadth - 6),
  // Three ropes split the water into four equal lanes: a breadth of 31 leaves 24 of water, with
  // ropes at -6, 0 and 6.
  pool: (length, breadth) =>
    slab(length, breadth, INK.white, 4, "thin") +
    slab(length - 7, breadth - 7, "#7fc2d8", 2, "fine") +
    stroke(
      [-1, 0, 1].map((lane) => `M${6 - length / 2} ${(lane * (breadth - 7)) / 4}H${length / 2 - 6}`).join(""),
      INK.white,
      0.9,
      "2 2",
    ),
  // The sand edge lies 3.5 outside the given size on each side, so neighbours need that much room.
  lawn: (length, breadth) =>
    slab(length + 7, breadth + 7, TINT.sand, 7) +
    slab(length, breadth, TINT.lawn, 5, "fine") +
    mown(length - 6, breadth - 1),
  // Rows are 9 apart and start 7 from the edge. A breadth of 36.25 gives four, at 7, 16, 25 and
  // 34; below 9 there are none.
  orchard: (length, breadth) =>
    slab(length, breadth, "#e9d9a6", 4, "fine") +
    stroke(
      times(
        Math.floor(breadth / 9),
        (row) => `M${7 - length / 2} ${7 + row * 9 - breadth / 2}H${length / 2 - 6}`,
      ).join(""),
      TINT.leaf,
      4.4,
      "0.1 7",
    ),
} satisfies Record<string, Field>

export type FieldKind = keyof typeof FIELDS
