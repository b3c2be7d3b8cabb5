/*
 * Shows a lazily imported screen that gets no props from its route.
 */
import { lazyScreen } from "@/ui/lazyScreen"

const CohortScreen = lazyScreen(async () => (await import("@/features/circles/CohortScreen")).CohortScreen)

export default function CohortRoute() {
  return <CohortScreen />
}
