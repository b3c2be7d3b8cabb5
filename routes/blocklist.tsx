/*
 * Shows a lazily imported screen as a child of MembersOnly, which thereby decides whether it is
 * drawn.
 */
import { lazyScreen } from "@/ui/lazyScreen"
import { MembersOnly } from "@/ui/MembersOnly"

const BlocklistScreen = lazyScreen(
  async () => (await import("@/features/profile/BlocklistScreen")).BlocklistScreen,
)

export default function BlocklistRoute() {
  return (
    <MembersOnly>
      <BlocklistScreen />
    </MembersOnly>
  )
}
