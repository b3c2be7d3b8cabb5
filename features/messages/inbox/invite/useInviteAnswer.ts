import { useMutation } from "@tanstack/react-query"
import { useRef } from "react"
import * as v from "valibot"
import { postAction } from "@/core/api/actions"
import { ApiError } from "@/core/api/errors"
import { apiPath } from "@/core/apiPath"
import { readRecord } from "@/core/json"
import { dmListQuery } from "@/core/queries/dmList"
import { looseText } from "@/core/queries/readableList"
import { holdIdentity } from "@/core/session/session"
import { queryClient } from "@/shell/queryClient"
import { useToast } from "@/ui/ToastProvider"
import { useLocale, useOwnTexts } from "@/ui/texts/locale"
import { backendMsg } from "../backendMsg"
import { refetchInbox } from "../inboxRecords"

export type InviteAnswer = { id: string; action: "accept" | "decline" }

const AnsweredSchema = v.object({ convId: looseText })

const TEXTS = {
  acceptedWithDm: ["已接受 · 开始私聊 →", "Accepted · start a DM →"],
  accepted: ["已接受 · 对方会收到通知", "Accepted · the other person will be notified"],
  declined: ["已婉拒 · 对方会收到通知", "Declined · the other person will be notified"],
  closed: ["这条约见已经不能回应了 · 已刷新", "This meetup can no longer be answered · refreshed"],
  failed: ["回应失败 · 稍后再试", "Could not respond · try again shortly"],
} as const

/** Gives the conversation that an accepted invitation opens. */
async function postAnswer({ id, action }: InviteAnswer): Promise<string | undefined> {
  const answered = await postAction(apiPath`/api/inbox/${id}/respond`, { action })
  return readRecord(AnsweredSchema, answered)?.convId
}

/** Accepts and declines invitations, each once at a time: a second tap can come before its buttons are drawn anew. */
export function useInviteAnswer() {
  const t = useOwnTexts(TEXTS)
  const [language] = useLocale()
  const { show } = useToast()

  const underWay = useRef(new Set<string>())

  const { mutate, isPending, variables } = useMutation({
    mutationFn: postAnswer,
    onSettled: (_convId, _error, { id }) => underWay.current.delete(id),
    onMutate: holdIdentity,
    onSuccess(convId, { action }, held) {
      if (!held.isCurrent()) return
      refetchInbox()
      if (action === "decline") return show(t.declined)
      if (!convId) return show(t.accepted)
      queryClient.invalidateQueries({ queryKey: dmListQuery().queryKey })
      show(t.acceptedWithDm, { ms: 2_600, href: { pathname: "/dm/[id]", params: { id: convId } } })
    },
    onError(error, _answer, held) {
      if (!held?.isCurrent()) return
      // Also after a lost connection: the service may have taken the answer.
      refetchInbox()
      const isClosed = error instanceof ApiError && error.statusCode === 409
      show(isClosed ? t.closed : backendMsg(error, t.failed, language))
    },
  })

  const answer = (given: InviteAnswer): void => {
    if (underWay.current.has(given.id)) return
    underWay.current.add(given.id)
    mutate(given)
  }
  return { answer, answeringId: isPending ? variables.id : undefined }
}
