import type { Community } from "../../community"
import { sendEvent } from "../realtime/channels"
import {
  type Conversation,
  type ConversationCause,
  findConversation,
  type Occasion,
  openConversation,
} from "./conversations"
import { latestOccasion, plannedTime } from "./occasions"

/** A cause with an id is a meetup of its own. Any other is only talk, as part of what the two have come together for. */
function isUnderWay(conversation: Conversation, { id }: ConversationCause, now: number): boolean {
  if (id) return conversation.occasions.some((occasion) => occasion.id === id)
  const isOver = (occasion: Occasion) => (plannedTime(occasion, now) ?? Number.POSITIVE_INFINITY) <= now
  return (
    !isOver(latestOccasion(conversation, now)) ||
    conversation.occasions.some((occasion) => occasion.needsPlan && !isOver(occasion))
  )
}

/** The two members' thread, in which a new meetup begins unless the cause belongs to one that is under way. */
export function bringTogether(
  community: Community,
  pair: [string, string],
  cause: ConversationCause,
  openedAt = community.clock.now(),
): Conversation {
  const known = findConversation(community, pair)
  if (known && isUnderWay(known, cause, community.clock.now())) return known
  const conversation = openConversation(community, pair, cause, { openedAt })
  const event = known ? "dm-plan" : "dm-message"
  for (const memberId of pair) sendEvent(community, memberId, event, { convId: conversation.id })
  return conversation
}
