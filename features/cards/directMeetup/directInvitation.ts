import type { MemberCard } from "@/core/queries/members"
import type { Meal } from "@/core/sentences/invitation"
import { holdIdentity } from "@/core/session/session"
import type { OwnerUserId } from "@/core/stores/owner"
import { unlessRefused } from "@/core/stores/unlessRefused"
import { offlineQueue } from "@/core/writes/offlineQueue"
import type { InvitationOutcome } from "@/features/invitations/invitationWrite"
import { sentNotes } from "@/features/invitations/sentNotes"
import type { Sent } from "@/features/invitations/takeBack"
import { randomness } from "@/platform/randomness"
import { SENT_INVITATIONS } from "@/ui/navigation"
import { ownTexts } from "@/ui/texts/locale"
import type { WriteOptions } from "@/ui/useWrite"
import type { CardMemory } from "../cardMemory"
import { draftedInvitation } from "../kit/draftedInvitation"
import { type InvitationAttempt, loadAttempt, saveAttempt } from "./attempts"
import { DIRECT_TEXTS } from "./directTexts"

const TOAST_MS = 2_600

export type InvitationDraft = {
  to: MemberCard
  kind: Meal
  message: string
  isByHand?: boolean
  /** What is taken back for it, so that they can't say yes to either. */
  insteadOf?: Sent
}

/** The turn's last attempt, also one from before a restart. */
export const attemptOf = (memory: CardMemory) =>
  memory.cell("attempt", () => loadAttempt(holdIdentity().userId, memory.turnId))

/** The one write of a turn's invitation, whether the end of the reply or a press begins it. */
export const sendingOf = (memory: CardMemory) => memory.writeState<InvitationDraft>("invite")

/** Taken back or answered: in the same words, the next is another one. */
const hasEnded = (owner: OwnerUserId, turnId: string | undefined, toUserId: string): boolean =>
  ![undefined, "pending"].includes(
    sentNotes(owner).find((note) => note.turnId === turnId && note.toUserId === toUserId)?.status,
  )

/** Sends the turn's invitation. The same words keep their request id, which is on the device before they leave it. */
export const directInvitation = (memory: CardMemory): WriteOptions<InvitationDraft, InvitationOutcome> => ({
  ...draftedInvitation,
  async send(draft, call) {
    const { identity } = call
    // The card learns of it first: where the device is full, saving throws.
    const keep = (attempt: InvitationAttempt) => {
      attemptOf(memory).set(attempt)
      saveAttempt(identity.userId, memory.turnId, attempt)
    }
    const { to, message } = draft
    const { turnId } = memory
    // Another window that shows this conversation may have sent it meanwhile.
    const last = loadAttempt(identity.userId, memory.turnId) ?? attemptOf(memory).get()
    const isSame = last?.to.id === to.id && last.message === message
    const requestId =
      isSame && !hasEnded(identity.userId, turnId, to.id) ? last.requestId : randomness.randomUUID()
    const inQueue = last?.outcome === "queued" ? last.requestId : last?.inQueue
    keep({ to, message, requestId, inQueue })
    const outcome = await draftedInvitation.send(
      { ...draft, turnId },
      { ...call, requestId: () => requestId },
    )
    // It has gone out, whether or not the device can note that.
    if (!identity.isCurrent()) return outcome
    unlessRefused(() => keep({ to, message, requestId, outcome, endedAt: Date.now() }))
    if (inQueue && inQueue !== requestId)
      unlessRefused(() => offlineQueue.removeRequest(identity.userId, inQueue))
    return outcome
  },
  done(outcome, { to }) {
    const { toasts } = ownTexts(DIRECT_TEXTS)
    return {
      text: toasts[outcome](to.name),
      href: outcome === "delivered" ? { pathname: "/profile/[id]", params: { id: to.id } } : SENT_INVITATIONS,
      ms: TOAST_MS,
    }
  },
})
