/*
 * Holds the state of one drafted invitation and sends it. The chosen kind, the member's own words
 * and the final outcome live in an unsent form kept under the person's id, while the write
 * supplies sending and failure. A result is turned into one outcome, which serves the toast, the
 * form and the tracked event alike.
 */
import { events, track } from "@/core/telemetry/track"
import { meetupFailureMessage } from "@/core/writes/meetupInvite"
import { RETRACT_SECONDS } from "@/core/writes/retractWindow"
import {
  type Invitation,
  type InvitationOutcome,
  invitationToast,
  invitationWrite,
} from "@/features/invitations/invitationWrite"
import { ownTexts } from "@/ui/texts/locale"
import { useUnsent } from "@/ui/useUnsent"
import { useWrite } from "@/ui/useWrite"
import { BERTH_INVITE_KINDS, type BerthInviteKind } from "./inviteDraft"

/**
 * Keyed by the result of the write. `status` is also what telemetry records, so a changed value
 * changes the reported outcomes.
 */
const OUTCOMES = {
  delivered: {
    status: "sent",
    mark: "✓",
    tone: "brand",
    words: (name: string) => `已送达 ${name} · ${RETRACT_SECONDS}s 内可在收件箱撤回`,
  },
  replayed: {
    status: "replayed",
    mark: "↺",
    tone: "plain",
    words: (name: string) => `这条邀约刚才已经发给 ${name} 了 · 没有重复打扰 TA`,
  },
  queued: {
    status: "queued",
    mark: "⏳",
    tone: "plain",
    words: (name: string) => `当前离线 · 已入队，联网后自动补发给 ${name}`,
  },
} as const

const TEXTS = {
  notSent: [
    (name: string, reason: string) => `给 ${name} 的邀约没有发出 · ${reason}`,
    (name: string, reason: string) => `Your invitation to ${name} wasn't sent · ${reason}`,
  ],
} as const

const DRAFTED = { kind: BERTH_INVITE_KINDS[0] }

const nameOf = ({ to }: Invitation) => to.name.trim() || "对方"

/**
 * Takes the wording function out and puts the finished message in its place, so the outcome kept
 * in the form is plain data.
 */
function berthInviteOutcome(result: InvitationOutcome, invitation: Invitation) {
  const { words, ...outcome } = OUTCOMES[result]
  return { ...outcome, message: words(nameOf(invitation)) }
}

/** What the member changes of a drafted invitation, and what has come of it. */
type BerthInvite = {
  kind: BerthInviteKind
  words?: string
  outcome?: ReturnType<typeof berthInviteOutcome>
}

/** After a close the invitation goes on, and ends in a toast that names its receiver. */
export function useBerthInvite(personId: string) {
  const [invite, form] = useUnsent<BerthInvite>(`berth ${personId}`, DRAFTED)
  const write = useWrite({
    ...invitationWrite,
    form,
    showsFailure: "inline",
    // With the form open the failure is worded for a draft that is still there; once it is closed,
    // the message has to name the receiver.
    failed: (error, invitation) =>
      form.isOpen()
        ? meetupFailureMessage(error, { keepsDraft: true })
        : ownTexts(TEXTS).notSent(nameOf(invitation), meetupFailureMessage(error)),
    done: (result, invitation) => invitationToast(berthInviteOutcome(result, invitation).message),
    onDone(result, invitation) {
      // Receiver and kind are read from the invitation that was sent, not from the form's present
      // state.
      const { to, kind } = invitation
      const ended = berthInviteOutcome(result, invitation)
      form.conclude({ outcome: ended })
      track(events.meetupSend, { toUserId: to.id, kind, source: "berth_invite", outcome: ended.status })
    },
  })
  // The form's fields are spread last and win over a field of the same name in the write.
  return { ...write, ...invite, change: form.change }
}
