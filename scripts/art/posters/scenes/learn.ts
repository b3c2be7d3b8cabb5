/*
 * Layers water, kelp and shelf, then the sand, which buries the shelf's foot, and last the reader
 * in his bubble. The big bubble goes in before the captain, so its tint does not veil him, and the
 * bright arc goes on after him. That arc has radius 104 around nearly the same centre, 20 inside
 * the rim, so it must move with the bubble.
 */
import { captain } from "../../motifs/captain"
import { starPoints } from "../../motifs/compass"
import { fish } from "../../motifs/crew"
import { bookPile, bookRow, openBook } from "../../motifs/props"
import { slope } from "../../motifs/settings"
import { glow, rays, sky } from "../../motifs/sky"
import { box, flat, INK, inked, stroke } from "../../pens"
import { curve, el, type Point, place, polygon, times } from "../../svg"

/**
 * Ordered from the surface down, light to dark.
 */
const DEPTHS = ["#5fa8ad", "#41909f", "#2f768e", "#255d7a", "#1d4763"]

/**
 * Seven points swing 11 to either side of x while climbing from y 760. With height 420 they are 70
 * apart and end at y 340. The return type keeps each pair a point instead of a plain number array.
 */
const kelp = (x: number, height: number, colour: string) =>
  stroke(curve(times(7, (step): Point => [x + (step % 2 ? 11 : -11), 760 - (step * height) / 6])), colour, 13)

/**
 * The tentacles start at y 8 and the bell is drawn after them, so its scalloped hem hides their
 * upper ends.
 */
const jellyfish = () =>
  glow([0, 0], 84, "#f6c9d0") +
  stroke(
    "M-22 8c-10 20 10 30 -2 54M-7 8c10 24 -10 40 2 68M8 8c-8 20 10 34 2 56M23 8c10 16 -6 28 4 44",
    "#f6c9d0",
    3.4,
  ) +
  inked("M-36 10C-40 -44 40 -44 36 10Q24 18 12 10Q0 18 -12 10Q-24 18 -36 10Z", "#f2b5c0", { class: "thin" })

/**
 * The fill is faint but the rim is solid, so whatever was painted earlier still shows through.
 */
const bubble = (x: number, y: number, radius: number) =>
  el("circle", {
    cx: x,
    cy: y,
    r: radius,
    fill: INK.white,
    "fill-opacity": 0.18,
    stroke: INK.white,
    "stroke-width": 2.4,
  })

/**
 * The upper row of books shares its y of -84 with the top of the middle board, so it appears to
 * stand there; a move of the board must move that row too.
 */
const sunkenShelf = () =>
  box(-90, -160, 180, 170, INK.leather, "ink") +
  place({ x: -78, y: -84 }, bookRow(8)) +
  box(-90, -84, 180, 9, INK.wood, "thin") +
  place({ x: -78, y: -4 }, bookRow(6, 3))

/** Reading on the sea bed, in a library that went down with its ship. */
export const learnScene = () => [
  sky(DEPTHS, 700),
  rays([560, -160], INK.white, 26),
  kelp(24, 420, "#2c6b62"),
  kelp(668, 480, "#2c6b62"),
  kelp(390, 200, "#3f8a70"),
  place({ x: 140, y: 742, turn: -7 }, sunkenShelf()),
  slope([730, 716, 736, 712, 724], "#d9c48f", "thin"),
  place({ x: 610, y: 110, turn: 12 }, jellyfish()),
  place({ x: 462, y: 190, turn: -18, scale: 0.6 }, openBook(INK.ochre)),
  fish([440, 70]),
  fish([250, 44], INK.rust, { scale: 0.7 }),
  fish([170, 62], INK.ochre, { scale: 0.55 }),
  fish([316, 640], INK.ochre),
  fish([286, 692], INK.rust, { scale: 0.7 }),
  place({ x: 60, y: 750 }, flat(polygon(starPoints(5, 22, 9, 14)), INK.rust, { class: "thin" })),
  place({ x: 556, y: 760, scale: 1.1 }, bookPile(3)),
  bubble(534, 420, 124),
  captain("academic-diver", {
    at: [540, 752],
    stance: "sitting",
    eyes: "calm",
    lean: -6,
    before: place({ x: 516, y: 606, turn: -6, scale: 1.1 }, openBook()),
    left: { paw: [440, 622] },
    right: { paw: [592, 610] },
  }),
  stroke("M436 384A104 104 0 0 1 486 326", INK.white, 7),
  bubble(572, 272, 13),
  bubble(552, 236, 8),
  bubble(566, 204, 5),
]
