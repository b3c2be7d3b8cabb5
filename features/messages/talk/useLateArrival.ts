import { useQuery } from "@tanstack/react-query"
import { useState } from "react"
import { holdIdentity } from "@/core/session/session"
import { unsentOf } from "@/core/writes/unsentForms"
import { useKeptUnsent } from "@/ui/useUnsent"
import { type Destination, type ShownMessage, unsentMessage } from "./useSendMessage"

/** `after` is the time of the newest message that the thread showed then. */
type Sent = { words: string; after: number }

/**
 * Words that were on their way when the page was loaded anew, or the session ended, stand in the field again, and may
 * have arrived all the same: the thread tells, which shows no request ids.
 */
export function useLateArrival<Message extends ShownMessage>(to: Destination<Message>) {
  const { data } = useQuery({ ...to.page, enabled: false })
  const [lastSent, setLastSent] = useKeptUnsent<Sent | undefined>(`sent to ${to.id}`, undefined)
  const [returned, setReturned] = useState(() => {
    const { requests } = unsentOf(holdIdentity().userId)
    return requests.has(unsentMessage(to)) ? lastSent : undefined
  })
  const isReturned = ({ fromMe, content, createdAt }: Message) =>
    !!returned && fromMe && content === returned.words && Date.parse(createdAt) > returned.after

  return {
    returned: returned?.words,
    hasArrived: !!data?.messages.some(isReturned),
    begin(words: string) {
      setReturned(undefined)
      setLastSent(data && { words, after: Date.parse(data.messages[0]?.createdAt ?? "") || 0 })
    },
  }
}
