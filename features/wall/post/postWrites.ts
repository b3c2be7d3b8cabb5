/*
 * Holds the writes of a post's page: following the question, sending an answer and connecting with
 * an answer's author. Each hook hands useWrite a request, the queries to refresh, the words for a
 * failure and the telemetry to record. A new answer goes through sendOrFind together with a lookup
 * of the post, while a connection is first confirmed in a dialog and its response checked before
 * the thread opens.
 */
import { useQueryClient } from "@tanstack/react-query"
import * as v from "valibot"
import { postAction } from "@/core/api/actions"
import { apiPath } from "@/core/apiPath"
import { dmListQuery } from "@/core/queries/dmList"
import { filledText } from "@/core/queries/recordFields"
import { track } from "@/core/telemetry/track"
import { sendOrFind } from "@/core/writes/sendOrFind"
import { ask } from "@/ui/dialogs"
import { openThread } from "@/ui/navigation"
import { type SentForm, useWrite } from "@/ui/useWrite"
import { postAndWall, postQuery, type UndertowPost } from "../record/undertowPost"
import { blockedReason, isForbidden, shortFailure } from "../record/writeFailure"

export const useFollow = ({ id, topic }: UndertowPost) =>
  useWrite({
    send: () => postAction(apiPath`/api/undertow/posts/${id}/follow`),
    refreshes: [postQuery(id)],
    waitsForRefresh: true,
    done: "已追问 · 有过来人答了会通知你",
    failed: () => "稍后再试",
    onDone: () => track("undertow_follow", { topic }),
  })

type NewReply = { body: string; anonymous: boolean; connectable: boolean }

type ReplyOptions = { form: SentForm; onSent: () => void; onFailed: () => void }

export function usePostReply({ id, topic }: UndertowPost, { form, onSent, onFailed }: ReplyOptions) {
  const cache = useQueryClient()

  /** Otherwise its words would wait in the field, below the answer that everybody reads already. */
  async function findReply({ body, anonymous }: NewReply) {
    // With staleTime 0 a copy already in the cache is not accepted, since it could predate the
    // send; with retry off a failed lookup rejects at once. No match gives undefined. connectable
    // is not compared: the reader's own answers are told apart by body and anonymity.
    const { replies } = await cache.fetchQuery({ ...postQuery(id), staleTime: 0, retry: false })
    return replies.find(
      (reply) => reply.viewerIsAuthor && reply.body === body && reply.anonymous === anonymous,
    )
  }

  return useWrite({
    form,
    send: (reply: NewReply) =>
      sendOrFind<unknown>(
        () => postAction(apiPath`/api/undertow/posts/${id}/reply`, reply),
        () => findReply(reply),
      ),
    refreshes: postAndWall(id),
    failed: (error) => blockedReason(error) ?? shortFailure(error, 50, "发送失败"),
    onDone: (_answer, { anonymous, connectable }) =>
      track("undertow_reply", { topic, anon: anonymous, connectable }),
    onDoneHere: onSent,
    onFailed,
  })
}

/**
 * v.parse throws when the response does not fit this shape, so the write fails and no thread is
 * opened without a conversation id.
 */
const ConnectionSchema = v.object({ convId: filledText })

export type Connecting = ReturnType<typeof useConnect>

/** Opens a conversation with the author of an answer, one at a time for the whole post. */
export function useConnect({ topic }: UndertowPost) {
  const write = useWrite({
    send: async (replyId: string) =>
      v.parse(ConnectionSchema, await postAction(apiPath`/api/undertow/replies/${replyId}/connect`)),
    refreshes: [dmListQuery()],
    failed: (error) =>
      isForbidden(error) ? "这位答主暂时没开放连接" : shortFailure(error, 40, "连不上 · 稍后再试"),
    onDone: () => track("undertow_connect", { topic }),
    opensPage: ({ convId }) => openThread({ id: convId, meetupId: null }),
  })

  async function offer(replyId: string): Promise<void> {
    const answer = await ask("想认识这位过来人？", {
      message: "连接后开一段 1:1 —— 双方仍先脱敏，是否露真身各自决定。",
      buttons: { cancel: "再想想", connect: "连答主" },
    })
    // Any other answer ends the offer without a request. run is not awaited, so offer may end
    // before the write does; isRunning is what tells the cards that it still lasts.
    if (answer === "connect") write.run(replyId)
  }

  return { offer, isRunning: write.isRunning }
}
