/*
 * Arranges a banquet with a cabin wall and porthole behind, lanterns above, guests in the middle
 * and the table in front. The table is given to the captain as his before drawing instead of being
 * listed in the scene. The garland's callback returns an empty string, so it adds no ornaments of
 * its own; the lanterns are placed separately to allow different sizes and colours. Dishes are
 * local drawings that the table positions.
 */
import { captain } from "../../motifs/captain"
import { fish, penguin } from "../../motifs/crew"
import { garland, mug, paperLantern, speech, steam } from "../../motifs/props"
import { cabin, fir, porthole, slope } from "../../motifs/settings"
import { glow, orb, SKIES, sky, snowfall } from "../../motifs/sky"
import { disc, drawn, INK, inked, oval, tube } from "../../pens"
import { place } from "../../svg"

/**
 * Builds upwards from the foot. The broth oval has the bowl's rim width, 74 to each side, and
 * comes before the chimney so that the chimney rises out of it. Food and steam follow. The bowl's
 * curve dips to about -22, just over the foot's top at -24, so they join.
 */
const hotPot = () =>
  inked("M-30 0L-20 -24H20L30 0Z", INK.brassDeep) +
  inked("M-74 -60C-70 -10 70 -10 74 -60Z", INK.brass) +
  oval(0, -60, 74, 16, INK.rust, "ink") +
  inked("M-20 -58L-11 -112H11L20 -58Q0 -50 -20 -58Z", INK.brass) +
  disc(-46, -61, 7, INK.white, "fine") +
  disc(40, -57, 7, INK.pine, "fine") +
  disc(52, -64, 6, INK.white, "fine") +
  place({ x: -46, y: -78 }, steam()) +
  place({ x: 46, y: -78 }, steam())

/**
 * The middle dumpling is listed last to overlap its neighbours by 10. Its x of 0 is falsy, so it
 * gets y 5 and sits nearer, while the outer two get -1.
 */
const dumplings = () =>
  oval(0, 0, 52, 14, INK.seaLight, "thin") +
  [-24, 24, 0]
    .map((x) =>
      place(
        { x, y: x ? -1 : 5 },
        inked("M-17 0C-14 -26 14 -26 17 0Z", INK.white, { class: "thin" }),
        drawn("M-5 -18v7M5 -18v7", "fine"),
      ),
    )
    .join("")

/**
 * Uses scene coordinates. The ovals are wider than the scene, 344 - 420 = -76 on the left, so the
 * rim runs off both sides and reads as a large round table close by.
 */
const table = () =>
  oval(344, 770, 420, 116, INK.red, "ink") +
  oval(344, 770, 390, 98, INK.paper, "thin") +
  place({ x: 318, y: 746 }, hotPot()) +
  place({ x: 150, y: 730 }, dumplings()) +
  oval(490, 724, 62, 17, INK.white, "thin") +
  fish([492, 716], INK.rust, { scale: 1.3 }) +
  tube("M574 744L650 716M580 752L656 726", INK.leather, 1.5)

/** A toast at a winter banquet, with one eye on what the table is not saying. */
export const dinnerScene = () => [
  cabin("#7d3a2e"),
  porthole(
    [540, 280],
    122,
    sky(SKIES.night, 420),
    orb([600, 220], 20),
    slope([400, 380, 370, 340, 372]),
    fir([450, 366], 0.6),
    snowfall(2, 190),
  ),
  glow([440, 80], 110),
  glow([630, 76], 110),
  garland([380, 10], [700, 10], 1, () => "", 14),
  place({ x: 446, y: 18 }, paperLantern()),
  place({ x: 634, y: 18 }, paperLantern()),
  place({ x: 540, y: 24, scale: 0.7 }, paperLantern(INK.ochre)),
  place({ x: 220, y: -4, scale: 0.75 }, paperLantern()),
  glow([320, 660], 170),
  penguin([62, 716], { scarf: INK.ochre, wing: 130, scale: 1.1 }),
  penguin([190, 690], { scarf: INK.sea, flip: true, scale: 0.95 }),
  place({ x: 122, y: 624, scale: 0.65 }, speech()),
  captain("dinner-intel", {
    at: [536, 800],
    scale: 0.84,
    stance: "hidden",
    eyes: "winking",
    lean: -5,
    before: table(),
    left: { paw: [410, 580], holds: place({ y: -8, flip: true }, mug()) },
    right: { paw: [612, 680] },
  }),
]
