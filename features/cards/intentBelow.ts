import type { ChatMessage } from "@/core/chat/messages"
import type { Person } from "@/core/sentences/names"
import type { OwnerUserId } from "@/core/stores/owner"
import { callsOff, detectIntent, type IntentKind } from "./detectIntent"
import { loadAttempt } from "./directMeetup/attempts"

/** The same as `detectIntent`, but that "算了" below a card that has invited somebody is to take it back. */
export function intentBelow(
  reply: ChatMessage | undefined,
  text: string,
  owner: OwnerUserId,
  members: readonly Person[] = [],
): IntentKind | null {
  if (!callsOff(text)) return detectIntent(text, members)
  const wasCalledOff = reply?.intent === "regret" && callsOff(reply.query ?? "")
  return wasCalledOff || loadAttempt(owner, reply?.id) ? "regret" : detectIntent(text)
}
