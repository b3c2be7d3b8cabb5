/*
 * Layers a beach from back to front: sky, a dotted flight path with letters along it, sea, two
 * bands of shore, then the figures. The second slope lies 10 to 26 units lower than the first,
 * which leaves a strip of the white one showing.
 */
import { captain } from "../../motifs/captain"
import { penguin } from "../../motifs/crew"
import { bottle, envelope } from "../../motifs/props"
import { sea, slope } from "../../motifs/settings"
import { gulls, orb, SKIES, shadow, sky } from "../../motifs/sky"
import { box, INK, inked, stroke } from "../../pens"
import { place } from "../../svg"

/**
 * Its foot is at y 0. The base plate comes last so that it covers the bottom of the body.
 */
const pillarBox = () =>
  box(-36, -140, 72, 140, INK.red, "ink", 4) +
  inked("M-44 -140C-40 -176 40 -176 44 -140Z", INK.red) +
  box(-22, -122, 44, 9, INK.line) +
  place({ y: -76, scale: 0.7 }, envelope()) +
  box(-42, -16, 84, 16, INK.inkSoft, "thin")

/**
 * Each row is x, y, turn and scale. The places follow the dotted curve by hand, so a change to one
 * needs the other. From the second row on, the scale falls from 1 to 0.6 towards the top left.
 */
const LETTERS = [
  [640, 290, 24, 0.9],
  [590, 200, -16, 1],
  [490, 160, 12, 0.85],
  [440, 84, -22, 0.7],
  [250, 46, 10, 0.6],
] as const

/** Running the morning's bottles up the beach, with the letters blowing after. */
export const bottleMessengerScene = () => [
  sky(SKIES.gold),
  orb([610, 80], 40),
  stroke("M660 360C680 220 520 220 470 130S340 40 150 50", INK.white, 3, "2 12"),
  ...LETTERS.map(([x, y, turn, scale]) => place({ x, y, turn, scale }, envelope())),
  gulls(INK.white, [430, 250], [90, 44]),
  sea(570, "#4f94a3", INK.white),
  slope([640, 664, 650, 676, 660], INK.white),
  slope([654, 676, 666, 690, 676], "#ecd29b"),
  place({ x: 84, y: 752 }, pillarBox()),
  penguin([190, 750], { scarf: INK.red, wing: 140 }),
  place({ x: 296, y: 730, turn: 64, scale: 0.7 }, bottle()),
  shadow([520, 750], 80),
  captain("bottle-messenger", {
    at: [540, 736],
    stance: "leaping",
    turn: -6,
    facing: -1,
    left: { paw: [420, 600], holds: place({ x: -18, y: -14, turn: -14 }, bottle()) },
    right: { paw: [650, 470] },
  }),
]
