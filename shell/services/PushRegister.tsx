import { useQueryClient } from "@tanstack/react-query"
import { usePathname } from "expo-router"
import { useEffect, useState } from "react"
import { addJPushNotificationListener } from "@/core/push/jpush"
import { pushSwitchedOff } from "@/core/push/pushRegistrations"
import { registerForPush, type VendorResult } from "@/core/push/registerForPush"
import { holdIdentity } from "@/core/session/session"
import { push } from "@/platform/push"
import { type Href, openPage, setRouteParams } from "@/ui/navigation"
import { putOffFirstRun } from "../startUp/firstRun"
import { resolvePushHref, threadAt } from "./pushHref"
import { keysOfConversation } from "./realtimeEvents"

/** The member's own decision, or a device that no notice reaches. */
const isExpected = (result: VendorResult) =>
  result.ok || result.reason === "denied" || result.reason === "simulator"

async function register(ownerUserId: string): Promise<void> {
  const { expo, jpush } = await registerForPush(ownerUserId)
  if (!isExpected(expo)) console.warn("[push] register failed:", expo)
  if (jpush && !jpush.ok) console.warn("[push] jpush register failed:", jpush)
}

/** Gets the member notices on this device, and opens what a tap on one of them means. */
export function PushRegister() {
  const [tapped, setTapped] = useState<string | null>(null)
  const queryClient = useQueryClient()
  const pathname = usePathname()

  useEffect(() => {
    const take = (payload: unknown) => {
      const href = resolvePushHref(payload)
      if (!href) return
      putOffFirstRun()
      setTapped(href)
    }
    const stopListening = push.onTap(take)
    const stopListeningToJPush = addJPushNotificationListener(({ notificationEventType, extras }) => {
      if (notificationEventType === "notificationOpened") take(extras)
    })
    // Only now that somebody listens: as it starts, JPush tells of the tap that started the app.
    const { userId } = holdIdentity()
    if (userId && !pushSwitchedOff(userId)) void register(userId)
    return () => {
      stopListening()
      stopListeningToJPush()
    }
  }, [])

  useEffect(() => {
    // Not on the entry page, which leads everybody on, and would lead them away from what opens here.
    if (tapped === null || pathname === "/") return
    setTapped(null)
    const thread = threadAt(tapped)
    if (thread && thread.id === threadAt(pathname)?.id) {
      // Opened once more, it would hide what the member has begun to write in it.
      const { id, relayCaseId } = thread
      if (relayCaseId) setRouteParams({ relayCaseId })
      for (const queryKey of keysOfConversation(id)) void queryClient.invalidateQueries({ queryKey })
      return
    }
    try {
      openPage(tapped as Href)
    } catch {
      // Whatever a notice carries, a tap on it can't end the app.
    }
  }, [tapped, pathname, queryClient])
  return null
}
