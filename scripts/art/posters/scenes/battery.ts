/*
 * Composes one poster scene as an array of SVG drawings, where a later entry paints over an
 * earlier one. Two helpers draw around their own origin and are placed into scene coordinates. The
 * ochre cable goes in before the battery, so its start at x 590 lies under the terminal, which
 * ends at 496 + 98 = 594. The chair's back, arms and seat precede the captain, who then sits on
 * top of them.
 */
import { captain } from "../../motifs/captain"
import { sealPup } from "../../motifs/crew"
import { mug } from "../../motifs/props"
import { cabin, porthole } from "../../motifs/settings"
import { glow, SKIES, sky, snowfall } from "../../motifs/sky"
import { box, flat, INK, inked, oval, stroke, tube } from "../../pens"
import { place, times } from "../../svg"

/**
 * Stands on y 0 and grows upwards. The flue comes first so that the body hides its lower end, and
 * at y 752 its top lands at -8, just past the upper edge.
 */
const stove = () =>
  tube("M-24 -120V-170H-90V-760", INK.furDark, 22) +
  tube("M-40 0l6 -24M40 0l-6 -24", INK.inkSoft, 6) +
  box(-54, -124, 108, 104, "#3a3f47", "ink", 14) +
  box(-34, -100, 68, 58, INK.rust, "thin", 10) +
  flat("M-20 -44C-34 -66 -12 -72 -8 -92C0 -80 6 -78 10 -86C30 -64 26 -52 20 -44Z", INK.brassLight)

/**
 * The terminal starts at x 82, under the body edge at 88, so no gap shows. Cells are 34 wide at a
 * pitch of 39, giving left edges -76, -37, 2 and 41. The first three are green and the last is
 * dull.
 */
const chargingCell = () =>
  box(82, -18, 16, 36, INK.brass, "ink", 4) +
  box(-88, -44, 176, 88, INK.inkSoft, "ink", 14) +
  times(4, (index) =>
    box(-76 + index * 39, -32, 34, 64, index < 3 ? "#8fd3a0" : "#4a5348", undefined, 5),
  ).join("") +
  inked("M12 -58L-24 8H-2L-12 58L26 -12H4Z", INK.brassLight)

/** Recharging in an armchair while the cold wave passes outside. */
export const batteryScene = () => [
  cabin("#3c5a58"),
  porthole(
    [600, 96],
    62,
    sky(SKIES.storm, 200),
    stroke("M530 90q40 -24 70 -4t70 -10M530 126q50 -20 80 -2t60 -10", INK.white, 3),
    snowfall(8, 420),
  ),
  glow([500, 240], 150, "#8fd3a0"),
  tube("M590 240C680 240 680 330 664 440", INK.ochre, 4),
  place({ x: 496, y: 240 }, chargingCell()),
  glow([118, 680], 190),
  oval(420, 740, 250, 36, INK.ochre, "thin"),
  oval(420, 740, 220, 26, INK.paperDeep, "fine"),
  place({ x: 118, y: 752 }, stove()),
  box(436, 420, 222, 280, INK.red, "ink", 64),
  box(412, 600, 58, 130, INK.red, "ink", 26),
  box(450, 664, 190, 66, INK.red, "ink", 12),
  box(622, 600, 58, 130, INK.red, "ink", 26),
  captain("night-watch", {
    at: [548, 750],
    stance: "sitting",
    eyes: "smiling",
    lean: 9,
    left: { paw: [494, 604], holds: place({ x: 28, y: 14, scale: 1.15 }, mug()) },
    right: { paw: [556, 606] },
  }),
  sealPup([306, 748], { isAsleep: true, scale: 0.9, flip: true }),
  stroke("M274 650h14l-14 16h14M300 616h20l-20 22h20", INK.paper, 3.4),
]
