/*
 * Opens the expedition thread named by the path.
 */
import { lazyScreen } from "@/ui/lazyScreen"
import { useRouteParams } from "@/ui/navigation"

const ExpeditionThreadScreen = lazyScreen(
  async () => (await import("@/features/expeditions/ExpeditionThreadScreen")).ExpeditionThreadScreen,
)

export default function ExpeditionRoute() {
  // The default covers only a missing id, so the screen is given a string even then.
  const { id = "" } = useRouteParams("id")
  return <ExpeditionThreadScreen id={id} />
}
