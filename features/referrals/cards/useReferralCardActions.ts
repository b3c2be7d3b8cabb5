import { useIsHidden } from "@/ui/hiddenItems"
import type { CardSource } from "../record/openReferral"
import type { Referral } from "../record/referral"
import { useReach } from "../writes/useReach"

/** What the cards of the wall and of a company share for one visit of the board. */
export function useReferralCardActions() {
  const isHidden = useIsHidden()
  const reach = useReach()
  return {
    /** The post whose publisher is being reached. */
    reachingId: reach.underWay[0]?.referral.id,
    reach: (referral: Referral, source: CardSource) => reach.run({ referral, source }),
    isShown: ({ id }: Referral) => !isHidden("referral", id),
  }
}

export type ReferralCardActions = ReturnType<typeof useReferralCardActions>

export type PostCardProps = { referral: Referral; actions: ReferralCardActions }
