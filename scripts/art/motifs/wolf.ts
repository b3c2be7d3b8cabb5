import { disc, drawn, flat, hatched, INK, inked } from "../pens"
import { type Drawing, el, group, mirrored, place, symmetrical, within } from "../svg"
import { anchor } from "./anchor"

const EAR = "M20 -70C28 -104 50 -136 76 -146C90 -120 94 -76 76 -32Z"
const EAR_INSIDE = "M44 -70C48 -96 58 -114 71 -122C78 -102 80 -76 76 -52Z"

const SKULL = symmetrical(
  [0, -84],
  [34, -86, 68, -70, 82, -36],
  [88, -12, 98, 4, 120, 16],
  [113, 26, 107, 30, 100, 32],
  [105, 42, 110, 48, 113, 55],
  [102, 60, 93, 61, 85, 60],
  [87, 68, 87, 76, 84, 84],
  [72, 85, 60, 82, 50, 77],
  [42, 104, 22, 121, 0, 121],
)

const SKULL_SHADE =
  "M140 -100V130H0C50 118 66 96 66 78L76 74C80 64 82 56 80 50L96 44C98 36 96 28 92 24L104 14C90 0 78 -20 72 -40C64 -64 50 -80 30 -90Z"

/** The grey of crown and brow; it runs down the bridge of the nose. */
const MASK = symmetrical(
  [0, -84],
  [34, -86, 68, -70, 82, -36],
  [86, -20, 92, -6, 102, 4],
  [90, 4, 78, -4, 70, -14],
  [60, -32, 42, -36, 28, -26],
  [20, -16, 17, 0, 15, 14],
  [14, 28, 8, 36, 0, 36],
)

const MUZZLE = symmetrical(
  [0, 4],
  [16, 6, 20, 22, 24, 36],
  [37, 50, 42, 64, 39, 78],
  [35, 100, 18, 111, 0, 111],
)
const BRIDGE = symmetrical([0, -10], [12, -8, 14, 14, 18, 40], [0, 44])
const NOSE = symmetrical([0, 32], [13, 32, 22, 35, 22, 43], [20, 55, 8, 61, 0, 61])

/** Where a hat rests on the brow and leaves the ears free. */
export const BAND = symmetrical(
  [0, -76],
  [40, -76, 72, -70, 90, -56],
  [96, -44, 94, -34, 90, -26],
  [62, -46, 30, -50, 0, -50],
)

/** The shadow that a hat with this outline throws on the forehead. */
export const hatShade = (rim: string): Drawing =>
  within(SKULL, place({ x: 2, y: 11 }, flat(rim, INK.line, { opacity: 0.26 })))

type Eyes = "open" | "calm" | "smiling" | "winking"

type Fur = { crown: string; ears: string }
const GREY: Fur = { crown: INK.furGrey, ears: INK.furDark }
export const ARCTIC: Fur = { crown: INK.furShade, ears: INK.furGrey }

export type WolfFace = {
  /** Where the wolf looks: -1 to its right, our left, 1 to the other side. */
  facing?: number
  eyes?: Eyes
  /** The colours of the fur; the captain's is white. */
  fur?: Fur
}

const EYE = {
  open:
    inked("M22 2C28 -14 50 -18 62 -6C58 8 36 12 22 2Z", INK.ochre, { class: "thin" }) +
    disc(43, -4, 7.5, INK.line) +
    disc(40, -7.5, 2.6, INK.white),
  calm:
    inked("M22 0C30 -9 50 -11 62 -5C57 7 36 10 22 0Z", INK.ochre, { class: "thin" }) +
    disc(43, -2, 6.5, INK.line) +
    disc(40.5, -4.5, 2.2, INK.white),
  smiling: drawn("M24 2C32 -10 50 -12 60 -2", "ink"),
}

const EYES: Record<Eyes, Drawing> = {
  open: mirrored(EYE.open),
  calm: mirrored(EYE.calm),
  smiling: mirrored(EYE.smiling),
  winking: place({ flip: true }, EYE.open) + EYE.smiling,
}

