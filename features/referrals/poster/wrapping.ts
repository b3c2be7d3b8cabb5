/*
 * Breaks poster texts into lines by estimated widths, and picks the largest title size that fits.
 * The estimate in units times the font size gives a width, `fitsWithin` turns that into a yes or
 * no, and the wrapping loop asks it before adding a character.
 */
import { fittingStart, wholeCharacters } from "@/core/cutText"
import {
  type CharacterWeights,
  cutWord,
  type Fits,
  posterTextUnits,
  withoutOrphan,
} from "@/features/posters/posterText"
import { cleanInlineText } from "./words"

// Lines break by an estimate, not by a font's measure, so that the phone and the browser get the same ones.

/** Of the texts on the detail card. */
export const TEXT_WIDTH = 320
export const UNTITLED = "校友内推"

/**
 * A mark of this kind joins the current line even past the width, rather than opening the next
 * one.
 */
const NO_LINE_START = /[，。！？；：、,.!?;:）】》”’％%]/

const WEIGHTS: CharacterWeights = [
  [/\s/, 0.34],
  [/[，。！？；：、）】》”’％]/, 0.58],
  [/[\u{100}-\u{10ffff}]/u, 1],
  [/[A-Z0-9]/, 0.62],
  [/[il|.,'`]/, 0.3],
  [/./, 0.54],
]

export const estimatedPosterTextWidth = (text: string, fontSize: number): number =>
  posterTextUnits(text, WEIGHTS) * fontSize

export const fitsWithin =
  (maxWidth: number, fontSize: number): Fits =>
  (text) =>
    estimatedPosterTextWidth(text, fontSize) <= maxWidth

/**
 * The ellipsis is counted while cutting. Spaces and commas left at the cut are then dropped, so
 * that none stands before it.
 */
const ellipsizePosterLine = (line: string, fits: Fits) =>
  `${fittingStart(line, (start) => fits(`${start}…`)).replace(/[\s,.、，：；]+$/, "")}…`

export function wrapReferralPosterText(text: unknown, maxWidth: number, fontSize: number, maxLines: number) {
  const cleaned = cleanInlineText(text)
  if (!cleaned || maxLines <= 0) return { lines: [], truncated: false }
  const fits = fitsWithin(maxWidth, fontSize)
  const lines: string[] = []
  let line = ""
  for (const character of wholeCharacters(cleaned)) {
    // With `maxLines` 1, `0 + 1 < 1` is false, so the first overflow goes straight to the
    // ellipsis.
    if (!line || NO_LINE_START.test(character) || fits(line + character)) line += character
    else if (lines.length + 1 < maxLines) {
      // The part of a word already on the line moves down with this character, so the pushed line
      // ends before it.
      const begun = cutWord(line, character)
      lines.push(line.slice(0, line.length - begun.length).trim())
      line = (begun + character).trim()
    } else return { lines: [...lines, ellipsizePosterLine(line.trim(), fits)], truncated: true }
  }
  return { lines: withoutOrphan([...lines, line], fits), truncated: false }
}

/** The text, cut off with an ellipsis where it is too wide. */
export const oneLine = (text: string, maxWidth: number, fontSize: number): string =>
  wrapReferralPosterText(text, maxWidth, fontSize, 1).lines[0] ?? ""

const TITLE_SIZES = [42, 39, 36, 33, 30, 27]
const SMALLEST_TITLE = 24

/** As large as two lines allow. */
export function fitReferralCompanyTitle(text: unknown) {
  const title = cleanInlineText(text) || UNTITLED
  const wrapAt = (size: number) => wrapReferralPosterText(title, TEXT_WIDTH, size, 2)
  // Each size wraps the title anew, from 42 down. If 27 still needs a third line, 24 is used and
  // its second line may end in an ellipsis.
  const fontSize = TITLE_SIZES.find((size) => !wrapAt(size).truncated) ?? SMALLEST_TITLE
  return { fontSize, lineHeight: Math.round(fontSize * 1.2), lines: wrapAt(fontSize).lines }
}
