/*
 * Opens the lazily imported lobby screen for a campus taken from the link.
 */
import { campusNamed } from "@/core/queries/expeditionCampus"
import { lazyScreen } from "@/ui/lazyScreen"
import { useRouteParams } from "@/ui/navigation"

const ExpeditionLobbyScreen = lazyScreen(
  async () => (await import("@/features/expeditions/ExpeditionLobbyScreen")).ExpeditionLobbyScreen,
)

export default function ExpeditionLobbyRoute() {
  const { campus } = useRouteParams("campus")
  // Falls back to "zur" when campusNamed gives null or undefined. Change this together with the
  // host route, which has the same default.
  return <ExpeditionLobbyScreen campus={campusNamed(campus) ?? "zur"} />
}
