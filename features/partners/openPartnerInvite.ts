import { type PartnerInviteContext, partnerInviteRoute } from "@/shell/pending/partnerInvite"
import { openPage } from "@/ui/navigation"

/** Where every campus guide ends: the screen on which company is found for the chosen place. */
export const openPartnerInvite = (context: PartnerInviteContext): void =>
  openPage(partnerInviteRoute(context))
