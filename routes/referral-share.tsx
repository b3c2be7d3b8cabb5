/*
 * Opens the share screen for the referral named in the link.
 */
import { lazyScreen } from "@/ui/lazyScreen"
import { useRouteParams } from "@/ui/navigation"

const ReferralShareScreen = lazyScreen(
  async () => (await import("@/features/referrals/ReferralShareScreen")).ReferralShareScreen,
)

export default function ReferralShareRoute() {
  // Without an id the screen is given an empty string, not undefined.
  const { id = "" } = useRouteParams("id")
  return <ReferralShareScreen id={id} />
}
