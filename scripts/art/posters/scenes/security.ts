/*
 * Builds a storm with a snow globe in it as a list of SVG fragments. The globe needs its order
 * kept: the interior inside the glass shape, then the captain, then the outline and highlights
 * over him, and last the base that hides the flat bottom of the glass. The captain isn't part of
 * the clipped group, so only his position and scale keep him inside.
 */
import { captain } from "../../motifs/captain"
import { penguin } from "../../motifs/crew"
import { lantern } from "../../motifs/lantern"
import { mug } from "../../motifs/props"
import { fir, ICE, slope } from "../../motifs/settings"
import { glow, SKIES, sky, snowfall } from "../../motifs/sky"
import { box, drawn, INK, inked, stroke, tube } from "../../pens"
import { place, times, within } from "../../svg"

/**
 * Shifting odd courses by 24 keeps the joints from lining up. The courses hold 4, 4 and 3 bricks,
 * as course >> 1 is 0, 0 and 1, and the top is left shorter. The origin is the bottom left corner.
 */
const snowWall = () =>
  times(3, (course) =>
    times(4 - (course >> 1), (brick) =>
      box(brick * 62 + (course % 2) * 24, -34 * (course + 1), 62, 34, ICE.light, "thin", 7),
    ).join(""),
  ).join("")

/**
 * The body follows the shackle and covers its two ends.
 */
const padlock = () =>
  tube("M-12 -10V-22a12 12 0 0 1 24 0V-10", INK.furGrey, 4) +
  box(-20, -12, 40, 32, INK.brassLight, "thin", 5) +
  stroke("M0 -1V9", INK.line, 5)

/**
 * Shared by the clipped interior and the outline drawn later, so that the two edges always agree.
 */
const GLASS = "M420 690C350 600 372 250 534 250C700 250 720 600 650 690Z"

/** Snug inside a snow globe, behind a wall of his own, while the gale goes round. */
export const securityScene = () => [
  sky(SKIES.storm, 640),
  snowfall(27, 130),
  stroke(
    "M-10 50C120 20 260 80 400 40c50 -16 30 -50 4 -30M400 150C480 110 600 130 690 190M410 210C480 170 600 180 690 250M480 70c70 -20 130 10 210 20",
    ICE.shade,
    4,
  ),
  fir([26, 660], 1.3),
  fir([400, 650], 0.9),
  slope([650, 640, 660, 646], ICE.shade),
  glow([290, 622], 70),
  place({ x: 124, y: 752 }, snowWall()),
  place({ x: 290, y: 622, scale: 0.55 }, lantern()),
  penguin([62, 752], { scarf: INK.sea, wing: -110, scale: 0.9 }),
  within(
    GLASS,
    box(340, 230, 380, 480, "#f3c98b"),
    glow([534, 470], 220, INK.white),
    fir([436, 654], 0.7),
    slope([650, 640, 650, 640]),
  ),
  captain("emotional-medic", {
    at: [528, 684],
    scale: 0.66,
    eyes: "smiling",
    facing: -0.2,
    before: place({ x: 526, y: 580, scale: 1.15 }, mug(INK.ochre)),
    left: { paw: [490, 566] },
    right: { paw: [562, 566] },
  }),
  drawn(GLASS, "ink"),
  stroke("M412 420C422 350 450 300 500 280M406 452v8", INK.white, 8),
  inked("M410 686H660L680 764H390Z", INK.leather),
  box(402, 680, 266, 16, INK.brass, "thin", 6),
  place({ x: 534, y: 738 }, padlock()),
]
