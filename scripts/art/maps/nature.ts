/*
 * Holds the trees and the small figures of the maps as finished drawings, put together once when
 * the module loads. Each tree pairs its drawing with a colour, because the plan look shows just a
 * coloured dot in a crown where the picture look uses the drawing. The trunk and crown helpers are
 * shared between kinds and must be defined above TREES, which uses them straight away.
 */
import { disc, drawn, flat, INK, inked, oval, stroke } from "../pens"
import type { Drawing } from "../svg"
import { TINT } from "./colours"

const thin = { class: "thin" }
/**
 * The trunk goes up to the origin and the crown is painted over its upper part. The shadow lies at
 * the foot, at 8.5, a little to the right.
 */
const trunk = oval(2, 8.5, 7, 2, TINT.shadow) + stroke("M0 8.5V0", INK.leather, 1.8)

const crowned = (colour: string) =>
  trunk +
  inked("M-5 4C-10 3 -9.5 -3 -6 -4C-7 -11 4 -12 5.5 -5C10 -4 10 3 5 4Q0 6 -5 4Z", colour, thin) +
  stroke("M-4 -4Q-3 -7.5 0.5 -7.5", "rgba(255,255,255,0.5)", 1.3)

/** Each is about 18 high, round the origin. */
export const TREES = {
  leafy: { colour: TINT.leaf, drawing: crowned(TINT.leaf) },
  shady: { colour: TINT.leafDeep, drawing: crowned(TINT.leafDeep) },
  ginkgo: { colour: TINT.ginkgo, drawing: crowned(TINT.ginkgo) },
  blossom: { colour: TINT.blossom, drawing: crowned(TINT.blossom) },
  pine: {
    colour: TINT.leafDeep,
    drawing: trunk + inked("M0 -12L4.5 -4H2.5L7 5H-7L-2.5 -4H-4.5Z", "#648a6c", thin),
  },
  willow: {
    colour: "#bcd08a",
    drawing:
      trunk +
      inked("M-8 6C-11 -15 11 -15 8 6L5.5 2L4 6L1.5 0H-1.5L-4 6L-5.5 2Z", "#bcd08a", thin) +
      drawn("M-2 -6Q-5 -4 -5 0M2 -6Q5 -4 5 0", "fine", { opacity: 0.5 }),
  },
  palm: {
    colour: TINT.leaf,
    drawing:
      oval(2, 8.5, 6, 1.8, TINT.shadow) +
      stroke("M-1 8.5Q2 2 0 -5", INK.wood, 2) +
      inked(
        "M0 -5Q-7 -6 -9 1Q-11 -9 -2 -7Q-5 -10 -8 -10Q-2 -13 0 -8Q3 -13 8 -10Q4 -10 2 -7Q11 -9 9 1Q7 -6 0 -5Z",
        TINT.turf,
        thin,
      ),
  },
} satisfies Record<string, { colour: string; drawing: Drawing }>

export type TreeKind = keyof typeof TREES

/** 120 wide, with its foot on the origin. */
export const HILL: Drawing =
  flat("M-60 0C-40 -8 -26 -52 -4 -52C16 -52 30 -12 60 0Z", "#bfcda4") +
  flat("M-4 -52C16 -52 30 -12 60 0H14C18 -20 8 -36 -4 -52Z", "#9fb591") +
  drawn("M-60 0C-40 -8 -26 -52 -4 -52C16 -52 30 -12 60 0") +
  drawn("M8 -40l5 10M16 -28l6 11M26 -16l6 9M-24 -18q4 -5 8 -1M-12 -32q3 -4 6 -1", "fine", { opacity: 0.5 })

/**
 * The leaf's outline leaves from the middle and returns to it, which cuts a notch on the right.
 */
export const LOTUS: Drawing =
  inked("M0 0L4 -1.6A4.4 3 0 1 0 4.2 1Z", TINT.turf, { class: "fine" }) + disc(-1, -2, 1.9, "#ee9fae", "fine")

export const DUCK: Drawing =
  inked("M-5 -2Q0 -1 2 -2Q0 -7 3.5 -7Q6 -6 5 -3Q6 2 0 2Q-4 2 -5 -2Z", INK.white, { class: "fine" }) +
  flat("M5.4 -6L8 -5L5.4 -4Z", INK.rust)

/**
 * The origin lies between the hubs of the wheels, so the tyres reach 2.8 below it.
 */
export const CYCLIST: Drawing =
  disc(-4.5, 0, 2.8, "none", "thin") +
  disc(4.5, 0, 2.8, "none", "thin") +
  drawn("M-4.5 0L-2 -4H3L4.5 0M-2 -4L0 0L3 -4V-6") +
  stroke("M-2 -5L0 -9L3 -6.5", TINT.lacquer, 2.2) +
  disc(1, -11.5, 1.9, TINT.sand, "fine")
