import { type QueryClient, useQueryClient } from "@tanstack/react-query"
import * as v from "valibot"
import { postAction } from "@/core/api/actions"
import { ApiError } from "@/core/api/errors"
import { apiPath } from "@/core/apiPath"
import { readRecord } from "@/core/json"
import { CHANGED_BY_INVITATION } from "@/core/queries/changedByInvitation"
import { dmListQuery } from "@/core/queries/dmList"
import { inboxQuery } from "@/core/queries/inbox"
import { looseText } from "@/core/queries/recordFields"
import { sendOrFind } from "@/core/writes/sendOrFind"
import { threadHref } from "@/ui/navigation"
import { backendMsg } from "@/ui/texts/backendMsg"
import { useLocale, useOwnTexts } from "@/ui/texts/locale"
import { refreshAll, useWrite } from "@/ui/useWrite"
import { everyDmMeta } from "../../dm/thread"

export type InviteAnswer = { id: string; action: "accept" | "decline" }

const AnsweredSchema = v.object({ convId: looseText, relayCaseId: looseText })

const TEXTS = {
  acceptedWithDm: ["已接受 · 开始私聊 →", "Accepted · start a DM →"],
  accepted: ["已接受 · 对方会收到通知", "Accepted · the other person will be notified"],
  declined: ["已婉拒 · 对方会收到通知", "Declined · the other person will be notified"],
  closed: ["这条约见已经不能回应了 · 已刷新", "This meetup can no longer be answered · refreshed"],
  failed: ["回应失败 · 稍后再试", "Could not respond · try again shortly"],
} as const

/** Gives the conversation that an accepted invitation opens, and its meetup there. */
const postAnswer = async ({ id, action }: InviteAnswer) =>
  readRecord(AnsweredSchema, await postAction(apiPath`/api/inbox/${id}/respond`, { action }))

/** The invitation, where the service has the member's answer to it. */
async function findAnswer(cache: QueryClient, { id, action }: InviteAnswer) {
  const { incoming } = await cache.fetchQuery({ ...inboxQuery(), staleTime: 0, retry: false })
  return incoming.find((invitation) => invitation.id === id && invitation.status === action)
}

const isClosed = (error: unknown) => error instanceof ApiError && error.statusCode === 409

/** Accepts and declines invitations, each once at a time. */
export function useInviteAnswer() {
  const t = useOwnTexts(TEXTS)
  const [language] = useLocale()
  const cache = useQueryClient()
  return useWrite({
    send: (answer: InviteAnswer) =>
      sendOrFind(
        () => postAnswer(answer),
        () => findAnswer(cache, answer),
      ),
    laneOf: ({ id }) => id,
    refreshes: ({ action }) => [...CHANGED_BY_INVITATION, ...(action === "accept" ? [dmListQuery()] : [])],
    // Until the list is fresh the entry still offers both answers.
    waitsForRefresh: true,
    refreshesOnFailure: true,
    done(answered, { action }) {
      if (action === "decline") return t.declined
      if (!answered?.convId) return t.accepted
      const { convId, relayCaseId } = answered
      return { text: t.acceptedWithDm, ms: 2_600, href: threadHref({ id: convId, meetupId: relayCaseId }) }
    },
    onDone(answered) {
      // The two may have had the thread for long: it has a new meetup to show.
      if (answered?.convId) refreshAll(cache, [everyDmMeta(answered.convId)])
    },
    failed: (error) => (isClosed(error) ? t.closed : backendMsg(error, t.failed, language)),
  })
}
