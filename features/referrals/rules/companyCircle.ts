import { wholeCount } from "@/core/numbers"
import type { Referral, ReferralCompanyDetail } from "../record/referral"

/** The smallest group of colleagues. */
const REFERRAL_COMPANY_CIRCLE_THRESHOLD = 3

/** Whoever passes on a friend's opening doesn't work there. */
function getReferralCompanyCircleCount(
  alumniCount: unknown,
  offers: readonly Pick<Referral, "kind" | "userId">[],
): number {
  const insiders = offers.filter(({ kind = "offer", userId }) => kind === "offer" && userId)
  return Math.max(wholeCount(alumniCount), new Set(insiders.map(({ userId }) => userId)).size)
}

function getReferralCompanyCircleState(members: unknown) {
  const count = wholeCount(members)
  const threshold = REFERRAL_COMPANY_CIRCLE_THRESHOLD
  return { count, threshold, ready: count >= threshold, missing: Math.max(0, threshold - count) }
}

export type CompanyCircle = ReturnType<typeof getReferralCompanyCircleState>

/** The service's own count holds wherever it gives one, also when that is 0. */
export const circleOf = (detail: ReferralCompanyDetail | undefined): CompanyCircle =>
  getReferralCompanyCircleState(
    detail &&
      (detail.circleEligibleCount ?? getReferralCompanyCircleCount(detail.alumniCount, detail.offers)),
  )
