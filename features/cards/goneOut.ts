import type { IntentKind } from "@/core/chat/intentKinds"
import { HOUR_MS } from "@/core/shanghaiTime"
import { talkOfMeeting } from "./askedBefore"

/** They are about somebody whom the member wants to meet, too. */
const FOR_SOMEBODY: readonly (IntentKind | undefined)[] = [
  "opener",
  "secretary",
  "intro",
  "rehearsal",
  "regret",
]

type Turn = { id: string; intent?: IntentKind }
type Sent = { turnId?: string; sentAt: number; status?: string }

/** What a talk has sent that still stands: below the turn above, or a while before it where that was about a meeting, too. */
export function goneOutBefore<Invitation extends Sent>(
  sent: readonly Invitation[],
  above: Turn | undefined,
): Invitation[] {
  if (!above) return []
  const { id, intent } = above
  const isOnMeeting =
    FOR_SOMEBODY.includes(intent) || talkOfMeeting([{ query: "", askedAt: 0, intent }]).length > 0
  return sent.filter(
    ({ turnId, sentAt, status = "pending" }) =>
      turnId &&
      ["pending", "accept"].includes(status) &&
      (turnId.split(" ")[0] === id || (isOnMeeting && sentAt > Number(id) - HOUR_MS)),
  )
}
