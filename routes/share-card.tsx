/*
 * Shows a lazily imported screen; the route itself passes no card to it.
 */
import { lazyScreen } from "@/ui/lazyScreen"

const ShareCardScreen = lazyScreen(
  async () => (await import("@/features/namecard/ShareCardScreen")).ShareCardScreen,
)

export default function ShareCardRoute() {
  return <ShareCardScreen />
}
