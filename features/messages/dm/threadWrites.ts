import type { QueryClient } from "@tanstack/react-query"
import * as v from "valibot"
import { postAction } from "@/core/api/actions"
import { apiPath } from "@/core/apiPath"
import { cutText } from "@/core/cutText"
import { dmListQuery } from "@/core/queries/dmList"
import { useAuth } from "@/core/session/InviteAuthProvider"
import { createWriteState } from "@/core/writes/writeState"
import { ask } from "@/ui/dialogs"
import { useToast } from "@/ui/ToastProvider"
import { useOwnTexts } from "@/ui/texts/locale"
import { useIsMounted } from "@/ui/useIsMounted"
import { useWrite } from "@/ui/useWrite"
import { pageWithout, pageWithSent } from "./messageHistory"
import { type DmMessage, type DmMessagePage, DmMessageSchema, dmMessagesQuery } from "./thread"
import { keepUnsentWords } from "./unsentWords"

/** How long a message can be taken back. */
const DM_RETRACT_WINDOW_MS = 60_000

const QUOTE_MAX_LENGTH = 60

/**
 * Changes the newest page of a conversation. A fetch under way would bring it back as it was, so it is ended; what
 * it was to bring is then asked for anew.
 */
function changeNewestPage(
  cache: QueryClient,
  id: string,
  change: (page: DmMessagePage | undefined) => DmMessagePage | undefined,
): void {
  const { queryKey } = dmMessagesQuery(id)
  const isIncomplete = !cache.getQueryData(queryKey) || cache.isFetching({ queryKey }) > 0
  cache.cancelQueries({ queryKey })
  cache.setQueryData(queryKey, change)
  if (isIncomplete) cache.invalidateQueries({ queryKey })
}

const SentSchema = v.object({ message: DmMessageSchema })

const postMessage = async (id: string, message: { content: string; clientRequestId: string }) =>
  v.parse(SentSchema, await postAction(apiPath`/api/dm/${id}/messages`, message))

/** Shared by all visits: words sent again after their thread was left are still the same message. */
const sendingState = createWriteState<{ lane: string; content: string }>()

/** Sends a text; `onSent` hears which one arrived. One that fails after its thread was left is kept for it. */
export function useSendMessage(id: string, onSent: (content: string) => void) {
  const t = useOwnTexts({ failed: ["发送失败 · 稍后再试", "Send failed · try again later"] })
  const isMounted = useIsMounted()
  const lane = `${useAuth().user?.id}/${id}`
  const { run, underWay } = useWrite({
    state: sendingState,
    laneOf: (message) => message.lane,
    send: ({ content }, { requestId }) => postMessage(id, { content, clientRequestId: requestId([content]) }),
    refreshes: [dmListQuery()],
    failed: t.failed,
    onDone: ({ message }, _sent, cache) => changeNewestPage(cache, id, (page) => pageWithSent(page, message)),
    onDoneHere: (_answer, { content }) => onSent(content),
    onFailed(_error, { content }) {
      if (!isMounted()) keepUnsentWords(id, content)
    },
  })
  return {
    run: (content: string) => run({ lane, content }),
    isRunning: underWay.some((message) => message.lane === lane),
  }
}

const RETRACT_TEXTS = {
  tooLate: ["超过 60 秒，不能撤回了", "The 60-second retract window has closed"],
  title: [
    (seconds: number) => `撤回这条？(${seconds}s 内)`,
    (seconds: number) => `Retract this message? (${seconds}s left)`,
  ],
  retract: ["撤回", "Retract"],
  cancel: ["取消", "Cancel"],
  retracted: ["已撤回", "Message retracted"],
  failed: ["没撤回成功 · 稍后再试", "Could not retract · try again later"],
} as const

/** Takes a message of the member's own back from both threads, after asking. */
export function useRetractMessage(id: string, onRetracted: (messageId: string) => void) {
  const t = useOwnTexts(RETRACT_TEXTS)
  const { show } = useToast()

  const retraction = useWrite({
    send: (messageId: string) => postAction(apiPath`/api/dm/${id}/messages/${messageId}/retract`),
    laneOf: (messageId) => messageId,
    refreshes: [dmListQuery()],
    done: t.retracted,
    failed: t.failed,
    onDone: (_answer, messageId, cache) =>
      changeNewestPage(cache, id, (page) => page && pageWithout(page, messageId)),
    onDoneHere: (_answer, messageId) => onRetracted(messageId),
  })

  return async ({ id: messageId, content, createdAt, fromMe }: DmMessage): Promise<void> => {
    if (!fromMe) return
    const leftMs = DM_RETRACT_WINDOW_MS - (Date.now() - Date.parse(createdAt))
    if (leftMs < 0) return show(t.tooLate)
    const answer = await ask(t.title(Math.floor(leftMs / 1_000)), {
      message: cutText(content, QUOTE_MAX_LENGTH),
      buttons: { retract: t.retract, cancel: t.cancel },
      destructive: "retract",
    })
    if (answer === "retract") retraction.run(messageId)
  }
}
