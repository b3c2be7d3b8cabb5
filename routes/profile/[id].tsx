/*
 * Opens a member's profile by the id in the path.
 */
import { lazyScreen } from "@/ui/lazyScreen"
import { useRawRouteParams, useRouteParams } from "@/ui/navigation"

const ProfileScreen = lazyScreen(async () => (await import("@/features/profile/ProfileScreen")).ProfileScreen)

export default function ProfileRoute() {
  const { id = "", q } = useRouteParams("id", "q")
  // The raw parameters go along as a whole besides the two named ones, so the screen can read
  // others.
  return <ProfileScreen memberId={id} context={q} relayParams={useRawRouteParams()} />
}
