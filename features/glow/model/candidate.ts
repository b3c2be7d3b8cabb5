import * as v from "valibot"
import { looseText } from "@/core/queries/recordFields"
import { archetypeTitleFromKey, TOTAL_TESTS } from "@/features/persona/personaTests"
import { MARITIME, SCHOOL_TONE } from "@/ui/palette"

export const FALLBACK_ARCHETYPE = "画像片段"

/** Result keys or titles as distinct titles. */
function displayArchetypes(list: unknown): string[] {
  const titles = (Array.isArray(list) ? list : []).map(
    (entry) => (typeof entry === "string" && archetypeTitleFromKey(entry)) || FALLBACK_ARCHETYPE,
  )
  return [...new Set(titles)]
}

/** A whole number of 0 or more, whatever the service has sent. */
function safeCount(value: unknown): number {
  const count = typeof value === "object" ? 0 : Number(value)
  return Number.isFinite(count) ? Math.max(0, Math.round(count)) : 0
}

const safeDimCount = (value: unknown) => Math.min(safeCount(value), TOTAL_TESTS)

/** A field that may hold anything, or be missing. */
const cleanedBy = <Output>(clean: (value: unknown) => Output) =>
  v.pipe(v.optional(v.unknown(), null), v.transform(clean))

export const CountSchema = cleanedBy(safeCount)

export const GlowCandidateSchema = v.object({
  /** The target of a light; never shown. */
  id: v.string(),
  school: looseText,
  archetypes: cleanedBy(displayArchetypes),
  /** The tests in which the candidate and the member have the same result. */
  matchedCount: CountSchema,
  /** The tests that the candidate has done. */
  dimCount: cleanedBy(safeDimCount),
})

/** Somebody anonymous: in the pool, or behind a received light. */
export type GlowPoolCandidate = v.InferOutput<typeof GlowCandidateSchema>

export const isHighMatch = ({ matchedCount }: GlowPoolCandidate): boolean => matchedCount >= 2

export const isTopMatch = ({ matchedCount }: GlowPoolCandidate): boolean => matchedCount >= 5

export const glowSchoolColor = (school: string): string => SCHOOL_TONE.get(school) ?? MARITIME.purple
