/*
 * Hands the tab and match named in a link to the inbox screen, which is asked for ahead.
 */
import { lazyScreen } from "@/ui/lazyScreen"
import { useRouteParams } from "@/ui/navigation"

const InboxScreen = lazyScreen(async () => (await import("@/features/messages/InboxScreen")).InboxScreen, {
  ahead: true,
})

export default function InboxRoute() {
  // Either parameter may be missing; no default is filled in here.
  const { tab, matchId } = useRouteParams("tab", "matchId")
  return <InboxScreen tab={tab} matchId={matchId} />
}
