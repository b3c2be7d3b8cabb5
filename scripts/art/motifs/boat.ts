import { drawn, flat, INK, inked } from "../pens"
import { type Drawing, group } from "../svg"

/** A small boat under sail, 90 wide, with its waterline on the origin. */
export const sailingBoat = (hull: string = INK.wood, sail: string = INK.white): Drawing =>
  group(
    {},
    inked("M-44 -16H44C38 0 26 8 0 8C-26 8 -38 0 -44 -16Z", hull),
    drawn("M0 -16V-92", "ink"),
    inked("M6 -86C34 -70 42 -46 40 -24H6Z", sail),
    inked("M-6 -80C-24 -62 -32 -44 -34 -24H-6Z", sail),
    flat("M0 -92L22 -86L0 -78Z", INK.red, { class: "thin" }),
  )
