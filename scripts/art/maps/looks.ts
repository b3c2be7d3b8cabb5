/*
 * Gives the same map two appearances, a plan seen from above and a picture seen from the south. A
 * Look supplies the ground colours and the functions that draw one house or one tree of a given
 * kind, so whoever draws the map can work with either without knowing which it has. The plan
 * builds its own roofs and crowns, while the picture takes its drawings from HOUSES and TREES.
 */
import { box, disc, drawn, flat } from "../pens"
import { type Drawing, onCircle, times } from "../svg"
import { TINT } from "./colours"
import { HOUSES, type HouseKind } from "./houses"
import { TREES, type TreeKind } from "./nature"

export type Look = {
  ground: string
  park: string
  house: (kind: HouseKind, width: number, height: number) => Drawing
  tree: (kind: TreeKind) => Drawing
  /** With cyclists and onlookers. */
  isPeopled: boolean
}

/** A plan tells a house's use by its colour. */
const ROOFS: Record<HouseKind, string> = {
  canteen: "#edc46e",
  library: "#a7c0d2",
  gym: "#a5cabb",
  brick: "#e3b9a2",
  dorm: "#f0d8c0",
  college: "#ddd0e0",
  lab: "#e9e4dc",
  tower: "#e9e4dc",
  hall: "#c4c6c2",
  courtyard: "#c4c6c2",
}

function roofFromAbove(kind: HouseKind, width: number, height: number): Drawing {
  const [x, y] = [width / 2, height / 2]
  // A gym's corners are nearly half circles: at a height of 34 the radius is 13.6, and the inner
  // outline reduces it by its inset to stay parallel.
  const radius = kind === "gym" ? y * 0.8 : 1
  const block = (shift: number, colour: string, pen?: "thin") =>
    box(shift - x, shift - y, width, height, colour, pen, radius)
  const inner = (inset: number, colour: string) =>
    box(
      inset - x,
      inset - y,
      width - inset * 2,
      height - inset * 2,
      colour,
      "fine",
      Math.max(0, radius - inset),
    )
  // The hips run in at 45 degrees: a house of 50 by 34 has a ridge from -8 to 8. One that is
  // deeper than wide has its hips meet in the middle.
  const ridge = Math.max(0, x - y)
  const hips = drawn(
    `M${-x} ${-y}L${-ridge} 0H${ridge}L${x} ${-y}M${-x} ${y}L${-ridge} 0M${ridge} 0L${x} ${y}`,
    "fine",
  )
  const shade = flat(`M${-x} ${y}L${-ridge} 0H${ridge}L${x} ${-y}V${y}Z`, "rgba(60,40,30,0.1)")
  const details: Partial<Record<HouseKind, Drawing>> = {
    gym: inner(5, "#d3e7de"),
    lab: inner(7, TINT.glass),
    tower: inner(4, "#d8d2c6"),
    college: inner(8, TINT.park),
    courtyard: inner(7, TINT.sand),
  }
  // Kinds with an inner outline have a flat top, and the others get hips and a shaded south and
  // east side.
  return block(2.4, TINT.shadow) + block(0, ROOFS[kind], "thin") + (details[kind] ?? shade + hips)
}

/**
 * Seven lobes between points 5.6 apart on the circle. The radius of 3.4 must stay above half that
 * distance, or the arcs no longer fit as written.
 */
const CROWN = `M0 -6.4${times(7, (lobe) => `A3.4 3.4 0 0 1 ${onCircle(6.4, ((lobe + 1) * 360) / 7).join(" ")}`).join("")}Z`

export const LOOKS = {
  plan: {
    ground: "#e9ebcd",
    park: "#d0ddb2",
    house: roofFromAbove,
    tree: (kind) =>
      disc(1.4, 1.4, 7, TINT.shadow) +
      flat(CROWN, TREES[kind].colour === TINT.leafDeep ? TINT.turf : TINT.lawn, {
        stroke: TINT.leafDeep,
        "stroke-width": 0.6,
      }) +
      disc(0, 0, 1.8, TREES[kind].colour),
    isPeopled: false,
  },
  picture: {
    ground: TINT.grass,
    park: TINT.park,
    house: (kind, width, height) =>
      box(4 - width / 2, 0, width, height / 2 + 3, TINT.shadow, undefined, 3) + HOUSES[kind](width, height),
    tree: (kind) => TREES[kind].drawing,
    isPeopled: true,
  },
} satisfies Record<string, Look>
