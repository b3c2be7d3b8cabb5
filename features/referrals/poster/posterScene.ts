/*
 * Turns the poster model into a list of drawing steps on a grid of 390 by 585. The vertical places
 * of the cards and rows come from the model, while the colours, horizontal places and the inner
 * layout of the publisher's card are decided here. The small builders line and card fill in the
 * common values, and the larger ones return groups of steps that referralPosterScene strings
 * together. The target matters in the detail card alone, where a canvas can measure text and other
 * painters use the estimate.
 */
import { clamp } from "@/core/numbers"
import { wordmarkRuns } from "@/features/posters/posterText"
import type { PosterFont, PosterTarget, Scene, Step, Steps, TextStep } from "@/features/posters/scene"
import { BRAND_POSITION, BRAND_PURPLE, BRAND_RED, BRAND_TAGLINE } from "@/shell/links/brand"
import { withAlpha } from "@/ui/palette"
import { DETAIL_CARD_TOP, PUBLISHER_LINE, type ReferralPosterModel, TITLE_TOP } from "./posterModel"
import { estimatedPosterTextWidth, TEXT_WIDTH } from "./wrapping"

const GROUND = require("@/assets/referrals/referral-poster-harbor-routes-v1.png")

/**
 * A 2:3 format; the export scale of 4 makes it 1560 by 2340, the size PosterPromise tells the
 * member.
 */
const REFERRAL_POSTER_WIDTH = 390
const REFERRAL_POSTER_HEIGHT = 585
const REFERRAL_POSTER_EXPORT_SCALE = 4

const REFERRAL_POSTER_INK = "#0b2c50"
const REFERRAL_POSTER_GOLD = "#b78a37"
const REFERRAL_POSTER_PAPER = "#f8f0dc"
const TONES = { bronze: "#8a682b", slate: "#5c7187", stone: "#7c776d", wordmark: "#10213c", tag: "#f7efdc" }

/**
 * One run keeps the face and weight it came with; the others are set in heavy mono, and all keep
 * their colours.
 */
const REFERRAL_POSTER_BRAND_SEGMENTS = wordmarkRuns({ ink: TONES.wordmark, bar: TONES.stone }).map((run) =>
  run.text === "漾" ? run : ({ ...run, face: "mono", weight: 800 } as const),
)

/**
 * Cut by character count, two, two and the rest, so a tagline of another length would change
 * colour in other places.
 */
const REFERRAL_POSTER_BRAND_TAGLINE_SEGMENTS = [
  { text: BRAND_TAGLINE.slice(0, 2), color: BRAND_PURPLE },
  { text: BRAND_TAGLINE.slice(2, 4), color: TONES.stone },
  { text: BRAND_TAGLINE.slice(4), color: BRAND_RED },
]

const LEFT = 35
const STAMP = { face: "mono", size: 9, weight: 800, color: TONES.bronze } as const
const CALL = { weight: 900, color: TONES.bronze }
const TAG = { size: 10, weight: 700 }
/** On a lower card the lines move closer together, or the call would run into the date. */
const ROOMY_PUBLISHER_CARD = 160

/**
 * The look is spread last, so a caller can replace the left edge and the ink colour as well as add
 * a font.
 */
const line = (text: TextStep["text"], y: number, look: PosterFont & Partial<TextStep>): TextStep => ({
  ...{ kind: "text", text, x: LEFT, y, color: REFERRAL_POSTER_INK },
  ...look,
})

/**
 * From 18 to 372, which leaves the same margin of 18 on both sides of the grid.
 */
const card = (y: number, height: number, opacity: number): Step => ({
  ...{ kind: "rect", x: 18, y, width: 354, height, radius: 2 },
  fill: withAlpha(REFERRAL_POSTER_PAPER, opacity),
  stroke: withAlpha(REFERRAL_POSTER_GOLD, 0.78),
  strokeWidth: 0.9,
})

const HEADER: Steps = [
  {
    kind: "rect",
    x: 18,
    y: 14,
    width: 218,
    height: 68,
    radius: 3,
    fill: withAlpha(REFERRAL_POSTER_PAPER, 0.94),
  },
  line(REFERRAL_POSTER_BRAND_TAGLINE_SEGMENTS, 29, { x: 29, size: 8.75, weight: 800 }),
  line(REFERRAL_POSTER_BRAND_SEGMENTS, 54, { x: 29, size: 20.5, weight: 900 }),
  line(BRAND_POSITION, 74, { x: 29, size: 8, weight: 700, color: TONES.slate }),
  line("校友内推 · 分享页", 49, {
    x: 370,
    anchor: "end",
    size: 12,
    weight: 700,
    color: REFERRAL_POSTER_PAPER,
  }),
]

/**
 * The half-unit inset keeps the whole of the 1-wide stroke inside the picture; on the edge itself
 * half of it would be cut off.
 */
const FRAME: Step = {
  ...{ kind: "rect", x: 0.5, y: 0.5, width: REFERRAL_POSTER_WIDTH - 1, height: REFERRAL_POSTER_HEIGHT - 1 },
  stroke: withAlpha(REFERRAL_POSTER_GOLD, 0.72),
  strokeWidth: 1,
}

