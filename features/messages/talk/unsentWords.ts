import { createListeners } from "@/core/listeners"
import { type HeldIdentity, holdIdentity } from "@/core/session/session"

type UnsentWords = { threadId: string; words: string; held: HeldIdentity }

let unsent: readonly UnsentWords[] = []
const composers = createListeners()

/** Keeps words that could not be sent after their thread was left: they go back into its composer. */
export function keepUnsentWords(threadId: string, words: string): void {
  unsent = [...unsent, { threadId, words, held: holdIdentity() }]
  composers.tell()
}

/** Gives the composer of a thread what waits for it and what still fails while it is open. */
export function receiveUnsentWords(threadId: string, onWords: (words: string) => void): () => void {
  const look = () => {
    const own = unsent.filter((kept) => kept.threadId === threadId)
    unsent = unsent.filter((kept) => kept.threadId !== threadId && kept.held.isCurrent())
    for (const { words, held } of own) if (held.isCurrent()) onWords(words)
  }
  look()
  return composers.subscribe(look)
}
