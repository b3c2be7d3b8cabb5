import type { Community } from "../../community"
import { type Conversation, openConversation } from "./conversations"
import type { Invitation } from "./invitations"

/** Its meetup can now be planned in the two members' conversation, which may have begun long before. */
export function acceptInvitation(
  community: Community,
  invitation: Invitation,
  opened?: { id?: string; openedAt?: number },
): Conversation {
  const { fromUserId, toUserId } = invitation
  const conversation = openConversation(community, [fromUserId, toUserId], invitation, opened)
  invitation.status = "accept"
  invitation.convId = conversation.id
  return conversation
}
