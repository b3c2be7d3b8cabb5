/*
 * Route that renders VoyageScreen, whose module is loaded by dynamic import.
 */
import { lazyScreen } from "@/ui/lazyScreen"

const VoyageScreen = lazyScreen(async () => (await import("@/features/voyage/VoyageScreen")).VoyageScreen)

export default function VoyageRoute() {
  return <VoyageScreen />
}
