/*
 * Opens the lazily imported voyage report, optionally for one named by the link.
 */
import { lazyScreen } from "@/ui/lazyScreen"
import { useRouteParams } from "@/ui/navigation"

const VoyageReportScreen = lazyScreen(
  async () => (await import("@/features/voyage/VoyageReportScreen")).VoyageReportScreen,
)

export default function VoyageReportRoute() {
  // Without this parameter, keptId is undefined; no default is set here.
  const { kept } = useRouteParams("kept")
  return <VoyageReportScreen keptId={kept} />
}
