/*
 * Posts a "seek" with an empty note straight from a company's name, bypassing the composer's form
 * and draft. The returned write is what buttons run and watch. Success refreshes the referral
 * queries and reports to `onRegistered`.
 */
import { ALL_REFERRALS } from "@/core/queries/referrals"
import { track } from "@/core/telemetry/track"
import { useOwnTexts } from "@/ui/texts/locale"
import { useWrite } from "@/ui/useWrite"
import { referralMutationFailureMessage } from "../rules/messages"
import { postReferral } from "../writes/requests"

const TEXTS = {
  done: ["已记下你求这家的内推 · 已放进「我的求推」", "Your request is noted · it's under “My requests”"],
} as const

/** Asks for a referral at a company with one tap. */
export function useSeekCompany({ onRegistered }: { onRegistered: () => void }) {
  const t = useOwnTexts(TEXTS)
  return useWrite({
    send: (company: string, { requestId, identity }) => {
      track("referral_company_seek")
      // The key is built from the company, so requests for two companies have different keys.
      const clientRequestId = requestId(["referral", "seek", company])
      return postReferral({ kind: "seek", company, note: "", clientRequestId }, identity)
    },
    refreshes: [ALL_REFERRALS],
    done: t.done,
    failed: (error) => referralMutationFailureMessage(error, "登记"),
    onDoneHere: onRegistered,
  })
}
