// What the grounds of posters and cards share. All are drawn on the posters' own grid, 344 units wide.
import { rhumbLines } from "../../motifs/coast"
import { sparkle } from "../../motifs/sky"
import { crests } from "../../motifs/waves"
import { BAND, hatShade, type WolfFace, wolfBust, wolfHead } from "../../motifs/wolf"
import { disc, drawn, flat, INK, inked, type Pens, stroke } from "../../pens"
import { type Drawing, dice, el, group, mirrored, type Point, place, times } from "../../svg"
import { captainHead } from "../marks"

export const GROUND_PENS: Pens = { ink: 1.6, thin: 1, fine: 0.5 }

export const TINT = {
  navy: "#172740",
  dawn: "#f6dcc0",
  rose: "#f3dbd2",
  mist: "#dde8e8",
  lilac: "#e6deec",
  sage: "#e0e6d4",
  shallows: "#7fa5b8",
} as const

type Placing = Parameters<typeof place>[0]

/** Places a motif at any size while its lines keep the width of the ground's pens. */
export function prop(placing: Placing, ...drawing: Drawing[]): Drawing {
  const { scale = 1 } = placing
  const name = `at${Math.round(scale * 100)}`
  const rules = Object.entries(GROUND_PENS).map(
    ([pen, width]) => `.${name} .${pen}{stroke-width:${(width * 0.85) / scale}}`,
  )
  return el("style", {}, ...rules) + group({ class: name }, place(placing, ...drawing))
}

export const rectangle = (x: number, y: number, width: number, height: number, r = 0): string =>
  `M${x + r} ${y}h${width - 2 * r}q${r} 0 ${r} ${r}v${height - 2 * r}q0 ${r} ${-r} ${r}h${2 * r - width}q${-r} 0 ${-r} ${-r}v${2 * r - height}q0 ${-r} ${r} ${-r}Z`

export const ring = (x: number, y: number, r: number): string =>
  `M${x} ${y - r}a${r} ${r} 0 1 1 0 ${2 * r}a${r} ${r} 0 1 1 0 ${-2 * r}Z`

export const dotted = (d: string, colour: string = INK.red, width = 2.2): Drawing =>
  stroke(d, colour, width, `0.1 ${width * 2.6}`)

/** Paper with lines of bearing too faint to disturb a text. */
export const chartPaper = (from: Point, paper: string = INK.paper): Drawing =>
  flat(rectangle(0, 0, 344, 548), paper) + group({ opacity: 0.45 }, rhumbLines(from))

/** A double rule round the whole picture, with a stud in each corner. */
export const ruledBorder = (height: number): Drawing =>
  stroke(rectangle(4, 4, 336, height - 8, 5), INK.brassDeep, 1.4) +
  stroke(rectangle(7.5, 7.5, 329, height - 15, 3), INK.brass, 0.6) +
  [7.5, 336.5].flatMap((x) => [7.5, height - 7.5].map((y) => disc(x, y, 2.6, INK.brass, "fine"))).join("")

/** Water from a line of crests down to `bottom`. */
export const water = (y: number, bottom: number, colour: string, shift = 0): Drawing =>
  flat(`${crests([-30 + shift, y], 14, 30, -8)}V${bottom}H-30Z`, colour, { class: "thin" })

export const ripples = (colour: string, ...places: Point[]): Drawing =>
  stroke(places.map((at) => crests(at, 3, 9, -4)).join(""), colour, 0.9)

export const farGulls = (...places: Point[]): Drawing =>
  drawn(places.map(([x, y]) => `M${x - 7} ${y}q4 -5 7 1q3 -6 7 -1`).join(""))

export const puff = (x: number, y: number, scale = 1, fill: string = INK.white): Drawing =>
  prop(
    { x, y, scale },
    flat("M-30 0C-38 -10 -26 -19 -17 -13C-14 -28 10 -29 13 -14C24 -20 36 -10 30 0Z", fill, { class: "thin" }),
  )

export const twinkle = (x: number, y: number, radius: number, fill: string = INK.brassLight): Drawing =>
  place({ x, y }, sparkle(radius, fill))

/** Small stars strewn over a part of the sky. */
export function starfield([x, y]: Point, [width, height]: Point, count: number, seed: number): Drawing {
  const roll = dice(seed * 7919)
  return times(count, () => twinkle(x + roll() * width, y + roll() * height, 1.2 + roll() * 2.4)).join("")
}

/** A sun or a lamp's light: a disc within two fainter ones. */
export const halo = (x: number, y: number, radius: number, colour: string = INK.brassLight): Drawing =>
  group({ opacity: 0.25 }, disc(x, y, radius * 1.7, colour)) +
  group({ opacity: 0.4 }, disc(x, y, radius * 1.32, colour)) +
  disc(x, y, radius, colour)

/** Stands on the origin, 150 high. */
export const beacon = (): Drawing =>
  inked("M-22 0L-13 -104H13L22 0Z", INK.white) +
  inked("M-20 -22L-18 -46H18L20 -22ZM-16 -68L-14.4 -88H14.4L16 -68Z", INK.red) +
  inked("M-11 -110V-130H11V-110Z", INK.brassLight) +
  inked("M-20 -104V-111H20V-104Z", INK.inkSoft) +
  inked("M-16 -130L0 -150L16 -130Z", INK.red) +
  inked("M-46 10C-40 -8 -24 -6 -14 -2C0 -10 30 -8 46 10Z", INK.furDark)

type Sailor = { coat: string; face?: WolfFace; isCaptain?: boolean; hat?: Drawing }

/** A wolf down to the chest, round the point between the eyes; 310 wide, the coat ends 250 below. */
export function sailor({ coat, face, isCaptain = false, hat = "" }: Sailor): Drawing {
  const trim = mirrored(
    inked(
      "M46 -22C62 -14 76 -6 88 4L68 54L0 96L0 62C22 42 40 14 46 -22Z",
      isCaptain ? INK.brassLight : INK.white,
    ),
    disc(34, 108, 7, INK.brass, "thin"),
  )
  return (
    place({ y: 120 }, wolfBust(coat, trim)) +
    (isCaptain ? captainHead(face) : wolfHead({ eyes: "open", ...face }) + hat)
  )
}

/** A knitted cap, in the head's measure. */
export const watchCap = (wool: string): Drawing =>
  hatShade(BAND) +
  inked("M-76 -62C-72 -136 72 -136 76 -62Z", wool) +
  inked("M-88 -66C-40 -88 40 -88 88 -66L90 -38C40 -58 -40 -58 -90 -38Z", wool) +
  drawn("M-60 -74V-50M-30 -80V-54M0 -82V-54M30 -80V-54M60 -74V-50", "fine")

/** An open boat round the middle of its gunwale, 150 wide. */
export const dinghy = (hull: string = INK.wood): Drawing =>
  inked("M-76 -6C-40 3 40 3 76 -6C68 22 52 34 30 34H-30C-52 34 -68 22 -76 -6Z", hull) +
  inked("M-78 -9C-40 0 40 0 78 -9L75 0C40 9 -40 9 -75 0Z", INK.brassLight) +
  drawn("M-66 14C-30 22 30 22 66 14", "fine")
