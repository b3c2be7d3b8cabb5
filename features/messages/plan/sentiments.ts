/*
 * Lists the ratings a member can give a meetup, each with a label in two languages and a tone, and
 * finds the label for a given key.
 */
import { MARITIME } from "@/ui/palette"
import { type Language, sideOf, type TextPair } from "@/ui/texts/pairs"

/**
 * The keys keep their literal types, while `satisfies` still checks the shape of each entry.
 */
export const SENTIMENTS = [
  { key: "great", label: ["🙌 很棒", "🙌 Great"], tone: MARITIME.purple },
  { key: "normal", label: ["😌 还行", "😌 Okay"], tone: "#666666" },
  { key: "noshow", label: ["🌫 没见到", "🌫 Did not meet"], tone: MARITIME.red },
] as const satisfies ReadonlyArray<{ key: string; label: TextPair; tone: string }>

/** One that this build doesn't know stands as it came. */
export function sentimentLabel(sentiment: string, language: Language): string {
  const known = SENTIMENTS.find(({ key }) => key === sentiment)
  return known ? String(sideOf(known.label, language)) : sentiment
}
