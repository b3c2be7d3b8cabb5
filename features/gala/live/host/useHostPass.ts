import { useState } from "react"
import { pageRecord } from "../../records/pageRecord"

/** The draw and the message review share theirs. */
const KEPT_PASSES = {
  programme: pageRecord("ai_esct_owbd_nekb_b6", "perTab"),
  auctionReview: pageRecord("kq_gala_auction_review_pass_v1", "perTab"),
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
