/*
 * Spreads six link parameters into a lazily imported screen.
 */
import { lazyScreen } from "@/ui/lazyScreen"
import { useFirstRouteParams } from "@/ui/navigation"

const DeedsScreen = lazyScreen(async () => (await import("@/features/deeds/DeedsScreen")).DeedsScreen)

export default function DeedsRoute() {
  // Parameter and prop share one name, so a rename must be made in the links and the screen alike.
  return <DeedsScreen {...useFirstRouteParams("deed", "chain", "school", "category", "mode", "radius")} />
}
