/*
 * Places a lazily imported screen under MembersOnly, so that wrapper decides whether the screen is
 * drawn.
 */
import { lazyScreen } from "@/ui/lazyScreen"
import { MembersOnly } from "@/ui/MembersOnly"

const VisitorsScreen = lazyScreen(
  async () => (await import("@/features/profile/VisitorsScreen")).VisitorsScreen,
)

export default function VisitorsRoute() {
  return (
    <MembersOnly>
      <VisitorsScreen />
    </MembersOnly>
  )
}
