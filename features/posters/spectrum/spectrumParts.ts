// What the four templates of the stance poster are put together from.
import { BRAND_POSITION, BRAND_PURPLE, BRAND_RED } from "@/shell/links/brand"
import { fittedPosterFontSize, posterTextUnits, wordmarkRuns } from "../posterText"
import type { Gradient, Point, PosterTarget, Step, Steps, TextStep } from "../scene"
import { titleAccent } from "./spectrumPersona"

/**
 * The pill's fill and edge are partly transparent, so the template picture shows through them. The
 * other inks are opaque.
 */
export const SPECTRUM_INK = {
  title: "#15130f",
  text: "#292117",
  label: "#76644c",
  call: "#6f4a1c",
  brass: "#9b7131",
  caption: "#30281d",
  position: "#40382d",
  wordmark: "#201b16",
  ring: "#b3852f",
  anchor: "#26374b",
  pill: "rgba(255,250,239,0.72)",
  pillEdge: "rgba(190,145,70,0.5)",
  qrGround: "#fffdf7",
  qrEdge: "#c8943d",
}

/** By a tag's place. */
export const TAG_COLORS = [BRAND_PURPLE, SPECTRUM_INK.brass, BRAND_RED] as const

/**
 * `size` is required because `spectrumLine` has no default for it. The optional fields replace
 * that function's defaults, since the look is spread last.
 */
type Look = Pick<TextStep, "size"> & Partial<Pick<TextStep, "weight" | "color" | "anchor" | "maxWidth">>

/** A centred label, unless the look says otherwise. */
export const spectrumLine = (text: TextStep["text"], [x, y]: Point, look: Look): TextStep => ({
  kind: "text",
  text,
  x,
  y,
  anchor: "middle",
  weight: 700,
  color: SPECTRUM_INK.label,
  ...look,
})

/**
 * Drawn around 0,0 with y pointing down, and joined so that a single path step strokes the whole
 * figure. The shaft starts at -4.2, just where the small circle of `BRAND_BLOCK` ends (centre -6,
 * radius 1.8). The farthest tips lie about 7.9 from the centre, inside the ring's 10.5.
 */
const ANCHOR_LINES = [
  "M 0 -4.2 L 0 5.4",
  "M -4 -1.4 L 4 -1.4",
  "M -6.2 0.2 Q -6.4 5.6 0 6.6 Q 6.4 5.6 6.2 0.2",
  "M -6.2 0.2 L -7.8 -1.4",
  "M 6.2 0.2 L 7.8 -1.4",
].join(" ")

/**
 * The group's steps count from its origin, so moving the emblem takes a change of `origin` alone.
 * The two lines of text are placed on the poster itself, both centred on x 190.
 */
export const BRAND_BLOCK: Steps = [
  {
    kind: "group",
    origin: [111, 41],
    steps: [
      { kind: "ellipse", cx: 0, cy: 0, rx: 10.5, stroke: SPECTRUM_INK.ring, strokeWidth: 1 },
      { kind: "ellipse", cx: 0, cy: -6, rx: 1.8, stroke: SPECTRUM_INK.anchor, strokeWidth: 1.35 },
      { kind: "path", d: ANCHOR_LINES, stroke: SPECTRUM_INK.anchor, strokeWidth: 1.35, rounded: true },
    ],
  },
  spectrumLine(BRAND_POSITION, [190, 29], { size: 5.7, weight: 500, color: SPECTRUM_INK.position }),
  spectrumLine(wordmarkRuns({ ink: SPECTRUM_INK.wordmark }), [190, 52], {
    size: 17,
    color: SPECTRUM_INK.wordmark,
  }),
]

/**
 * The floor for the fitting step only: the overhang limit in `spectrumTitle` may still take a
 * title below it.
 */
const TITLE_MIN_SIZE = 22
/** A title may pass its box by this much at its smallest size. A longer one would leave its card, and shrinks on. */
const TITLE_OVERHANG = 1.15

/** The gradient over one Chinese character, which is as wide as it is high and reaches a little below the baseline. */
const accentPaint = ([left, baseline]: Point, size: number): Gradient => ({
  kind: "linear",
  from: [left, baseline - size * 0.88],
  to: [left + size, baseline + size * 0.12],
  stops: [
    [0, BRAND_PURPLE],
    [1, BRAND_RED],
  ],
})

/**
 * Picks the smaller of two sizes: the one fitted to the box, and the one at which the text is 1.15
 * times as wide as the box. For 10 units in a box of 130 the second is 149.5 / 10 = 14.95, which
 * wins over a fitted 22.
 */
export function spectrumTitle(text: string, [x, y]: Point, box: { width: number; size: number }): TextStep {
  // The text's width in multiples of its font size, so `units * size` is its width on the poster.
  const units = posterTextUnits(text)
  const fitted = fittedPosterFontSize(text, box.width, box.size, TITLE_MIN_SIZE)
  // Zero units would make the quotient Infinity, and the fitted size would stand.
  const size = Math.min(fitted, (box.width * TITLE_OVERHANG) / units)
  const accent = titleAccent(text)
  // The gradient needs poster coordinates, so the character's left edge is worked out from the
  // centred line, counting one unit for each character before it. With x 91, size 26 and 5 units,
  // index 2 starts at 91 + (2 - 2.5) * 26 = 78. This holds only while the characters up to the
  // accent are one unit wide each, as in the Chinese persona titles.
  const runs = [...text].map((character, index) => ({
    text: character,
    ...(character === accent && { color: accentPaint([x + (index - units / 2) * size, y], size) }),
  }))
  // A title without an accent stays one plain string, so it is not split into a run for each
  // character.
  return spectrumLine(accent ? runs : text, [x, y], { size, weight: 900, color: SPECTRUM_INK.title })
}

/**
 * `x` and `y` are the pill's centre, and everything inside is placed around it. A canvas centres
 * the label by its baseline setting; other painters get the label moved down by 0.34 of its size
 * instead, which is 2.72 at size 8.
 */
export function spectrumPill(
  target: PosterTarget,
  label: string,
  [x, y]: Point,
  { width, color, size = 8 }: { width: number; color: string; size?: number },
): Step {
  // Keeps 4 units free on either side of the label.
  const look = { size, color, maxWidth: width - 8 }
  return {
    kind: "group",
    origin: [x, y],
    steps: [
      {
        kind: "rect",
        x: -width / 2,
        y: -11,
        width,
        height: 22,
        radius: 7,
        fill: SPECTRUM_INK.pill,
        stroke: SPECTRUM_INK.pillEdge,
        strokeWidth: 0.55,
      },
      target.painter === "canvas"
        ? { ...spectrumLine(label, [0, 0], look), baseline: "middle" }
        : spectrumLine(label, [0, 0.34 * size], look),
    ],
  }
}

/** Without a link the caption stands alone. */
export const qrBlock = (link: string | undefined, [x, y]: Point, size: number, caption: string): Steps => [
  !!link && {
    kind: "rect",
    x,
    y,
    width: size,
    height: size,
    radius: 5,
    fill: SPECTRUM_INK.qrGround,
    stroke: SPECTRUM_INK.qrEdge,
    strokeWidth: 0.8,
  },
  !!link && { kind: "qr", link, x: x + 4, y: y + 4, size: size - 8 },
  spectrumLine(caption, [x + size / 2, y + size + 13], {
    size: 7,
    color: SPECTRUM_INK.caption,
    maxWidth: 88,
  }),
]
