import { useQueryClient } from "@tanstack/react-query"
import { ALL_REFERRALS } from "@/core/queries/referrals"
import { useOwnPage } from "@/ui/useOwnPage"
import { returnToReferrals } from "./openReferral"

/** Back to the board from a post that was reported. */
export function useLeaveReported(): () => void {
  const cache = useQueryClient()
  const page = useOwnPage()
  return () => {
    void cache.invalidateQueries(ALL_REFERRALS)
    page.whenUncovered(returnToReferrals)
  }
}
