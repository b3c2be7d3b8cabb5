import { useState } from "react"
import { PAGE_KEYS } from "@/core/stores/keys"
import { pageRecord } from "../../records/pageRecord"

/** The draw and the message review share theirs. */
const KEPT_PASSES = {
  programme: pageRecord(PAGE_KEYS.galaHostPass, "perTab"),
  auctionReview: pageRecord(PAGE_KEYS.galaReviewPass, "perTab"),
}

export type HostPass = ReturnType<typeof useHostPass>

/** The pass of one of the host's tools. It begins as the one that the service last accepted in this browser tab. */
export function useHostPass(tool: keyof typeof KEPT_PASSES) {
  const kept = KEPT_PASSES[tool]
  const [restored] = useState(kept.read)
  const [typed, setTyped] = useState(restored)
  const value = typed.trim()
  return {
    typed,
    setTyped,
    /** What is sent; empty while there is nothing to send. */
    value,
    wasRestored: restored !== "",
    /** Call it once the service has accepted `value`, never before. */
    keep: () => kept.write(value),
  }
}
