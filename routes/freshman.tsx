/*
 * Shows a lazily imported screen; link parameters are not handed to it.
 */
import { lazyScreen } from "@/ui/lazyScreen"

const FreshmanScreen = lazyScreen(
  async () => (await import("@/features/freshman/FreshmanScreen")).FreshmanScreen,
)

export default function FreshmanRoute() {
  return <FreshmanScreen />
}
