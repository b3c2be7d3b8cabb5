/*
 * Opens the pod thread whose id is in the path.
 */
import { lazyScreen } from "@/ui/lazyScreen"
import { useRouteParams } from "@/ui/navigation"

const PodThreadScreen = lazyScreen(
  async () => (await import("@/features/messages/PodThreadScreen")).PodThreadScreen,
)

export default function PodThreadRoute() {
  // A missing id becomes an empty string, so the screen need not handle undefined.
  const { id = "" } = useRouteParams("id")
  return <PodThreadScreen id={id} />
}
