/*
 * Assembles a polar crossroads, from sky and two auroras through peaks and snow to the igloo,
 * signpost and captain. Props are drawn around local origins and placed on the slope. Six paw
 * prints advance 44 at a time along a sine wave, with odd steps 14 lower for left and right feet:
 * step 1 lands at x 214, y about 745. The question mark is last, so nothing covers it.
 */
import { captain } from "../../motifs/captain"
import { penguin } from "../../motifs/crew"
import { pawPrint, questionMark } from "../../motifs/props"
import { ICE, peaks, slope } from "../../motifs/settings"
import { aurora, glow, shadow, sky, stars } from "../../motifs/sky"
import { drawn, flat, INK, inked, stroke, tube } from "../../pens"
import { place, times } from "../../svg"

/**
 * Points right by default, from -40 to its tip at 68, and flip turns it left. The paper dashes
 * stand in for lettering, and the snow follows the top edge within the same group, so it tilts
 * with the board.
 */
const arrow = (y: number, turn: number, colour: string, flip = false) =>
  place(
    { y, turn, flip },
    inked("M-40 -17H46L68 0L46 17H-40Z", colour),
    stroke("M-24 0H14M26 0H38", INK.paper, 4),
    stroke("M-38 -19H44", INK.white, 6),
  )

/**
 * Boards hang 52 apart and are 34 high, leaving 18 between them before tilting. They follow the
 * post so that it passes behind.
 */
const signpost = () =>
  tube("M0 0V-560", INK.leather, 13) +
  arrow(-530, -10, INK.red, true) +
  arrow(-478, -6, INK.sea) +
  arrow(-426, 8, INK.ochre, true)

/**
 * The dome's control points at -110 give a real height of three quarters, 82.5, which is why the
 * middle joint stops at -82. The lit doorway is laid inside the shaded entrance, both centred on x
 * 46.
 */
const igloo = () =>
  inked("M-80 0C-80 -110 80 -110 80 0Z", ICE.light) +
  drawn("M-74 -28H74M-54 -58H54M-40 0V-28M-20 -28V-58M24 -28V-58M0 -58V-82M-56 -28V-54", "fine") +
  inked("M14 4C14 -58 78 -58 78 4Z", ICE.shade) +
  flat("M28 4C28 -36 64 -36 64 4Z", INK.brassLight, { class: "thin" })

/**
 * The creases at x -18 and 20 join corners of the outline, so the folds and edge must change
 * together. The dotted route ends beside the red cross.
 */
const unfoldedMap = () =>
  inked("M-56 -40L-18 -32L20 -42L58 -32V40L20 30L-18 40L-56 32Z", INK.paperDeep) +
  drawn("M-18 -32V40M20 -42V30", "fine") +
  stroke("M-44 20C-20 -30 0 34 32 -8", INK.red, 3, "1 7") +
  stroke("M32 -22l12 12m0 -12l-12 12", INK.red, 3.4)

/** Asking the way under the northern lights, and following the tracks that no sign mentions. */
export const curiosityScene = () => [
  sky(["#12283a", "#153546", "#1a4652", "#235a5e", "#34726c"]),
  stars(15),
  aurora([
    [-20, 110],
    [160, 70],
    [340, 150],
    [500, 120],
    [700, 180],
  ]),
  aurora(
    [
      [360, 330],
      [460, 270],
      [580, 300],
      [700, 250],
    ],
    "#c59be0",
  ),
  peaks(
    [
      [420, 480],
      [20, 470],
      [670, 470],
    ],
    630,
    ICE.shade,
    "#5f8b98",
  ),
  slope([622, 612, 630, 616, 624], "#dcebea"),
  glow([140, 660], 110),
  place({ x: 96, y: 684 }, igloo()),
  ...times(6, (step) =>
    place(
      { x: 170 + step * 44, y: 712 + Math.sin(step * 0.8) * 26 + (step % 2) * 14, turn: -70 },
      pawPrint(ICE.deep),
    ),
  ),
  penguin([286, 690], { scarf: INK.ochre, flip: true, wing: -100, scale: 0.8 }),
  place({ x: 622, y: 720 }, signpost()),
  shadow([510, 748]),
  captain("academic-diver", {
    at: [504, 746],
    stance: "striding",
    lean: 10,
    left: { paw: [410, 620], holds: place({ x: 30, y: -22, turn: -8 }, unfoldedMap()) },
    right: { paw: [596, 430] },
  }),
  place({ x: 450, y: 296, turn: -14, scale: 1.9 }, questionMark(INK.brassLight)),
]
