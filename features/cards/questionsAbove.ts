/*
 * Turns the chat's earlier turns into records of what was asked, what was replied and what became
 * of it. Each turn is joined with the notes sent from its cards and with the texts still standing
 * in their editors, both looked up for the current user.
 */
import type { ChatMessage } from "@/core/chat/messages"
import { holdIdentity } from "@/core/session/session"
import { unsentValues } from "@/core/writes/unsentForms"
import { sentNotes } from "@/features/invitations/sentNotes"
import type { AskedBefore } from "./askedBefore"

/** The questions of the turns above, the last one first. */
export function questionsAbove(turns: readonly ChatMessage[]): AskedBefore[] {
  const { userId } = holdIdentity()
  const notes = sentNotes(userId)
  return turns
    .flatMap(({ query, id, intent, content, matches, personId }) => {
      if (!query) return []
      // A note's turnId begins with the id of its turn, up to the first space: "1700 x" belongs to
      // turn "1700". A note without a turnId matches no turn.
      const below = notes.filter(({ turnId }) => turnId?.split(" ")[0] === id)
      const byHand = below.flatMap(({ toUserId, message, isByHand }) =>
        isByHand ? [[toUserId, message]] : [],
      )
      // Recalled notes don't count as gone out. Editor texts are spread last, so for the same
      // member they win over the message that was sent by hand.
      return {
        query,
        askedAt: Number(id),
        intent,
        reply: content,
        matches,
        personId,
        hasGoneOut: below.some(({ status }) => status !== "recalled"),
        ownTexts: { ...Object.fromEntries(byHand), ...textsEditedBelow(id, userId) },
      }
    })
    .reverse()
}

/** What stands in the editors of a turn's cards, also where it hasn't been sent. */
function textsEditedBelow(turnId: string, userId: string | null): Record<string, string> {
  const texts = unsentValues(userId, `card ${turnId} `).flatMap(([name, value]) => {
    const [, memberId] = /(?:^| )text for (.+)$/.exec(name) ?? []
    // Blank editors are dropped, so a cleared field doesn't hide the hand-written message that was
    // sent.
    return memberId && typeof value === "string" && value.trim() ? [[memberId, value.trim()]] : []
  })
  return Object.fromEntries(texts)
}
