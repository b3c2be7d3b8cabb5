import { useMutation } from "@tanstack/react-query"
import { useEffect, useRef } from "react"
import * as v from "valibot"
import { postAction } from "@/core/api/actions"
import { apiPath } from "@/core/apiPath"
import { cutText } from "@/core/cutText"
import { failureText } from "@/core/failureText"
import { dmListQuery } from "@/core/queries/dmList"
import { type HeldIdentity, holdIdentity } from "@/core/session/session"
import { createRequestIds } from "@/core/writes/clientRequestId"
import { queryClient } from "@/shell/queryClient"
import { ask } from "@/ui/dialogs"
import { useToast } from "@/ui/ToastProvider"
import { useOwnTexts } from "@/ui/texts/locale"
import { pageWithout, pageWithSent } from "./messageHistory"
import { type DmMessage, type DmMessagePage, DmMessageSchema, dmMessagesQuery } from "./thread"
import { keepUnsentWords } from "./unsentWords"

/** How long a message can be taken back. */
const DM_RETRACT_WINDOW_MS = 60_000

const QUOTE_MAX_LENGTH = 60

export const refetchDmList = () => queryClient.invalidateQueries({ queryKey: dmListQuery().queryKey })

/**
 * Changes the newest page of a conversation. A fetch under way would bring it back as it was, so it is ended; what
 * it was to bring is then asked for anew.
 */
async function changeNewestPage(
  id: string,
  held: HeldIdentity,
  change: (page: DmMessagePage | undefined) => DmMessagePage | undefined,
): Promise<void> {
  const { queryKey } = dmMessagesQuery(id)
  const isIncomplete = !queryClient.getQueryData(queryKey) || queryClient.isFetching({ queryKey }) > 0
  await queryClient.cancelQueries({ queryKey })
  if (!held.isCurrent()) return
  queryClient.setQueryData(queryKey, change)
  if (isIncomplete) queryClient.invalidateQueries({ queryKey })
  refetchDmList()
}

const SentSchema = v.object({ message: DmMessageSchema })

const postMessage = async (id: string, message: { content: string; clientRequestId: string }) =>
  v.parse(SentSchema, await postAction(apiPath`/api/dm/${id}/messages`, message))

const postRetraction = (id: string, messageId: string) =>
  postAction(apiPath`/api/dm/${id}/messages/${messageId}/retract`)

/** Shared by all visits: words sent again after their thread was left are still the same message. */
const clientRequestId = createRequestIds()
let sentSoFar = 0

/** Sends a text; `onSent` hears which one arrived. One that fails after its thread was left is kept for it. */
export function useSendMessage(id: string, onSent: (content: string) => void) {
  const t = useOwnTexts({ failed: ["发送失败 · 稍后再试", "Send failed · try again later"] })
  const { show } = useToast()
  const isLeft = useRef(false)
  useEffect(() => {
    isLeft.current = false
    return () => {
      isLeft.current = true
    }
  }, [])

  return useMutation({
    mutationFn: (content: string) => {
      const key = ["dm-message", holdIdentity().userId ?? "", id, String(sentSoFar), content]
      return postMessage(id, { content, clientRequestId: clientRequestId(key) })
    },
    onMutate: holdIdentity,
    async onSuccess({ message }, content, held) {
      if (!held.isCurrent()) return
      sentSoFar += 1
      onSent(content)
      await changeNewestPage(id, held, (page) => pageWithSent(page, message))
    },
    onError(error, content, held) {
      if (!held?.isCurrent()) return
      if (isLeft.current) keepUnsentWords(id, content)
      show(failureText(error, t.failed))
    },
  })
}

const RETRACT_TEXTS = {
  tooLate: ["超过 60 秒，不能撤回了", "The 60-second retract window has closed"],
  title: ["撤回这条？({s}s 内)", "Retract this message? ({s}s left)"],
  retract: ["撤回", "Retract"],
  cancel: ["取消", "Cancel"],
  retracted: ["已撤回", "Message retracted"],
  failed: ["没撤回成功 · 稍后再试", "Could not retract · try again later"],
} as const

/** Takes a message of the member's own back from both threads, after asking. */
export function useRetractMessage(id: string, onRetracted: (messageId: string) => void) {
  const t = useOwnTexts(RETRACT_TEXTS)
  const { show } = useToast()

  const { mutate } = useMutation({
    mutationFn: (messageId: string) => postRetraction(id, messageId),
    onMutate: holdIdentity,
    async onSuccess(_answer, messageId, held) {
      if (!held.isCurrent()) return
      onRetracted(messageId)
      show(t.retracted)
      await changeNewestPage(id, held, (page) => page && pageWithout(page, messageId))
    },
    onError(error, _messageId, held) {
      if (held?.isCurrent()) show(failureText(error, t.failed))
    },
  })

  return async ({ id: messageId, content, createdAt, fromMe }: DmMessage): Promise<void> => {
    if (!fromMe) return
    const leftMs = DM_RETRACT_WINDOW_MS - (Date.now() - Date.parse(createdAt))
    if (leftMs < 0) return show(t.tooLate)
    const answer = await ask(t.title.replace("{s}", String(Math.floor(leftMs / 1_000))), {
      message: cutText(content, QUOTE_MAX_LENGTH),
      buttons: { retract: t.retract, cancel: t.cancel },
      destructive: "retract",
    })
    if (answer === "retract") mutate(messageId)
  }
}
