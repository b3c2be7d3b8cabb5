import type { Community } from "../../community"
import { sendEvent } from "../realtime/channels"
import {
  type Conversation,
  type ConversationCause,
  findConversation,
  openConversation,
} from "./conversations"

/**
 * The two members' thread; a new one is announced to both. One that they have already keeps its occasion, and with
 * it a meetup's plan and reviews.
 */
export function bringTogether(
  community: Community,
  pair: [string, string],
  cause: ConversationCause,
  openedAt = community.clock.now(),
): Conversation {
  const known = findConversation(community, pair)
  if (known) return known
  const conversation = openConversation(community, pair, cause, { openedAt })
  for (const memberId of pair) sendEvent(community, memberId, "dm-message", { convId: conversation.id })
  return conversation
}
