/*
 * Leaves it to MembersOnly whether the lazily imported chart is drawn; no parameters are read.
 */
import { lazyScreen } from "@/ui/lazyScreen"
import { MembersOnly } from "@/ui/MembersOnly"

const Chart = lazyScreen(async () => (await import("@/features/circles/Chart")).Chart)

export default function ChartRoute() {
  return (
    <MembersOnly>
      <Chart />
    </MembersOnly>
  )
}
