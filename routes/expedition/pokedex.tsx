/*
 * Shows a lazily imported screen under the expedition path, with no props from the link.
 */
import { lazyScreen } from "@/ui/lazyScreen"

const ExpeditionPokedexScreen = lazyScreen(
  async () => (await import("@/features/expeditions/ExpeditionPokedexScreen")).ExpeditionPokedexScreen,
)

export default function ExpeditionPokedexRoute() {
  return <ExpeditionPokedexScreen />
}
