import { compassRose } from "../motifs/compass"
import { ARCTIC, BAND, hatShade, peakedCap, type WolfFace, wolfHead, wolfStencil } from "../motifs/wolf"
import { flat, INK, inked } from "../pens"
import { type Drawing, place } from "../svg"

/** The captain, an arctic wolf whose cap wears the colours of both schools. Round the point between the eyes. */
export const captainHead = (face?: WolfFace): Drawing =>
  [
    wolfHead({ fur: ARCTIC, eyes: "open", ...face }),
    hatShade(BAND),
    peakedCap(INK.purple, inked("M0 -82C40 -82 70 -78 88 -70L90 -46C60 -58 30 -62 0 -62Z", INK.red)),
  ].join("")

// Phones cut the icon to a shape of their own and show no more than the middle two thirds.
export const iconGround = (): Drawing =>
  flat("M0 0H400V400H0Z", INK.ink) +
  place({ x: 200, y: 200 }, compassRose({ radius: 128, light: INK.brass, dark: INK.brassDeep }))

export const iconFigure = (): Drawing => place({ x: 200, y: 211, scale: 0.84 }, captainHead())
export const iconStencil = (): Drawing => place({ x: 200, y: 211, scale: 0.84 }, wolfStencil("#fff"))
export const appIcon = (): Drawing => iconGround() + iconFigure()

export const splash = (): Drawing => place({ x: 200, y: 200 }, compassRose({ radius: 190 }))
