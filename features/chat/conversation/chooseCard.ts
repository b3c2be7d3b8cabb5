import type { Person } from "@/core/sentences/names"
import type { HeldIdentity } from "@/core/session/session"
import { fetchSentenceReader } from "@/features/cards/sentenceReader"
import type { Conversation } from "./conversation"

/**
 * Gives a reply the card that its question asks for, once what reads questions is there. `members` are all who could be
 * named when it was asked: a slow line must not bring another card.
 */
export async function chooseCard(
  conversation: Conversation,
  replyId: string,
  held: HeldIdentity,
  members?: readonly Person[],
): Promise<void> {
  const { intentBelow } = await fetchSentenceReader()
  const turns = conversation.getTurns()
  const at = turns.findIndex(({ id }) => id === replyId)
  const reply = turns[at]
  if (!held.isCurrent() || !reply?.query) return
  const above = turns.slice(0, at).findLast(({ role }) => role === "assistant")
  const question = { text: reply.query, above, owner: held.userId, members }
  conversation.changeTurn(replyId, { intent: intentBelow(question, reply) })
}
