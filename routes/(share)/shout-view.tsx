/*
 * Opens a shout by the id in its link.
 */
import { lazyScreen } from "@/ui/lazyScreen"
import { useRawRouteParams } from "@/ui/navigation"

const ShoutView = lazyScreen(async () => (await import("@/features/shouts/ShoutView")).ShoutView)

export default function ShoutViewRoute() {
  // Only the presence of invite is passed on, not its value.
  const { id, invite } = useRawRouteParams()
  // Raw parameters may repeat: both "a" and ["a", "b"] give "a". A missing id gives undefined,
  // which becomes "" below.
  const [firstId] = [id].flat()
  return <ShoutView id={typeof firstId === "string" ? firstId : ""} hasInvite={Boolean(invite)} />
}
