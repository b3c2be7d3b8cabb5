/*
 * Builds a leap over a chasm as a list of SVG fragments from back to front. Three ever darker
 * layers of water are laid over the foot of the peaks, and the two ledges then cover their sides.
 * The board and the captain are placed separately with the same turn of -9, so a change to one
 * needs the other. The snow puffs follow a sine and repeat exactly: puff 1 lands at 601, about
 * 549.6, with radius 7.
 */
import { captain } from "../../motifs/captain"
import { penguin } from "../../motifs/crew"
import { ICE, peaks } from "../../motifs/settings"
import { cloud, orb, sky } from "../../motifs/sky"
import { box, disc, drawn, flat, INK, inked, stroke, tube } from "../../pens"
import { mirrored, place, times } from "../../svg"

/**
 * The flat part lies at y 2 with both tips curling up to -16, so the origin is just above the
 * middle of the deck.
 */
const snowboard = () =>
  tube("M-126 -16Q-116 2 -90 2H90Q116 2 126 -16", INK.red, 13) + stroke("M-30 2H30", INK.brassLight, 5)

/**
 * The foot of the pole is the origin. The segment of length .1 is the point of the exclamation
 * mark, which shows as a dot only with round line ends.
 */
const warningSign = () =>
  tube("M0 0V-70", INK.leather, 6) +
  inked("M0 -126L34 -66H-34Z", INK.ochre) +
  stroke("M0 -106V-88M0 -77v.1", INK.line, 6)

/**
 * The origin is the centre, so a turn spins the die in place. Two pips on the right are mirrored
 * to the left and join the centre one to make five.
 */
const die = () =>
  box(-26, -26, 52, 52, INK.white, "thin", 10) +
  disc(0, 0, 6, INK.red) +
  mirrored(disc(13, -13, 4.5, INK.line), disc(13, 13, 4.5, INK.line))

/** In mid-air over a crevasse, with the dice still rolling. */
export const riskScene = () => [
  sky(["#2f6aa3", "#4585b8", "#68a3c9", "#97c3da", "#cfe4ea"], 640),
  orb([610, 90], 34),
  cloud([200, 66], 0.9),
  peaks(
    [
      [30, 380],
      [650, 400],
      [440, 540],
    ],
    760,
  ),
  flat("M250 700L340 672L400 690L470 660L600 676V820H250Z", INK.sea),
  flat("M250 720L370 700L430 716L510 690L600 706V820H250Z", INK.seaDeep),
  flat("M250 740L380 716L440 744L520 712L600 730V820H250Z", "#16243d"),
  inked("M-10 690H330L306 724L318 748L280 810H-10Z", ICE.deep),
  inked("M-10 660C100 650 230 668 340 676L326 702L290 694L262 716L230 702L120 722L-10 708Z", INK.white),
  inked("M700 620L560 640L578 690L556 722L590 810H700Z", ICE.deep),
  inked("M700 570C650 610 600 626 540 618L562 656L596 650L620 672L700 650Z", INK.white),
  drawn("M620 690l-12 40l16 30M660 680l8 50M250 730l-12 34M90 732l10 30", "fine"),
  place({ x: 60, y: 690, turn: -8 }, warningSign()),
  penguin([160, 694], { scarf: INK.red, wing: -150, scale: 0.85 }),
  penguin([256, 690], { scarf: INK.ochre, wing: 130, turn: -10, scale: 0.7 }),
  stroke("M672 560Q664 520 640 500M650 580Q640 548 620 534", INK.white, 5),
  ...times(9, (puff) =>
    disc(590 + puff * 11, 566 - Math.sin(puff * 2.3) * 22, 4 + (puff % 3) * 3, INK.white),
  ),
  place({ x: 548, y: 542, turn: -9 }, snowboard()),
  captain("night-watch", {
    at: [544, 530],
    scale: 0.7,
    turn: -9,
    stance: "striding",
    eyes: "winking",
    left: { paw: [452, 236] },
    right: { paw: [680, 270] },
  }),
  place({ x: 440, y: 80, turn: 24, scale: 0.9 }, die()),
  place({ x: 506, y: 48, turn: -16, scale: 0.6 }, die()),
]
