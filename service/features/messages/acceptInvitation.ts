import type { Community } from "../../community"
import { searchedItemOf } from "../relays/intents"
import { type Conversation, findConversation, type Occasion, openConversation } from "./conversations"
import { GROUP_KINDS, type Invitation, invitations } from "./invitations"
import { occasionOf, plannedTime } from "./occasions"

/** Where the two asked each other for the same before either had answered, they mean one meetup. */
function crossedMeetup(community: Community, invitation: Invitation): Occasion | undefined {
  const { fromUserId, toUserId, kind, createdAt } = invitation
  const now = community.clock.now()
  const itemId = searchedItemOf(community, invitation)
  // Each group meets at its own time.
  if (GROUP_KINDS.some((group) => group === kind)) return undefined
  return [...invitations(community).values()]
    .filter((other) => other.fromUserId === toUserId && other.toUserId === fromUserId && other.kind === kind)
    .filter((other) => searchedItemOf(community, other) === itemId)
    .flatMap((other) => occasionOf(community, other) ?? [])
    .filter(({ begunAt }) => begunAt > createdAt)
    .find((meetup) => (plannedTime(meetup, now) ?? now) >= now)
}

/** Its meetup can now be planned in the two members' conversation, which may have begun long before. */
export function acceptInvitation(
  community: Community,
  invitation: Invitation,
  opened?: { id?: string; openedAt?: number },
): Conversation {
  const pair: [string, string] = [invitation.fromUserId, invitation.toUserId]
  const crossed = crossedMeetup(community, invitation)
  const conversation =
    (crossed && findConversation(community, pair)) ??
    openConversation(community, pair, { ...invitation, needsPlan: true }, opened)
  invitation.status = "accept"
  invitation.convId = conversation.id
  invitation.meetupId = crossed?.id ?? invitation.id
  return conversation
}
