/*
 * Draws animals from layered shapes, in coordinates of their own, and then moves them to the point
 * asked for. What a caller gives beyond an animal's own options, such as scale, flip or turn, is
 * passed on to `place`, so the sizes named below hold at scale 1. Layers go from back to front,
 * and reordering them changes what is hidden.
 */
import { disc, drawn, flat, INK, inked, oval, stroke, tube } from "../pens"
import { type Drawing, type Point, place } from "../svg"

// Those who keep the captain company. All face right unless flipped.

type Animal = { scale?: number; flip?: boolean; turn?: number }
/**
 * `scarf` is a colour, and without it no scarf is drawn. These three options are taken out before
 * the rest is handed to `place`.
 */
type Penguin = Animal & { scarf?: string; wing?: number; isFromBehind?: boolean }

/**
 * Shared by body and wing, so the wing stands out from the body by its outline alone.
 */
const PLUMAGE = "#2c3a4d"
/**
 * For `inked` and `flat`, which take attributes; `oval` and `disc` are given the bare class name
 * instead.
 */
const thin = { class: "thin" }

/** Stands on `at`, 112 high. `wing` lifts the near wing, in degrees: at -90 it points ahead. */
export function penguin(
  [x, y]: Point,
  { scarf, wing = 12, isFromBehind, ...placing }: Penguin = {},
): Drawing {
  // Belly, eyes, cheek and beak, kept together so that a penguin seen from behind can drop them in
  // one go. Eyes and beak sit right of the middle, which makes it face right.
  const front =
    flat(
      "M-12 -6C-26 -30 -14 -58 -6 -68C-16 -88 -2 -100 8 -90C18 -100 30 -86 24 -66C38 -40 34 -16 20 -6Z",
      INK.white,
    ) +
    disc(1, -85, 3, INK.line) +
    disc(18, -85, 3, INK.line) +
    disc(-4, -76, 4, "#f0b3a4") +
    inked("M7 -81L30 -77L8 -72Z", INK.ochre, { class: "fine" })
  // The feet come first, so the body hides their upper edge. The scarf goes over body and belly
  // and shows from behind too. The wing is last and overlaps the scarf's loose end. It turns about
  // its shoulder at (-24, -58) and hangs 44 down from there: the default 12 degrees swing its tip
  // about 9 backwards, and negative angles lift it forwards.
  return place(
    { x, y, ...placing },
    oval(-12, -2, 13, 5, INK.ochre, "thin"),
    oval(16, -2, 13, 5, INK.ochre, "thin"),
    inked("M-24 -5C-44 -20 -36 -54 -28 -72C-32 -124 34 -124 30 -72C40 -50 44 -20 24 -5Z", PLUMAGE, thin),
    isFromBehind ? "" : front,
    scarf ? tube("M-27 -68Q2 -56 29 -68M-16 -62L-24 -40", scarf, 7) : "",
    place({ x: -24, y: -58, turn: wing }, inked("M-5 0C-16 16 -10 36 0 44C8 32 10 14 5 0Z", PLUMAGE, thin)),
  )
}

/** Lies on `at`, 160 long. */
export const sealPup = (
  [x, y]: Point,
  { isAsleep, ...placing }: Animal & { isAsleep?: boolean } = {},
): Drawing =>
  place(
    { x, y, ...placing },
    inked("M-58 -18L-88 -48L-84 -24L-98 -12L-60 -4Z", INK.furShade, thin),
    inked(
      "M-70 -14C-50 -34 -20 -48 4 -50C12 -88 72 -84 70 -40C70 -10 50 0 20 0H-40C-56 0 -66 -6 -70 -14Z",
      INK.furLight,
      thin,
    ),
    inked("M4 -18C-4 -2 -12 4 -18 6C2 10 18 2 22 -12", INK.furShade, thin),
    isAsleep
      ? drawn("M24 -50q6 6 12 0M50 -50q6 6 12 0")
      : disc(30, -50, 4.4, INK.line) + disc(56, -50, 4.4, INK.line),
    oval(44, -41, 5, 3.4, INK.line),
    disc(22, -39, 5, "#f0b3a4"),
    drawn("M36 -34q4 4 8 -2q4 6 8 2M58 -38l18 -3M58 -34l17 4", "fine"),
  )

/** 60 long, round `at`. */
export const fish = ([x, y]: Point, colour: string = INK.ochre, placing: Animal = {}): Drawing =>
  place(
    { x, y, ...placing },
    inked("M-16 0L-32 -13V13Z", colour, thin),
    inked("M-20 0C-6 -20 18 -16 28 0C18 16 -6 20 -20 0Z", colour, thin),
    stroke("M2 -11Q-3 0 2 11", INK.white, 3),
    disc(16, -3, 2.4, INK.line),
  )

/** The back and tail of a whale, 250 long, with its waterline on `at`. */
export const whale = ([x, y]: Point, placing: Animal = {}): Drawing =>
  place(
    { x, y, ...placing },
    inked(
      "M-120 20C-128 -10 -120 -34 -116 -48C-134 -52 -146 -66 -148 -82C-128 -84 -114 -76 -108 -68C-100 -80 -84 -84 -70 -82C-74 -64 -86 -52 -98 -48C-96 -14 -60 -14 -36 -40C10 -96 108 -84 112 20Z",
      INK.seaDeep,
    ),
    flat("M30 20C30 -10 70 -8 109 -16L111 20Z", INK.seaLight, thin),
    disc(48, -32, 6, INK.white),
    disc(50, -32, 3.4, INK.line),
  )
