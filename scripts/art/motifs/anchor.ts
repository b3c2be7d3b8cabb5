import { drawn, INK } from "../pens"
import type { Drawing } from "../svg"

/** An anchor round the origin, 30 high, drawn in one line: with the broad pen, or as thick as given. */
export const anchor = (colour: string = INK.brass, thickness?: number): Drawing =>
  drawn("M0 -15V15M-12 1C-10 17 10 17 12 1M-7 -9H7", "ink", {
    style: `stroke:${colour}${thickness ? `;stroke-width:${thickness}` : ""}`,
  })
