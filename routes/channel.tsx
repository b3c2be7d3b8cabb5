/*
 * Shows a lazily imported screen inside MembersOnly, with two parameters from the link.
 */
import { lazyScreen } from "@/ui/lazyScreen"
import { MembersOnly } from "@/ui/MembersOnly"
import { useRouteParams } from "@/ui/navigation"

const ChannelScreen = lazyScreen(async () => (await import("@/features/shouts/ChannelScreen")).ChannelScreen)

export default function ChannelRoute() {
  // Read outside the wrapper, so the parameters are taken whether or not MembersOnly draws its
  // child.
  const { seg, tab } = useRouteParams("seg", "tab")
  return (
    <MembersOnly>
      <ChannelScreen seg={seg} tab={tab} />
    </MembersOnly>
  )
}
