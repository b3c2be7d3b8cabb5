import { sailingBoat } from "../../motifs/boat"
import { captain } from "../../motifs/captain"
import { lantern } from "../../motifs/lantern"
import { lighthouse } from "../../motifs/props"
import { sea, swell } from "../../motifs/settings"
import { glow, SKIES, sky, stars } from "../../motifs/sky"
import { flat, INK, inked } from "../../pens"
import { place } from "../../svg"

/** Holding up the lantern on the rocks, until the last boat is in. */
export const nightWatchScene = () => [
  sky(SKIES.night),
  stars(50),
  flat("M620 140L-10 -10V170Z", INK.brassLight, { opacity: 0.3 }),
  glow([620, 140], 120),
  sea(600, INK.seaDeep),
  inked("M520 700L560 480L700 450V700Z", "#3d4b60"),
  place({ x: 620, y: 490, scale: 1.3 }, lighthouse()),
  swell(664, "#2b5070", 20),
  place({ x: 140, y: 696, turn: -12, scale: 1.1 }, sailingBoat(INK.rust)),
  swell(700, INK.sea),
  inked("M300 800L350 730L450 706L600 716L700 690V800Z", "#56657a"),
  swell(756, "#4a7793", 30),
  glow([396, 660], 150),
  captain("night-watch", {
    at: [520, 732],
    facing: -1,
    left: { paw: [398, 580], holds: place({ y: 66, scale: 0.9 }, lantern()) },
  }),
]
