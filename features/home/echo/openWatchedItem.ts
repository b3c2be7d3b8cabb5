import type { QueryClient } from "@tanstack/react-query"
import { postAction } from "@/core/api/actions"
import { type EchoWatch, EVERY_ECHO } from "@/core/queries/echo"
import { track } from "@/core/telemetry/track"
import { WATCH_TARGET_TYPES } from "@/features/watch/watchTarget"
import { resolvePushHref } from "@/shell/services/pushHref"
import { type Href, openChat, openPage } from "@/ui/navigation"
import { allRefreshed } from "@/ui/useWrite"

/**
 * Shows the replies that a line of the echo tells of, on their own page or in the signal lane, and renews the watch,
 * which marks them as seen.
 */
export async function openWatchedItem(
  { targetType, targetId, delta, route }: EchoWatch,
  { cache, scrollToProbe }: { cache: QueryClient; scrollToProbe: () => void },
): Promise<void> {
  track("echo_probe_watch_open", { targetType, delta })
  const page = WATCH_TARGET_TYPES.some((type) => type === targetType) && resolvePushHref({ href: route })
  if (page) openPage(page as Href)
  else {
    openChat({ focus: "probe" })
    // After a line pressed just before, the address says so already, and moves nothing.
    scrollToProbe()
  }
  // Without the renewal, the line only stands a while longer.
  await postAction("/api/watch", { targetType, targetId }).catch(() => {})
  await allRefreshed(cache, [EVERY_ECHO])
}
