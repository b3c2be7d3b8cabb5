/*
 * Layers a tiled room, a hanging monitor, two exercising penguins and the captain, from back to
 * front. Helpers return drawings around their own origin, except the mats, which carry floor
 * coordinates. The wall grid is a single path of 13 vertical and 13 horizontal lines, 56 apart,
 * ending at 672. The stool precedes the captain so that he covers it, and the X-ray panel is
 * handed to him as a drawing of his own.
 */
import { captain } from "../../motifs/captain"
import { penguin } from "../../motifs/crew"
import { heart, PINK } from "../../motifs/emblems"
import { planks } from "../../motifs/settings"
import { box, disc, INK, inked, stroke, tube } from "../../pens"
import { mirrored, place, times } from "../../svg"

/**
 * Ribs are written for the right side only and mirrored. The heart follows them so that it lies
 * over the bones, and the fish skeleton sits below the spine, from x -36 to 34.
 */
const xRay = () =>
  box(-82, -78, 164, 156, INK.furGrey, "ink", 14) +
  box(-70, -66, 140, 132, "#12344a", "thin", 8) +
  stroke("M0 -58V20", "#c9f0f5", 8) +
  mirrored(stroke("M6 -48Q40 -56 52 -36M6 -28Q42 -36 54 -14M6 -8Q38 -14 48 6", "#c9f0f5", 6)) +
  place({ x: 24, y: -26, scale: 0.62 }, heart(PINK)) +
  stroke("M-26 42H18M-14 33v18M-4 31v22M6 33v18M-26 42l-10 -9v18ZM18 33l16 9l-16 9Z", INK.brassLight, 3)

/**
 * One plate is written and mirrored; it runs from 24 to 44, covering the bar's end at 40.
 */
const dumbbell = () => tube("M-40 0H40", INK.furGrey, 6) + mirrored(box(24, -26, 20, 52, INK.red, "thin", 6))

/**
 * The trace uses relative steps that must cancel out: it leaves the baseline at y 10, peaks at
 * -44, dips to 44 and returns to 10 at x 98, inside the screen.
 */
const monitor = () =>
  tube("M-70 -70V-200M70 -70V-200", INK.furGrey, 4) +
  box(-124, -74, 248, 148, INK.paper, "ink", 16) +
  box(-110, -60, 220, 120, "#12344a", "thin", 8) +
  stroke("M-98 10h36l10 -16l12 16h14l12 -54l18 88l12 -34h20l10 -14l10 14h42", "#7fd6b0", 4.5) +
  place({ x: 80, y: -32, scale: 0.55 }, heart(PINK))

/**
 * Only x varies, as the floor height is fixed at 738 to 760. For x 84 the far edge runs from 28 to
 * 140 and the near edge from 16 to 152, which makes the mat seem to lie flat.
 */
const mat = (x: number, colour: string) => inked(`M${x - 56} 738h112l12 22h-136Z`, colour, { class: "thin" })

/** Showing off at the yearly check-up, where the screen shows his bones and his lunch. */
export const bodyScene = () => [
  box(0, 0, 688, 690, "#a9d3cc"),
  stroke(times(13, (line) => `M${line * 56} 0V690M0 ${line * 56}H688`).join(""), "#cfe8e2", 2),
  box(-6, 600, 700, 90, "#5fa39c", "thin"),
  planks(690, "#d9b684"),
  place({ x: 540, y: 170 }, monitor()),
  mat(84, PINK),
  penguin([84, 750], { turn: -20, wing: 160, scarf: INK.red }),
  mat(226, INK.purple),
  penguin([226, 640], { turn: 180, wing: 80 }),
  disc(350, 722, 38, INK.ochre, "ink"),
  stroke("M326 712q6 -16 22 -18", INK.white, 5),
  tube("M530 690V750M490 756H570", INK.furGrey, 8),
  captain("emotional-medic", {
    at: [530, 752],
    eyes: "winking",
    facing: -0.2,
    before: place({ x: 530, y: 606 }, xRay()),
    left: { paw: [444, 650] },
    right: { paw: [640, 436], holds: place({ turn: 14, scale: 0.9 }, dumbbell()) },
  }),
]
