/*
 * Shows a lazily imported screen; the route passes no result to it.
 */
import { lazyScreen } from "@/ui/lazyScreen"

const ShareResultScreen = lazyScreen(
  async () => (await import("@/features/posters/ShareResultScreen")).ShareResultScreen,
)

export default function ShareResultRoute() {
  return <ShareResultScreen />
}
