/*
 * Picks the colours for schools and times.
 */
import { MARITIME, SCHOOL_TONE } from "@/ui/palette"

/** What is known or verified. */
export const VERIFIED_GREEN = "#47603b"

const WHEN_COLORS = { today: MARITIME.vermilion, tomorrow: "#8a6a0e", later: "#6a6a66" }

/**
 * An absent or unlisted school gets near black.
 */
export const schoolTone = (school: string | undefined): string =>
  SCHOOL_TONE.get(school ?? "") ?? MARITIME.nearBlack

/**
 * A text with both words counts as today.
 */
export function whenColor(when: string): string {
  if (when.includes("今天")) return WHEN_COLORS.today
  return when.includes("明天") ? WHEN_COLORS.tomorrow : WHEN_COLORS.later
}
