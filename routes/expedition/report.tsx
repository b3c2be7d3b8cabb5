/*
 * Opens an expedition report by the id in its link.
 */
import { lazyScreen } from "@/ui/lazyScreen"
import { useRouteParams } from "@/ui/navigation"

const ExpeditionReportScreen = lazyScreen(
  async () => (await import("@/features/expeditions/ExpeditionReportScreen")).ExpeditionReportScreen,
)

export default function ExpeditionReportRoute() {
  // No default here, unlike the thread route: without an id the screen receives undefined.
  const { id } = useRouteParams("id")
  return <ExpeditionReportScreen id={id} />
}
