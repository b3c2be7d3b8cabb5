import { randomUUID } from "node:crypto"
import { type Community, defineState } from "../../community"
import { nameOf } from "../../members/memberCard"
import { involves, otherEndOf } from "../../records"
import { isBlockedBetween } from "../safety/blocks"

export type Invitation = {
  id: string
  fromUserId: string
  toUserId: string
  kind: string
  message: string
  /** Who has introduced the two; `messageFor` names them. */
  bridgeId?: string
  /** Present when the two found each other through a relay. */
  relayIntentId?: string
  status: "pending" | "accept" | "decline" | "recalled" | "closed"
  /** The conversation that an accepted one opened, and its meetup there. */
  convId?: string
  meetupId?: string
  /** Whether the receiver has seen it. */
  read: boolean
  createdAt: number
}

/** What a member asks several to at once, at a time that the invitation names. */
export const GROUP_KINDS = ["咖啡局", "酒局", "饭局"] as const

/** Stands in the stored message of an invitation through a bridge. */
export const UNNAMED_BRIDGE = "一位同学"

/** By id. */
export const invitations = defineState(() => new Map<string, Invitation>())

type Given = Pick<Invitation, "fromUserId" | "toUserId" | "kind" | "message"> & Partial<Invitation>

export function addInvitation(community: Community, given: Given): Invitation {
  const invitation: Invitation = {
    id: randomUUID(),
    status: "pending",
    read: false,
    createdAt: community.clock.now(),
    ...given,
  }
  invitations(community).set(invitation.id, invitation)
  return invitation
}

/** One through a bridge names them, though not to whom they are hidden by a block. */
export function messageFor(
  community: Community,
  { message, bridgeId }: Pick<Invitation, "message" | "bridgeId">,
  viewerId: string,
): string {
  if (!bridgeId || isBlockedBetween(community, viewerId, bridgeId)) return message
  return message.replace(UNNAMED_BRIDGE, () => nameOf(community, bridgeId))
}

export const invitationsOf = (community: Community, memberId: string) =>
  [...invitations(community).values()].filter(involves(memberId))

/** One meetup comes of two invitations that have crossed, and counts once. */
export const hasBegunMeetup = ({ id, status, meetupId }: Invitation) => status === "accept" && meetupId === id

export function otherSideOf(community: Community, invitation: Invitation, memberId: string) {
  const id = otherEndOf(invitation, memberId)
  return { id, name: nameOf(community, id) }
}
