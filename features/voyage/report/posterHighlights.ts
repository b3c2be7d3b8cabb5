import { characterCount, fittingStart } from "@/core/cutText"
import { cutWord } from "@/features/posters/posterText"
import type { MeasureText, PosterTarget, Steps, TextStep } from "@/features/posters/scene"
import { POSTER_INK } from "./posterGround"

const ENTRIES = 3
const LINE_LENGTH = 29
const CANVAS_LINE_WIDTH = 556
const FONT = { size: 15, weight: 600 }
/** The counts begin just below the last baseline. */
const BASELINES = { first: 780, last: 896 }

/** Two lines at most, between Latin words; the second ends in "…" where more would follow. */
function wrapVoyageLine(text: string, fits: (line: string) => boolean): string[] {
  const whole = text.trim()
  const fitting = fittingStart(whole, fits)
  const begun = cutWord(fitting, whole.slice(fitting.length))
  const first = fitting.slice(0, fitting.length - begun.length)
  const rest = whole.slice(first.length).trim()
  const second = fits(rest) ? rest : `${fittingStart(rest, (line) => fits(`${line}…`))}…`
  return [first.trim(), second].filter(Boolean)
}

/** `below` is its distance from the first line, before the lines close up. */
type Line = { below: number; parts: Pick<TextStep, "text" | "x" | "color">[] }

const vectorLines = (entries: string[], accent: string): Line[] =>
  entries
    .flatMap((entry) => wrapVoyageLine(entry, (line) => characterCount(line) <= LINE_LENGTH))
    .map((text, index) => ({
      below: 27 * index,
      parts: [{ text: [{ text: "—  ", color: accent }, { text }], x: 66, color: POSTER_INK.text }],
    }))

const canvasLines = (entries: string[], accent: string, measure: MeasureText): Line[] =>
  entries
    .flatMap((entry, entryIndex) =>
      wrapVoyageLine(entry, (line) => measure(line, FONT) <= CANVAS_LINE_WIDTH).map((text, index) => ({
        text,
        entryIndex,
        dash: index === 0 ? [{ text: "—", x: 66, color: accent }] : [],
      })),
    )
    .map(({ text, entryIndex, dash }, index) => ({
      below: 24 * index + 7 * entryIndex,
      parts: [...dash, { text, x: 88, color: POSTER_INK.text }],
    }))

/** The first three sentences, closed up where they would otherwise run into the counts. */
export function highlightSteps(sentences: string[], accent: string, target: PosterTarget): Steps {
  const entries = sentences.slice(0, ENTRIES)
  const lines =
    target.painter === "canvas" ? canvasLines(entries, accent, target.measure) : vectorLines(entries, accent)
  const room = BASELINES.last - BASELINES.first
  const height = Math.max(room, lines.at(-1)?.below ?? 0)
  return lines.flatMap(({ below, parts }) =>
    parts.map(
      (part): TextStep => ({ kind: "text", ...FONT, ...part, y: BASELINES.first + (below * room) / height }),
    ),
  )
}
