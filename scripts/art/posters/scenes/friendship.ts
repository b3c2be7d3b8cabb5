/*
 * Layers a dusk landscape, then the fire's glow, two penguins on a log, the campfire and the
 * seated captain. The scarf is one tube from x 84 to 194, drawn after both penguins at 104 and 174
 * so that it crosses the two of them; moving either bird means redrawing it.
 */
import { captain } from "../../motifs/captain"
import { penguin } from "../../motifs/crew"
import { garland, HEART, mug } from "../../motifs/props"
import { fir, slope } from "../../motifs/settings"
import { crescent, glow, SKIES, sky, snowfall, stars } from "../../motifs/sky"
import { box, disc, flat, INK, inked, tube } from "../../pens"
import { place } from "../../svg"

/**
 * The origin is on the ground between the log ends. The rust flame covers the place where the logs
 * cross, and the pale core goes on last.
 */
const campfire = () =>
  tube("M-44 0L40 -20M44 0L-40 -20", INK.leather, 12) +
  inked(
    "M-30 -16C-56 -56 -20 -70 -16 -104C-4 -90 0 -84 4 -76C10 -90 16 -96 22 -100C26 -70 56 -50 30 -16Q0 -4 -30 -16Z",
    INK.rust,
  ) +
  flat("M-16 -16C-30 -40 -6 -50 0 -68C8 -48 30 -40 16 -16Q0 -10 -16 -16Z", INK.brassLight)

/**
 * The sweet is centred on its own origin, so it turns about its middle; -14 degrees matches the
 * slope of the stick, which falls 30 over 116. Measured from the paw at (424, 604) it hangs near
 * (332, 627), just above flames that reach up to 752 - 104 = 648.
 */
const marshmallow = () =>
  tube("M20 -6L-96 24", INK.wood, 2) +
  place({ x: -92, y: 23, turn: -14 }, box(-13, -9, 26, 18, INK.white, "thin", 5))

/**
 * Hangs 10 below its point on the garland. The halo comes first so that the bulb stays crisp on
 * top, and odd and even indexes alternate the colour.
 */
const bulb = (index: number) =>
  glow([0, 10], 26) + disc(0, 10, 7, index % 2 ? INK.brassLight : "#f2b5c0", "fine")

/** Round a fire in the snow, where two friends share one scarf. */
export const friendshipScene = () => [
  sky(SKIES.dusk),
  stars(10, 240, 36),
  crescent([600, 80], 30),
  slope([590, 570, 600, 560, 580], "#b9a3bd"),
  fir([660, 620], 3.1, "#3f4a5c"),
  fir([410, 610], 1.7, "#4c5468"),
  fir([16, 630], 2.2, "#3f4a5c"),
  garland([378, 170], [694, 200], 7, bulb, 44),
  slope([640, 620, 640, 630, 636], "#f7ebe4"),
  glow([320, 700], 190, "#f3b060"),
  snowfall(10, 40),
  tube("M60 730H216", INK.wood, 32),
  disc(54, 730, 18, INK.brassLight, "thin"),
  penguin([104, 718], { turn: 7 }),
  penguin([174, 718], { turn: -7, scale: 0.92 }),
  tube("M84 648Q110 664 140 654Q170 668 194 652M90 654L74 686", INK.red, 9),
  place({ x: 142, y: 594, scale: 0.7 }, flat(HEART, INK.red)),
  place({ x: 316, y: 752 }, campfire()),
  tube("M500 700H660", INK.wood, 56),
  disc(664, 700, 30, INK.brassLight, "ink"),
  captain("bottle-messenger", {
    at: [540, 746],
    stance: "sitting",
    eyes: "smiling",
    lean: -6,
    left: { paw: [424, 604], holds: marshmallow() },
    right: { paw: [576, 596], holds: place({ x: -24, y: 10, flip: true }, mug()) },
  }),
]
