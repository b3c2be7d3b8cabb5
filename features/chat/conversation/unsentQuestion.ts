import { keepForReload, unsentOf } from "@/core/writes/unsentForms"

/** What the composer holds, for `useUnsent`. */
export const UNSENT_QUESTION = "question"

/** What a link or a reload has put there, for `useUnsent`: as it stood then, and what of it were the member's own words. */
export const SEEDED_QUESTION = "seeded question"
export type SeededQuestion = { text: string; ownWords: string }

const UNANSWERED = "unanswered question"

/** Remembers the question whose answer is still to come, or that there is none. */
export function keepUnanswered(userId: string, question: string | undefined): void {
  const { values } = unsentOf(userId)
  if (question === undefined) values.delete(UNANSWERED)
  else values.set(UNANSWERED, question)
  keepForReload()
}

/**
 * Puts the question whose answer a reload has cut off back into the composer, before what was written meanwhile. It may
 * have been a chip, and so counts as little as a link's for typed.
 */
export function returnUnanswered(userId: string): void {
  const { values } = unsentOf(userId)
  const unanswered = values.get(UNANSWERED)
  if (!values.delete(UNANSWERED)) return
  const text = `${unanswered} ${values.get(UNSENT_QUESTION) ?? ""}`.trim()
  const seeded: SeededQuestion = { text, ownWords: text }
  values.set(UNSENT_QUESTION, text).set(SEEDED_QUESTION, seeded)
}
