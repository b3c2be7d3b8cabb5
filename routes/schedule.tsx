/*
 * Draws a lazily imported screen and reads nothing from the link.
 */
import { lazyScreen } from "@/ui/lazyScreen"

const ScheduleScreen = lazyScreen(
  async () => (await import("@/features/courses/ScheduleScreen")).ScheduleScreen,
)

export default function ScheduleRoute() {
  return <ScheduleScreen />
}
