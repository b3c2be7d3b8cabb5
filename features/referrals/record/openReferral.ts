/*
 * Leads to a post's page, to its share page and back to the board. Opening the share page is
 * tracked first, with the place it was opened from.
 */
import { track } from "@/core/telemetry/track"
import { openPage, returnToPage } from "@/ui/navigation"

/** Which of the three cards of a post was tapped. */
export type CardSource = "wall_list" | "wall_card" | "company"

export const openReferral = (id: string): void => openPage({ pathname: "/referrals/[id]", params: { id } })

export function openReferralShare(id: string, source: CardSource | "mine" | "detail"): void {
  track("referral_share_entry_click", { referralId: id, source })
  openPage({ pathname: "/referral-share", params: { id } })
}

export const returnToReferrals = (): void => returnToPage("/referrals")
