import { useQuery } from "@tanstack/react-query"
import { useState } from "react"
import { LASTING } from "@/core/writes/unsentForms"
import { useTimeout } from "@/ui/useTimeout"
import { useUnsent } from "@/ui/useUnsent"
import type { SentForm } from "@/ui/useWrite"
import type { Destination, ShownMessage } from "./useSendMessage"

const ASKS_EVERY_MS = 3_000
/** Whatever hasn't arrived by then has failed. */
const ASKS_FOR_MS = 30_000

/** `after` is the time of the newest message that the thread showed then. */
type Sent = { words: string; after: number }

/**
 * Words that were on their way when the page was loaded anew, or the session ended, stand in the field again, and may
 * have arrived all the same: the thread tells, which shows no request ids.
 */
export function useLateArrival<Message extends ShownMessage>(to: Destination<Message>, form: SentForm) {
  const [lastSent, sentForm] = useUnsent<Sent | undefined>(`sent to ${to.id}`, undefined, LASTING)
  const [returned, setReturned] = useState(form.requests.size > 0 ? lastSent : undefined)
  const isReturned = ({ fromMe, content, createdAt }: Message) =>
    !!returned && fromMe && content === returned.words && Date.parse(createdAt) > returned.after

  // The thread's own next read may be half a minute away, and the member meanwhile writes on behind what has arrived.
  const [isAwaited, setIsAwaited] = useState(true)
  useTimeout(() => setIsAwaited(false), { ms: ASKS_FOR_MS })
  const { data } = useQuery({
    ...to.page,
    enabled: isAwaited && !!returned,
    refetchInterval: ({ state }) => (state.data?.messages.some(isReturned) ? false : ASKS_EVERY_MS),
  })

  return {
    returned: returned?.words,
    hasArrived: !!data?.messages.some(isReturned),
    begin(words: string) {
      setReturned(undefined)
      sentForm.set(data && { words, after: Date.parse(data.messages[0]?.createdAt ?? "") || 0 })
    },
  }
}
