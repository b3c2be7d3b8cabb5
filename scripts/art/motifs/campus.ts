/*
 * Draws two buildings as stacks of inked shapes whose base line is y = 0, so heights are negative.
 * Later shapes paint over earlier ones, so the order of the arguments decides what covers what.
 * Colours come in as a wall and a roof tone, which lets a scene retint a building without touching
 * its outline.
 */
import { drawn, flat, INK, inked } from "../pens"
import { type Drawing, group, mirrored, symmetrical } from "../svg"

/** Revarovu: the domed hall behind its three-arched gate. Stands on the origin, 220 wide. */
export const domedHall = (wall: string = INK.white, roof: string = INK.purple): Drawing =>
  group(
    {},
    inked("M-70 0V-74H70V0Z", wall),
    inked(symmetrical([0, -150], [34, -148, 52, -126, 54, -96], [0, -96]), roof),
    inked("M-60 -96H60V-84H-60Z", wall),
    inked("M-8 -148H8V-162H-8Z", wall),
    inked("M-84 -74L0 -96L84 -74Z", wall),
    drawn("M-48 -70V-4M-24 -70V-4M0 -70V-4M24 -70V-4M48 -70V-4"),
    mirrored(
      inked("M70 0V-44H108V0Z", wall),
      inked("M64 -44H114V-52H64Z", roof),
      flat("M80 0V-22C80 -34 98 -34 98 -22V0Z", INK.line),
    ),
    inked("M-122 0H122V8H-122Z", wall),
  )

/**
 * One floor with its base at y: a wall 20 high and a roof from y - 14 up to y - 28. Floors follow
 * 22 apart, so the next wall covers the roof's top 6 units. At floor 0, width 40 gives walls at
 * ±24.8 and eaves at ±40; floor 6 has y = -132, and its roof ends at -160, where the spire starts.
 */
const storey = (y: number, width: number, wall: string, roof: string) =>
  inked(`M${-width * 0.62} ${y}V${y - 20}H${width * 0.62}V${y}Z`, wall) +
  inked(
    `M${-width} ${y - 14}C${-width * 0.8} ${y - 18} ${-width * 0.6} ${y - 22} ${-width * 0.5} ${y - 28}H${width * 0.5}C${width * 0.6} ${y - 22} ${width * 0.8} ${y - 18} ${width} ${y - 14}Z`,
    roof,
  )

/** Zerira: the pagoda over its lake. Stands on the origin, 190 high. */
export const lakePagoda = (wall: string = INK.white, roof: string = INK.red): Drawing =>
  group(
    {},
    [0, 1, 2, 3, 4, 5, 6].map((floor) => storey(-floor * 22, 40 - floor * 3, wall, roof)).join(""),
    inked("M-10 -160L0 -196L10 -160Z", roof),
    inked("M-46 0H46V8H-46Z", wall),
    drawn(
      "M-84 20C-64 12 -44 28 -24 20C-4 12 16 28 36 20C56 12 76 28 92 20M-64 32C-44 24 -24 40 -4 32C16 24 36 40 56 32",
    ),
  )
