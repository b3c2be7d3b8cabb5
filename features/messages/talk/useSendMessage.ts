import { useEffect, useRef } from "react"
import * as v from "valibot"
import { postAction } from "@/core/api/actions"
import type { ServerQuery } from "@/core/queries/serverQuery"
import { useAuth } from "@/core/session/InviteAuthProvider"
import { holdIdentity } from "@/core/session/session"
import { createWriteState } from "@/core/writes/writeState"
import { type Refreshed, type SentForm, useWrite } from "@/ui/useWrite"
import { changeNewestPage, type MessagePage, pageWithSent } from "./newestPage"

export type ShownMessage = { id: string; content: string; createdAt: string; fromMe: boolean }

/** Where a composer's messages go. */
export type Destination<Message> = {
  /** Unique among conversations and pods. */
  id: string
  path: () => string
  schema: v.GenericSchema<unknown, Message>
  page: ServerQuery<MessagePage<Message>>
  /** The list in which the thread stands. */
  list: Refreshed
  /** For a failure without words of its own. */
  failed: string
  /** Also after the thread was left. */
  onDelivered?: () => void
}

/** Shared by all visits, so that the next one doesn't send while the last one's message is on its way. */
const sendingState = createWriteState<{ lane: string; content: string }>()

type Outcomes = {
  form: SentForm
  onSent: () => void
  onFailed: () => void
  /** It has failed after the thread was left. */
  onFailedLater: (content: string) => void
}

/** Sends a text, and tells which one has arrived or failed. */
export function useSendMessage<Message extends ShownMessage>(
  to: Destination<Message>,
  { form, onSent, onFailed, onFailedLater }: Outcomes,
) {
  const wasLeft = useRef(false)
  useEffect(() => {
    const member = holdIdentity()
    // A thread that closes because the session has ended still has its words: `useUnsent` keeps them.
    return () => {
      wasLeft.current = member.isCurrent()
    }
  }, [])
  const lane = `${useAuth().user?.id}/${to.id}`
  const { run, underWay } = useWrite({
    form,
    state: sendingState,
    laneOf: (message) => message.lane,
    async send({ content }, { requestId }) {
      try {
        const answer = await postAction(to.path(), { content, clientRequestId: requestId([content]) })
        return v.parse(to.schema, v.parse(v.object({ message: v.unknown() }), answer).message)
      } catch (error) {
        if (wasLeft.current) onFailedLater(content)
        throw error
      }
    },
    refreshes: [to.list, to.page],
    failed: to.failed,
    onDone(message, _sent, cache) {
      to.onDelivered?.()
      changeNewestPage(cache, to.page, (page) => pageWithSent(page, message))
    },
    onDoneHere: onSent,
    onFailed,
  })
  return {
    run: (content: string) => run({ lane, content }),
    isRunning: underWay.some((message) => message.lane === lane),
  }
}
