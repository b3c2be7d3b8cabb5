/*
 * Draws a lazily imported screen that takes no props from this route.
 */
import { lazyScreen } from "@/ui/lazyScreen"

const GlowBottleScreen = lazyScreen(
  async () => (await import("@/features/glow/GlowBottleScreen")).GlowBottleScreen,
)

export default function GlowBottleRoute() {
  return <GlowBottleScreen />
}
