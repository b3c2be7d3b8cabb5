import { unsentForm } from "@/core/writes/unsentForms"

export type UnsentQuestion = {
  text: string
  /** What a link or a reload has put there: as it stood then, and what of it were the member's own words. */
  seeded?: { text: string; ownWords: string }
}

/** What the composer holds, for `useUnsent`. */
export const UNSENT_QUESTION = "question"
export const NOTHING_ASKED: UnsentQuestion = { text: "" }

const unanswered = (userId: string) => unsentForm<string>(userId, "unanswered question")

/** Remembers the question whose answer is still to come, or that there is none. */
export function keepUnanswered(userId: string, question: string | undefined): void {
  if (question === undefined) unanswered(userId).take()
  else unanswered(userId).leave(question)
}

/** Puts a question back into the composer of a member who isn't there. */
export const leaveQuestion = (userId: string, question: UnsentQuestion): void =>
  unsentForm<UnsentQuestion>(userId, UNSENT_QUESTION).leave(question)

/**
 * The same for one whose answer a reload has cut off, before what was written meanwhile. It may have been a chip, and so
 * counts as little as a link's for typed.
 */
export function returnUnanswered(userId: string): void {
  const question = unanswered(userId).take()
  if (question === undefined) return
  const written = unsentForm<UnsentQuestion>(userId, UNSENT_QUESTION).take()
  const text = `${question} ${written?.text ?? ""}`.trim()
  leaveQuestion(userId, { text, seeded: { text, ownWords: text } })
}
