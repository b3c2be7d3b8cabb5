/*
 * Paints the night from the sky down to the water, then the captain with his boat, and last a
 * swell that overlaps the foot of the hull. The lighthouse glow goes in before the sea, so the
 * water covers its lower part, while the broken strokes of its reflection must come after the sea
 * to be seen.
 */
import { captain } from "../../motifs/captain"
import { lantern } from "../../motifs/lantern"
import { lighthouse, questionMark } from "../../motifs/props"
import { sea, swell } from "../../motifs/settings"
import { aurora, glow, sky, stars } from "../../motifs/sky"
import { drawn, INK, inked, oval, stroke, tube } from "../../pens"
import { group, place } from "../../svg"

/**
 * Size and opacity fall together, so small marks seem further off: scale 3.2 gives 0.3 + 0.64 =
 * 0.94, scale 1.2 gives 0.54. Above 3.5 the sum would pass 1 and the fading would stop.
 */
const echo = (x: number, y: number, scale: number) =>
  place(
    { x, y, scale },
    group(
      { opacity: 0.3 + scale / 5 },
      questionMark("#a9e0e6"),
      stroke("M-20 -16Q-28 -1 -20 14M20 -16Q28 -1 20 14", "#a9e0e6", 1.4),
    ),
  )

/**
 * Uses sheet coordinates, not a local origin, and is handed to the captain as one drawing. The red
 * gunwale repeats the top curve of the hull, so the two must change together. The oar starts at
 * (610, 650), right by the paw at (612, 646).
 */
const rowingBoat = () =>
  inked("M372 640Q520 684 700 654V760H450Q390 720 372 640Z", INK.wood) +
  drawn("M390 682Q520 716 700 690") +
  tube("M372 640Q520 684 700 654", INK.red, 8) +
  tube("M610 650L560 770", INK.brassLight, 7)

/**
 * Points left, as the captain faces. The oval spans -18 - 38 = -56 to -18 + 38 = 20, exactly the
 * wide end of the cone, and is drawn last to close it.
 */
const hailer = () =>
  inked("M14 -22L-58 -56V20L14 -4Z", INK.brassLight) + oval(-58, -18, 10, 38, INK.brassDeep, "ink")

/** Calling into the polar night from a small boat: only the question comes back, but there is a light ahead. */
export const futurefearScene = () => [
  sky(["#0b1226", "#101a35", "#172647", "#20375a", "#35566f"], 630),
  stars(33, 560, 90),
  aurora(
    [
      [-20, 90],
      [200, 60],
      [420, 110],
      [700, 70],
    ],
    "#6f8fd6",
  ),
  inked("M700 130L640 170L650 260L606 330L620 460L580 640H700Z", "#2c4668", { class: "thin" }),
  inked("M-10 250L40 300L30 420L70 520L60 640H-10Z", "#2c4668", { class: "thin" }),
  glow([190, 630], 120, "#f3c98b"),
  sea(630, "#12213a", "#41698a"),
  place({ x: 190, y: 634, scale: 0.16 }, lighthouse()),
  stroke("M176 648h28M166 666h48M180 686h44M170 710h70M200 738h60", INK.brassLight, 3),
  echo(470, 236, 3.2),
  echo(578, 150, 2.2),
  echo(440, 110, 1.4),
  echo(84, 690, 1.6),
  echo(296, 616, 1.2),
  captain("night-watch", {
    at: [566, 770],
    stance: "hidden",
    facing: -0.9,
    lean: 6,
    before: rowingBoat(),
    left: { paw: [470, 530], holds: place({ x: 4, y: -10, turn: 14 }, hailer()) },
    right: { paw: [612, 646] },
  }),
  glow([350, 690], 90),
  tube("M378 644Q366 616 346 628", INK.leather, 4),
  place({ x: 346, y: 668, scale: 0.55 }, lantern()),
  swell(752, "#1c3050"),
]