/** The head, round the point between its eyes, 240 wide; hats are drawn over it in the same measure. */
export function wolfHead({ facing = 0, eyes = "calm", fur = GREY }: WolfFace = {}): Drawing {
  const near = (depth: number, ...drawing: Drawing[]) => place({ x: facing * depth }, ...drawing)
  return group(
    {},
    near(
      -5,
      mirrored(
        inked(EAR, fur.crown),
        flat(EAR_INSIDE, fur.ears),
        flat(
          "M44 -66C50 -78 54 -88 55 -98C60 -88 61 -80 61 -74C65 -80 68 -86 69 -92C74 -78 74 -66 72 -52Z",
          INK.furShade,
        ),
      ),
    ),
    flat(SKULL, INK.furLight),
    within(SKULL, near(5, flat(MASK, fur.crown)), flat(SKULL_SHADE, INK.furDark, { opacity: 0.2 })),
    near(
      12,
      flat(MUZZLE, INK.white),
      flat(BRIDGE, fur.crown),
      flat(NOSE, INK.line),
      flat("M-12 38C-6 35 2 35 8 37C2 41 -6 42 -12 38Z", INK.white, { opacity: 0.45 }),
      drawn("M0 61V72M0 72C-7 84 -24 85 -33 75M0 72C7 84 24 85 33 75"),
    ),
    near(7, EYES[eyes], mirrored(drawn("M70 34L78 40M66 46L72 53", "fine"))),
    drawn(SKULL, "ink"),
  )
}

const SHOULDERS = symmetrical([0, -14], [44, -14, 78, 0, 108, 14], [142, 30, 152, 70, 156, 130], [0, 130])
const NECK = symmetrical([0, -40], [50, -40], [50, -8, 38, 16, 26, 22], [23, 38], [10, 36], [0, 56])

const BUST_SHADE = "M84 4C112 30 116 80 112 130H170V0Z"

/** Neck and shoulders in a coat, round the hollow of the neck; the coat's own details are drawn over it. */
export function wolfBust(coat: string, ...details: Drawing[]): Drawing {
  return group(
    {},
    inked(SHOULDERS, coat),
    within(SHOULDERS, flat(BUST_SHADE, INK.line, { opacity: 0.13 }), hatched(BUST_SHADE)),
    inked(NECK, INK.furShade, { class: "thin" }),
    ...details,
  )
}

const FIST =
  "M-27 12C-33 -4 -28 -20 -16 -20C-11 -27 0 -27 4 -21C11 -27 21 -23 22 -15C31 -11 31 4 26 14C20 25 -20 25 -27 12Z"

/** A closed paw at the end of a sleeve that comes up from below. */
export function wolfArm(sleeve: string, cuff: string = sleeve): Drawing {
  return group(
    {},
    inked("M-24 22L-42 240H42L24 22Z", sleeve),
    inked("M-29 14H29L31 36H-31Z", cuff),
    inked(FIST, INK.furGrey),
    drawn("M-10 -19V-4M6 -20V-4M20 -13V0"),
  )
}

/** The head in one colour, for places that take only a stencil. */
export function wolfStencil(colour: string): Drawing {
  const cut = group(
    { fill: "#000" },
    mirrored(flat("M20 4C28 -12 52 -16 66 -4C58 14 34 16 20 4Z", "#000")),
    flat(NOSE, "#000"),
    drawn("M0 61V74M0 74C-9 88 -28 88 -37 78M0 74C9 88 28 88 37 78", "ink", { style: "stroke:#000" }),
    drawn("M-84 -40C-50 -90 50 -90 84 -40", "ink", { style: "stroke:#000" }),
  )
  const mask = el("mask", { id: "stencil" }, flat("M-200 -200H200V200H-200Z", "#fff"), cut)
  const head = group({ mask: "url(#stencil)" }, mirrored(flat(EAR, colour)), flat(SKULL, colour))
  return mask + head
}

/** A ship's cap with an anchor, in the head's measure. */
export function peakedCap(band: string, ...trim: Drawing[]): Drawing {
  return group(
    {},
    inked(
      symmetrical([0, -124], [48, -126, 92, -114, 102, -94], [96, -80, 90, -72, 84, -66], [0, -66]),
      INK.white,
    ),
    inked(symmetrical([0, -82], [40, -82, 70, -78, 88, -70], [90, -46], [60, -58, 30, -62, 0, -62]), band),
    ...trim,
    inked(symmetrical([0, -60], [40, -60, 72, -54, 86, -44], [70, -26, 40, -30, 0, -30]), INK.inkSoft),
    drawn("M-70 -40C-40 -46 40 -46 70 -40", "thin", { style: `stroke:${INK.brass}` }),
    place({ y: -93 }, anchor()),
  )
}
