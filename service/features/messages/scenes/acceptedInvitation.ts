import type { Community } from "../../../community"
import { LIN, XU } from "../../../members/ids"
import { HOUR_MS } from "../../../time"
import { acceptInvitation } from "../acceptInvitation"
import type { Conversation, ConversationCause } from "../conversations"
import { addInvitation } from "../invitations"

type Accepted = ConversationCause & {
  fromUserId: string
  toUserId: string
  openedAt: number
  convId?: string
}

/** An invitation that was accepted after an hour, and the conversation that it opened. */
export function addAcceptedInvitation(community: Community, accepted: Accepted): Conversation {
  const { openedAt, convId, ...given } = accepted
  const invitation = addInvitation(community, { ...given, read: true, createdAt: openedAt - HOUR_MS })
  return acceptInvitation(community, invitation, { id: convId, openedAt })
}

/** Lin has invited Xu, who has accepted: their thread has the address /dm/dm-lin-xu. */
export const openLinXuThread = (community: Community, cause: ConversationCause, openedAt: number) =>
  addAcceptedInvitation(community, { ...cause, fromUserId: LIN, toUserId: XU, openedAt, convId: "dm-lin-xu" })
