/*
 * Lays the poster out as an ordered list of drawing steps, joining the model's texts to the fixed
 * places in PROBE_POSTER. The ground picture comes first, then the texts from the brand down to
 * the footer, and last the QR code made from link. Nothing is painted here. The target matters in
 * two points: a canvas gets a plain ground to fall back on, and letter spacing in the eyebrow.
 */
import { wordmarkRuns } from "@/features/posters/posterText"
import type { PosterTarget, Run, Scene, Steps, TextStep } from "@/features/posters/scene"
import { PROBE_POSTER } from "./posterLayout"
import type { ProbePosterModel } from "./posterModel"

/**
 * The path is a literal because the bundler resolves a required asset while it builds and can't
 * follow a computed one.
 */
const GROUND = require("@/assets/result-templates/probe-daily-viruruz-v2-template.png")

const { width, height, ink, dim, gold, burg, ivory, navy, paperTop, paperDeep } = PROBE_POSTER
const { brand, eyebrow, divider, choiceLabel, footerLabel, footerTitle, qr } = PROBE_POSTER
const WHOLE = { x: 0, y: 0, width, height }
/**
 * The band of the plain ground runs from here to the bottom edge.
 */
const FOOTER_TOP = 918
const LABEL = { face: "mono", weight: 700 } as const

/** In place of a ground that did not load. The dark band keeps the ivory footer legible. */
const PLAIN_GROUND: Steps = [
  {
    kind: "rect",
    ...WHOLE,
    fill: {
      kind: "linear",
      from: [0, 0],
      to: [0, height],
      stops: [
        [0, paperTop],
        [1, paperDeep],
      ],
    },
  },
  { kind: "rect", ...WHOLE, y: FOOTER_TOP, height: height - FOOTER_TOP, fill: navy },
]

/**
 * The wordmark's runs are told apart by colour: one in the ink passed in gets weight 700, one in
 * another colour 900.
 */
const probePosterBrandSegments = (): Run[] =>
  wordmarkRuns({ ink }).map((run) => ({ ...run, weight: run.color === ink ? 700 : 900 }))

type Place = { x: number; baseline: number; size: number }

/**
 * The baseline becomes the step's y. Of the look, the colour must be given and the rest may be
 * left out.
 */
const line = (
  text: TextStep["text"],
  { x, baseline, size }: Place,
  look: Partial<TextStep> & Pick<TextStep, "color">,
): TextStep => ({ kind: "text", text, x, y: baseline, size, ...look })

export function probePosterScene(model: ProbePosterModel, link: string, target: PosterTarget): Scene {
  const { question, choice, reason } = model
  const isCanvas = target.painter === "canvas"
  // For the choice, the model's values are spread over the layout's, so a text shrunk from 20.5 to
  // 20 is drawn at 20 while x still comes from the layout. Without a reason, a fixed sentence
  // takes its place, upright where a reason would be italic. The two footer lines share x and
  // size, and row picks the text and its baseline together.
  return {
    width,
    height,
    exportScale: 1,
    steps: [
      { kind: "picture", source: GROUND, ...WHOLE, otherwise: isCanvas ? PLAIN_GROUND : undefined },
      line(probePosterBrandSegments(), brand, { color: ink }),
      line(model.eyebrow, eyebrow, { ...LABEL, color: dim, spacing: isCanvas ? 0.8 : 0 }),
      ...question.lines.map(({ segs, baseline }) =>
        line(
          segs,
          { x: PROBE_POSTER.question.x, baseline, size: question.size },
          { weight: 900, color: ink },
        ),
      ),
      {
        kind: "path",
        d: `M ${divider.x1} ${divider.y} H ${divider.x2}`,
        stroke: gold,
        strokeWidth: 1,
        opacity: 0.75,
      },
      line("我的选择", choiceLabel, { ...LABEL, color: dim }),
      line(choice.plain, { ...PROBE_POSTER.choice, ...choice }, { weight: 700, color: burg }),
      line(reason?.text ?? "答完后，才看见此刻谁与你同路。", PROBE_POSTER.reason, {
        weight: 400,
        italic: !!reason,
        color: dim,
      }),
      line(footerLabel.text, footerLabel, { ...LABEL, color: gold }),
      ...([0, 1] as const).map((row) =>
        line(
          footerTitle.lines[row],
          { ...footerTitle, baseline: footerTitle.baselines[row] },
          { weight: 900, color: ivory },
        ),
      ),
      { kind: "qr", link, ...qr, dark: navy, light: PROBE_POSTER.qrPaper, quietZone: 2 },
    ],
  }
}
