/*
 * Draws a lazily imported screen without reading link parameters.
 */
import { lazyScreen } from "@/ui/lazyScreen"

const SpotsScreen = lazyScreen(async () => (await import("@/features/places/SpotsScreen")).SpotsScreen)

export default function SpotsRoute() {
  return <SpotsScreen />
}
