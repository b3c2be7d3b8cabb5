/*
 * Stages a tug of war across split ice, painting storm, peaks, water, floes and then the
 * contestants. The two floes leave a crack that widens from 32 at the back to 68 in front, showing
 * the dark water box beneath. The rope is in two pieces: one ends at 440, 622, and the captain's
 * own piece starts at 414, 634, on the same line. The red marker and both paws are also set on
 * that line, so moving the rope means moving them too.
 */
import { captain } from "../../motifs/captain"
import { penguin } from "../../motifs/crew"
import { rope } from "../../motifs/rope"
import { ICE, peaks } from "../../motifs/settings"
import { cloud, glow, SKIES, shadow, sky, snowfall } from "../../motifs/sky"
import { box, INK, inked, stroke } from "../../pens"
import { place } from "../../svg"

/**
 * Hangs from its origin and ends 210 lower. The scene lists it before the two clouds that meet, so
 * they can cover its upper end.
 */
const thunderbolt = () => inked("M10 0L-40 110H-6L-34 210L52 78H14L54 0Z", INK.brassLight)

/** A tug of war across a crack in the ice, under two clouds that have met. */
export const conflictScene = () => [
  sky(SKIES.storm),
  glow([530, 190], 170),
  place({ x: 520, y: 84 }, thunderbolt()),
  cloud([470, 112], 1.3, "#8794a5"),
  cloud([630, 104], 1.4, "#b7a0a6"),
  cloud([170, 60], 1.3, "#566779"),
  peaks(
    [
      [670, 400],
      [400, 470],
      [10, 440],
    ],
    640,
    ICE.shade,
    "#6f8fa3",
  ),
  box(0, 630, 688, 190, INK.seaDeep),
  inked("M-10 636H330L304 668L344 696L300 730L332 790H-10Z", ICE.light),
  inked("M698 636H362L342 666L390 696L354 732L400 790H698Z", ICE.light),
  snowfall(9, 40),
  stroke("M590 748h70M610 760h50M20 750h40", ICE.deep, 4),
  shadow([160, 742], 130),
  penguin([76, 738], { scarf: INK.sea, turn: -20, wing: -70, scale: 0.9 }),
  penguin([164, 740], { scarf: INK.ochre, turn: -18, wing: -70 }),
  penguin([258, 742], { scarf: INK.red, turn: -16, wing: -70, scale: 1.15 }),
  rope("M-10 730C30 720 50 704 80 702L260 692L440 622", 6),
  inked("M340 660L322 708L342 700L358 710Z", INK.red, { class: "thin" }),
  shadow([520, 744]),
  captain("bottle-messenger", {
    at: [500, 738],
    turn: 12,
    stance: "striding",
    facing: -1,
    eyes: "calm",
    before: rope("M414 634L520 578C560 570 600 620 610 700", 6),
    left: { paw: [426, 626] },
    right: { paw: [496, 592] },
  }),
]
