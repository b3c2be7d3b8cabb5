/*
 * Wraps a lazily imported screen in MembersOnly, which decides whether its child is drawn.
 */
import { lazyScreen } from "@/ui/lazyScreen"
import { MembersOnly } from "@/ui/MembersOnly"

const EchoScreen = lazyScreen(async () => (await import("@/features/profile/EchoScreen")).EchoScreen)

export default function EchoRoute() {
  return (
    <MembersOnly>
      <EchoScreen />
    </MembersOnly>
  )
}
