import { drawn, flat, INK, inked } from "../pens"
import { type Drawing, group } from "../svg"

/** A ship's lantern, 70 wide and 110 high, round the middle of its glass. */
export const lantern = (metal: string = INK.brass): Drawing =>
  group(
    {},
    drawn("M-22 -48C-22 -84 22 -84 22 -48", "ink"),
    inked("M-34 -46H34L24 -28H-24Z", metal),
    inked("M-26 -28H26V36H-26Z", INK.white),
    flat("M0 -20C18 2 14 28 0 28C-14 28 -18 2 0 -20Z", INK.ochre),
    flat("M0 0C9 12 7 28 0 28C-7 28 -9 12 0 0Z", INK.rust),
    inked("M-34 36H34V52H-34Z", metal),
  )
