/*
 * Paints a moonlit harbour, with timepieces set before a night sky and sea. The tower uses scene
 * coordinates; the hourglass and watch use local ones. A moon phase joins a right half circle to a
 * return arc of radius |lit - 0.5| * 40: 0.15 gives 14 and leaves a crescent 6 wide, 0.75 gives 10
 * and bulges left to 30 of 40, and 0.5 gives a straight edge. The wave's foam dots default x and y
 * to 0 because their pairs are typed as plain number arrays.
 */
import { captain } from "../../motifs/captain"
import { dial } from "../../motifs/props"
import { sea } from "../../motifs/settings"
import { glow, orb, SKIES, sky, stars } from "../../motifs/sky"
import { box, disc, drawn, flat, INK, inked, stroke, tube } from "../../pens"
import { place } from "../../svg"

/**
 * The glow is painted between shaft and clock housing, so it shows around the housing and not over
 * its face. The snow cap starts at 578, 82, a point on the roof's left slope, and must move with
 * the roof. An extra hand is laid over the dial from the same centre.
 */
const clockTower = () =>
  box(548, 150, 128, 560, "#5b6a85", "ink") +
  drawn("M548 330H676M548 400H676M548 470H676M548 540H676", "fine") +
  glow([612, 220], 130) +
  box(536, 146, 152, 150, "#74829b", "ink") +
  inked("M524 148L612 40L700 148Z", INK.seaDeep) +
  flat("M578 82L612 40L646 82L624 76L612 88L598 76Z", INK.white, { class: "thin" }) +
  place({ x: 612, y: 222 }, dial(62, -14), stroke("M0 0L26 -16", INK.line, 6))

/**
 * Sand is one closed shape: a surface at y -122, a thread 3 wide through the neck at -84, and a
 * heap down to -14. The end plates are drawn last, hiding the ends of the posts.
 */
const hourglass = () =>
  glow([0, -84], 130) +
  inked(
    "M-40 -156C-44 -104 -8 -96 -6 -84C-8 -72 -44 -64 -40 -12H40C44 -64 8 -72 6 -84C8 -96 44 -104 40 -156Z",
    "#d5e8ec",
    { class: "thin" },
  ) +
  flat(
    "M-32 -122H32C22 -104 4 -96 1.5 -84V-44L38 -14H-38L-1.5 -44V-84C-4 -96 -22 -104 -32 -122Z",
    INK.ochre,
  ) +
  tube("M-50 -10V-158M50 -10V-158", INK.wood, 4) +
  box(-62, -14, 124, 14, INK.wood, "ink", 5) +
  box(-62, -170, 124, 14, INK.wood, "ink", 5)

/** The moon with a share of it in shadow. */
const phase = (x: number, y: number, lit: number) =>
  place(
    { x, y },
    disc(0, 0, 20, "#33486b"),
    flat(`M0 -20A20 20 0 0 1 0 20A${Math.abs(lit - 0.5) * 40} 20 0 0 ${lit > 0.5 ? 1 : 0} 0 -20Z`, INK.paper),
  )

/**
 * The chain starts at the origin, so the watch hangs below the point where it is placed. It is
 * drawn before the dial.
 */
const pocketWatch = () => stroke("M0 0V44", INK.brassLight, 3, "3 5") + place({ y: 66 }, dial(25, 130))

/** Timing the night tide, by moon, tower, sand and pocket watch. */
export const chronoScene = () => [
  sky(SKIES.night),
  stars(18),
  phase(50, 56, 0.15),
  phase(156, 44, 0.3),
  phase(268, 44, 0.5),
  phase(392, 50, 0.75),
  orb([460, 170], 40),
  sea(596, INK.seaDeep),
  clockTower(),
  box(210, 716, 490, 90, "#74829b", "ink"),
  drawn("M210 746H700M300 716V746M420 716V746M560 716V746M360 746V790M500 746V790M630 746V790"),
  inked("M-10 800V690C20 610 110 590 150 640C116 628 96 660 116 690C140 724 190 724 240 800Z", INK.sea),
  stroke("M6 690C30 630 90 608 128 630M20 730C34 700 50 672 76 658", INK.seaLight, 4),
  ...[
    [160, 626],
    [178, 650],
    [146, 604],
  ].map(([x = 0, y = 0]) => disc(x, y, 5, INK.white)),
  place({ x: 292, y: 722, scale: 0.86 }, hourglass()),
  captain("night-watch", {
    at: [520, 726],
    scale: 0.72,
    lean: -7,
    left: { paw: [408, 540], holds: pocketWatch() },
  }),
]
