import { useQueryClient } from "@tanstack/react-query"
import { useUser } from "@/core/session/InviteAuthProvider"
import { track } from "@/core/telemetry/track"
import { useSecondTapInList } from "@/ui/useSecondTap"
import { refreshAfterFailure, useWrite, type WriteOptions } from "@/ui/useWrite"
import { cachedOwnReferral, changeCachedReferral, referralItemQuery } from "../record/queries"
import type { ReferralStatus } from "../record/referral"
import {
  referralStatusFailureMessage,
  referralStatusSuccessMessage,
  type StatusSubject,
} from "../rules/messages"
import { changeReferralStatus, type StatusChange } from "./requests"

const ARMED_MS = 4_000

type StatusChangeOptions = Pick<
  WriteOptions<StatusChange, ReferralStatus>,
  "refreshes" | "waitsForRefresh"
> & {
  /** "post" without. */
  subject?: StatusSubject
}

/** Takes one of the member's posts down, or lists it again, on the second tap; so also a request. */
export function useStatusChange(to: ReferralStatus, { subject = "post", ...refresh }: StatusChangeOptions) {
  const cache = useQueryClient()
  const userId = useUser().user?.id
  const write = useWrite({
    ...refresh,
    refreshesOnFailure: true,
    send: changeReferralStatus,
    done: (status, { id }) =>
      referralStatusSuccessMessage(status, subject, cachedOwnReferral(cache, userId, id)?.ownerOnly),
    failed: (error, { status }) => referralStatusFailureMessage(error, status, subject),
    onDone: (status, { id }) => {
      track("referral_status", { referralId: id, status })
      changeCachedReferral(cache, id, { status })
    },
    onFailed: (_error, { id }) => refreshAfterFailure(cache, [referralItemQuery(id)]),
  })
  const { armedId, onPress } = useSecondTapInList((id) => write.run({ id, status: to }), {
    armedMs: ARMED_MS,
  })
  return { to, subject, armedId, changingId: write.underWay[0]?.id, onPress }
}

export type StatusChanger = ReturnType<typeof useStatusChange>
