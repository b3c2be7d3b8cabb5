/*
 * Builds a walk over thin ice as a list of SVG fragments from the sky forward. The faint fish
 * follow the dark patch in the ice but precede the cracks, so they seem to swim beneath the
 * surface. The captain holds the letter and the magnifier in separate paws, so moving either paw
 * shifts the lens against the letter. The paw prints climb to the right at 624, 690, then 646,
 * 672, then 668, 638.
 */
import { anchor } from "../../motifs/anchor"
import { captain } from "../../motifs/captain"
import { fish, penguin } from "../../motifs/crew"
import { envelope, garland, pawPrint, pennant, snowflake } from "../../motifs/props"
import { waxSeal } from "../../motifs/seal"
import { peaks } from "../../motifs/settings"
import { orb, sky, sparkle } from "../../motifs/sky"
import { box, disc, INK, oval, stroke, tube } from "../../pens"
import { el, group, place } from "../../svg"

/**
 * The handle ends about 46 from the lens centre, inside the frame's radius of 50, so the frame
 * drawn after it hides the joint. The seal belongs to the lens and not to the letter, so it stays
 * centred in the glass wherever the magnifier is held.
 */
const magnifier = () =>
  tube("M8 14L-24 -30", INK.leather, 9) +
  place(
    { x: -52, y: -66 },
    disc(0, 0, 50, INK.brass, "ink"),
    disc(0, 0, 41, "#e6f4f4", "thin"),
    waxSeal(30, INK.red, anchor(INK.brassLight)),
  )

/**
 * The foot is the origin. The scene's garland ends are set by hand just below the stake tops: at
 * scale 0.9 the first top is 654 - 68.4 = 585.6, against a garland end at 590.
 */
const stake = (x: number, y: number, scale: number) =>
  place({ x, y, scale }, tube("M0 0V-76", INK.white, 6), stroke("M0 -16v-10M0 -50v-10", INK.red, 6))

/**
 * Side cracks begin at corners of the longer ones, such as 420, 716 and 590, 756. Moving such a
 * corner means changing its branch too, or the two come apart.
 */
const CRACKS =
  "M500 736L420 716L372 738L300 726M420 716L404 686M500 736L590 756L660 738M372 738L356 770M590 756L600 780M520 730L620 700L690 706"

/** Out on thin ice, checking a letter's seal before the next step. */
export const trustScene = () => [
  sky(["#7f9cc4", "#a3b4d4", "#c6c8e0", "#e6d6e0", "#f7e6dc"], 580),
  orb([590, 130], 44),
  el("circle", {
    cx: 590,
    cy: 130,
    r: 150,
    fill: "none",
    stroke: INK.white,
    "stroke-width": 3,
    opacity: 0.6,
  }),
  place({ x: 440, y: 130 }, sparkle(22, INK.white)),
  place({ x: 200, y: 48 }, snowflake(22)),
  place({ x: 450, y: 260 }, snowflake(16)),
  peaks(
    [
      [660, 400],
      [420, 460],
      [20, 440],
    ],
    590,
    INK.white,
    "#aab6d4",
  ),
  box(0, 584, 688, 236, "#a9d3dc"),
  oval(330, 730, 360, 76, "#7db7c9"),
  group(
    { opacity: 0.35 },
    fish([200, 744], INK.seaDeep, { scale: 1.3 }),
    fish([282, 690], INK.seaDeep, { flip: true }),
  ),
  stroke(CRACKS, INK.white, 3),
  stroke("M30 690l50 -26M56 694l34 -18M600 640l50 -26", INK.white, 3),
  garland([30, 590], [200, 596], 3, pennant, 14),
  stake(30, 654, 0.9),
  stake(200, 654, 0.8),
  penguin([112, 742], { scarf: INK.red, wing: -100 }),
  place({ x: 160, y: 672, turn: 14, scale: 0.75 }, envelope()),
  ...[0, 1, 2].map((step) =>
    place({ x: 624 + step * 22, y: 690 - step * 26 + (step % 2) * 8, turn: -130 }, pawPrint(INK.white)),
  ),
  captain("bottle-messenger", {
    at: [530, 736],
    stance: "striding",
    facing: -1,
    lean: -9,
    left: { paw: [410, 630], holds: place({ x: -34, y: 4, turn: -10, scale: 1.7 }, envelope()) },
    right: { paw: [480, 640], holds: place({ turn: -28 }, magnifier()) },
  }),
]
