import { meetupName } from "@/core/meetupName"
import { armWebPushNudge } from "@/core/push/webPushNudge"
import { CHANGED_BY_INVITATION } from "@/core/queries/changedByInvitation"
import type { HeldIdentity } from "@/core/session/session"
import { localOutbox } from "@/core/writes/localOutbox"
import { type MeetupInvite, type MeetupKind, meetupFailureMessage } from "@/core/writes/meetupInvite"
import { isFreshSend, postOrQueue } from "@/core/writes/postOrQueue"
import { SENT_INVITATIONS } from "@/ui/navigation"
import type { WriteCall, WriteOptions } from "@/ui/useWrite"
import { noteSent } from "./sentNotes"

export type Invitation = {
  to: { id: string; name: string; school?: string | null; grade?: string | null; company?: string | null }
  kind: MeetupKind
  /** How the offline queue shows the kind, where that reads better than its name. */
  kindLabel?: string
  message: string
  /** The chat's turn below which it is sent. */
  turnId?: string
  /** It tells them that the earlier ones no longer hold. */
  callsOff?: boolean
  /** The member has changed what was drafted. */
  isByHand?: boolean
  /** Where an invitation that was handed on comes from. */
  relay?: { relayIntentId: string; itemId: string }
}

/** It waits for the network, the service had it already, or it has just arrived. */
export type InvitationOutcome = "queued" | "replayed" | "delivered"

/** Invites one member; the caller adds its own words: `useWrite({ ...invitationWrite, done })`. */
export const invitationWrite = {
  send: sendInvitation,
  refreshes: CHANGED_BY_INVITATION,
  failed: (error) => meetupFailureMessage(error),
} satisfies WriteOptions<Invitation, InvitationOutcome>

export const invitationToast = (text: string) => ({ text, href: SENT_INVITATIONS, ms: 2_800 }) as const

/** Keeps an invitation that has just arrived in sight until the service lists it. */
export function keepInOutbox(invitation: Invitation, id: string, sender: HeldIdentity): void {
  if (!sender.userId || !sender.isCurrent()) return
  const { to, kind, message } = invitation
  noteSent(sender.userId, invitation, { id })
  localOutbox.add({
    ownerUserId: sender.userId,
    id,
    toUserId: to.id,
    toName: to.name,
    toSchool: to.school || null,
    toGrade: to.grade || null,
    toCompany: to.company || null,
    kind,
    message,
    status: "pending",
    createdAt: new Date().toISOString(),
  })
}

async function sendInvitation(
  invitation: Invitation,
  { requestId, identity }: WriteCall,
): Promise<InvitationOutcome> {
  const { to, kind, message, kindLabel = meetupName(kind, message), relay } = invitation
  const content = { toUserId: to.id, kind, message, ...relay }
  const body: MeetupInvite = { ...content, clientRequestId: requestId(Object.values(content)) }
  const label = `约 ${to.name} · ${kindLabel}`
  const answer = await postOrQueue({ queueKey: "meetup", label, path: "/api/meetup", body })
  if (answer.queued) {
    noteSent(identity.userId, invitation, { queuedAs: body.clientRequestId })
    return "queued"
  }

  if (identity.userId && identity.isCurrent()) armWebPushNudge("meetup")
  if (isFreshSend(answer)) keepInOutbox(invitation, answer.id, identity)
  else noteSent(identity.userId, invitation, { id: answer.id })
  return answer.replayed ? "replayed" : "delivered"
}
