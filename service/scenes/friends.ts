/*
 * Writes a friendship between two fixed members into a community: a conversation, and the accepted
 * invitation that led to it and points to it by id.
 */
import type { Community } from "../community"
import { type Conversation, openConversation } from "../conversations"
import { addInvitation, type Invitation } from "../invitations"

export const MINUTE_MS = 60_000
export const HOUR_MS = 60 * MINUTE_MS
export const DAY_MS = 24 * HOUR_MS

export const LIN = "u-lin-zhou"
export const XU = "u-xu-nian-an"

/** Lin has invited Xu, who has accepted: their thread has the address /dm/dm-lin-xu. */
export function befriend(
  { invitations, conversations }: Community,
  cause: Pick<Invitation, "kind" | "message" | "relayCaseId">,
  openedAt: number,
): Conversation {
  const conversation = openConversation(conversations, [LIN, XU], cause, { id: "dm-lin-xu", openedAt })
  // Needs the conversation's id, so it comes second. It is dated an hour earlier: a thread opened
  // at 7_200_000 has an invitation from 3_600_000.
  addInvitation(invitations, {
    ...cause,
    fromUserId: LIN,
    toUserId: XU,
    status: "accept",
    convId: conversation.id,
    read: true,
    createdAt: openedAt - HOUR_MS,
  })
  return conversation
}
