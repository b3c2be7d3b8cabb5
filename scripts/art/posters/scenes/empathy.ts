/*
 * Draws two friends on a bench under a street lamp, layered from dusk sky and firs to snow, bench
 * and figures. The bench and lamp use scene coordinates, so the light cone and glow are lined up
 * with the lantern at x 540 by hand. The echo between the hearts comes from calling resonance
 * twice with the same radii; its rings fade outwards, with opacity 1.2 - r / 90 giving about 0.82,
 * 0.58 and 0.33. The captain's tear is last, so it stays visible on his face.
 */
import { captain } from "../../motifs/captain"
import { penguin } from "../../motifs/crew"
import { heart, PINK, waterDrop } from "../../motifs/emblems"
import { lantern } from "../../motifs/lantern"
import { fir, slope } from "../../motifs/settings"
import { glow, sky, snowfall } from "../../motifs/sky"
import { box, disc, flat, INK, inked, oval, tube } from "../../pens"
import { el, place } from "../../svg"

/**
 * Legs and uprights come first, so the slats and the seat cover them where they cross. The seat is
 * 456 wide against 440 for the back, jutting out 10 on the left and 6 on the right, which brings
 * it forward.
 */
const bench = () =>
  tube("M250 690V756M640 690V756M256 690V600M634 690V600", INK.inkSoft, 7) +
  box(226, 606, 440, 20, INK.wood, "thin", 5) +
  box(226, 636, 440, 20, INK.wood, "thin", 5) +
  box(216, 676, 456, 18, INK.wood, "ink", 5)

/**
 * One path climbs from the ground at x 664 and bends over to end at 540, 110. The lantern is
 * placed 70 below that end, on the same x, so moving the arm means moving the lantern, and the
 * scene's cone and glow with it.
 */
const streetLamp = () =>
  tube("M664 760V130C664 50 540 50 540 110", INK.inkSoft, 9) + place({ x: 540, y: 180 }, lantern())

/** The same rings go out from both hearts, the one answering the other. */
const resonance = (x: number, y: number) =>
  [34, 56, 78]
    .map((r) =>
      el("circle", { cx: x, cy: y, r, fill: "none", stroke: PINK, "stroke-width": 3, opacity: 1.2 - r / 90 }),
    )
    .join("") + place({ x, y, scale: 0.7 }, heart(PINK))

/** On a bench in the snow with a friend who has dropped an ice cream, and crying too. */
export const empathyScene = () => [
  sky(["#2e2a4d", "#45365a", "#634463", "#8a5868", "#b87770"], 640),
  ...[20, 130, 410].map((x) => fir([x, 660], 1.2, "#3a3350")),
  slope([650, 660, 646, 654], "#f0dcd0"),
  flat("M520 210H560L760 780H250Z", INK.brassLight, { opacity: 0.22 }),
  glow([540, 180], 150),
  streetLamp(),
  snowfall(29, 60),
  bench(),
  resonance(436, 300),
  resonance(150, 640),
  penguin([296, 684], { scarf: INK.ochre, turn: 6, scale: 1 }),
  place({ x: 300, y: 614, scale: 0.8 }, waterDrop("#6fb4e0")),
  place({ x: 336, y: 600, turn: -50, scale: 0.8 }, waterDrop("#6fb4e0")),
  oval(316, 752, 32, 8, PINK, "thin"),
  disc(316, 742, 14, PINK, "thin"),
  inked("M302 736L336 696L330 740Z", INK.ochre, { class: "thin" }),
  captain("emotional-medic", {
    at: [520, 760],
    stance: "sitting",
    eyes: "calm",
    lean: -14,
    left: { paw: [388, 622], holds: inked("M-4 -6L-34 4L-24 38L6 24Z", INK.seaLight, { class: "thin" }) },
    right: { paw: [540, 590] },
  }),
  place({ x: 476, y: 484 }, waterDrop("#6fb4e0")),
]
