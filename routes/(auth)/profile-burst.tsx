/*
 * Passes five link parameters on to a lazily imported screen.
 */
import { lazyScreen } from "@/ui/lazyScreen"
import { useRouteParams } from "@/ui/navigation"

const ProfileBurstScreen = lazyScreen(
  async () => (await import("@/features/persona/ProfileBurstScreen")).ProfileBurstScreen,
)

export default function ProfileBurstRoute() {
  // The spread makes each parameter name a prop name too, so renaming one here changes what the
  // screen receives.
  return <ProfileBurstScreen {...useRouteParams("test", "view", "focus", "cp", "cpt")} />
}
