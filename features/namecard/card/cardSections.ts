/*
 * Lays out the middle of the card, from highlights to places, as rows stacked from top to bottom.
 * Small builders turn texts into rows that know their height and the gap they want above.
 * `section` puts a label before them or drops the section if it has none, and `stack` then gives
 * the rows their places within the room that the card's height leaves. The rows' steps therefore
 * count from the row's own top, and positions are settled only at the end.
 */
import { clamp } from "@/core/numbers"
import { cutToUnits } from "@/features/posters/posterText"
import type { MeasureText, Step, Steps, TextStep } from "@/features/posters/scene"
import { BRAND_PURPLE, BRAND_RED } from "@/shell/links/brand"
import { type Language, textsIn } from "@/ui/texts/pairs"
import type { CardContent } from "./cardContent"
import { BULLET, HEADLINE, NAMECARD, sum, VALUE } from "./cardMeasures"
import { wrapWords } from "./wrapLines"

const TEXTS = {
  highlights: ["✦ 经历亮点", "✦ EXPERIENCE HIGHLIGHTS"],
  deeds: ["✓ 最近做成 · 本人记录", "✓ RECENTLY COMPLETED · SELF-RECORDED"],
  school: ["学校", "SCHOOL"],
  direction: ["方向", "DIRECTION"],
  interests: ["✦ 兴趣 / 特长", "✦ INTERESTS / STRENGTHS"],
  tags: ["系统识别标签", "SYSTEM TAGS"],
  moreTags: ["等", "MORE"],
  places: ["家乡 · 现居 · 工作地", "HOMETOWN · CURRENT CITY · WORK CITY"],
} as const

const WIDTH = NAMECARD.width - 2 * NAMECARD.inset
/**
 * Kept free between the clipped area and the footer.
 */
const CLEAR_OF_FOOTER = 14
/**
 * Wishes for a card with room to spare; `stack` may shrink them all by one share.
 */
const GAPS = { section: 12, label: 6, headline: 7, bullet: 3 }
/** The share of its size that a gap keeps on a full card. */
const TIGHTEST = 0.4
const DEED_GREEN = "#485b3b"
const CHIP = { most: 4, height: 22, padding: 9, gap: 6, size: 11, fill: "#f0ede5", color: "#5f5e5a" }

/** Its steps count from its own top. */
type Row = { gapAbove: number; height: number; steps: Steps }

type Look = Pick<TextStep, "size" | "color" | "face" | "weight" | "spacing"> & {
  width: number
  lineHeight: number
}

/**
 * `y` is the middle of a line, to suit the baseline: with a line height of 18 the lines stand at 9
 * and 27.
 */
function lines(texts: readonly string[], { width, lineHeight, ...font }: Look, x = 0): Omit<Row, "gapAbove"> {
  return {
    height: texts.length * lineHeight,
    steps: texts.map((text, index) => ({
      kind: "text",
      text,
      x,
      y: (index + 0.5) * lineHeight,
      baseline: "middle",
      maxWidth: width,
      ...font,
    })),
  }
}

/**
 * An empty text gives no row, which is how a section without a value disappears together with its
 * label.
 */
function paragraph(text: string, { maxLines, ...look }: Look & { maxLines: number }): Row[] {
  return text ? [{ gapAbove: 0, ...lines(wrapWords(text, look.width, look.size, maxLines), look) }] : []
}

/**
 * `firstGap` counts only where something precedes the bullets, such as a headline. At the start of
 * a section it's replaced by the label's gap.
 */
const bullets = (items: readonly string[], fill: string, firstGap = 0): Row[] =>
  items.map((item, index) => {
    const { height, steps } = lines(
      wrapWords(item, BULLET.width, BULLET.size),
      { ...BULLET, color: "#2a2a26" },
      13,
    )
    // From 6 to 11, so it sits beside the middle of the first line, at 9, however many lines
    // follow.
    const square: Step = { kind: "rect", x: 0, y: 6, width: 5, height: 5, radius: 1, fill }
    return { gapAbove: index === 0 ? firstGap : GAPS.bullet, height, steps: [square, ...steps] }
  })

