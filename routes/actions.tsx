/*
 * Shows a lazily imported screen and passes it nothing from the link.
 */
import { lazyScreen } from "@/ui/lazyScreen"

const ActionsScreen = lazyScreen(async () => (await import("@/features/actions/ActionsScreen")).ActionsScreen)

export default function ActionsRoute() {
  return <ActionsScreen />
}
