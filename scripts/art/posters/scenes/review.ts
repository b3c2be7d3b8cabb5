/*
 * Builds a scene on an ice floe as a list of SVG fragments, with a thought bubble and a board game
 * in front of the sea. Board positions pass through crossing, which widens the files from 29 apart
 * at rank 0 to 44.6 at rank 6, while file 4 stays on x 250. The bubble uses plain scene
 * coordinates instead.
 */
import { sailingBoat } from "../../motifs/boat"
import { captain } from "../../motifs/captain"
import { barrel } from "../../motifs/props"
import { floe, ICE, peaks, sea } from "../../motifs/settings"
import { cloud, orb, sky } from "../../motifs/sky"
import { box, disc, drawn, INK, inked, oval, stroke } from "../../pens"
import { el, type Point, place, polyline, times } from "../../svg"

/** A point of the board, which lies before us in perspective. */
const crossing = (file: number, rank: number): Point => [
  250 + (file - 4) * (29 + rank * 2.6),
  634 + rank * 15,
]

/**
 * The entries are file and rank in order of play. An even index gives a dark stone and an odd one
 * a white stone, so inserting a move flips the colour of all that follow.
 */
const STONES = [
  [1, 1],
  [2, 1],
  [2, 4],
  [3, 2],
  [4, 4],
  [5, 3],
  [6, 1],
  [5, 5],
  [7, 4],
  [1, 5],
  [4, 1],
] as const

/**
 * Two points are enough for each line, because x and y both change linearly along a file or rank.
 * The red ring is fixed to crossing 5, 3, which is 286.8, 679, so it doesn't follow if that stone
 * moves in the list.
 */
const goBoard = () =>
  box(64, 730, 372, 30, INK.wood, "ink") +
  inked("M120 622H380L436 734H64Z", "#e6bf78") +
  drawn(
    times(9, (file) => polyline([crossing(file, 0), crossing(file, 6)])).join("") +
      times(7, (rank) => polyline([crossing(0, rank), crossing(8, rank)])).join(""),
    "fine",
  ) +
  STONES.map(([file, rank], move) =>
    oval(...crossing(file, rank), 13, 8, move % 2 ? INK.white : INK.inkSoft, "fine"),
  ).join("") +
  el("ellipse", {
    cx: crossing(5, 3)[0],
    cy: crossing(5, 3)[1],
    rx: 23,
    ry: 15,
    fill: "none",
    stroke: INK.red,
    "stroke-width": 4,
  })

/**
 * Nothing here is relative to an origin, so moving the bubble means changing every coordinate.
 * Both routes start at 444, 200: the dotted one ends at the red cross, the solid one just below
 * the boat.
 */
const voyageRecalled = () =>
  disc(452, 300, 9, INK.paper, "thin") +
  disc(440, 266, 14, INK.paper, "thin") +
  box(408, 56, 256, 184, INK.paper, "ink", 56) +
  peaks(
    [
      [540, 116],
      [566, 134],
    ],
    168,
    ICE.shade,
  ) +
  stroke("M444 200C470 190 480 170 506 162", INK.furGrey, 3.4, "1 8") +
  stroke("M498 152l16 16m0 -16l-16 16", INK.red, 4) +
  stroke("M444 200C520 224 600 210 618 150", INK.pine, 4) +
  place({ x: 620, y: 134, scale: 0.5 }, sailingBoat())

/** Replaying the game on an ice floe, and the voyage with it. */
export const reviewScene = () => [
  sky(["#5d7fa3", "#8497b5", "#b3a9bd", "#e2bcae", "#f6d9b0"], 560),
  cloud([180, 60], 1, "#f6e3d3"),
  orb([30, 540], 40),
  peaks(
    [
      [670, 430],
      [410, 480],
    ],
    566,
  ),
  sea(560, "#4d7493"),
  floe([360, 712], 400),
  voyageRecalled(),
  goBoard(),
  place({ x: 566, y: 750, scale: 0.9 }, barrel()),
  captain("academic-diver", {
    at: [550, 748],
    stance: "sitting",
    eyes: "calm",
    facing: -1,
    lean: -10,
    left: { paw: [400, 612], holds: oval(-16, 16, 13, 8, INK.inkSoft, "fine") },
    right: { paw: [550, 532] },
  }),
]
