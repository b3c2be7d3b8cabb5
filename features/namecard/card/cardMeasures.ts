/*
 * Works out how high a card must be from its content, before anything is drawn. Texts are wrapped
 * at estimated widths, their lines counted, and fixed amounts added for labels and gaps. The
 * exported sizes are also those that the sections are drawn with, so a change to one moves both
 * the drawing and the height.
 */
import type { CardContent } from "./cardContent"
import { wrapLines } from "./wrapLines"

/** In units of the card's grid. */
export const NAMECARD = {
  width: 344,
  margin: 24,
  radius: 16,
  inset: 20,
  sectionsTop: 176,
  footer: 52,
} as const
export const CANVAS_WIDTH = NAMECARD.width + 2 * NAMECARD.margin

export const HEADLINE = { width: 304, size: 14, lineHeight: 20, maxLines: 2 } as const
export const VALUE = { width: 304, size: 13, lineHeight: 18, maxLines: 2 } as const
/**
 * Narrower than the other texts, because a bullet's text starts 13 units in.
 */
export const BULLET = { width: 290, size: 12.5, lineHeight: 18 } as const

const LABEL = 20
const AFTER_SECTION = 22
const AFTER_BULLET = 7
const AFTER_HEADLINE = 26
const TAGS = 49
const ABOVE_FOOTER = 24

export const sum = (figures: readonly number[]) => figures.reduce((total, figure) => total + figure, 0)

/** What the lines after the first add. */
const furtherLines = (text: string, { width, size, lineHeight, maxLines }: typeof HEADLINE | typeof VALUE) =>
  Math.max(0, wrapLines(text, width, size, maxLines).length - 1) * lineHeight

/**
 * A single line counts nothing extra, so such a section takes 20 + 22 = 42 units; a second line
 * makes it 60.
 */
const valueSection = (value: string) => (value ? LABEL + furtherLines(value, VALUE) + AFTER_SECTION : 0)

function bulletSection(items: readonly string[], maxLines: number): number {
  if (items.length === 0) return 0
  const heights = items.map(
    (item) => wrapLines(item, BULLET.width, BULLET.size, maxLines).length * BULLET.lineHeight + AFTER_BULLET,
  )
  // The last item has no neighbour below, so its gap is taken back: one item of one line gives 20
  // + 18 + 22 = 60.
  return LABEL + sum(heights) - AFTER_BULLET + AFTER_SECTION
}

/**
 * Without a headline this is a plain list. With two lines of it and one point, it takes 20 + 26 +
 * 60 = 106.
 */
function highlightsSection({ headline, points }: CardContent): number {
  if (!headline) return bulletSection(points, 6)
  return (
    furtherLines(headline, HEADLINE) +
    (points.length > 0 ? AFTER_HEADLINE + bulletSection(points, 6) : LABEL + AFTER_SECTION)
  )
}

/** By estimated widths alone, so that a card is as high on the phone as in any browser. */
export function cardHeight(content: CardContent): number {
  const sections = sum([
    highlightsSection(content),
    bulletSection(content.deeds, 2),
    bulletSection(content.interests, 4),
    ...[content.school, content.direction, content.places].map(valueSection),
    content.tags.length > 0 ? TAGS : 0,
  ])
  // The last section needs no gap after it. `Math.max` keeps an empty card at 176 + 24 + 52 = 252
  // instead of letting the missing gap shrink it.
  return NAMECARD.sectionsTop + Math.max(0, sections - AFTER_SECTION) + ABOVE_FOOTER + NAMECARD.footer
}
