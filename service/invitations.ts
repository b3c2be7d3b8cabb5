import { randomUUID } from "node:crypto"

/** How long an invitation or a message can be taken back. */
export const RETRACT_WINDOW_MS = 60_000

export type Invitation = {
  id: string
  fromUserId: string
  toUserId: string
  kind: string
  message: string
  /** Present when the two found each other through a relay. */
  relayCaseId?: string
  status: "pending" | "accept" | "decline" | "recalled" | "closed"
  /** The conversation that an accepted one opened. */
  convId?: string
  /** Whether the receiver has seen it. */
  read: boolean
  createdAt: number
}

type Given = Pick<Invitation, "fromUserId" | "toUserId" | "kind" | "message"> & Partial<Invitation>

export function addInvitation(invitations: Map<string, Invitation>, given: Given): Invitation {
  const invitation: Invitation = {
    id: randomUUID(),
    status: "pending",
    read: false,
    createdAt: Date.now(),
    ...given,
  }
  invitations.set(invitation.id, invitation)
  return invitation
}

export const invitationsOf = (invitations: Map<string, Invitation>, memberId: string) =>
  [...invitations.values()].filter(({ fromUserId, toUserId }) => [fromUserId, toUserId].includes(memberId))
