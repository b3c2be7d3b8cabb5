import { useQueryClient } from "@tanstack/react-query"
import { ALL_REFERRALS } from "@/core/queries/referrals"
import { useHiddenItems } from "@/ui/useHiddenItems"
import type { CardSource } from "../record/openReferral"
import type { Referral } from "../record/referral"
import { useReach } from "../writes/useReach"

/** What the cards of the wall and of a company share for one visit of the board. */
export function useReferralCardActions() {
  const cache = useQueryClient()
  const hidden = useHiddenItems()
  const reach = useReach()
  return {
    /** The post whose publisher is being reached. */
    reachingId: reach.underWay[0]?.referral.id,
    reach: (referral: Referral, source: CardSource) => reach.run({ referral, source }),
    isShown: ({ id }: Referral) => !hidden.isHidden("referral", id),
    hideReferral(id: string): void {
      hidden.hide("referral", id)
      void cache.invalidateQueries(ALL_REFERRALS)
    },
  }
}

export type ReferralCardActions = ReturnType<typeof useReferralCardActions>

export type PostCardProps = { referral: Referral; actions: ReferralCardActions }
