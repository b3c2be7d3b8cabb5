/*
 * Route that renders the dynamically imported place guide with its kind fixed to walk.
 */
import { lazyScreen } from "@/ui/lazyScreen"

const IndependentPlaceGuide = lazyScreen(
  async () => (await import("@/features/places/IndependentPlaceGuide")).IndependentPlaceGuide,
)

export default function WalkSpotsScreen() {
  return <IndependentPlaceGuide kind="walk" />
}
