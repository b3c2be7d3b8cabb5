import type { ChatMessage } from "@/core/chat/messages"
import { holdIdentity } from "@/core/session/session"
import { sentNotes } from "@/features/invitations/sentNotes"
import type { AskedBefore } from "./askedBefore"

/** The questions of the turns above, the last one first. */
export function questionsAbove(turns: readonly ChatMessage[]): AskedBefore[] {
  const sent = sentNotes(holdIdentity().userId).filter(({ status }) => status !== "recalled")
  const sentBelow = new Set(sent.map(({ turnId }) => turnId?.split(" ")[0]))
  return turns
    .flatMap(({ query, id, intent, content, matches, personId }) =>
      query
        ? [
            {
              query,
              askedAt: Number(id),
              intent,
              reply: content,
              matches,
              personId,
              hasGoneOut: sentBelow.has(id),
            },
          ]
        : [],
    )
    .reverse()
}
