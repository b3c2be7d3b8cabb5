/*
 * Composes a gallery wall in layers from back to front: the room, a slanting beam of light, a hung
 * picture, two plinths and the captain with a second picture. Both pictures come from one frame
 * helper. The second goes in as the captain's "before" layer, turned by -8 degrees about 450 630,
 * which is the centre of its 120 by 92 canvas at 390 584.
 */
import { sailingBoat } from "../../motifs/boat"
import { captain } from "../../motifs/captain"
import { compassRose } from "../../motifs/compass"
import { penguin } from "../../motifs/crew"
import { cabin, peaks, sea } from "../../motifs/settings"
import { glow, SKIES, shadow, sky } from "../../motifs/sky"
import { crests } from "../../motifs/waves"
import { box, disc, flat, INK, inked, stroke } from "../../pens"
import { type Drawing, group, place, within } from "../../svg"

/**
 * The view is drawn in the scene's coordinates, not from the frame's corner, so moving a frame
 * means moving its contents as well. The last box redraws the edge over the clipped picture.
 */
const canvasIn = (x: number, y: number, width: number, height: number, ...view: Drawing[]) =>
  box(x - 12, y - 12, width + 24, height + 24, INK.brass, "ink") +
  within(`M${x} ${y}h${width}v${height}h${-width}Z`, ...view) +
  box(x, y, width, height, "none", "thin")

/**
 * Stands on y 750 and grows upwards. With a height of 64 the exhibit's origin lands at 676, on top
 * of the cap.
 */
const plinth = (x: number, height: number, exhibit: Drawing) =>
  place(
    { x, y: 750 },
    box(-34, -height, 68, height, INK.paper, "ink"),
    box(-42, -height - 10, 84, 12, INK.white, "thin"),
    place({ y: -height - 10 }, exhibit),
  )

/**
 * The foot is at y 0, so the vase rests on whatever it is placed on.
 */
const vase = () =>
  inked("M-16 0C-50 -40 -12 -54 -10 -70L-16 -84H16L10 -70C12 -54 50 -40 16 0Z", INK.white) +
  stroke(crests([-24, -32], 3, 16, 12), INK.sea, 4) +
  stroke("M-9 -68H9M-16 -10H16", INK.sea, 4)

/** Hanging the last picture of the show, a hair straighter than before. */
export const aestheticCuratorScene = () => [
  cabin("#28484f", "#b98652"),
  flat("M520 0H560L690 320H390Z", INK.paper, { opacity: 0.14 }),
  canvasIn(
    436,
    86,
    208,
    170,
    sky(SKIES.gold, 300),
    disc(570, 180, 34, INK.paper),
    peaks([[480, 140]], 216),
    sea(212),
    place({ x: 590, y: 236, scale: 0.45 }, sailingBoat()),
  ),
  inked("M508 -4H572L584 28H496Z", INK.brass),
  glow([100, 620], 90, INK.paper),
  plinth(100, 64, vase()),
  plinth(236, 40, place({ scale: 0.8 }, penguin([0, 0], { scarf: INK.purple, wing: 130 }))),
  shadow([540, 746]),
  captain("aesthetic-curator", {
    at: [540, 742],
    eyes: "winking",
    lean: 8,
    before: group(
      { transform: "rotate(-8 450 630)" },
      canvasIn(
        390,
        584,
        120,
        92,
        box(390, 584, 120, 92, INK.paper),
        place({ x: 450, y: 630 }, compassRose({ radius: 42 })),
      ),
    ),
    left: { paw: [384, 630] },
    right: { paw: [526, 626] },
  }),
]