function tagPills({ tags, tagsTop }: ReferralPosterModel, target: PosterTarget): Steps {
  // Carries the right end of one pill to the next, so the tags must be handled in order.
  let nextX = LEFT
  return tags.flatMap((tag): Step[] => {
    const textWidth =
      target.painter === "canvas" ? target.measure(tag, TAG) : estimatedPosterTextWidth(tag, TAG.size)
    // Eleven of padding on each side, within limits: a text 30 wide gives 64 instead of 52, one of
    // 60 gives 82, and one of 100 stops at 108.
    const width = clamp(textWidth + 22, 64, 108)
    const x = nextX
    nextX += width + 8
    return [
      {
        ...{ kind: "rect", x, y: tagsTop, width, height: 25, radius: 2 },
        fill: withAlpha(TONES.tag, 0.72),
        stroke: withAlpha(REFERRAL_POSTER_GOLD, 0.72),
        strokeWidth: 0.8,
      },
      line(tag, tagsTop + 12.5, { ...TAG, x: x + width / 2, anchor: "middle", baseline: "middle" }),
    ]
  })
}

function detailCard(model: ReferralPosterModel, target: PosterTarget): Steps {
  const { companyFontSize, companyLineHeight, companyLines, detailFontSize: size } = model
  // The same sum as in the model's detailTop; a change to one without the other would move the
  // title against the rows below it.
  const titleBaseline = (place: number) => TITLE_TOP + companyFontSize + place * companyLineHeight
  // The rule lies 21 below the last title line and the first row 39 below it, so 18 separate the
  // two.
  const ruleY = titleBaseline(companyLines.length - 1) + 21
  // Punctuation and Latin letters are wider in print than in the estimate that broke the lines.
  const maxWidth = TEXT_WIDTH + 8
  return [
    card(DETAIL_CARD_TOP, model.detailCardHeight, 0.88),
    line(`REFERRAL · ${model.date}`, 129, { ...STAMP, size: 10 }),
    ...companyLines.map((text, place) =>
      line(text, titleBaseline(place), { size: companyFontSize, weight: 900, maxWidth: TEXT_WIDTH }),
    ),
    { kind: "path", d: `M ${LEFT} ${ruleY} h ${TEXT_WIDTH}`, stroke: REFERRAL_POSTER_GOLD, strokeWidth: 1.2 },
    ...model.detailRows.map(({ label, text }, place) => {
      const runs = [
        { text: `${label}：`, ...CALL },
        { text, gap: target.painter === "canvas" ? 5 : 0 },
      ]
      // Label and text are runs of one line, so the label takes part in maxWidth; the room for it
      // was already subtracted when the text was shortened.
      return line(runs, model.detailTop + place * model.detailLineHeight, { size, weight: 700, maxWidth })
    }),
    line(model.detailCta, model.detailCtaBaseline, { ...CALL, size }),
    ...tagPills(model, target),
  ]
}

function publisherCard(model: ReferralPosterModel, link: string): Steps {
  const { publisherCardTop: top, publisherCardHeight: height } = model
  const { width: maxWidth, fontSize } = PUBLISHER_LINE
  // A quarter of a grid unit, which is one pixel of the exported picture.
  const pixel = 1 / REFERRAL_POSTER_EXPORT_SCALE
  // A card of 172 gives 1 and one of 140 gives 0.875. The offsets from the top and the call's
  // distance from the bottom shrink together; the font sizes do not.
  const squeeze = Math.min(1, height / ROOMY_PUBLISHER_CARD)
  const at = (offset: number) => top + offset * squeeze
  // On a card of 140 the square is centred, 30 from the top; on one of 172 it stays at 32 instead
  // of sinking to 46.
  const qrTop = top + Math.min(32, (height - 80) / 2)
  // The texts start at 35 and are held to 235, so they end at 270, 8 short of the white square.
  // That square leaves a light border of 6 around the code.
  return [
    card(top, height, 0.92),
    line(model.kindLabel, at(30), STAMP),
    line(model.publisher, at(70), { size: fontSize, weight: 900, maxWidth }),
    line(model.publisherMeta, at(94), { size: 10, weight: 700, color: TONES.slate, maxWidth }),
    line(`${model.date} · ${model.serial}`, at(118), STAMP),
    line("扫码验证身份后 · 看详情 · 约聊发布者", top + height - 24 * squeeze, {
      ...CALL,
      size: 11,
    }),
    { kind: "rect", x: 278, y: qrTop, width: 80, height: 80, fill: "#ffffff" },
    { kind: "qr", link, x: 284, y: qrTop + 6, size: 68, dark: REFERRAL_POSTER_INK, pixel },
  ]
}

export function referralPosterScene(model: ReferralPosterModel, link: string, target: PosterTarget): Scene {
  const size = { width: REFERRAL_POSTER_WIDTH, height: REFERRAL_POSTER_HEIGHT }
  // Listed from back to front: the picture fills the whole grid and would cover anything placed
  // before it, and the frame comes last, over its edges.
  return {
    ...size,
    exportScale: REFERRAL_POSTER_EXPORT_SCALE,
    steps: [
      { kind: "picture", source: GROUND, x: 0, y: 0, ...size },
      ...HEADER,
      ...detailCard(model, target),
      ...publisherCard(model, link),
      FRAME,
    ],
  }
}
