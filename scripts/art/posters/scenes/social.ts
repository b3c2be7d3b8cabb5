/*
 * Builds a snowfield full of voices as a list of SVG fragments from the sky forward. The wind
 * lines come before the speech bubbles, so the bubbles ride on top of them. Shadows precede the
 * figures standing on them, and the first one is wide enough to serve two penguins.
 */
import { captain } from "../../motifs/captain"
import { penguin } from "../../motifs/crew"
import { cottage, HEART, questionMark, speech } from "../../motifs/props"
import { fir, ICE, peaks, slope } from "../../motifs/settings"
import { orb, SKIES, shadow, sky, snowfall } from "../../motifs/sky"
import { flat, INK, inked, oval, stroke } from "../../pens"
import { place } from "../../svg"

/**
 * The narrow end lies near the origin, where the paw holds it, and the bell opens upwards at y
 * -104. The oval's radius of 44 matches half the bell's width, so it closes the horn exactly. The
 * turn of 14 tilts all parts together.
 */
const earTrumpet = () =>
  place(
    { turn: 14 },
    inked("M-6 30C-14 -10 -14 -60 -44 -104H44C14 -60 10 -10 6 30Z", INK.brass),
    oval(0, -104, 44, 13, INK.brassDeep, "ink"),
    stroke("M-14 -80Q-4 -56 -3 -30", INK.brassLight, 4),
  )

/**
 * Three gusts share one path, each starting at an M. Every S mirrors the control point before it:
 * in the first gust 260, 80 reflected about 400, 50 gives 540, 20. Moving that earlier point
 * therefore also bends the curl that follows.
 */
const WIND =
  "M-10 60C120 20 260 80 400 50S560 20 540 70C524 100 490 76 510 60M380 190C440 150 500 200 570 170S660 190 640 260M390 250C440 230 470 270 530 250S600 240 616 280"

/** Listening to the wind over the snowfield, which carries what everybody is saying. */
export const socialScene = () => [
  sky(SKIES.day),
  orb([620, 84], 36),
  peaks(
    [
      [660, 420],
      [410, 440],
      [20, 470],
      [220, 520],
    ],
    640,
  ),
  slope([620, 606, 630, 612, 600], ICE.shade),
  place({ x: 60, y: 628, scale: 0.5 }, cottage()),
  fir([16, 640], 0.6),
  fir([372, 640], 0.55),
  fir([668, 640], 0.8),
  slope([676, 654, 672, 660, 676]),
  stroke(WIND, INK.white, 4),
  place({ x: 450, y: 168, turn: -10 }, speech()),
  place({ x: 560, y: 226, turn: 8, scale: 0.85 }, speech(flat(HEART, INK.red))),
  place({ x: 436, y: 290, turn: -6, scale: 0.75 }, speech(questionMark())),
  snowfall(1, 50),
  shadow([130, 748], 90),
  penguin([86, 744], { scarf: INK.red, wing: 120 }),
  penguin([170, 748], { scarf: INK.ochre, flip: true, scale: 0.9 }),
  place({ x: 132, y: 650, scale: 0.7 }, speech()),
  shadow([304, 734], 44),
  penguin([304, 732], { scarf: INK.sea, scale: 0.72, flip: true, turn: -10 }),
  shadow([510, 742]),
  captain("dinner-intel", {
    at: [504, 740],
    facing: 0.7,
    eyes: "smiling",
    lean: 7,
    right: { paw: [612, 432], holds: earTrumpet() },
  }),
]
