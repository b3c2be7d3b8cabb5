import { box, disc, flat, INK, inked, oval, stroke } from "../pens"
import { type Drawing, place, polygon } from "../svg"
import { starPoints } from "./compass"
import { HEART, snowflake } from "./props"

// Small signs that stand for a feeling or a value. Each is drawn round the origin, or stands on it.

const thin = { class: "thin" }
export const PINK = "#e8808c"

/** 60 wide. */
export const heart = (colour: string = INK.red): Drawing =>
  place({ scale: 1.8 }, flat(HEART, colour, { class: "fine" }), stroke("M-11 -6q1 -6 6 -5", INK.white, 1.6))

/** Struck with a snowflake; 48 wide. */
export const coin = (): Drawing =>
  disc(0, 0, 24, INK.ochre, "thin") + disc(0, 0, 18, INK.brassLight) + snowflake(14, INK.brassDeep)

export const goldStar = (radius: number): Drawing =>
  flat(polygon(starPoints(5, radius, radius * 0.5)), INK.brassLight, thin)

/** Stands on the origin, 100 high. */
export const flame = (): Drawing =>
  inked(
    "M0 0C-44 0 -44 -40 -28 -66C-24 -54 -20 -50 -15 -48C-18 -72 -6 -90 8 -102C6 -76 22 -72 24 -52C28 -56 30 -60 31 -66C46 -34 38 0 0 0Z",
    "#e2703a",
    thin,
  ) +
  flat("M0 -2C-28 -4 -22 -34 -12 -38C-6 -32 -2 -48 2 -64C12 -44 34 -6 0 -2Z", "#f5b942") +
  flat("M0 -3C-12 -4 -10 -18 1 -30C10 -18 12 -4 0 -3Z", INK.paper)

export const quaver = (colour: string): Drawing =>
  oval(0, 0, 11, 8, colour) + stroke("M9 -1V-38C12 -26 26 -28 22 -14", colour, 4)

/** Two sticking plasters, crossed. */
export const plasters = (): Drawing =>
  [40, -40]
    .map((turn) =>
      place({ turn }, box(-22, -7, 44, 14, "#f1cfa4", "fine", 6), box(-6, -5, 12, 10, INK.white)),
    )
    .join("")

export const waterDrop = (colour: string = INK.seaLight): Drawing =>
  flat("M0 -12C10 2 7 8 0 8C-7 8 -10 2 0 -12Z", colour)

/** 120 wide and 76 high, with two straps and a handle. */
export const suitcase = (colour: string): Drawing =>
  stroke("M-16 -76v-11h32v11", INK.line, 5) +
  box(-60, -76, 120, 76, colour, "ink", 8) +
  box(-40, -76, 11, 76, INK.leather, "fine") +
  box(29, -76, 11, 76, INK.leather, "fine") +
  disc(-8, -46, 13, INK.paper, "fine") +
  place({ x: 10, y: -24, turn: 14 }, box(-13, -9, 26, 18, INK.brassLight, "fine"))
