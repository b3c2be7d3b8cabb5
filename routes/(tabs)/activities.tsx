/*
 * Exports the lazy screen directly; the tabs layout imports this file early so that its ahead
 * request counts.
 */
import { lazyScreen } from "@/ui/lazyScreen"

export default lazyScreen(
  async () => (await import("@/features/activities/ActivitiesScreen")).ActivitiesScreen,
  { ahead: true },
)
