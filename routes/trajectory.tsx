/*
 * Shows a lazily imported screen, with no props taken from the link.
 */
import { lazyScreen } from "@/ui/lazyScreen"

const TrajectoryScreen = lazyScreen(
  async () => (await import("@/features/voyage/TrajectoryScreen")).TrajectoryScreen,
)

export default function TrajectoryRoute() {
  return <TrajectoryScreen />
}
