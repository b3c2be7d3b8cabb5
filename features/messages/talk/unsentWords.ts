import { createListeners } from "@/core/listeners"
import { holdIdentity } from "@/core/session/session"

type UnsentWords = { threadId: string; words: string; userId: string | null }

let unsent: readonly UnsentWords[] = []
const composers = createListeners()

/**
 * Keeps words that could not be sent after their thread was left: they go back into its composer, for the same member
 * also when the session has ended since.
 */
export function keepUnsentWords(threadId: string, words: string, userId: string | null): void {
  unsent = [...unsent, { threadId, words, userId }]
  composers.tell()
}

/** Gives the composer of a thread what waits for it and what still fails while it is open. */
export function receiveUnsentWords(threadId: string, onWords: (words: string) => void): () => void {
  const look = () => {
    const { userId } = holdIdentity()
    const ofMember = unsent.filter((kept) => kept.userId === userId)
    unsent = ofMember.filter((kept) => kept.threadId !== threadId)
    for (const kept of ofMember) if (kept.threadId === threadId) onWords(kept.words)
  }
  look()
  return composers.subscribe(look)
}
