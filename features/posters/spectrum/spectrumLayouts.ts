// Where the texts of a stance poster stand on each of its four backgrounds.
import { BRAND_PURPLE, BRAND_RED } from "@/shell/links/brand"
import { fittedPosterFontSize } from "../posterText"
import type { Point, PosterTarget, Steps } from "../scene"
import type { SpectrumPosterModel, SpectrumTemplateId } from "../spectrumPosterModel"
import { qrBlock, SPECTRUM_INK, spectrumLine, spectrumPill, spectrumTitle, TAG_COLORS } from "./spectrumParts"

/**
 * Gives the steps in drawing order, with points on the poster's grid. A layout must depend on its
 * arguments alone, because a scene is drawn several times for one picture. Those that draw no
 * pills leave out `target`.
 */
type Layout = (model: SpectrumPosterModel, link: string | undefined, target: PosterTarget) => Steps

const { text: TEXT, call: CALL, brass: BRASS } = SPECTRUM_INK
const QR_CAPTION = "扫码生成你的立场底色"
/**
 * In degrees: the left card of the invitation turns anticlockwise by it, the right one clockwise.
 * Each turns about its own origin, and its texts count from there. Before the turn, a tag at 0, 49
 * on the card at 94, 267 lies at 94, 316.
 */
const CARD_TURN = 3.15

/**
 * Evens out a leading "top" in any case and spacing: "top5%" and "Top  5%" both become "TOP 5%". A
 * value without it gets no prefix, and an empty one gives the placeholder.
 */
const normalizedReadMind = (value: string): string => value.replace(/^top\s*/i, "TOP ") || "待校准"

/**
 * Metrics are found by position, the read-mind value first and the track second. Changing their
 * order in the model would swap the two on all four posters.
 */
const readMindOf = ({ metrics }: SpectrumPosterModel) => normalizedReadMind(metrics[0].value)
/**
 * An empty second metric falls back to the number of answers, so 6 gives "6 道选择".
 */
const trackOf = ({ metrics, answeredCount }: SpectrumPosterModel) =>
  metrics[1].value || `${answeredCount} 道选择`

const callToAction = (y: number) => spectrumLine("测测你的稀缺度", [172, y], { size: 10, color: CALL })

/**
 * Shared by the compass and bridge layouts, so moving a line here moves it on both backgrounds.
 */
const centredHead = (model: SpectrumPosterModel): Steps => [
  spectrumLine(model.eyebrow, [172, 87], { size: 8 }),
  spectrumTitle(model.title, [172, 137], { width: 228, size: 36 }),
  spectrumLine(model.statement, [172, 166], { size: 9, weight: 600, color: TEXT, maxWidth: 242 }),
]

/**
 * The size is fitted to the box first, because only the canvas can squeeze a line into `maxWidth`.
 * The vector painter would let a long value run on.
 */
const rarityValue = (value: string, at: Point, box: { width: number; size: number; minSize: number }) =>
  spectrumLine(value, at, {
    size: fittedPosterFontSize(value, box.width, box.size, box.minSize),
    weight: 900,
    color: BRAND_RED,
    maxWidth: box.width,
  })

/** Each of the first three tags, with its place and colour. */
const tagsAt = ({ tags }: SpectrumPosterModel, places: readonly [Point, Point, Point]) =>
  TAG_COLORS.flatMap((color, index) => {
    // A missing or empty tag leaves its place free, and later tags don't move up: "a", "" and "c"
    // fill the first and third places, each in its own colour.
    const [tag, at] = [tags[index], places[index]]
    return tag && at ? [{ tag, at, color }] : []
  })

const inARow = (
  [left, middle, right]: readonly [number, number, number],
  y: number,
): [Point, Point, Point] => [
  [left, y],
  [middle, y],
  [right, y],
]

const plainTags = (
  model: SpectrumPosterModel,
  places: [Point, Point, Point],
  look: { size: number; maxWidth: number },
) => tagsAt(model, places).map(({ tag, at, color }) => spectrumLine(tag, at, { ...look, color }))

const readMindPill = (model: SpectrumPosterModel, target: PosterTarget, at: Point, width: number) =>
  spectrumPill(target, `◉ 读心度 ${readMindOf(model)}`, at, { width, color: BRAND_PURPLE, size: 7.2 })

const trackPill = (model: SpectrumPosterModel, target: PosterTarget, at: Point, width: number) =>
  spectrumPill(target, `◎ ${trackOf(model)}`, at, { width, color: BRASS, size: 7.2 })

/**
 * The tag pills are 68 wide and stand 76 apart, which leaves 8 between neighbours. A wider pill
 * needs wider steps in the row as well.
 */
