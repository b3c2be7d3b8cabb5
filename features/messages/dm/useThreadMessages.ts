import { useMutation, useQuery } from "@tanstack/react-query"
import { useState } from "react"
import { useIdlePolling } from "@/core/activity/useIdlePolling"
import { failureText } from "@/core/failureText"
import { holdIdentity } from "@/core/session/session"
import { useToast } from "@/ui/ToastProvider"
import { useOwnTexts } from "@/ui/texts/locale"
import { EMPTY_HISTORY, hasEarlier, messagesOf, withEarlier, withNewestPage } from "./messageHistory"
import { type DmMessage, dmMessagesQuery, requestDmMessages } from "./thread"

const POLL_MS = 30_000

export type ThreadMessages = ReturnType<typeof useThreadMessages>

/** The messages of a conversation as this visit shows them, the newest first. */
export function useThreadMessages(id: string) {
  const t = useOwnTexts({
    failed: ["没读到更早的消息 · 稍后再试", "Could not load earlier messages · try again later"],
  })
  const { show } = useToast()
  const refetchInterval = useIdlePolling(POLL_MS)
  const newest = useQuery({ ...dmMessagesQuery(id), staleTime: 5_000, refetchInterval })
  const [history, setHistory] = useState(EMPTY_HISTORY)
  const [hidden, setHidden] = useState<ReadonlySet<string>>(new Set())

  const page = newest.data?.messages
  if (page && page !== history.page) setHistory(withNewestPage(history, page))

  const earlier = useMutation({
    mutationFn: (oldest: DmMessage) => requestDmMessages(id, oldest.createdAt),
    onMutate: holdIdentity,
    onSuccess: ({ messages }, oldest) => setHistory((now) => withEarlier(now, oldest, messages)),
    onError(error, _oldest, held) {
      if (held?.isCurrent()) show(failureText(error, t.failed))
    },
  })

  return {
    messages: messagesOf(history).filter((message) => !hidden.has(message.id)),
    /** Whether the newest ones could be read the last time, also where older answers are at hand. */
    status: newest.status,
    reload: () => newest.refetch(),
    newestFromPeer: page?.find(({ fromMe }) => !fromMe)?.id,

    hasEarlier: hasEarlier(history),
    isLoadingEarlier: earlier.isPending,
    loadEarlier() {
      const oldest = messagesOf(history).at(-1)
      if (oldest && !earlier.isPending) earlier.mutate(oldest)
    },

    /** Keeps a retracted or reported message out of sight, whatever answers still bring it. */
    hide: (messageId: string) => setHidden((others) => new Set(others).add(messageId)),
  } as const
}
