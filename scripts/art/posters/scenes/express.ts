/*
 * Builds the stage picture from back to front: backdrop and spotlight, curtains, frozen words, the
 * captain, then the audience over the stage edge. The curtain is drawn for the right side alone;
 * shifting it by -344 puts the middle of the sheet on x = 0 for mirroring, and the outer shift
 * puts it back. Its edge at 590 thus becomes 246, and the reflection ends up at 344 - 246 = 98.
 */
import { captain } from "../../motifs/captain"
import { penguin } from "../../motifs/crew"
import { HEART, snowflake, speech } from "../../motifs/props"
import { planks } from "../../motifs/settings"
import { sparkle, stars } from "../../motifs/sky"
import { crests } from "../../motifs/waves"
import { box, drawn, flat, INK, inked, oval, stroke, tube } from "../../pens"
import { mirrored, place } from "../../svg"

const curtain = () =>
  inked("M700 -10H590C600 200 630 380 676 470C650 560 650 640 640 700H700Z", INK.red) +
  drawn(
    "M624 0C630 200 650 360 682 460M660 0C660 200 672 340 688 440M680 490C668 560 668 640 666 700",
    "thin",
    { opacity: 0.5 },
  ) +
  tube("M664 470H700", INK.ochre, 9)

/**
 * Stands on the origin. The head reaches down to -226 + 52 = -174, just over the top of the stand
 * at -176, so no gap shows. The scene drops it 150 below the paw, which therefore grips the stand
 * near y -150.
 */
const microphone = () =>
  tube("M0 0V-176", INK.furGrey, 4) +
  oval(0, 0, 30, 8, INK.inkSoft, "thin") +
  box(-15, -226, 30, 52, INK.brassLight, "ink", 15) +
  drawn("M-14 -210h28M-14 -200h28M-14 -190h28", "fine")

/**
 * Pairs of x position and scarf colour; the place in the list sets the rest. Odd entries sit 12
 * lower with another wing angle, and the turn grows by 3 from -4, so the fifth penguin turns 8.
 * The const assertion keeps the pairs as tuples for destructuring.
 */
const AUDIENCE = [
  [40, INK.ochre],
  [122, INK.red],
  [204, INK.sea],
  [286, INK.pine],
  [366, INK.rust],
] as const

/** On stage, where every word turns to a frost flower in the cold air. */
export const expressScene = () => [
  box(0, 0, 688, 700, "#1f2c4a"),
  stars(16, 600, 50),
  planks(640),
  flat("M470 0H550L700 716H350Z", "#ffc860", { opacity: 0.4 }),
  oval(524, 716, 176, 32, "#e2bd7c"),
  place({ x: 344 }, mirrored(place({ x: -344 }, curtain()))),
  inked(`${crests([-20, 36], 8, 92, 56)}V-10H-20Z`, INK.red),
  stroke(crests([-20, 28], 8, 92, 56), INK.ochre, 4),
  place({ x: 486, y: 268, turn: -8, scale: 1.9 }, speech(snowflake(19, INK.sea))),
  place({ x: 590, y: 140 }, snowflake(24)),
  place({ x: 420, y: 106 }, snowflake(14)),
  place({ x: 412, y: 310 }, snowflake(16)),
  captain("academic-diver", {
    at: [530, 716],
    scale: 0.74,
    eyes: "smiling",
    lean: -6,
    left: { paw: [430, 570], holds: place({ y: 150, turn: 1 }, microphone()) },
    right: { paw: [644, 410] },
  }),
  ...AUDIENCE.map(([x, scarf], index) =>
    penguin([x, 790 + (index % 2) * 12], {
      scarf,
      isFromBehind: true,
      scale: 1.2,
      wing: index % 2 ? 12 : 150,
      turn: index * 3 - 4,
    }),
  ),
  place({ x: 130, y: 660, scale: 0.8 }, speech(flat(HEART, INK.red))),
  place({ x: 290, y: 660, scale: 0.8 }, speech(sparkle(18, INK.ochre))),
]
