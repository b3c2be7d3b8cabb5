/*
 * Builds a ship's band as a list of SVG fragments, with the music in the sky, then the peaks, the
 * deck and the players. The notes are placed by hand, so they don't follow when the stave changes.
 * The garland's callback wraps pennant to shrink each flag to 0.7, and the captain stands on a box
 * listed before him.
 */
import { captain } from "../../motifs/captain"
import { penguin } from "../../motifs/crew"
import { quaver } from "../../motifs/emblems"
import { garland, pennant } from "../../motifs/props"
import { ICE, peaks, planks } from "../../motifs/settings"
import { sky, snowfall } from "../../motifs/sky"
import { box, disc, INK, inked, oval, stroke, tube } from "../../pens"
import { curve, type Point, place, times } from "../../svg"

/**
 * This is the top line only. The scene draws five copies, each 13 lower than the last, so the
 * point 380, 50 becomes 380, 102 on the fifth. The ends at x -10 and 700 carry the lines past the
 * notes on both sides.
 */
const STAVE: Point[] = [
  [-10, 30],
  [180, 20],
  [380, 50],
  [520, 170],
  [700, 120],
]

/**
 * The skin follows the zigzag cords so that it covers their upper ends. Its radius of 34 is half
 * the body's width.
 */
const drum = () =>
  box(-34, -46, 68, 46, INK.red, "thin", 5) +
  stroke("M-32 -40L-16 -6L0 -40L16 -6L32 -40", INK.brassLight, 3) +
  oval(0, -46, 34, 9, INK.paper, "thin") +
  tube("M-30 -78L-4 -54", INK.wood, 3)

/**
 * The mouthpiece is the origin, so a turn swings the bell around the player's end. The bell starts
 * at x 36 and covers the last 4 units of the pipe.
 */
const trumpet = () =>
  tube("M0 0H40M10 0v12h22V0", INK.brassLight, 4) +
  inked("M36 -3L66 -20V20L36 3Z", INK.brassLight, { class: "thin" })

/**
 * The foot is the origin. The scroll caps the neck's upper end, and the bow comes last to lie
 * across the strings.
 */
const cello = () =>
  inked("M0 0C-38 0 -32 -36 -17 -42C-32 -56 -22 -78 0 -78C22 -78 32 -56 17 -42C32 -36 38 0 0 0Z", INK.rust, {
    class: "thin",
  }) +
  stroke("M0 -24V-120", INK.line, 6) +
  disc(0, -122, 6, INK.wood, "fine") +
  stroke("M-40 -52L36 -30", INK.paper, 3)

/** Conducting the ship's band, whose tune the north wind carries off. */
export const teamScene = () => [
  sky(["#1f3a63", "#2b5080", "#3d6c9c", "#6592b5", "#a5c3d2"], 620),
  snowfall(22, 40),
  ...times(5, (line) => stroke(curve(STAVE.map(([x, y]): Point => [x, y + line * 13])), ICE.shade, 1.8)),
  ...(
    [
      [140, 58],
      [250, 48],
      [420, 116],
      [486, 178],
      [570, 206],
      [644, 164],
    ] as const
  ).map(([x, y]) => place({ x, y, scale: 1.1 }, quaver(INK.brassLight))),
  stroke("M410 270c60 -20 100 20 160 0c40 -14 20 -50 -4 -34M600 300c30 -10 60 0 90 -14", INK.white, 3),
  peaks(
    [
      [10, 470],
      [680, 440],
      [400, 540],
    ],
    660,
  ),
  planks(650, "#b98552"),
  garland([-10, 580], [420, 580], 9, (flag) => place({ scale: 0.7 }, pennant(flag)), 14),
  penguin([56, 736], { scarf: INK.red, wing: -70 }),
  place({ x: 90, y: 760 }, drum()),
  penguin([178, 738], { scarf: INK.red, wing: -100, turn: -6 }),
  place({ x: 200, y: 656, turn: -18 }, trumpet()),
  penguin([302, 748], { scarf: INK.red, wing: -60 }),
  place({ x: 346, y: 760, turn: -8, scale: 0.95 }, cello()),
  box(450, 728, 190, 44, INK.red, "ink", 4),
  stroke("M460 750H630", INK.brassLight, 3),
  captain("deck-commander", {
    at: [546, 722],
    scale: 0.72,
    eyes: "smiling",
    lean: -9,
    left: { paw: [430, 450], holds: tube("M0 0L-22 -84", INK.white, 3) },
    right: { paw: [658, 440] },
  }),
]
