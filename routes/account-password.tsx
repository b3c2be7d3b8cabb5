/*
 * Puts a lazily imported screen inside MembersOnly.
 */
import { lazyScreen } from "@/ui/lazyScreen"
import { MembersOnly } from "@/ui/MembersOnly"

const AccountPasswordScreen = lazyScreen(
  async () => (await import("@/features/signin/AccountPasswordScreen")).AccountPasswordScreen,
)

/**
 * The screen is a child of MembersOnly, so that wrapper decides whether it is drawn; keep it
 * outermost.
 */
export default function AccountPasswordRoute() {
  return (
    <MembersOnly>
      <AccountPasswordScreen />
    </MembersOnly>
  )
}
