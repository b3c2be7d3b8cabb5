import type { IntentKind } from "@/core/chat/intentKinds"
import type { ChatMessage } from "@/core/chat/messages"
import { isDeciding } from "./directMeetup/deciding"
import type { InvitingTools } from "./directMeetup/inviteIfPlain"
import { fetchSentenceReader } from "./sentenceReader"

const INVITES: IntentKind = "direct_meetup"

/**
 * Called once, at the end of a whole reply to what the member has typed: the only place that invites somebody without a
 * press. It needs no card on screen. What it leaves alone, the card offers.
 *
 * `reading` gives the reply once its card is known.
 */
export async function inviteUnasked(
  reading: Promise<ChatMessage | undefined>,
  tools: InvitingTools,
): Promise<void> {
  const deciding = isDeciding(tools.memory)
  deciding.set(true)
  try {
    const reply = await reading
    if (reply?.intent !== INVITES || tools.signal.aborted) return
    const { inviteIfPlain } = await fetchSentenceReader()
    await inviteIfPlain(reply, tools)
  } finally {
    deciding.set(false)
  }
}
