import { onlineManager, useQueryClient } from "@tanstack/react-query"
import { useEffect, useEffectEvent, useRef } from "react"
import { useUser } from "@/core/session/InviteAuthProvider"
import { captureError } from "@/core/telemetry/hooks"
import { drainOfflineQueue, offlineQueue } from "@/core/writes/offlineQueue"
import { useToast } from "@/ui/ToastProvider"
import { useOwnTexts } from "@/ui/texts/locale"
import { onReturn } from "./onReturn"

const TEXTS = {
  sent: [
    (count: number) => `${count} 条离线消息已补发`,
    (count: number) => `${count} sent, now that you are online`,
  ],
  someLeft: [" · 还有失败的,稍后重试", " · the rest will be tried again"],
  refused: [
    (count: number) => `${count} 条没能补发出去 · 看原因`,
    (count: number) => `${count} could not be sent · see why`,
  ],
} as const

const INBOX = "/(tabs)/inbox"

/** Sends what the member wrote without a network, as soon as there may be one. */
export function OfflineDrain() {
  const t = useOwnTexts(TEXTS)
  const { show } = useToast()
  const queryClient = useQueryClient()
  const ownerUserId = useUser().user?.id
  const isRunning = useRef(false)

  const tellUnsent = (count: number) => count > 0 && show(t.refused(count), { href: INBOX, ms: 2_800 })

  const run = useEffectEvent(async () => {
    // Without a network, too: a write that is too late must not go on promising to be sent.
    const overdue = offlineQueue.setAsideOverdue(ownerUserId)
    if (isRunning.current || !onlineManager.isOnline() || offlineQueue.live(ownerUserId).length === 0) {
      tellUnsent(overdue)
      return
    }
    isRunning.current = true
    const { ok, fail, dead } = await drainOfflineQueue(ownerUserId).finally(() => {
      isRunning.current = false
    })
    if (ok + dead > 0) {
      void queryClient.invalidateQueries({ queryKey: ["inbox"] })
      void queryClient.invalidateQueries({ queryKey: ["memos"] })
    }
    if (ok > 0) show(t.sent(ok) + (fail > 0 ? t.someLeft : ""), { href: INBOX, ms: 2_600 })
    tellUnsent(dead + overdue)
  })

  useEffect(() => {
    // A full device refuses to note how a write went. The next return tries again.
    const tryRun = () => void run().catch(captureError)
    tryRun()
    return onReturn(tryRun)
  }, [])
  return null
}
