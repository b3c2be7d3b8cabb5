/*
 * Hands the link's data parameter to a lazily imported screen.
 */
import { lazyScreen } from "@/ui/lazyScreen"
import { useRouteParams } from "@/ui/navigation"

const OnboardingDetailScreen = lazyScreen(
  async () => (await import("@/features/freshman/OnboardingDetailScreen")).OnboardingDetailScreen,
)

export default function OnboardingDetailRoute() {
  // Passed on as it was read: nothing is parsed or checked here, and it may be missing.
  const { data } = useRouteParams("data")
  return <OnboardingDetailScreen data={data} />
}
