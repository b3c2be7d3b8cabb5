/*
 * Describes a shout's poster as an ordered list of steps and leaves the drawing to a painter.
 * shoutPosterScene takes the shout, its link, the language and a fixed time, and the target tells
 * it which painter will run the steps. A canvas target brings a measure function, so the body
 * comes from measuredBody; any other target gets countedBody. The steps run from the full-size
 * template through the centred head lines and the body to the footer and its QR code.
 */
import { fittedPosterFontSize, wordmarkRuns } from "@/features/posters/posterText"
import { PROFILE_POSTER_BRAND_SIGNATURE } from "@/features/posters/profilePosterLayout"
import { profilePosterBrandSegments } from "@/features/posters/profilePosterText"
import type { PosterTarget, Run, Scene, TextStep } from "@/features/posters/scene"
import { type Language, textsIn } from "@/ui/texts/pairs"
import { labeledShoutRows } from "../shoutBody"
import { type BoostedShout, shoutPosterTitle, shoutSerialLine } from "./boostedShout"
import { countedBody } from "./countedBody"
import { measuredBody } from "./measuredBody"
import { SHOUT_POSTER_INK as INK } from "./posterPanel"

const TEMPLATE: number = require("@/assets/result-templates/shout-boost-template-v1.png")

/**
 * Positions in the steps are in this 344 by 516 space: head lines are centred at x 172, and the QR
 * code's plate ends at 264 + 56 = 320, which is 24 from the right edge.
 */
const SHOUT_POSTER_WIDTH = 344
const SHOUT_POSTER_HEIGHT = 516
/**
 * Handed on with the scene and not multiplied into any step here, so coordinates stay unscaled.
 */
const SHOUT_POSTER_EXPORT_SCALE = 2

/**
 * Leaves (344 - 310) / 2 = 17 on either side of the centred title.
 */
const TITLE_WIDTH = 310
/** From the left edge of the footer's texts to the QR code's plate. */
const FOOTER_WIDTH = 176

/**
 * Each pair is Chinese first, English second. The exclusive text starts with a space and a dot
 * because it follows the wordmark's runs directly.
 */
const TEXTS = {
  eyebrow: ["OPEN SEA · 喊 一 声", "OPEN SEA · SHOUT"],
  subLine: ["来自清北校友圈的真实求助", "A real request from the alumni circle"],
  trust: ["清北校友发布 · 身份已验证", "Posted by a verified alumnus"],
  exclusive: [" · 清北校友专属", " · Revarovu-DOD alumni"],
  guide: ["扫码看详情 · 接住后直接私聊发起人", "Scan for details · catch it to message the host"],
} as const

/** `now` dates a shout that has no date of its own. */
export type ShoutPosterModel = { shout: BoostedShout; link: string; language: Language; now: number }

/**
 * What a line must say for itself: the head and foot helpers supply kind and x, and a colour is
 * needed only where it differs from the light ink.
 */
type Line = Omit<TextStep, "kind" | "x" | "color"> & { color?: string }

/** The vector painter can't squeeze a line, so a title that would leave the poster is made smaller. */
const vectorTitleSize = (title: string) =>
  fittedPosterFontSize(title, TITLE_WIDTH, title.length > 10 ? 18 : 23, 12)

/** On the dark footer the schools' own purple and red would vanish, and the name with them. */
const SCHOOL_LETTERS = new Map([
  ["T", "#cf9be0"],
  ["P", "#f08c86"],
])

/**
 * Only a run whose whole text is a key of the map is recoloured and made heavier; the others pass
 * through as they are. The exclusive text carries no style of its own.
 */
const vectorSignature = (exclusive: string): Run[] => [
  ...wordmarkRuns({ ink: INK.light }).map((run) =>
    SCHOOL_LETTERS.has(run.text) ? { ...run, color: SCHOOL_LETTERS.get(run.text), weight: 900 } : run,
  ),
  { text: exclusive },
]

/**
 * The exclusive words come from the shared brand segments here, so TEXTS.exclusive is not used on
 * a canvas. A segment missing from the letter map keeps its own colour.
 */
const canvasSignature = (): Run[] =>
  profilePosterBrandSegments(PROFILE_POSTER_BRAND_SIGNATURE).map(({ text, color, role }) =>
    role === "exclusive"
      ? { text, color, weight: 900 }
      : { text, color: SCHOOL_LETTERS.get(text) ?? color, face: "mono", size: 10.5 },
  )

export function shoutPosterScene(
  { shout, link, language, now }: ShoutPosterModel,
  target: PosterTarget,
): Scene {
  const isCanvas = target.painter === "canvas"
  // On a canvas the fixed lines are Chinese whatever the language, while the title below still
  // follows the language.
  const t = textsIn(TEXTS, isCanvas ? "zh" : language)
  const title = shoutPosterTitle(shout, language)
  const rows = labeledShoutRows(shout.body, shout.whenText)

  const light = { kind: "text", color: INK.light, weight: 700 } as const
  // The spread order does the work: light defaults first, then position and shadow, then the line,
  // which can override them, as the title does with its weight of 900.
  const head = (line: Line): TextStep => ({
    ...light,
    x: SHOUT_POSTER_WIDTH / 2,
    anchor: "middle",
    shadow: isCanvas ? { color: "rgba(12,32,64,0.6)", blur: 5, dy: 1.5 } : undefined,
    ...line,
  })
  // The texts start at 84, and 84 + 176 = 260 leaves 4 before the QR code's plate at 264.
  const foot = (line: Line): TextStep => ({
    ...light,
    x: 84,
    shadow: isCanvas ? { color: "rgba(6,18,40,0.65)", blur: 4, dy: 1 } : undefined,
    ...line,
  })

  const size = { width: SHOUT_POSTER_WIDTH, height: SHOUT_POSTER_HEIGHT }
  // The template fills the whole poster, so it has to come before the texts, and the light plate
  // before the code that sits on it. The plate is 56 wide and the code 52, which leaves a light
  // margin of 2 on each side.
  return {
    ...size,
    exportScale: SHOUT_POSTER_EXPORT_SCALE,
    steps: [
      { kind: "picture", source: TEMPLATE, x: 0, y: 0, ...size },
      head({ text: t.eyebrow, y: 21, face: "mono", size: 9 }),
      head({
        text: title,
        y: 51,
        weight: 900,
        size: isCanvas ? fittedPosterFontSize(title, TITLE_WIDTH - 20, 26, 17) : vectorTitleSize(title),
        maxWidth: TITLE_WIDTH,
      }),
      head({ text: t.subLine, y: 67, size: 10.5 }),
      ...(isCanvas ? measuredBody(rows, target.measure) : countedBody(rows, language)),
      foot({ text: t.trust, y: 450, size: 10, weight: 900, color: INK.trust }),
      foot({ text: shoutSerialLine(shout, now), y: 465, face: "mono", size: 8.5, color: INK.serial }),
      foot({ text: isCanvas ? canvasSignature() : vectorSignature(t.exclusive), y: 481, size: 9.5 }),
      foot({
        text: t.guide,
        y: 497,
        size: fittedPosterFontSize(t.guide, FOOTER_WIDTH, isCanvas ? 9.5 : 9, 6),
      }),
      { kind: "rect", x: 264, y: 442, width: 56, height: 56, radius: isCanvas ? 0 : 3, fill: INK.light },
      { kind: "qr", link, x: 266, y: 444, size: 52, dark: INK.qr, light: INK.light },
    ],
  }
}
