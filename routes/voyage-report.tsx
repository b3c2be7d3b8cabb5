import { lazyScreen } from "@/ui/lazyScreen"

const VoyageReportScreen = lazyScreen(
  async () => (await import("@/features/voyage/VoyageReportScreen")).VoyageReportScreen,
)

export default function VoyageReportRoute() {
  return <VoyageReportScreen />
}
