/*
 * Turns a poster model into a list of drawing steps for a canvas or a vector target. The steps run
 * from back to front: ground picture, masthead, headline and red bar, quote with its social box,
 * note, and the line at the foot. Two places depend on the quote's layout: the bar rises when the
 * first line is long, and the social box follows the last baseline.
 */
import { measureOn, posterTextUnits, wordmarkRuns } from "@/features/posters/posterText"
import type { PosterTarget, Run, Scene, Step, Steps } from "@/features/posters/scene"
import { withAlpha } from "@/ui/palette"
import type { UndertowPosterModel } from "./posterModel"
import { UNDERTOW_POSTER } from "./posterTables"
import type { QuoteLayout } from "./quoteLayout"

const GROUND = require("@/assets/undertow/undertow-limited-template-v3.png")

const { width, height, paper, ink, red, cobalt, signal, headline, quote, social, note, brand } =
  UNDERTOW_POSTER
/**
 * Mirrors brand.x on the right, 1024 - 28, and is also where the red bar ends, 690 + 306.
 */
const RIGHT_MARGIN = 996
/** How far a Chinese character rises above its baseline, as a share of its size. */
const ASCENT = 0.88
const SIGNAL_CLEARANCE = 8
const HEADLINE_FONT = { face: "mono", weight: 800, spacing: -5 } as const

/** The wordmark, with the two schools' initials in heavier type. */
const undertowPosterBrandSegments = (): Run[] =>
  wordmarkRuns({ ink }).map((run) => ({ ...run, weight: run.color === ink ? 700 : 900 }))

function masthead(issue: string): Steps {
  const line = { kind: "text", y: 47, face: "mono", size: 17, weight: 800, spacing: 2.1, color: ink } as const
  return [
    { ...line, text: `潮下 / ${issue}`, x: brand.x },
    { ...line, text: "UNDERTOW FIELD NOTE", x: width / 2, anchor: "middle" },
    { ...line, text: "匿名真话", x: RIGHT_MARGIN, anchor: "end" },
  ]
}

/**
 * On a canvas the size goes down from 224 in steps of 8 while the measured text is wider than
 * 1120. The vector painter goes by length instead: OFFER? keeps 224, COURSE? gets 188 and the nine
 * characters of REFERRAL? get 166.
 */
function headlineSize(text: string, target: PosterTarget): number {
  if (target.painter === "vector")
    return text.length >= 10 ? 146 : text.length >= 8 ? 166 : text.length === 7 ? 188 : headline.baseSize
  let size: number = headline.baseSize
  while (size > headline.minSize && target.measure(text, { ...HEADLINE_FONT, size }) > headline.maxWidth)
    size -= 8
  return size
}

/** The red bar gives way upwards to a first line that runs beneath it. */
function signalTop({ size, lines: [first] }: QuoteLayout, target: PosterTarget): number {
  const end = quote.x + measureOn(target)(first?.text ?? "", { size, weight: 900 })
  // Nine full-width characters at size 61 end at 126 + 549 = 675, and 683 with the clearance is
  // short of 690, so the bar stays at 341. Thirteen reach 919: their tops lie at floor(432 -
  // 53.68) = 378, and the bar moves to 378 - 8 - 45 = 325.
  if (end + SIGNAL_CLEARANCE <= signal.x) return signal.y
  const lettersTop = Math.floor(quote.firstBaseline - ASCENT * size)
  return Math.min(signal.y, lettersTop - SIGNAL_CLEARANCE - signal.height)
}

function topicSteps(model: UndertowPosterModel, target: PosterTarget): Steps {
  const { headline: text, topicLabel } = model
  const isCanvas = target.painter === "canvas"
  const barTop = signalTop(model.quote, target)
  const size = headlineSize(text, target)
  // The clip keeps the headline between y 72 and 362, clear of the masthead. The bar's label is
  // placed from barTop as well, so the two move together.
  return [
    {
      kind: "group",
      clip: { kind: "rect", x: 0, y: 72, width, height: 290 },
      steps: [
        { kind: "text", text, x: headline.x, y: headline.baseline, ...HEADLINE_FONT, size, color: cobalt },
      ],
    },
    { kind: "rect", ...signal, y: barTop, fill: red },
    {
      kind: "text",
      text: topicLabel.toUpperCase() + (isCanvas ? "  ·  SIGNAL / OPEN" : " · SIGNAL / OPEN"),
      x: 946,
      y: barTop + 35,
      anchor: "end",
      face: "mono",
      size: 14,
      weight: 700,
      spacing: isCanvas ? 1.3 : 0,
      maxWidth: 946 - signal.x - 10,
      color: ink,
    },
  ]
}

