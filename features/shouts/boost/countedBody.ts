// The shout on the phone's poster. The vector painter can't measure, so lines are wrapped by estimated widths.
import { BOLD_WEIGHTS, lineOfUnits, wrapUnits } from "@/features/posters/posterText"
import type { TextStep } from "@/features/posters/scene"
import type { Language } from "@/ui/texts/pairs"
import type { ShoutRow } from "../shoutBody"
import { rowPrefix, SHOUT_PANEL, SHOUT_POSTER_INK } from "./posterPanel"

const CHARACTERS_PER_LINE = 15
const MAX_LINES = 6

/** Lines as wide as so many Chinese characters; the last one that is allowed ends in "…" when more would follow. */
export const wrapNativePosterText = (text: string, perLine: number, maxLines = 3): string[] =>
  wrapUnits(text.trim(), {
    maxUnits: perLine,
    maxLines,
    firstLine: lineOfUnits,
    weights: BOLD_WEIGHTS,
  }).filter(Boolean)

export function countedBody(rows: readonly ShoutRow[], language: Language): TextStep[] {
  const lines = rows
    .map((row) => (language === "zh" ? rowPrefix(row) + row.text : row.text))
    .flatMap((text) => wrapNativePosterText(text, CHARACTERS_PER_LINE))
    .slice(0, MAX_LINES)
  const size = lines.length > 5 ? 11 : lines.length > 3 ? 12 : 13.5
  const lineHeight = size * 1.55
  const top = SHOUT_PANEL.y + Math.max(0, (SHOUT_PANEL.height - lines.length * lineHeight) / 2)
  return lines.map((line, index) => ({
    kind: "text",
    text: [{ text: "◆ ", color: SHOUT_POSTER_INK.label }, { text: line }],
    x: 70,
    y: top + size + index * lineHeight,
    size,
    weight: 700,
    color: SHOUT_POSTER_INK.body,
  }))
}
