/*
 * Stacks the tent, the ring with its stars, the fallen penguins and the leaping captain. The
 * dotted curve is the path of the juggled fish: its midpoint works out at about (536, 140), where
 * the middle fish is placed, so a change to the curve must move the fish too.
 */
import { captain } from "../../motifs/captain"
import { OUTFITS } from "../../motifs/captainRoles"
import { fish, penguin, sealPup } from "../../motifs/crew"
import { goldStar, PINK } from "../../motifs/emblems"
import { garland, pennant, speech } from "../../motifs/props"
import { cloud, glow, shadow } from "../../motifs/sky"
import { box, disc, flat, INK, inked, stroke } from "../../pens"
import { place, polygon, times } from "../../svg"

/**
 * Twenty triangles share one apex above the sheet, and the right foot of one is the left foot of
 * the next, so no gaps open. The feet run from -756 to 1444, centred on 344 like the apex. At y 0
 * the fan is still about 953 wide, from -133 to 820, which covers the whole top edge. The stripes
 * are joined into a single layer.
 */
const bigTop = () =>
  times(20, (stripe) =>
    flat(
      polygon([
        [344, -520],
        [stripe * 110 - 756, 680],
        [stripe * 110 - 646, 680],
      ]),
      stripe % 2 ? "#57a7b0" : "#2f7f96",
    ),
  ).join("")

const bananaSkin = () =>
  inked(
    "M-4 -34H6C8 -14 26 -6 44 -8C30 6 10 2 2 -10C0 2 -10 8 -20 8L-12 -8C-22 0 -36 0 -44 -8C-20 -8 -8 -16 -4 -34Z",
    "#f5cf4a",
    { class: "thin" },
  )

/** The Chinese sign for laughter, drawn in strokes. */
const ha = (x: number, y: number, turn: number, scale = 1) =>
  place(
    { x, y, turn, scale },
    speech(stroke("M-21 -8h10v16h-10ZM7 -16L-6 -3M7 -16L21 -3M1 -2h12M0 5h15v11H0Z", INK.red, 3)),
  )

/**
 * Uses the same coordinates as the outfit's hat, because the scene appends it to that drawing and
 * passes both as one. The white highlight must follow the red disc or it would be hidden.
 */
const clownNose = () => disc(-9, 44, 21, INK.red, "ink") + disc(-16, 37, 5, INK.white)

/** Juggling fish in the ice circus, one step after the banana skin. */
export const humorScene = () => [
  bigTop(),
  glow([530, 420], 290, INK.white),
  garland([-10, 10], [700, 10], 14, pennant, 26),
  box(-6, 630, 700, 50, INK.seaDeep, "thin"),
  ...times(9, (star) => place({ x: star * 82 + 16, y: 656 }, goldStar(13))),
  box(-6, 680, 700, 140, "#cfe6ea", "thin"),
  cloud([60, 716], 1.2),
  cloud([400, 712], 0.9),
  cloud([660, 730], 1),
  stroke("M430 290C420 90 650 90 650 290", INK.white, 3, "2 12"),
  fish([440, 216], INK.ochre, { turn: -60, scale: 1.3 }),
  fish([536, 140], INK.white, { scale: 1.3 }),
  fish([632, 206], PINK, { turn: 56, scale: 1.3 }),
  penguin([64, 756], { turn: -18, wing: -60, scarf: INK.ochre, scale: 0.9 }),
  penguin([236, 726], { turn: -84, wing: 100, scarf: INK.red, scale: 0.9 }),
  sealPup([330, 760], { isAsleep: true, scale: 0.72, turn: -8 }),
  ha(96, 650, -8, 0.9),
  ha(190, 676, 6),
  ha(326, 680, 10, 1.1),
  place({ x: 470, y: 750 }, bananaSkin()),
  shadow([570, 752], 70),
  captain("aesthetic-curator", {
    at: [510, 712],
    scale: 0.72,
    turn: 9,
    stance: "leaping",
    eyes: "smiling",
    hat: OUTFITS["aesthetic-curator"].hat + clownNose(),
    left: { paw: [392, 410] },
    right: { paw: [600, 392] },
  }),
]
