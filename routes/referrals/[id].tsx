/*
 * Opens one referral by the id in the path, read with useFirstRouteParams.
 */
import { lazyScreen } from "@/ui/lazyScreen"
import { useFirstRouteParams } from "@/ui/navigation"

const ReferralDetailScreen = lazyScreen(
  async () => (await import("@/features/referrals/ReferralDetailScreen")).ReferralDetailScreen,
)

export default function ReferralDetailRoute() {
  // A missing id turns into an empty string before it reaches the screen.
  const { id = "" } = useFirstRouteParams("id")
  return <ReferralDetailScreen id={id} />
}
