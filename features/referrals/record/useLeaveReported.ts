import { useQueryClient } from "@tanstack/react-query"
import { ALL_REFERRALS } from "@/core/queries/referrals"
import { useIsMounted } from "@/ui/useIsMounted"
import { returnToReferrals } from "./openReferral"

/** Back to the board from a post that was reported, unless the member has gone elsewhere meanwhile. */
export function useLeaveReported(): () => void {
  const cache = useQueryClient()
  const isMounted = useIsMounted()
  return () => {
    cache.invalidateQueries(ALL_REFERRALS)
    if (isMounted()) returnToReferrals()
  }
}
