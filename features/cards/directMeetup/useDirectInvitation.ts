/*
 * Binds the sending of a direct invitation to the memory of the card it is on. The attempt, the
 * sending state and the write itself are looked up from that same memory, so the hooks here speak
 * of one attempt. A queued attempt is followed further through the offline queue by its request
 * id.
 */
import { useQueryClient } from "@tanstack/react-query"
import { useSyncExternalStore } from "react"
import { refetchInbox } from "@/core/queries/inboxChanges"
import { useUser } from "@/core/session/InviteAuthProvider"
import { useQueuedWriteFate } from "@/core/writes/offlineQueue"
import type { InvitationOutcome } from "@/features/invitations/invitationWrite"
import { takeBack } from "@/features/invitations/takeBack"
import { useWrite } from "@/ui/useWrite"
import { useCardMemory } from "../kit/cardState"
import type { InvitationAttempt } from "./attempts"
import { attemptOf, directInvitation, sendingOf } from "./directInvitation"

export function useAttempt(): InvitationAttempt | undefined {
  const attempt = attemptOf(useCardMemory())
  return useSyncExternalStore(attempt.subscribe, attempt.get)
}

/**
 * A dropped write maps to undefined, so the attempt reads as one nobody has taken.
 */
const OUTCOME_BY_FATE = { waiting: "queued", sent: "delivered", dropped: undefined } as const

/** How the attempt stands now: a queued one is in the offline queue's hands. Undefined while nobody has taken it. */
export function useOutcome(attempt: InvitationAttempt | undefined): InvitationOutcome | undefined {
  // The id is set just while the attempt is queued. Without it the fate below is ignored and the
  // attempt's own outcome stands.
  const queuedId = attempt?.outcome === "queued" ? attempt.requestId : undefined
  const fate = useQueuedWriteFate(useUser().user?.id, queuedId)
  return queuedId ? OUTCOME_BY_FATE[fate] : attempt?.outcome
}

export function useDirectInvitation() {
  const memory = useCardMemory()
  const cache = useQueryClient()
  const invitation = directInvitation(memory)
  return useWrite({
    ...invitation,
    state: sendingOf(memory),
    async send({ insteadOf, ...draft }, call) {
      // The earlier invitation is withdrawn first. If that throws, the new one isn't sent. The
      // insteadOf id is split off above and doesn't reach the draft.
      if (insteadOf) await takeBack([insteadOf], call.identity, cache)
      return invitation.send(draft, call)
    },
    // They may have answered the first one meanwhile.
    onFailed: (_error, _draft, cache) => refetchInbox(cache),
  })
}
