/*
 * Builds a night harbour as a list of SVG fragments ordered from back to front, so the jetty comes
 * after the sea and bottles it stands before. Helpers return strings in fixed scene coordinates,
 * with y growing downward.
 */
import { captain } from "../../motifs/captain"
import { bottle, envelope, HEART } from "../../motifs/props"
import { sea } from "../../motifs/settings"
import { crescent, glow, SKIES, sky, sparkle, stars } from "../../motifs/sky"
import { crests } from "../../motifs/waves"
import { box, flat, INK, stroke } from "../../pens"
import { type Point, place, polygon } from "../../svg"

/**
 * Order matters twice: polygon joins the points in sequence, and the scene gives indexes divisible
 * by 5 the larger sparkle, which are the top notch (0) and the bottom tip (5).
 */
const HEART_STARS: Point[] = [
  [540, 104],
  [584, 58],
  [636, 76],
  [642, 138],
  [596, 200],
  [540, 250],
  [484, 200],
  [438, 138],
  [444, 76],
  [496, 58],
]

/**
 * Glow, bottle and ripple offsets follow scale, while the stroke width stays 3. At x 50 and scale
 * 0.42 the crests start at x 29.84.
 */
const adrift = (x: number, y: number, turn: number, scale: number) =>
  glow([x, y], 76 * scale) +
  place({ x, y, turn, scale }, bottle()) +
  stroke(crests([x - 48 * scale, y + 24 * scale], 3, 32 * scale, 9), "#d9b6d6", 3)

/**
 * The deck comes last and overlaps the post tops by 12 units, hiding the joint.
 */
const jetty = () =>
  [470, 570, 670].map((x) => box(x - 10, 660, 20, 140, INK.leather, "ink")).join("") +
  box(440, 648, 260, 24, INK.wood, "ink")

/** Posting a letter by bottle, from the end of the jetty, under a constellation of its own. */
export const loveScene = () => [
  sky(SKIES.violet),
  stars(7, 560),
  glow([540, 140], 150, "#f2b5c0"),
  stroke(polygon(HEART_STARS), "#f6c9d0", 2.4),
  ...HEART_STARS.map(([x, y], index) => place({ x, y }, sparkle(index % 5 ? 11 : 17))),
  crescent([200, 48], 26),
  sea(592, "#33295f", "#b98fc0"),
  adrift(50, 618, 40, 0.42),
  adrift(160, 650, -30, 0.62),
  adrift(76, 722, 24, 0.8),
  adrift(290, 712, -36, 1),
  jetty(),
  glow([412, 564], 84),
  captain("bottle-messenger", {
    at: [544, 724],
    stance: "sitting",
    eyes: "smiling",
    lean: -8,
    left: { paw: [420, 590], holds: place({ x: -8, y: -26, turn: -22 }, bottle()) },
    right: { paw: [560, 560], holds: place({ x: -14, y: -12, turn: -12, scale: 0.85 }, envelope()) },
  }),
  place({ x: 410, y: 470, turn: -14, scale: 0.8 }, flat(HEART, "#f2b5c0")),
  place({ x: 418, y: 330, turn: 10, scale: 0.6 }, flat(HEART, "#f2b5c0")),
]
