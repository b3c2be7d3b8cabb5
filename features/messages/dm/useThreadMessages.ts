import { useQuery } from "@tanstack/react-query"
import { startTransition, useState } from "react"
import { useIdlePolling } from "@/core/activity/useIdlePolling"
import { isRefusal } from "@/core/api/errors"
import { useIsHidden } from "@/ui/hiddenItems"
import { useOwnTexts } from "@/ui/texts/locale"
import { useWrite } from "@/ui/useWrite"
import { EMPTY_HISTORY, hasEarlier, messagesOf, withEarlier, withNewestPage } from "./messageHistory"
import { type DmMessage, dmMessagesQuery, readMessagesBefore } from "./thread"

const POLL_MS = 30_000

export type ThreadMessages = ReturnType<typeof useThreadMessages>

/** The messages of a conversation as this visit shows them, the newest first. */
export function useThreadMessages(id: string) {
  const t = useOwnTexts({
    failed: ["没读到更早的消息 · 稍后再试", "Could not load earlier messages · try again later"],
  })
  const refetchInterval = useIdlePolling(POLL_MS)
  const newest = useQuery({ ...dmMessagesQuery(id), refetchInterval })
  const [history, setHistory] = useState(EMPTY_HISTORY)
  const isHidden = useIsHidden()

  const page = newest.data?.messages
  if (page && page !== history.page) setHistory(withNewestPage(history, page))

  // Read at a press and kept for this visit only, so not a query.
  const earlier = useWrite({
    send: (oldest: DmMessage) => readMessagesBefore(id, oldest.createdAt),
    failed: t.failed,
    // So many at once would hold up whoever is scrolling.
    onDoneHere: ({ messages }, oldest) =>
      startTransition(() => setHistory((now) => withEarlier(now, oldest, messages))),
  })

  const gone = isRefusal(newest.error) ? newest.error : undefined
  return {
    messages: gone ? [] : messagesOf(history).filter((message) => !isHidden("dm_message", message.id)),
    /** Whether the newest ones could be read the last time, also where older answers are at hand. */
    status: newest.status,
    /** Set once there is no such conversation any more: the other member has deleted their account. */
    gone,
    reload: () => newest.refetch(),
    newestFromPeer: page?.find(({ fromMe }) => !fromMe)?.id,

    hasEarlier: hasEarlier(history),
    isLoadingEarlier: earlier.isRunning,
    loadEarlier() {
      const oldest = messagesOf(history).at(-1)
      if (oldest) earlier.run(oldest)
    },
  } as const
}
