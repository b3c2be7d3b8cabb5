// The shout on the browser's poster: the largest size at which it fits the panel, by the canvas's own measure.
import { wholeCharacters } from "@/core/cutText"
import { cutWord } from "@/features/posters/posterText"
import type { MeasureText, Step } from "@/features/posters/scene"
import type { ShoutRow } from "../shoutBody"
import { rowPrefix, SHOUT_PANEL, SHOUT_POSTER_INK } from "./posterPanel"

const LEFT = SHOUT_PANEL.x + 18
const WIDTH = SHOUT_PANEL.width - 18
const ROW_GAP = 8
/** Between a place and a time that share a line. */
const PAIR_GAP = 26
const SPACING = 0.5

const SMALLEST_SIZE = 10.75
const SIZES = [16.5, 15, 13.5, 12.5, 11.5, SMALLEST_SIZE]
const FITTING_HEIGHT = SHOUT_PANEL.height - 6
/** The paper is a little larger than the panel. Beyond it lies the dark sea, where the ink would not show. */
const PAPER_HEIGHT = SHOUT_PANEL.height + 2
/** A wider line is no longer readable once it is squeezed into the width. */
const WIDEST_LINE = WIDTH * 1.3

type WidthOf = (text: string) => number
type WrappedRow = ShoutRow & { lines: string[] }
type Block = { size: number; rows: WrappedRow[]; isPaired: boolean }

/** The last line that is allowed takes all the rest, and may be wider than the others. */
function wrapMeasured(text: string, widthOf: WidthOf, maxWidth: number, maxLines = 3): string[] {
  const lines: string[] = []
  let line = ""
  for (const character of wholeCharacters(text)) {
    const isFull = line && character !== " " && widthOf(line + character) > maxWidth
    if (isFull && lines.length < maxLines - 1) {
      const begun = cutWord(line, character)
      lines.push(line.slice(0, line.length - begun.length))
      line = begun
    }
    line += character
  }
  return line ? [...lines, line] : lines
}

function canPair([place, time]: readonly WrappedRow[], widthOf: WidthOf): boolean {
  if (place?.label !== "地点" || time?.label !== "时间") return false
  const lines = [...place.lines, ...time.lines]
  return lines.length === 2 && lines.reduce((sum, line) => sum + widthOf(line), PAIR_GAP) <= WIDTH
}

function heightOf({ size, rows, isPaired }: Block): number {
  const stacked = isPaired ? rows.slice(0, -1) : rows
  return stacked.flatMap(({ lines }) => lines).length * size * 1.5 + Math.max(0, stacked.length - 1) * ROW_GAP
}

function cutToWidth(line: string, widthOf: WidthOf): string {
  if (widthOf(line) <= WIDEST_LINE) return line
  return `${wrapMeasured(line, widthOf, WIDTH - widthOf("…"), 2)[0]}…`
}

/** Takes lines from the longest rows until the block lies on the paper, so that every row keeps its start. */
function shortened(block: Block, widthOf: WidthOf): Block {
  const rows = block.rows.map((row) => ({ ...row, lines: [...row.lines] }))
  while (heightOf({ ...block, rows }) > PAPER_HEIGHT) {
    const { lines } = rows.reduce((longest, row) =>
      row.lines.length >= longest.lines.length ? row : longest,
    )
    if (lines.length < 2) break
    lines.push(lines.splice(-2).join(""))
  }
  return {
    ...block,
    rows: rows.map((row) => ({ ...row, lines: row.lines.map((line) => cutToWidth(line, widthOf)) })),
  }
}

function fittedBlock(rows: readonly ShoutRow[], widthAt: (size: number) => WidthOf): Block {
  const blockAt = (size: number): Block => {
    const widthOf = widthAt(size)
    const wrapped = rows.map((row) => ({
      ...row,
      lines: wrapMeasured(rowPrefix(row) + row.text, widthOf, WIDTH),
    }))
    return { size, rows: wrapped, isPaired: canPair(wrapped.slice(-2), widthOf) }
  }
  for (const size of SIZES) {
    const block = blockAt(size)
    const isReadable = block.rows.every(({ lines }) =>
      lines.every((line) => widthAt(size)(line) <= WIDEST_LINE),
    )
    if (isReadable && heightOf(block) <= FITTING_HEIGHT) return block
  }
  return shortened(blockAt(SMALLEST_SIZE), widthAt(SMALLEST_SIZE))
}

function rowSteps(row: WrappedRow, x: number, y: number, size: number): Step[] {
  const prefix = rowPrefix(row)
  const diamond = `M ${x - 11} ${y - size * 0.32 - 2.6} l 2.6 2.6 l -2.6 2.6 l -2.6 -2.6 Z`
  return [
    { kind: "path", d: diamond, fill: SHOUT_POSTER_INK.diamond },
    ...row.lines.map(
      (line, index): Step => ({
        kind: "text",
        text:
          prefix && index === 0
            ? [{ text: prefix, color: SHOUT_POSTER_INK.label }, { text: line.slice(prefix.length) }]
            : line,
        x,
        y: y + index * size * 1.5,
        size,
        weight: 700,
        spacing: SPACING,
        color: SHOUT_POSTER_INK.body,
        maxWidth: LEFT + WIDTH - x,
      }),
    ),
  ]
}

export function measuredBody(shoutRows: readonly ShoutRow[], measure: MeasureText): Step[] {
  const block = fittedBlock(shoutRows, (size) => (text) => measure(text, { size, weight: 700 }))
  const { size, rows, isPaired } = block
  const stacked = isPaired ? rows.slice(0, -1) : rows
  const beside = isPaired ? rows.at(-1) : undefined

  const steps: Step[] = []
  let y = SHOUT_PANEL.y + Math.max(0, (SHOUT_PANEL.height - heightOf(block)) / 2) + size
  for (const row of stacked) {
    steps.push(...rowSteps(row, LEFT, y, size))
    if (beside && row === stacked.at(-1)) {
      const placeWidth = measure(row.lines.join(""), { size, weight: 700, spacing: SPACING })
      steps.push(...rowSteps(beside, LEFT + placeWidth + PAIR_GAP, y, size))
    }
    y += row.lines.length * size * 1.5 + ROW_GAP
  }
  return steps
}
