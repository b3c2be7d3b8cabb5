import type { IntentKind } from "@/core/chat/intentKinds"
import type { ChatMessage } from "@/core/chat/messages"
import type { CardMemory } from "./cardMemory"
import type { InvitingTools } from "./directMeetup/inviteIfPlain"

const INVITES: IntentKind = "direct_meetup"

/** While it is open whether the invitation goes out by itself, its card must not offer to send it. */
export const isDeciding = (memory: CardMemory) => memory.cell("deciding", false)

/**
 * Called once, at the end of a whole reply to what the member has typed: the only place that invites somebody without a
 * press. It needs no card on screen. What it leaves alone, the card offers.
 */
export async function inviteUnasked(reply: ChatMessage, tools: InvitingTools): Promise<void> {
  if (reply.intent !== INVITES) return
  const deciding = isDeciding(tools.memory)
  deciding.set(true)
  try {
    // On demand, like the card. Without its code nothing goes out.
    const code = await import("./directMeetup/inviteIfPlain").catch(() => undefined)
    await code?.inviteIfPlain(reply, tools)
  } finally {
    deciding.set(false)
  }
}
