import { flat, INK, inked, type Pens } from "../pens"
import { type Drawing, polygon } from "../svg"

/** For what is pinned on: drawn 300 units high and shown 30 points high. */
export const PLATE_PENS: Pens = { ink: 8, thin: 5, fine: 3 }

type Box = { left: number; right: number; top: number; bottom: number }

function chamfered({ left, right, top, bottom }: Box, inset: number, corner: number): string {
  const [x0, x1, y0, y1] = [left + inset, right - inset, top + inset, bottom - inset]
  return polygon([
    [x0 + corner, y0],
    [x1 - corner, y0],
    [x1, y0 + corner],
    [x1, y1 - corner],
    [x1 - corner, y1],
    [x0 + corner, y1],
    [x0, y1 - corner],
    [x0, y0 + corner],
  ])
}

/** A metal name plate with cut corners: a rim, and a plain face for words. */
export const plate = ({ rim, face, ...box }: Box & { rim: string; face: string }): Drawing =>
  inked(chamfered(box, 0, 34), rim) +
  flat(chamfered(box, 20, 22), face, { class: "fine" }) +
  flat(`M${box.left + 44} ${box.top + 7}H${box.right - 44}v6H${box.left + 44}Z`, INK.white, { opacity: 0.55 })
