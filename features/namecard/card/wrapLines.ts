import { WHOLE_CHARACTER, wholeCharacters } from "@/core/cutText"
import { posterTextUnits } from "@/features/posters/posterText"

/** A Latin word stays whole, and a closing mark stays with what it closes. */
const WORDS = new RegExp(`(?:[!-~]{1,24}|${WHOLE_CHARACTER})[，。、；：！？）》”]?`, "gsu")

function wrap(pieces: readonly string[], maxWidth: number, fontSize: number, maxLines: number): string[] {
  const lines: string[] = []
  let line = ""
  for (const piece of pieces) {
    if (posterTextUnits(line + piece) * fontSize > maxWidth) {
      if (lines.length === maxLines - 1) return [...lines, `${wholeCharacters(line).slice(0, -1).join("")}…`]
      lines.push(line)
      line = ""
    }
    line += piece
  }
  return line ? [...lines, line] : lines
}

/** Breaks at any character; what passes the last line gives way to "…". The card's height counts these lines. */
export const wrapLines = (text: string, maxWidth: number, fontSize: number, maxLines: number): string[] =>
  wrap(wholeCharacters(text), maxWidth, fontSize, maxLines)

/** The lines as they are read. */
export const wrapWords = (text: string, maxWidth: number, fontSize: number, maxLines = Infinity): string[] =>
  wrap(text.replace(/\s+/g, " ").match(WORDS) ?? [], maxWidth, fontSize, maxLines)
    .map((line) => line.trim())
    .filter(Boolean)
