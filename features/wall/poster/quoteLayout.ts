import { wholeCharacters } from "@/core/cutText"
import { onOneLine } from "@/core/textLine"
import { BREAK_MARKS, lineOfUnits, wrapUnits } from "@/features/posters/posterText"
import { UNDERTOW_POSTER } from "./posterTables"

/** No line begins with one of these. */
const CLOSING_CHARS = `${BREAK_MARKS};:)）」』》”’`
/** So that no comma leaves a stump of a line. */
const LEAST_BEFORE_BREAK = 5
const SIZE_STEP = 6
const LINE_SPACING = 1.38
const NO_WORDS = "潮下这句话，正在等一个人接住。"

export type QuoteLayout = { size: number; lineHeight: number; lines: { text: string; baseline: number }[] }

/** The first line of a text that is too long for one: up to its last punctuation, else as much as fits. */
function firstLine(text: string, maxUnits: number): string {
  const fitted = wholeCharacters(lineOfUnits(text, maxUnits))
  const possible = fitted
    .map((_, index) => fitted.slice(0, index + 1).join(""))
    .slice(LEAST_BEFORE_BREAK - 1)
    .filter((line) => !CLOSING_CHARS.includes(text.charAt(line.length)))
  const clause = possible.findLast((line) => BREAK_MARKS.includes(line.slice(-1)))
  return clause ?? possible.at(-1) ?? fitted.join("")
}

/** The post in the largest size at which nothing is cut off; at the smallest, it ends in an ellipsis. */
export function layoutQuote(body: string): QuoteLayout {
  const { baseSize, minSize, maxWidth, maxLines, firstBaseline } = UNDERTOW_POSTER.quote
  const text = onOneLine(body) || NO_WORDS
  const linesAt = (size: number) => wrapUnits(text, { maxUnits: maxWidth / size, maxLines, firstLine })
  let size: number = baseSize
  while (size > minSize && linesAt(size).some((line) => line.endsWith("…"))) size -= SIZE_STEP
  const lineHeight = Math.round(size * LINE_SPACING)
  const lines = linesAt(size).map((line, index) => ({
    text: line,
    baseline: firstBaseline + index * lineHeight,
  }))
  return { size, lineHeight, lines }
}
