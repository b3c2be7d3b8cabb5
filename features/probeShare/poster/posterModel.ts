/*
 * Turns a probe's texts into sizes, baselines and coloured pieces, ready to be drawn. The builder
 * trims the texts and fits each by its own rule: the question wraps, and takes a smaller size if
 * it would be cut; the choice is cut and then scaled; the reason is cut at a fixed size. Room is
 * counted in units, a width divided by the font size.
 */
import {
  BREAK_MARKS,
  cutToUnits,
  lineOfUnits,
  posterTextUnits,
  withoutOrphan,
  wrapUnits,
} from "@/features/posters/posterText"
import { KEYWORD, splitAtKeyword } from "../page/keyword"
import { PROBE_POSTER } from "./posterLayout"

/** So that no comma leaves a stump of a line. */
const LEAST_BEFORE_BREAK = 4
const LINE_SPACING = 1.36
const CHOICE_UNITS = 21

export type ProbePosterInput = { probeNo: number; question?: string; senderChoice?: string; reason?: string }

export type ProbePosterModel = ReturnType<typeof buildProbePosterModel>

/** Up to the last punctuation that fits, else as much as fits; never through the keyword. */
function firstLine(text: string, maxUnits: number): string {
  const fitted = [...lineOfUnits(text, maxUnits)]
  // Without a mark the index is -1 and the length 0, so the full line is kept. A comma in third
  // place gives 3, still too short; in fourth place it gives 4, and the line ends there.
  const clauseLength = fitted.findLastIndex((character) => BREAK_MARKS.includes(character)) + 1
  const line = (clauseLength >= LEAST_BEFORE_BREAK ? fitted.slice(0, clauseLength) : fitted).join("")
  // A keyword that starts on the line's last character would be split, so that character moves
  // down. With eleven characters before it and room for twelve, the line ends at eleven.
  return text.startsWith(KEYWORD, line.length - 1) ? line.slice(0, -1) : line
}

const keywordSegs = (line: string) =>
  splitAtKeyword(line).map((text) => ({
    text,
    color: text === KEYWORD ? PROBE_POSTER.burg : PROBE_POSTER.ink,
  }))

function layoutQuestion(text: string) {
  const { baseSize, smallSize, maxWidth, maxLines, centerBaseline } = PROBE_POSTER.question
  const linesAt = (size: number) =>
    text ? wrapUnits(text, { maxUnits: maxWidth / size, maxLines, firstLine }) : []
  // A line ending in an ellipsis is taken as a cut, so a text that ends in one of its own gets the
  // smaller size too.
  const size = linesAt(baseSize).some((line) => line.endsWith("…")) ? smallSize : baseSize
  const fits = (line: string) => posterTextUnits(line) <= maxWidth / size
  // Three lines get offsets of -1, 0 and 1 line from the centre, two lines -0.5 and 0.5.
  const lines = withoutOrphan(linesAt(size), fits, KEYWORD).map((line, index, { length }) => ({
    baseline: centerBaseline + (index - (length - 1) / 2) * size * LINE_SPACING,
    segs: keywordSegs(line),
  }))
  return { size, lines }
}

function layoutChoice(text: string) {
  const { baseSize, minSize, maxWidth, baseline } = PROBE_POSTER.choice
  const plain = `${cutToUnits(text, CHOICE_UNITS)}  →`
  // The size at which the text would just fill the width. If it is below baseSize it is rounded
  // down, but not under minSize.
  const fitting = maxWidth / posterTextUnits(plain)
  return { size: fitting < baseSize ? Math.max(minSize, Math.floor(fitting)) : baseSize, baseline, plain }
}

function layoutReason(text: string) {
  const { size, baseline, maxWidth } = PROBE_POSTER.reason
  return text ? { size, baseline, text: `「${cutToUnits(text, maxWidth / size)}」` } : null
}

export const buildProbePosterModel = ({
  probeNo,
  question = "",
  senderChoice = "",
  reason = "",
}: ProbePosterInput) => ({
  probeNo,
  eyebrow: `ZUVA VUZERED  ·  今日一题  ·  第 ${probeNo} 期`,
  question: layoutQuestion(question.trim()),
  choice: layoutChoice(senderChoice.trim()),
  reason: layoutReason(reason.trim()),
})
