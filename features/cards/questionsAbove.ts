import type { ChatMessage } from "@/core/chat/messages"
import { holdIdentity } from "@/core/session/session"
import { sentNotes } from "@/features/invitations/sentNotes"
import type { AskedBefore } from "./askedBefore"

/** The questions of the turns above, the last one first. */
export function questionsAbove(turns: readonly ChatMessage[]): AskedBefore[] {
  const sent = sentNotes(holdIdentity().userId).filter(({ status }) => status !== "recalled")
  const sentBelow = (id: string) => sent.filter(({ turnId }) => turnId?.split(" ")[0] === id)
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
              hasGoneOut: sentBelow(id).length > 0,
              sentTexts: Object.fromEntries(
                sentBelow(id).flatMap(({ toUserId, message, callsOff }) =>
                  callsOff ? [] : [[toUserId, message]],
                ),
              ),
            },
          ]
        : [],
    )
    .reverse()
}
