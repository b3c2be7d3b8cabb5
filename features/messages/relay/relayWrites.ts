/*
 * Posts what members do with a relay case and writes the outcome into the cached thread records.
 * The cards send through the two post functions and hand the parsed answer to the patch, all for
 * the same conversation and case.
 */
import type { QueryClient } from "@tanstack/react-query"
import * as v from "valibot"
import { postAction } from "@/core/api/actions"
import { apiPath } from "@/core/apiPath"
import { orNull } from "@/core/queries/recordFields"
import {
  BrinnContinuationSchema,
  type DmThreadMeta,
  everyDmMeta,
  WechatHandoffStateSchema,
} from "../dm/thread"

const HandoffAnswerSchema = v.object({ handoff: orNull(WechatHandoffStateSchema) })
const ContinuationAnswerSchema = v.object({
  continuation: orNull(BrinnContinuationSchema),
})

/** One relay case of one conversation. */
export type RelayCase = { conversationId: string; relayCaseId: string }

/**
 * An answer of the wrong shape throws in the parse, so the caller sees it as a failed write.
 */
export const postHandoff = async (
  { conversationId, relayCaseId }: RelayCase,
  action: "offered" | "consented",
) =>
  v.parse(
    HandoffAnswerSchema,
    await postAction(apiPath`/api/dm/${conversationId}/wechat-handoff`, { relayCaseId, action }),
  ).handoff

export const postContinuation = async (
  { conversationId, relayCaseId }: RelayCase,
  report: { action: "shown" | "opened" | "joined"; communityItemId: string },
) =>
  v.parse(
    ContinuationAnswerSchema,
    await postAction(apiPath`/api/dm/${conversationId}/brinn-continuation`, { ...report, relayCaseId }),
  ).continuation

/** Changes every cached record that describes the case: it may be there as the active one and under its own id. */
export function patchRelayCase(
  cache: QueryClient,
  { conversationId, relayCaseId }: RelayCase,
  change: (record: DmThreadMeta) => Partial<DmThreadMeta>,
): void {
  // Returning undefined leaves an entry untouched, so records of other cases in the conversation
  // stay as they are. The change is merged one level deep: a nested state is replaced whole.
  cache.setQueriesData<DmThreadMeta>(everyDmMeta(conversationId), (record) =>
    record?.origin?.relayCaseId === relayCaseId ? { ...record, ...change(record) } : undefined,
  )
}
