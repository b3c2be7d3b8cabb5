/*
 * Draws two square stamps, each a list of fragments painted in order on a field of 400 units. The
 * keys of the object at the end become part of the file names, and the lists are joined into one
 * string there.
 */
import { windStar } from "../motifs/compass"
import { lantern } from "../motifs/lantern"
import { HEART } from "../motifs/props"
import { crests } from "../motifs/waves"
import { box, disc, flat, INK, inked, stroke, THUMB } from "../pens"
import type { Picture } from "../render"
import { type Drawing, group, place } from "../svg"

/** A folded chart with a course across it, which ends at a pin. */
const atlas = [
  box(0, 0, 400, 400, INK.purple),
  disc(200, 200, 172, "#7f2f8c"),
  inked("M46 128L148 98L252 128L354 98V304L252 334L148 304L46 334Z", INK.white),
  inked("M148 98L252 128V334L148 304Z", INK.paperDeep),
  place(
    { x: 104, y: 190 },
    windStar({ radius: 54, inner: 15, turn: 0, light: INK.ochre, dark: INK.brassDeep }),
  ),
  stroke("M84 284C150 230 190 320 286 232", INK.sea, 12, "2 24"),
  inked("M286 226C256 180 232 152 232 118C232 48 340 48 340 118C340 152 316 180 286 226Z", INK.red),
  disc(286, 116, 20, INK.white, "ink"),
]

/**
 * The halo lies under the lantern and shares its centre, so `x` moves both. The two calls mirror
 * each other round 200, with turns of 9 and -9. Their halos reach 216 and 184, so they overlap in
 * the middle.
 */
const litLantern = (x: number, turn: number): Drawing =>
  group({ opacity: 0.22 }, disc(x, 222, 104, INK.brassLight), disc(x, 222, 78, INK.brassLight)) +
  place({ x, y: 222, turn, scale: 1.6 }, lantern())

/** Two lanterns that lean towards each other over the night sea. */
const mutualLight = [
  box(0, 0, 400, 400, INK.seaDeep),
  flat(`${crests([-20, 350], 6, 74, 20)}V400H-20Z`, INK.sea),
  litLantern(112, 9),
  litLantern(288, -9),
  place({ x: 200, y: 84, scale: 3 }, flat(HEART, INK.vermilion)),
]

/** The stamps of the chat home's first section. */
export const PORTRAIT_STAMP_PICTURES: Picture[] = Object.entries({ atlas, "mutual-light": mutualLight }).map(
  ([name, drawing]) => ({
    file: `assets/landing/feature-${name}.png`,
    width: 240,
    pens: THUMB,
    drawing: drawing.join(""),
  }),
)
