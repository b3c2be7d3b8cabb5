import { lazyScreen } from "@/ui/lazyScreen"
import { MembersOnly } from "@/ui/MembersOnly"

const CohortScreen = lazyScreen(async () => (await import("@/features/circles/CohortScreen")).CohortScreen)

export default function CohortRoute() {
  return (
    <MembersOnly>
      <CohortScreen />
    </MembersOnly>
  )
}
