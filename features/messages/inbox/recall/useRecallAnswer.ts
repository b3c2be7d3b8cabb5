/*
 * Sends the member's answer to a recall and brings the inbox in line with the outcome. The reply
 * is checked and turned into a payload patch, which is then written to the cached notice. The same
 * patch selects the message shown, and a failure refetches the inbox.
 */
import * as v from "valibot"
import { postAction } from "@/core/api/actions"
import { readRecord } from "@/core/json"
import type { InboxNotice } from "@/core/queries/inbox"
import { refetchInbox } from "@/core/queries/inboxChanges"
import { looseText } from "@/core/queries/recordFields"
import { backendMsg } from "@/ui/texts/backendMsg"
import { useLocale, useOwnTexts } from "@/ui/texts/locale"
import { useWrite } from "@/ui/useWrite"
import { showAsAnswered } from "../inboxRecords"
import {
  applyContextRelayRecallDecision,
  buildContextRelayRecallBody,
  RECALL_PATH,
  type RecallAction,
} from "./recallAnswer"

/**
 * The keys under `done` are the possible decisions and those under `failed` the actions, as both
 * are looked up by value below.
 */
const TEXTS = {
  done: {
    declined: ["已停止这次提醒", "This reminder has stopped"],
    confirmed: ["已开启 · 等待互选", "Search opened · waiting for mutual interest"],
    confirming: ["仍在确认中 · 稍后可以重试", "Still confirming · try again shortly"],
  },
  failed: {
    confirm: ["确认没有完成 · 请再试一次", "Confirmation did not complete · try again"],
    decline: ["暂时没停下来 · 请重试", "Could not stop the reminder · try again"],
  },
} as const

/**
 * Only a reply with `ok: true` fits, and decision and status are judged later by the recall rules.
 */
const AnswerSchema = v.object({ ok: v.literal(true), decision: looseText, status: looseText })

async function postAnswer({ id, payload }: InboxNotice, action: RecallAction) {
  const answer = readRecord(
    AnswerSchema,
    await postAction(RECALL_PATH, buildContextRelayRecallBody(id, action)),
  )
  // Throwing turns an unreadable reply into a failed write. Otherwise the notice would be marked
  // as answered on no evidence.
  if (!answer) throw new Error("recall response failed")
  return applyContextRelayRecallDecision(payload ?? {}, action, answer)
}

export function useRecallAnswer(notice: InboxNotice) {
  const t = useOwnTexts(TEXTS)
  const [language] = useLocale()
  return useWrite({
    send: (action: RecallAction) => postAnswer(notice, action),
    // The patch is built from the payload that the notice had when it was sent, not from the
    // cache.
    onDone: (patch, _action, cache) => showAsAnswered(cache, notice.id, patch),
    // The service may have taken it all the same.
    onFailed: (_error, _action, cache) => refetchInbox(cache),
    done: ({ recallDecision }) => t.done[recallDecision],
    failed: (error, action) => backendMsg(error, t.failed[action], language),
  })
}
