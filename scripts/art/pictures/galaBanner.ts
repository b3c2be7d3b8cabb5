/*
 * Draws the banner's ground, its title and a flower of petals, and supplies the other gala
 * pictures with their palette, cloud and petal. Everything is built when the module loads, so the
 * shared values stand above the drawings that use them.
 */
import { domedHall } from "../motifs/campus"
import { box, disc, flat, INK, stroke } from "../pens"
import type { Picture } from "../render"
import { group, mirrored, onCircle, type Point, place, times } from "../svg"

export const GALA = { blue: "#1B3FA0", gold: "#C09A5B", red: "#E4393C", paper: "#F7F3EA", wash: "#ebe2cf" }
/**
 * A class is known by its position here. The islands, badges and drifting petals look colours up
 * by index, so a new order recolours them all.
 */
export const CLASS_COLOURS = ["#0DA3B1", "#1844A6", "#32976C", "#EF556D", "#F97A16", "#4E91F3", "#7949AA"]

/** A cloud in one gold line, curled at its head and trailing to the right. */
export const curledCloud = ([x, y]: Point, scale: number) =>
  place(
    { x, y, scale },
    stroke(
      "M-6 0c-10 2 -12 -12 0 -13c16 -1 18 21 -2 23c-26 2 -30 -30 -6 -34c6 -18 34 -16 38 2c18 -4 26 14 14 22H96M18 10H70M82 10h26",
      GALA.gold,
      2.2,
    ),
  )

/** Pale all over, since the banner's texts stand on it. */
const ground = [
  box(0, 0, 1200, 200, GALA.paper),
  disc(790, 70, 46, "#f3e6c4"),
  flat("M0 190Q200 150 420 176T820 150T1200 160V200H0Z", GALA.wash),
  group({ opacity: 0.2 }, place({ x: 790, y: 168, scale: 0.6 }, domedHall(GALA.paper, GALA.blue))),
  flat("M0 200Q380 176 700 186T1200 176V200Z", "#e2d6bb"),
  group({ opacity: 0.45 }, curledCloud([640, 44], 0.7), curledCloud([1000, 70], 0.9)),
]

/**
 * Half of the title's width of 809 is 404.5. The cloud starts 326 from that middle, at 730.5, and
 * its mirror image at 78.5.
 */
const flourish = place({ x: 404.5 }, mirrored(curledCloud([326, 82], 0.72)))

/**
 * Points up from 0, 0 and begins 20 away from it, so that turned copies form a flower with an open
 * heart for a disc to cover.
 */
export const PETAL = "M0 -20C-74 -80 -66 -156 0 -192C66 -156 74 -80 0 -20Z"

/** A petal for each class, in its colour. */
export const flower = place(
  { x: 200, y: 200 },
  ...CLASS_COLOURS.map((colour, index) =>
    place(
      { turn: (index * 360) / CLASS_COLOURS.length },
      flat(PETAL, colour, {
        stroke: GALA.paper,
        "stroke-width": 7,
      }),
      stroke("M0 -70V-140", GALA.paper, 5),
    ),
  ),
  disc(0, 0, 50, GALA.paper),
  disc(0, 0, 42, GALA.gold),
  ...times(7, (index) => disc(...onCircle(24, (index * 360) / 7), 5, INK.white)),
)

/**
 * The flower has no view of its own. Its petals reach 192 from 200, 200, which is 8 to 392.
 */
export const GALA_BANNER_PICTURES: Picture[] = [
  { file: "assets/gala/gala-bg.png", width: 1_500, view: [0, 0, 1200, 200], drawing: ground.join("") },
  {
    file: "assets/gala/gala-title.png",
    width: 809,
    view: [0, 0, 809, 138],
    drawing: flourish,
    lettering: {
      text: `<span color="${GALA.red}">8·28</span> <span color="${GALA.blue}">团圆会</span>`,
      width: 600,
      height: 130,
    },
  },
  { file: "assets/gala/gala-flower.png", width: 264, drawing: flower },
]
