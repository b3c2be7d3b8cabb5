/*
 * Gives the queue panels their actions: send all now, retry one, and discard one. Both kinds of
 * sending go through the same drain, whose counts are turned into a single message for the member.
 * Without a signed-in owner's id the actions do nothing.
 */
import { joinFacts } from "@/core/textLine"
import { type DrainCounts, drainOfflineQueue, offlineQueue } from "@/core/writes/offlineQueue"
import { useToast } from "@/ui/ToastProvider"
import { useOwnTexts } from "@/ui/texts/locale"
import { refreshAll, useWrite } from "@/ui/useWrite"
import { SEGMENT_QUERIES } from "../inboxRecords"

const TEXTS = {
  retrying: ["重试中…", "Retrying…"],
  sent: [(n: number) => `${n} 条已发出`, (n: number) => `${n} sent`],
  queued: [(n: number) => `${n} 条继续排队`, (n: number) => `${n} still queued`],
  dead: [(n: number) => `${n} 条发不出去`, (n: number) => `${n} failed`],
  onlyDead: [
    (n: number) => `${n} 条发不出去 · 见下方原因`,
    (n: number) => `${n} could not be sent · see the reason below`,
  ],
  stillOffline: ["还是发不出去 · 检查网络后再试", "Still could not send · check your connection and retry"],
  removed: ["已从队列移除", "Removed from queue"],
} as const

/** Sending the queued writes again at once, and giving one up. */
export function useQueueActions(ownerUserId: string | undefined) {
  const t = useOwnTexts(TEXTS)
  const { show } = useToast()

  function outcome({ ok, fail, dead }: DrainCounts): string | undefined {
    // Anything sent decides the tone of the message. Counts of 2 sent, 1 failed and 0 dead name
    // the two sent and the one still queued, and leave the dead out.
    if (ok > 0) return joinFacts(t.sent(ok), fail > 0 && t.queued(fail), dead > 0 && t.dead(dead))
    if (dead > 0) return t.onlyDead(dead)
    // With all three counts at zero there was nothing to send, and so there is no outcome to tell.
    return fail > 0 ? t.stillOffline : undefined
  }

  const drain = useWrite({
    send(owner: string) {
      show(t.retrying)
      return drainOfflineQueue(owner)
    },
    done: outcome,
    onDone({ ok }, _owner, cache) {
      // The lists change only by what was really sent, so a drain without success spares the
      // refresh.
      if (ok > 0) refreshAll(cache, SEGMENT_QUERIES.meet)
    },
    failed: t.stillOffline,
  })

  return {
    drainNow(): void {
      if (ownerUserId) drain.run(ownerUserId)
    },
    retryOne(id: string): void {
      if (!ownerUserId) return
      // Must come before the drain, which is given only the owner and not this id. The other
      // waiting writes of that owner are therefore part of the same run.
      offlineQueue.revive(ownerUserId, id)
      drain.run(ownerUserId)
    },
    removeOne(id: string): void {
      if (!ownerUserId) return
      offlineQueue.remove(ownerUserId, id)
      show(t.removed)
    },
  }
}
