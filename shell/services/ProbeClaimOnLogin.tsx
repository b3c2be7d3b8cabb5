import { useEffect } from "react"
import { postAction } from "@/core/api/actions"
import { peekRecipientAnonId } from "@/core/probe/recipientAnonId"
import { holdIdentity } from "@/core/session/session"
import { KEYS } from "@/core/stores/keys"
import { kv } from "@/core/stores/kv"

const CLAIMED_KEY = KEYS.probeVisitorClaimed

async function claimProbeAnswers(): Promise<void> {
  const identity = holdIdentity()
  const recipientAnonId = peekRecipientAnonId()
  if (!identity.userId || !recipientAnonId || kv.getString(CLAIMED_KEY) === recipientAnonId) return
  await postAction("/api/probe/claim", { recipientAnonId, consentMerge: true }, identity)
  kv.set(CLAIMED_KEY, recipientAnonId)
}

/** Gives the member the daily questions that were answered here before they signed in. */
export function ProbeClaimOnLogin() {
  useEffect(() => {
    claimProbeAnswers().catch(() => {}) // Tried again at the next start or sign-in.
  }, [])
  return null
}
