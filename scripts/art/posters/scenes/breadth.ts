/*
 * Builds an observatory from the sky inwards: stars, dome ribs, orrery, a riveted rail, then
 * floor, instruments and captain. The orrery is drawn in scene coordinates around a shared sun
 * position, while the telescope and flask stand on their own origin and are placed. The flask goes
 * into bookPile as an extra drawing raised by 72, and the second pile is listed before the captain
 * so that he sits over it.
 */
import { captain } from "../../motifs/captain"
import { bookPile, openBook } from "../../motifs/props"
import { planks } from "../../motifs/settings"
import { orb, SKIES, sky, stars } from "../../motifs/sky"
import { box, disc, flat, INK, inked, stroke, tube } from "../../pens"
import { el, onCircle, type Point, place, times } from "../../svg"

/**
 * Centre for the orbit circles, the sun and the planets, but not for the planet ring, which has
 * its own fixed position.
 */
const SUN: Point = [540, 150]
const PLANETS = [
  [52, 70, 9, INK.rust],
  [86, 230, 14, "#6fb0c9"],
  [122, 120, 18, INK.ochre],
  [156, 320, 12, "#f2b5c0"],
  [156, 205, 9, "#8fd3a0"],
] as const

/**
 * Orbits come first, so the sun and planets cover the lines. The paper ring belongs to the third
 * planet: orbit 122 at bearing 120 gives 540 + 106 and 150 + 61, the literal 646, 211. Changing
 * that row or the sun means changing the ring as well. Two planets share orbit 156 and are kept
 * apart by their bearings, 320 and 205.
 */
const orrery = () =>
  PLANETS.map(([orbit]) =>
    el("circle", { cx: SUN[0], cy: SUN[1], r: orbit, fill: "none", stroke: INK.brass, "stroke-width": 2 }),
  ).join("") +
  orb(SUN, 26, INK.brassLight) +
  PLANETS.map(([orbit, bearing, radius, colour]) =>
    disc(...onCircle(orbit, bearing, SUN), radius, colour, "thin"),
  ).join("") +
  place({ x: 646, y: 211, turn: -20 }, stroke("M-19 -5C-50 8 50 8 19 -5", INK.paper, 3))

/**
 * The tube sections overlap by 4 units and grow from 18 to 52 high, so the joints stay closed when
 * the group is tilted. The pivot disc comes last to cover the point where the legs meet.
 */
const telescope = () =>
  tube("M0 -80L-40 0M0 -80L40 0M0 -80V4", INK.wood, 6) +
  place(
    { y: -92, turn: -18 },
    box(-92, -9, 40, 18, INK.brassLight, "thin"),
    box(-56, -16, 80, 32, INK.brass, "ink"),
    box(20, -22, 70, 44, INK.sea, "ink"),
    box(86, -26, 14, 52, INK.brassLight, "ink"),
  ) +
  disc(0, -84, 9, INK.brassLight, "thin")

/**
 * The liquid reuses the lower glass outline. Its surface at y -24 is 17 to either side because the
 * sloping wall is that wide there, so another level needs another width.
 */
const flask = () =>
  inked("M-8 -64H8V-40L28 -6Q30 0 22 0H-22Q-30 0 -28 -6L-8 -40Z", "#e6f4f4", { class: "thin" }) +
  flat("M-17 -24H17L28 -6Q30 0 22 0H-22Q-30 0 -28 -6Z", "#8fd3a0", { class: "thin" })

/** Taking notes in the observatory, on top of books from every faculty. */
export const breadthScene = () => [
  sky(SKIES.violet, 900),
  stars(14, 620, 110),
  tube("M20 640C10 300 100 60 330 -20M676 640C690 480 690 400 720 300", INK.brassDeep, 12),
  orrery(),
  box(-6, 620, 700, 50, INK.seaDeep, "ink"),
  ...times(12, (index) => disc(index * 60 + 14, 645, 4, INK.brass)),
  planks(668, "#7a5a52"),
  place({ x: 130, y: 752 }, telescope()),
  place({ x: 316, y: 752, scale: 0.9 }, bookPile(3, 2), place({ y: -72 }, flask())),
  place({ x: 560, y: 764, scale: 1.3 }, bookPile(3, 4)),
  captain("academic-diver", {
    at: [544, 748],
    scale: 0.74,
    stance: "sitting",
    lean: 8,
    left: { paw: [440, 620], holds: place({ x: 30, y: -18, turn: -10, scale: 0.75 }, openBook(INK.pine)) },
    right: {
      paw: [534, 596],
      holds: inked("M-22 16C-10 -30 20 -60 48 -66C44 -30 20 -6 -22 16Z", INK.ochre, { class: "thin" }),
    },
  }),
]
