/*
 * Arranges a sick bay: wall and ivy first, then the monitor with its cable behind it, the glowing
 * bed, and the captain in front. The bed is written in scene coordinates and used as it is, while
 * the monitor and the leaves are drawn around an origin and placed.
 */
import { captain } from "../../motifs/captain"
import { sealPup } from "../../motifs/crew"
import { garland, HEART, mug } from "../../motifs/props"
import { cabin } from "../../motifs/settings"
import { glow, shadow } from "../../motifs/sky"
import { box, flat, INK, inked, oval, stroke } from "../../pens"
import { place } from "../../svg"

/**
 * The pulse line breaks off at x -16 and resumes at 52; the heart sits at 18, the middle of that
 * gap.
 */
const pulseScreen = () =>
  box(-124, -76, 248, 152, INK.white, "ink", 20) +
  box(-110, -62, 220, 124, "#173a36", "thin", 12) +
  stroke("M-100 8H-70L-58 -30L-42 42L-30 8H-16M52 8H64L74 -16L84 20L92 8H100", "#8fe3b0", 4) +
  place({ x: 18, y: 4, scale: 1.9 }, flat(HEART, "#f08f9b"))

/**
 * Order tucks the patient in: the seal pup lies on the mattress and pillow, then the blanket and
 * its folded edge are painted over it.
 */
const sickBed = () =>
  box(50, 636, 16, 122, INK.wood, "ink", 8) +
  box(60, 700, 280, 36, INK.white, "ink", 10) +
  oval(110, 690, 44, 18, INK.white, "thin") +
  sealPup([170, 706], { flip: true, isAsleep: true, scale: 1.1 }) +
  inked("M168 660C210 640 300 640 336 690V740H168Z", INK.sea) +
  box(164, 654, 24, 88, INK.seaLight, "thin", 8) +
  box(330, 670, 16, 88, INK.wood, "ink", 8)

/**
 * Leaves lean to alternate sides and every third one, from index 0, takes the paler green, so the
 * pattern repeats after six.
 */
const ivy = (index: number) =>
  place(
    { turn: index % 2 ? 24 : -24 },
    inked("M0 0C-22 12 -14 34 0 42C14 34 22 12 0 0Z", index % 3 ? INK.pine : "#86a982", { class: "thin" }),
  )

/** The round in the sick bay: something hot, and orders to sleep. */
export const emotionalMedicScene = () => [
  cabin("#b9d2c4", "#c79a6a"),
  garland([-10, 10], [700, 6], 16, ivy, 24),
  stroke("M660 200C700 300 690 420 670 640", INK.line, 3),
  place({ x: 540, y: 190 }, pulseScreen()),
  glow([200, 680], 170, INK.white),
  sickBed(),
  place({ x: 120, y: 604, scale: 0.7 }, flat(HEART, INK.red)),
  shadow([530, 746]),
  captain("emotional-medic", {
    at: [530, 742],
    eyes: "smiling",
    lean: -8,
    left: { paw: [410, 624], holds: place({ x: -16, y: 6, flip: true, scale: 1.1 }, mug(INK.brassLight)) },
    right: { paw: [556, 556] },
  }),
]
