import { characterCount, wholeCharacters } from "@/core/cutText"
import { BRAND_PURPLE, BRAND_RED } from "@/shell/links/brand"
import type { MeasureText, PosterTarget, Run } from "./scene"

/** The widths of characters, as shares of a Chinese one. The first row that fits counts; without one, 1. */
export type CharacterWeights = readonly (readonly [characters: RegExp, units: number])[]

const LATIN_1: CharacterWeights = [[/[^\u{100}-\u{10ffff}]/u, 0.55]]
/** For a bold line that nothing squeezes, in which capitals may follow one another. */
export const BOLD_WEIGHTS: CharacterWeights = [[/[A-Z]/, 0.75], ...LATIN_1]

/** How wide a text is, in Chinese characters: at font size s, a unit is about s wide. */
export function posterTextUnits(text: string | null | undefined, weights = LATIN_1): number {
  let hundredths = 0
  for (const character of wholeCharacters(text ?? ""))
    hundredths += Math.round(100 * (weights.find(([characters]) => characters.test(character))?.[1] ?? 1))
  return hundredths / 100
}

/** The largest size from `minSize` to `size` at which the text fits so many lines of the width. */
export function fittedPosterFontSize(
  text: string,
  width: number,
  size: number,
  minSize: number,
  lines = 1,
): number {
  const fitting = (width * lines) / Math.max(1, posterTextUnits(text))
  return fitting >= size ? size : Math.max(minSize, Math.round(fitting * 100) / 100)
}

/** The text, or as much of its start as fits the units together with the ending. */
export function cutToUnits(text: string, units: number, { ending = "…", weights = LATIN_1 } = {}): string {
  if (posterTextUnits(text, weights) <= units) return text
  let kept = ""
  for (const character of wholeCharacters(text)) {
    if (posterTextUnits(kept + character + ending, weights) > units) break
    kept += character
  }
  return kept + ending
}

/** A line may end after one of these. */
export const BREAK_MARKS = "，。；？！、：…,.?!"

/** With the bullets that stand for a word. */
const LATIN = "[!-~\\u00c0-\\u00ff•]"
const STARTS_LATIN = new RegExp(`^${LATIN}`)
const LATIN_END = new RegExp(`${LATIN}+$`)
const CLOSING_MARK = /^[，。；？！、：…）】》”’％]$/

export type Fits = (text: string) => boolean

/** The start of a Latin word that a break before `next` would cut in two; empty where the word fills the line. */
export function cutWord(line: string, next: string): string {
  const [start = ""] = (STARTS_LATIN.test(next) && LATIN_END.exec(line)) || []
  return start.length < line.trimStart().length ? start : ""
}

/** As much of the start as fits, without half a Latin word. */
export function lineOfUnits(text: string, maxUnits: number, weights?: CharacterWeights): string {
  const fitting = cutToUnits(text, maxUnits, { ending: "", weights })
  return fitting.slice(0, fitting.length - cutWord(fitting, text.slice(fitting.length)).length)
}

/** A Latin word or one character, with the marks that close it. */
function lastPiece(line: string): string {
  const characters = wholeCharacters(line)
  const last = characters.findLastIndex((character) => !CLOSING_MARK.test(character))
  const before = characters.slice(0, last).join("")
  return cutWord(before, characters[last] ?? "") + characters.slice(last).join("")
}

/** Without the marks that close them: "吗？" is one character to a reader. */
const countedIn = (line: string) =>
  wholeCharacters(line).filter((character) => !CLOSING_MARK.test(character)).length

/** A character alone on the last line gets company from the line above, where `unbroken` stays together. */
export function withoutOrphan(lines: string[], fits: Fits, unbroken?: string): string[] {
  const [above = "", last = ""] = lines.slice(-2)
  if (lines.length < 2 || countedIn(last) > 1) return lines
  const piece = unbroken && above.endsWith(unbroken) ? unbroken : lastPiece(above)
  const rest = above.slice(0, above.length - piece.length)
  if (!rest.trim() || !fits(piece + last)) return lines
  return withoutOrphan([...lines.slice(0, -2), rest.trimEnd(), piece + last], fits, unbroken)
}

type WrapRule = {
  maxUnits: number
  maxLines: number
  /** Where a text that is too long for one line breaks. It returns at least one character. */
  firstLine: (text: string, maxUnits: number, weights?: CharacterWeights) => string
  weights?: CharacterWeights
}

/** Lines by a poster's own rule. The last takes what is left, cut off with an ellipsis. */
export function wrapUnits(text: string, rule: WrapRule): string[] {
  const { maxUnits, maxLines, firstLine, weights } = rule
  if (maxLines === 1 || posterTextUnits(text, weights) <= maxUnits)
    return [cutToUnits(text, maxUnits, { weights })]
  const line = firstLine(text, maxUnits, weights)
  const rest = text.slice(line.length).trimStart()
  return [line.trimEnd(), ...wrapUnits(rest, { ...rule, maxLines: maxLines - 1 })]
}

const MONO: CharacterWeights = LATIN_1.map(([characters]) => [characters, 0.6])

export const estimateTextWidth: MeasureText = (text, { face, size, spacing = 0 }) =>
  posterTextUnits(text, face === "mono" ? MONO : LATIN_1) * size + characterCount(text) * spacing

/** For a scene that needs widths on both painters: the canvas's own measure, else the estimate. */
export const measureOn = (target: PosterTarget): MeasureText =>
  target.painter === "canvas" ? target.measure : estimateTextWidth

/** The app's name in six runs: "Sil", the two schools' "T" and "P", "ath.", the bar and "漾". */
export const wordmarkRuns = ({ ink, bar = ink }: { ink: string; bar?: string }) =>
  [
    { text: "Sil", color: ink },
    { text: "T", color: BRAND_PURPLE },
    { text: "P", color: BRAND_RED },
    { text: "ath.", color: ink },
    { text: "|", color: bar },
    { text: "漾", color: ink },
  ] satisfies Run[]