const compassScroll: Layout = (model, link, target) => [
  ...centredHead(model),
  spectrumLine(model.rarity.label, [195, 236], { size: 7, maxWidth: 100 }),
  rarityValue(model.rarity.value, [195, 258], { width: 94, size: 24, minSize: 17 }),
  spectrumLine(model.rarity.unit, [195, 277], { size: 7, color: TEXT, maxWidth: 96 }),
  ...tagsAt(model, inARow([96, 172, 248], 358)).map(({ tag, at, color }) =>
    spectrumPill(target, tag, at, { width: 68, color }),
  ),
  readMindPill(model, target, [115, 390], 116),
  trackPill(model, target, [232, 390], 108),
  callToAction(454),
  spectrumLine(model.meta, [78, 486], { size: 7 }),
  ...qrBlock(link, [255, 434], 48, QR_CAPTION),
]

/**
 * The two metrics are plain lines here, not pills. Tags stand 89 apart and may be 70 wide, so at
 * least 19 stays free between them on the canvas.
 */
const lanternTicket: Layout = (model, link) => [
  spectrumLine(model.eyebrow, [31, 105], { size: 8, anchor: "start" }),
  spectrumTitle(model.title, [91, 140], { width: 130, size: 27 }),
  spectrumLine(model.statement, [31, 160], {
    size: 8.5,
    weight: 600,
    color: TEXT,
    anchor: "start",
    maxWidth: 190,
  }),
  spectrumLine(model.rarity.label, [143, 204], { size: 10, color: TEXT, maxWidth: 172 }),
  rarityValue(model.rarity.value, [143, 244], { width: 150, size: 38, minSize: 22 }),
  spectrumLine(model.rarity.unit, [143, 268], { size: 8, maxWidth: 176 }),
  spectrumLine(`◉ ${readMindOf(model)}`, [105, 297], { size: 7.5, maxWidth: 86 }),
  spectrumLine(`◎ ${trackOf(model)}`, [204, 297], { size: 7.5, maxWidth: 92 }),
  ...plainTags(model, inARow([83, 172, 261], 352), { size: 9, maxWidth: 70 }),
  callToAction(459),
  ...qrBlock(link, [256, 444], 46, QR_CAPTION),
]

/**
 * From left to right, in the order of the tags. As y grows downwards, the middle one stands
 * highest, 33 above the left and 35 above the right. A single row can't express that, so `inARow`
 * is not used.
 */
const FLAGS: [Point, Point, Point] = [
  [89, 253],
  [172, 220],
  [260, 255],
]

/**
 * Shows neither the rarity's unit nor the meta line, so a change to these in the model is not seen
 * on this poster.
 */
const bridgeFlags: Layout = (model, link, target) => [
  ...centredHead(model),
  ...plainTags(model, FLAGS, { size: 8, maxWidth: 72 }),
  spectrumLine(model.rarity.label, [172, 372], { size: 7 }),
  rarityValue(model.rarity.value, [172, 391], { width: 82, size: 22, minSize: 16 }),
  readMindPill(model, target, [126, 418], 92),
  trackPill(model, target, [220, 418], 90),
  callToAction(458),
  ...qrBlock(link, [255, 438], 47, QR_CAPTION),
]

/** The member's card on the left, and a face-down one for the friend on the right. */
const frequencyInvite: Layout = (model, link) => [
  spectrumLine("同频邀请", [172, 87], { size: 8 }),
  spectrumTitle("测测我们有多同频", [172, 137], { width: 286, size: 31 }),
  spectrumLine("答完才会亮出彼此的底色", [172, 168], { size: 9, weight: 600, color: TEXT }),
  {
    kind: "group",
    origin: [94, 267],
    turn: -CARD_TURN,
    steps: [
      spectrumLine("我的立场底色", [0, -48], { size: 7 }),
      spectrumTitle(model.title, [0, -17], { width: 118, size: 20 }),
      spectrumLine(`${model.rarity.label} · ${model.rarity.value}`, [0, 8], {
        size: 14,
        weight: 900,
        color: BRAND_RED,
        maxWidth: 116,
      }),
      ...plainTags(model, inARow([-39, 0, 39], 49), { size: 5.8, maxWidth: 38 }),
      spectrumLine(`${readMindOf(model)} · ${trackOf(model)}`, [0, 73], { size: 5.5, maxWidth: 118 }),
    ],
  },
  {
    kind: "group",
    origin: [257, 257],
    turn: CARD_TURN,
    steps: [
      spectrumLine("你的立场底色", [0, -39], { size: 7 }),
      spectrumLine("待揭晓", [0, -5], { size: 20, weight: 900, color: TEXT }),
      spectrumLine("扫码加入对照", [0, 20], { size: 8, color: TEXT }),
    ],
  },
  ...qrBlock(link, [242, 430], 49, "扫码加入对照"),
  spectrumLine(model.meta, [37, 486], { size: 8, color: CALL, anchor: "start" }),
]

/**
 * The Record type demands an entry for each template id, so a new id without a layout fails the
 * type check instead of failing when the poster is drawn.
 */
export const SPECTRUM_LAYOUTS: Readonly<Record<SpectrumTemplateId, Layout>> = {
  "compass-scroll": compassScroll,
  "lantern-ticket": lanternTicket,
  "bridge-flags": bridgeFlags,
  "frequency-invite": frequencyInvite,
}
