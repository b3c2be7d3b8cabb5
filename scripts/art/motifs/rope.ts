import { drawn, INK } from "../pens"
import { type Drawing, group } from "../svg"

/** A laid rope along a line. */
export const rope = (along: string, width = 14): Drawing =>
  group(
    {},
    drawn(along, "thin", { style: `stroke-width:${width + 6}` }),
    drawn(along, "thin", { style: `stroke-width:${width};stroke:${INK.brassLight}` }),
    drawn(along, "thin", {
      style: `stroke-width:${width};stroke:${INK.brassDeep};stroke-linecap:butt;stroke-dasharray:2.4 ${width * 0.7}`,
    }),
  )
