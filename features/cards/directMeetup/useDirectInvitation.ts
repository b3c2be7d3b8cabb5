import { use } from "react"
import type { MemberCard } from "@/core/queries/members"
import type { Meal } from "@/core/sentences/invitation"
import { useUser } from "@/core/session/InviteAuthProvider"
import { holdIdentity } from "@/core/session/session"
import { unlessRefused } from "@/core/stores/unlessRefused"
import { useQueuedWriteFate } from "@/core/writes/offlineQueue"
import type { InvitationOutcome } from "@/features/invitations/invitationWrite"
import { randomness } from "@/platform/randomness"
import { SENT_INVITATIONS } from "@/ui/navigation"
import { useOwnTexts } from "@/ui/texts/locale"
import { CardMemoryContext } from "../cardMemory"
import { useCardState, useCardWrite } from "../kit/cardState"
import { draftedInvitation } from "../kit/draftedInvitation"
import { type InvitationAttempt, loadAttempt, saveAttempt } from "./attempts"
import { DIRECT_TEXTS } from "./directTexts"

const TOAST_MS = 2_600

type Draft = { to: MemberCard; kind: Meal; message: string }

/** The turn's last attempt, also one from before a restart. */
export function useAttempt() {
  const turnId = use(CardMemoryContext)?.turnId
  return useCardState("attempt", () => loadAttempt(holdIdentity().userId, turnId))
}

const OUTCOME_BY_FATE = { waiting: "queued", sent: "delivered", dropped: undefined } as const

/** How the attempt stands now: a queued one is in the offline queue's hands. Undefined while nobody has taken it. */
export function useOutcome(attempt: InvitationAttempt | undefined): InvitationOutcome | undefined {
  const queuedId = attempt?.outcome === "queued" ? attempt.requestId : undefined
  const fate = useQueuedWriteFate(useUser().user?.id, queuedId)
  return queuedId ? OUTCOME_BY_FATE[fate] : attempt?.outcome
}

/** Sends the turn's invitation. The same words keep their request id, which is on the device before they leave it. */
export function useDirectInvitation() {
  const t = useOwnTexts(DIRECT_TEXTS)
  const turnId = use(CardMemoryContext)?.turnId
  const [last, setLast] = useAttempt()

  return useCardWrite<Draft, InvitationOutcome>("invite", {
    ...draftedInvitation,
    async send(draft, call) {
      const { identity } = call
      // The card learns of it first: where the device is full, saving throws.
      const keep = (attempt: InvitationAttempt) => {
        setLast(attempt)
        saveAttempt(identity.userId, turnId, attempt)
      }
      const { to, message } = draft
      const requestId = last?.message === message ? last.requestId : randomness.randomUUID()
      keep({ to, message, requestId })
      const outcome = await draftedInvitation.send(draft, { ...call, requestId: () => requestId })
      // It has gone out, whether or not the device can note that.
      if (identity.isCurrent())
        unlessRefused(() => keep({ to, message, requestId, outcome, endedAt: Date.now() }))
      return outcome
    },
    done: (outcome, { to }) => ({
      text: t.toasts[outcome](to.name),
      href: outcome === "delivered" ? { pathname: "/profile/[id]", params: { id: to.id } } : SENT_INVITATIONS,
      ms: TOAST_MS,
    }),
  })
}
