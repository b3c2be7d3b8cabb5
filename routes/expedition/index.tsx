/*
 * Answers the bare expedition path with a lazily imported screen, passing no parameters.
 */
import { lazyScreen } from "@/ui/lazyScreen"

const ExpeditionDiscoverScreen = lazyScreen(
  async () => (await import("@/features/expeditions/ExpeditionDiscoverScreen")).ExpeditionDiscoverScreen,
)

export default function ExpeditionDiscoverRoute() {
  return <ExpeditionDiscoverScreen />
}
