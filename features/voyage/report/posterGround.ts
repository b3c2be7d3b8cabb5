// What lies below the texts of the voyage poster.
import type { Gradient, PictureStep, ShapeStep, Step, Steps } from "@/features/posters/scene"
import { withAlpha } from "@/ui/palette"

/**
 * Many coordinates below are written out for this size and do not follow it. The frame, for
 * instance, is 18 + 652 + 18 = 688 wide and 18 + 1060 + 18 = 1096 high.
 */
export const POSTER_SIZE = { width: 688, height: 1_096 }

export const POSTER_INK = {
  text: "#221a12",
  label: "#7a6a52",
  kicker: "#8a6a30",
  gold: "#b6892f",
  mark: "#e7c979",
  bar: "#9a8a72",
  accent: "#8a3d55",
  line: "#9a6b28",
  paper: "#f1e7d8",
}

const PICTURE: PictureStep = {
  kind: "picture",
  source: require("@/assets/voyage-poster/voyage-ground.png"),
  x: 0,
  y: 0,
  ...POSTER_SIZE,
}

const paper = (alpha: number) => withAlpha(POSTER_INK.paper, alpha)

/**
 * Takes two edges instead of a height: `band(690, 1_096, …)` is 406 high and spans the full width.
 */
const band = (top: number, bottom: number, fill: ShapeStep["fill"]): Step => ({
  kind: "rect",
  x: 0,
  y: top,
  width: POSTER_SIZE.width,
  height: bottom - top,
  fill,
})

/**
 * The gradient runs between the band's own edges in poster coordinates. With a band from 696 to
 * 1096, a stop at 0.34 lies at 696 + 136 = 832.
 */
const wash = (top: number, bottom: number, stops: Gradient["stops"]) =>
  band(top, bottom, { kind: "linear", from: [0, top], to: [0, bottom], stops })

const frame = (alpha: number): Step => ({
  kind: "rect",
  x: 18,
  y: 18,
  width: 652,
  height: 1_060,
  radius: 14,
  stroke: withAlpha(POSTER_INK.line, alpha),
  strokeWidth: 2,
})

/**
 * The picture must come first, since the paper bands and the frame lie over it. Between 330 and
 * 690 no band covers it.
 */
export const VECTOR_GROUND: Steps = [
  PICTURE,
  band(0, 330, paper(0.88)),
  band(690, 1_096, paper(0.94)),
  frame(0.55),
]

/**
 * Everything is drawn around 0,0, and the group's origin moves it into place. The eight points
 * alternate between a length of 210 and 105; each is a narrow triangle whose base lies at radius
 * 33.6, 0.09 radians to either side of its angle.
 */
function compass(): Step {
  const ink = "#7a5a24"
  const at = (radius: number, angle: number) => `${radius * Math.cos(angle)} ${radius * Math.sin(angle)}`
  const points = Array.from({ length: 8 }, (_, index) => {
    const angle = (index * Math.PI) / 4
    return `M ${at(index % 2 ? 105 : 210, angle)} L ${at(33.6, angle + 0.09)} L ${at(33.6, angle - 0.09)} Z`
  })
  const rings = [210, 151.2].map(
    (rx): Step => ({ kind: "ellipse", cx: 0, cy: 0, rx, stroke: ink, strokeWidth: 1 }),
  )
  return {
    kind: "group",
    origin: [344, 569.92],
    opacity: 0.05,
    steps: [...rings, { kind: "path", d: points.join(" "), fill: ink }],
  }
}

/** Mulberry32: the same numbers from 0 to 1 for the same seed. */
function mulberry(seed: number): () => number {
  // Each generator keeps its own state. `| 0` and `Math.imul` hold the arithmetic to 32 bits, and
  // `>>> 0` makes the result unsigned before the division, so it stays below 1.
  let state = seed
  return () => {
    state = (state + 0x6d2b79f5) | 0
    let mixed = Math.imul(state ^ (state >>> 15), state | 1)
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), mixed | 61)
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32
  }
}

function stars(): Step[] {
  // The fixed seed gives the same sky on each call. A star uses five numbers in the order of its
  // fields, so adding, removing or reordering a `random()` call changes the stars that follow.
  const random = mulberry(7)
  return Array.from({ length: 46 }, () => ({
    kind: "ellipse",
    cx: 40 + random() * 608,
    cy: 60 + random() * 260,
    rx: 0.5 + random() * 1.4,
    opacity: 0.18 + random() * 0.4,
    fill: random() > 0.75 ? "#c99a3f" : "#6a5a44",
  }))
}

function wave(row: number): Step {
  // 153 points at steps of 4 run from x = 40 to x = 648. Row 0 starts at "40 693.0", and each
  // further row lies 9 lower with a shifted phase. Opacity falls by 0.03 a row, from 0.14 to 0.05
  // for row 3; row 5 would drop below zero.
  const points = Array.from({ length: 153 }, (_, index) => 40 + 4 * index).map(
    (x) => `${x} ${(690 + 9 * row + 3 * Math.sin(x / 26 + row)).toFixed(1)}`,
  )
  return {
    kind: "path",
    d: `M ${points.join(" L ")}`,
    stroke: "#9a7a3a",
    strokeWidth: 1.2,
    opacity: 0.14 - 0.03 * row,
  }
}

const CORNER_MARK: Steps = [
  { kind: "path", d: "M 34 0 L 0 0 L 0 34", stroke: withAlpha(POSTER_INK.line, 0.55), strokeWidth: 1.6 },
  { kind: "ellipse", cx: 7, cy: 7, rx: 2, fill: POSTER_INK.gold },
]
/**
 * Listed clockwise from the top left, because the index times 90 is the turn of each mark. Another
 * order would point the arms away from the poster's middle.
 */
const CORNERS = [
  [30, 30],
  [658, 30],
  [658, 1_066],
  [30, 1_066],
] as const

/** Stands in for a picture that does not load. */
const DRAWN_GROUND: Steps = [
  wash(0, 1_096, [
    [0, "#f4ebda"],
    [0.55, POSTER_INK.paper],
    [1, "#e7d9c2"],
  ]),
  compass(),
  ...stars(),
  ...[0, 1, 2, 3].map(wave),
]

/**
 * Here the picture carries a drawn replacement, and the layers after it lie over whichever of the
 * two appears. The upper wash fades out by 340 and the lower one builds up from 696, leaving the
 * middle clear for the picture, with a faint darkening towards the edges.
 */
export const CANVAS_GROUND: Steps = [
  { ...PICTURE, otherwise: DRAWN_GROUND },
  wash(0, 340, [
    [0, paper(0.92)],
    [1, paper(0)],
  ]),
  wash(696, 1_096, [
    [0, paper(0)],
    [0.34, paper(0.72)],
    [1, paper(0.97)],
  ]),
  band(0, 1_096, {
    kind: "radial",
    center: [344, 548],
    radius: 789.12,
    inner: { center: [344, 460.32], radius: 219.2 },
    stops: [
      [0, "rgba(0,0,0,0)"],
      [1, "rgba(60,40,15,0.14)"],
    ],
  }),
  ...CORNERS.map((origin, index): Step => ({ kind: "group", origin, turn: 90 * index, steps: CORNER_MARK })),
  frame(0.5),
]