function quoteSteps(model: UndertowPosterModel, target: PosterTarget): Steps {
  const { size, lines } = model.quote
  const font = { size, weight: 900 }
  const last = lines.at(-1) ?? { text: "", baseline: quote.firstBaseline }
  const lastWidth = Math.min(quote.maxWidth, measureOn(target)(last.text, font))
  // About a third of the last line, but from 112 to 230 and no longer than the line itself: at
  // size 61 one full-width character gives 61, four give 112, seven give 145 and thirteen give
  // 230. The path below runs leftwards from the line's end.
  const underline = Math.min(lastWidth, 230, Math.max(112, 0.34 * lastWidth))
  const { x, maxWidth } = quote
  return [
    ...lines.map(
      ({ text, baseline }): Step => ({ kind: "text", text, x, y: baseline, maxWidth, ...font, color: ink }),
    ),
    {
      kind: "path",
      d: `M ${x + lastWidth} ${last.baseline + 16} h ${-underline}`,
      stroke: red,
      strokeWidth: 5,
    },
    ...socialSteps(model, Math.max(social.y, last.baseline + social.clearance)),
  ]
}

function socialSteps({ socialProof, prompt }: UndertowPosterModel, y: number): Steps {
  const padding = 18
  const line = { kind: "text", y: y + 34, size: 23, weight: 700, color: ink } as const
  const padded = Math.floor(line.size * posterTextUnits(socialProof)) + 2 * padding
  // The invitation's sixteen characters need 16 × 23 + 36 = 404, while the line for three people
  // gets the least width, 326. Beyond 480 the box stops growing. The prompt starts 34 after the
  // box, so it shifts with this width.
  const boxWidth = Math.min(480, Math.max(326, line.size * socialProof.length, padded))
  const box = { x: social.x, y, width: boxWidth, height: social.h }
  return [
    { kind: "rect", ...box, fill: withAlpha(paper, 0.96), stroke: cobalt, strokeWidth: 2 },
    { ...line, text: socialProof, x: social.x + padding },
    { ...line, text: prompt, x: social.x + boxWidth + 34 },
  ]
}

/**
 * Text and stroke are placed around the group's origin, so they tilt together. Seven characters
 * still get size 76, eight or more get 61.
 */
const noteStep = (text: string): Step => ({
  kind: "group",
  origin: [note.x, note.y],
  turn: note.turn,
  steps: [
    {
      kind: "text",
      text,
      x: 0,
      y: 0,
      anchor: "middle",
      size: text.length > 7 ? 61 : 76,
      weight: 900,
      color: red,
    },
    { kind: "path", d: "M -220 25 Q -26 49 214 19", stroke: red, strokeWidth: 10, rounded: true },
  ],
})

/**
 * With exportScale 1 an export is as large as the scene, 1024 by 1536. The picture has to come
 * first, because it covers the whole area.
 */
export const undertowPosterScene = (model: UndertowPosterModel, target: PosterTarget): Scene => ({
  width,
  height,
  exportScale: 1,
  steps: [
    { kind: "picture", source: GROUND, x: 0, y: 0, width, height },
    ...masthead(model.issue),
    ...topicSteps(model, target),
    ...quoteSteps(model, target),
    noteStep(model.note),
    {
      kind: "text",
      text: undertowPosterBrandSegments(),
      x: brand.x,
      y: brand.baseline,
      size: brand.size,
      color: ink,
    },
    {
      kind: "text",
      text: "潮下 · 所有人问所有人",
      x: RIGHT_MARGIN,
      y: brand.baseline,
      anchor: "end",
      size: 20,
      weight: 700,
      color: ink,
    },
  ],
})
