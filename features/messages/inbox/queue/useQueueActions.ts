import { holdIdentity } from "@/core/session/session"
import { type DrainCounts, drainOfflineQueue, offlineQueue } from "@/core/writes/offlineQueue"
import { queryClient } from "@/shell/queryClient"
import { useToast } from "@/ui/ToastProvider"
import { useLocale, useOwnTexts } from "@/ui/texts/locale"
import { refetchInbox } from "../inboxRecords"

const TEXTS = {
  retrying: ["重试中…", "Retrying…"],
  onlyDead: ["条发不出去 · 见下方原因", "could not be sent · see the reason below"],
  stillOffline: ["还是发不出去 · 检查网络后再试", "Still could not send · check your connection and retry"],
  removed: ["已从队列移除", "Removed from queue"],
} as const

/** What a pass has sent, and what it has left behind. */
const sentLine = {
  zh: ({ ok, fail, dead }: DrainCounts) => [
    `${ok} 条已发出`,
    fail > 0 && `${fail} 条继续排队`,
    dead > 0 && `${dead} 条发不出去`,
  ],
  en: ({ ok, fail, dead }: DrainCounts) => [
    `${ok} sent`,
    fail > 0 && `${fail} still queued`,
    dead > 0 && `${dead} failed`,
  ],
}

/** Sending the queued writes again at once, and giving one up. */
export function useQueueActions(ownerUserId: string | undefined) {
  const t = useOwnTexts(TEXTS)
  const [language] = useLocale()
  const { show } = useToast()

  return {
    async drainNow(): Promise<void> {
      if (!ownerUserId || offlineQueue.live(ownerUserId).length === 0) return
      const held = holdIdentity()
      show(t.retrying)
      const counts = await drainOfflineQueue(ownerUserId)
      if (!held.isCurrent()) return
      if (counts.ok > 0) {
        refetchInbox()
        queryClient.invalidateQueries({ queryKey: ["memos"] })
        show(sentLine[language](counts).filter(Boolean).join(" · "))
      } else if (counts.dead > 0) show(`${counts.dead} ${t.onlyDead}`)
      else if (counts.fail > 0) show(t.stillOffline)
    },

    removeOne(id: string): void {
      if (!ownerUserId) return
      offlineQueue.remove(ownerUserId, id)
      show(t.removed)
    },
  }
}
