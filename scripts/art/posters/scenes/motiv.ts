/*
 * Builds a harbour at dusk as a list of SVG fragments, working forward from sky and hills through
 * the boats to the ice ledge, the tower and the captain. The sparks look scattered but come from
 * remainders, so they repeat exactly: spark 4 lands at 478, 48 with size 8.
 */
import { sailingBoat } from "../../motifs/boat"
import { captain } from "../../motifs/captain"
import { flame } from "../../motifs/emblems"
import { cottage } from "../../motifs/props"
import { ICE, sea, slope } from "../../motifs/settings"
import { glow, sky, sparkle, stars } from "../../motifs/sky"
import { box, drawn, INK, inked, stroke, tube } from "../../pens"
import { place, times } from "../../svg"

/**
 * Each of the eight courses starts 1.3 further in and is 2.6 shorter, so the lines stay centred
 * and inside the tapering tower. One vertical joint drops 44 to the course below, at x -6 on
 * course 0 and 16.7 on course 1, which staggers the masonry. The bowl follows the flame to hide
 * its base.
 */
const beacon = () =>
  inked("M-46 40L-30 -400H30L46 40Z", "#66707f") +
  drawn(
    times(
      8,
      (course) =>
        `M${-40 + course * 1.3} ${-44 * (course + 1)}h${80 - course * 2.6}m${course % 2 ? -22 : -46} 0v44`,
    ).join(""),
    "fine",
  ) +
  place({ y: -428, scale: 1.9 }, flame()) +
  inked("M-66 -440H66C60 -406 36 -396 0 -396C-36 -396 -60 -406 -66 -440Z", INK.brass)

/**
 * The brass collar is drawn last because it covers both the top of the shaft and the foot of the
 * flame.
 */
const torch = () =>
  tube("M-4 34L8 -56", INK.wood, 9) +
  place({ x: 9, y: -62, scale: 0.66 }, flame()) +
  box(-8, -68, 32, 16, INK.brass, "thin", 3)

/**
 * The three streaks are 60, 36 and 16 wide, each centred on x. They keep that size and distance
 * whatever the boat's scale.
 */
const litBoat = (x: number, y: number, scale: number) =>
  glow([x, y - 50 * scale], 80 * scale) +
  place({ x, y, scale }, sailingBoat(INK.leather, INK.brassLight)) +
  stroke(`M${x - 30} ${y + 18}h60m-48 11h36m-26 11h16`, INK.ochre, 3)

/** Lighting the beacon of a frozen harbour, where one sail after another catches the glow. */
export const motivScene = () => [
  sky(["#231c3a", "#3d2444", "#672f48", "#9c4445", "#d2724a"], 620),
  stars(20, 260, 36),
  glow([604, 190], 250, "#f5b942"),
  slope([590, 606, 600, 580, 560], "#38294a"),
  ...[24, 96, 330].map((x) => place({ x, y: 622, scale: 0.5 }, cottage(INK.seaDeep))),
  sea(620, "#2b2f52", "#d2724a"),
  litBoat(80, 722, 0.9),
  litBoat(196, 676, 0.66),
  litBoat(290, 722, 1),
  inked("M380 722H700V820H366Z", "#66707f"),
  inked("M374 712H700V752H366Z", ICE.shade),
  place({ x: 604, y: 690 }, beacon()),
  ...times(10, (spark) =>
    place(
      { x: 440 + ((spark * 67) % 230), y: 30 + ((spark * 47) % 170) },
      sparkle(5 + (spark % 3) * 3, "#f5b942"),
    ),
  ),
  glow([420, 380], 80),
  captain("deck-commander", {
    at: [540, 742],
    facing: -0.4,
    left: { paw: [424, 470], holds: place({ turn: -8 }, torch()) },
  }),
]
