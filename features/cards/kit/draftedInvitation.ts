/*
 * Adapts the shared invitation write to cards that keep their draft on screen, adding telemetry
 * and its own failure message. Beside it stand the texts for the states of a sent invitation, as
 * pairs with Chinese first and English second.
 */
import { events, track } from "@/core/telemetry/track"
import { meetupFailureMessage } from "@/core/writes/meetupInvite"
import {
  type Invitation,
  type InvitationOutcome,
  invitationWrite,
} from "@/features/invitations/invitationWrite"
import type { WriteOptions } from "@/ui/useWrite"

/** An invitation whose words stand in the card, and stay there after a failure. */
export const draftedInvitation = {
  ...invitationWrite,
  // Replaces the `send` spread in above, so it has to stand after the spread. A send that throws
  // is not tracked. If the identity has changed during the wait, the event is dropped but the
  // outcome is still returned.
  async send(invitation, call) {
    const outcome = await invitationWrite.send(invitation, call)
    const { to, kind } = invitation
    if (call.identity.isCurrent())
      track(events.meetupSend, { toUserId: to.id, kind, queued: outcome === "queued" })
    return outcome
  },
  failed: (error) => meetupFailureMessage(error, { keepsDraft: true }),
} satisfies WriteOptions<Invitation, InvitationOutcome>

export const WAITS_FOR_ANSWER = [
  (name: string) => `已送达 ${name} 的收件箱 · 等回应`,
  (name: string) => `Delivered to ${name} · waiting for an answer`,
] as const

export const ANSWERS = {
  accept: [(name: string) => `${name} 接受了`, (name: string) => `${name} has accepted`],
  decline: [(name: string) => `${name} 这次婉拒了`, (name: string) => `${name} has declined this time`],
  closed: [(name: string) => `给 ${name} 的这条已关闭`, (name: string) => `This one to ${name} is closed`],
} as const

export const ALREADY_SENT = [
  (name: string) => `这条已经发给 ${name} 了 · 没有重复打扰 TA`,
  (name: string) => `${name} has this one already · nothing was sent twice`,
] as const