/** One line of chips, in which the longest give way until all fit. */
function tagChips(tags: readonly string[], more: string, measure: MeasureText): Row[] {
  if (tags.length === 0) return []
  const { height, padding, gap, size, color } = CHIP
  const ending = { kind: "text", text: tags.length > CHIP.most ? more : "", size: 10, color } as const
  // The closing word gets its room first, so chips can't push it off the line.
  const room = WIDTH - measure(ending.text, ending)
  const widthOf = (text: string) => measure(text, { size }) + 2 * padding
  const cutTo = (units: number) => tags.slice(0, CHIP.most).map((tag) => cutToUnits(tag, units))
  // The widest cut worth trying: without a closing word, 304 / 11 gives 27 units.
  let units = Math.floor(room / size)
  // Shorter tags aren't touched by a limit above their width, so only the long ones lose text. The
  // limit falls by half a unit at a time and stops at 2, which ends the loop even if the chips
  // still don't fit. The gap after the last chip is counted as well, since the closing word stands
  // behind it.
  while (units > 2 && sum(cutTo(units).map((text) => widthOf(text) + gap)) > room) units -= 0.5

  const middle = { y: height / 2, baseline: "middle" } as const
  const steps: Step[] = []
  let x = 0
  for (const text of cutTo(units)) {
    const width = widthOf(text)
    steps.push(
      { kind: "rect", x, y: 0, width, height, radius: height / 2, fill: CHIP.fill },
      { kind: "text", text, x: x + width / 2, anchor: "middle", size, color, ...middle },
    )
    x += width + gap
  }
  // `x` has moved past the last chip and its gap by now, which is where the closing word begins.
  return [{ gapAbove: 0, height, steps: [...steps, ending.text !== "" && { ...ending, x, ...middle }] }]
}

/**
 * No rows, no label. Otherwise the first row's own gap gives way to the one below a label, while
 * later rows keep theirs.
 */
function section(label: string, [first, ...rest]: Row[]): Row[] {
  if (!first) return []
  const look: Look = { face: "mono", size: 10, spacing: 1.2, lineHeight: 14, width: WIDTH, color: "#b3b0a6" }
  return [{ gapAbove: GAPS.section, ...lines([label], look) }, { ...first, gapAbove: GAPS.label }, ...rest]
}

/** The card's height allows some sections less than they take, so the gaps close up before a line is cut off. */
function stack(rows: readonly Row[], room: number): Steps {
  // The topmost row has nothing above it, so its gap is dropped.
  const gaps = rows.map(({ gapAbove }, index) => (index === 0 ? 0 : gapAbove))
  const spare = room - sum(rows.map(({ height }) => height))
  // For a card of 447 units the room is 205. If its rows take 166 and want gaps of 78, the 39 left
  // over give a share of 0.5. More room than needed doesn't widen the gaps. Their sum is zero only
  // without rows, and then the share goes unused.
  const share = clamp(spare / sum(gaps), TIGHTEST, 1)
  let bottom = 0
  return rows.map(({ height, steps }, index) => {
    const top = bottom + (gaps[index] ?? 0) * share
    bottom = top + height
    return { kind: "group", origin: [0, top], steps }
  })
}

/** All that stands between the member's name and the footer of a card of this height. */
export function cardSections(
  content: CardContent,
  height: number,
  language: Language,
  measure: MeasureText,
): Step {
  // The order of these rows is the order on the card. `cardHeight` adds up the same sections, so a
  // new one needs its height there too.
  const t = textsIn(TEXTS, language)
  const value = (text: string) => paragraph(text, { ...VALUE, color: "#3a3a36" })
  const rows = [
    ...section(t.highlights, [
      ...paragraph(content.headline, { ...HEADLINE, weight: 700, color: "#0a0a0a" }),
      ...bullets(content.points, BRAND_RED, GAPS.headline),
    ]),
    ...section(t.deeds, bullets(content.deeds, DEED_GREEN)),
    ...section(t.school, value(content.school)),
    ...section(t.direction, value(content.direction)),
    ...section(t.interests, bullets(content.interests, BRAND_PURPLE)),
    ...section(t.tags, tagChips(content.tags, t.moreTags, measure)),
    ...section(t.places, value(content.places)),
  ]
  // The height less the footer, the free strip above it and the part that head and names take.
  const room = height - NAMECARD.footer - CLEAR_OF_FOOTER - NAMECARD.sectionsTop
  return {
    kind: "group",
    origin: [NAMECARD.inset, NAMECARD.sectionsTop],
    // Wider than the text: the phone's painter can't squeeze a line that outgrows its estimate.
    clip: { kind: "rect", x: 0, y: 0, width: WIDTH + NAMECARD.inset, height: room },
    steps: stack(rows, room),
  }
}
