/*
 * Sets a dusk deck with a radar chart hung above it and a table laid between two penguins. Each
 * prop is drawn around its own origin and then placed, so its inner coordinates don't depend on
 * where it ends up. The chart goes in before sea and railing, the captain last.
 */
import { captain } from "../../motifs/captain"
import { penguin } from "../../motifs/crew"
import { clothColour, garland, mug, paperLantern } from "../../motifs/props"
import { planks, railing, sea } from "../../motifs/settings"
import { SKIES, sky, stars } from "../../motifs/sky"
import { box, disc, flat, INK, inked, stroke, tube } from "../../pens"
import { onCircle, place, polygon, times } from "../../svg"

/**
 * Spokes are 60 degrees apart, so six reaches make one full turn; the second, at index 1, points
 * to 60 degrees.
 */
const spokes = (reaches: number[]) => reaches.map((reach, index) => onCircle(reach, index * 60))

/**
 * Equal reaches turn the spokes into the hexagonal grid rings at 32, 62 and 92, inside the dial's
 * radius of 104.
 */
const radarChart = () => {
  // Fill, outline and dots share these points and so stay aligned. The longest reach, 88, stays
  // within the outer ring.
  const guests = spokes([88, 54, 78, 44, 84, 62])
  return (
    disc(0, 0, 116, INK.brass, "ink") +
    disc(0, 0, 104, "#173a36", "thin") +
    stroke([32, 62, 92].map((reach) => polygon(spokes(times(6, () => reach)))).join(""), "#4f8f78", 2) +
    flat(polygon(guests), "#8fe3b0", { opacity: 0.4 }) +
    stroke(polygon(guests), "#8fe3b0", 3) +
    guests.map(([x, y], index) => disc(x, y, 9, clothColour(index), "thin")).join("")
  )
}

/**
 * The tray's underside is at y -15, just above the holding paw.
 */
const cloche = () =>
  inked("M-46 -22C-46 -78 46 -78 46 -22Z", INK.brassLight) +
  disc(0, -70, 7, INK.brass, "thin") +
  box(-58, -24, 116, 9, INK.brass, "thin", 4)

/**
 * The top is at y -70, where both mugs stand; one is flipped to mirror the other.
 */
const tableForTwo = () =>
  tube("M0 0V-60M-26 0H26", INK.inkSoft, 5) +
  inked("M-58 -70H58L64 -40H-64Z", INK.white) +
  place({ x: -24, y: -70, scale: 0.6 }, mug()) +
  place({ x: 26, y: -70, scale: 0.6, flip: true }, mug())

/** Serving on the after deck, with the whole table on the radar. */
export const dinnerIntelScene = () => [
  sky(SKIES.dusk),
  stars(45, 200, 30),
  garland(
    [-10, 4],
    [700, 0],
    8,
    (index) => place({ scale: 0.5 }, paperLantern(index % 2 ? INK.ochre : INK.red)),
    16,
  ),
  tube("M552 16V100", INK.brass, 4),
  place({ x: 552, y: 190, scale: 0.92 }, radarChart()),
  sea(590, "#6a5f8c", "#f3c98b"),
  railing(690),
  planks(690),
  penguin([74, 752], { scarf: INK.sea }),
  penguin([264, 752], { scarf: INK.ochre, flip: true }),
  place({ x: 170, y: 756 }, tableForTwo()),
  captain("dinner-intel", {
    at: [540, 746],
    stance: "striding",
    eyes: "winking",
    left: { paw: [396, 640], holds: cloche() },
  }),
]
