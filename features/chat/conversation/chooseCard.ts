import type { Person } from "@/core/sentences/names"
import type { HeldIdentity } from "@/core/session/session"
import { questionsAbove } from "@/features/cards/questionsAbove"
import { fetchSentenceReader } from "@/features/cards/sentenceReader"
import type { Conversation } from "./conversation"

type Directory = {
  /** All who could be named when the question was asked, if they had been read by then. */
  known: readonly Person[] | undefined
  read: () => Promise<readonly Person[]>
}

/**
 * Gives a reply the card that its question asks for, once what reads questions is there. Where a name may decide on it, it
 * waits for the directory: a slow line, or a page just opened, must not bring another card.
 */
export async function chooseCard(
  conversation: Conversation,
  replyId: string,
  held: HeldIdentity,
  { known, read }: Directory,
): Promise<void> {
  const { intentBelow, cardTurnsOnNames } = await fetchSentenceReader()
  const asked = conversation.getTurn(replyId)
  const members = known ?? (asked?.query && cardTurnsOnNames(asked.query, asked) ? await read() : undefined)
  const turns = conversation.getTurns()
  const at = turns.findIndex(({ id }) => id === replyId)
  const reply = turns[at]
  if (!held.isCurrent() || !reply?.query) return
  const above = turns.slice(0, at).findLast(({ role }) => role === "assistant")
  const question = {
    text: reply.query,
    above,
    owner: held.userId,
    members,
    askedBefore: questionsAbove(turns.slice(0, at)),
  }
  conversation.changeTurn(replyId, { intent: intentBelow(question, reply) })
}
