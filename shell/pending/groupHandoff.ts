/*
 * Takes a group's question from the parameters of a chat link and holds it for at most half an
 * hour. The same schema checks fresh parameters and the stored record, and
 * `groupHandoffChatParams` writes an accepted intent back under the names that the reader expects.
 */
import * as v from "valibot"
import { readRecord } from "@/core/json"
import { parseUrl } from "@/core/parseUrl"
import { settings } from "@/core/settings"
import { MINUTE_MS } from "@/core/shanghaiTime"
import { KEYS } from "@/core/stores/keys"
import { firstText, type Parameters, publicText } from "../links/address"
import { createPendingStore, HALF_HOUR_MS } from "./createPendingStore"

const SOURCE = "rureza-zevuver"
const UUID_V4 = /^[0-9a-f]{8}-[0-9a-f]{4}-4[0-9a-f]{3}-[89ab][0-9a-f]{3}-[0-9a-f]{12}$/i

const ORIGIN = settings.sisterOrigins[SOURCE]

/**
 * The id is compared as plain text, so one that differs only in case fails here, although
 * `UUID_V4` takes both cases.
 */
function isPageOfHandoff(address: string, handoffId: string): boolean {
  const url = parseUrl(address)
  if (url?.origin !== ORIGIN || !/^\/space\/?$/.test(url.pathname)) return false
  return url.searchParams.get("handoff") === handoffId
}

/**
 * Normalising can lengthen a text, so it comes before the cut to 160, and the minimum counts what
 * is left: "ＡＳＲ" becomes "ASR", and " a " is too short. The return address is checked as it came
 * and only then rebuilt; the rebuilt one passes the check again when the store reads it.
 */
const GroupHandoffSchema = v.pipe(
  v.object({
    source: v.literal(SOURCE),
    handoffId: v.pipe(v.string(), v.regex(UUID_V4)),
    query: v.pipe(
      v.string(),
      v.transform((query) => publicText(query.normalize("NFKC"), 160)),
      v.minLength(2),
    ),
    returnUrl: v.string(),
  }),
  v.check(({ returnUrl, handoffId }) => isPageOfHandoff(returnUrl, handoffId)),
  // Whatever else the address carries stays behind.
  v.transform((handoff) => ({ ...handoff, returnUrl: `${ORIGIN}/space/?handoff=${handoff.handoffId}` })),
)

/** A question that a group of another product hands over to the assistant. */
export type GroupHandoffIntent = v.InferOutput<typeof GroupHandoffSchema>

const pending = createPendingStore({
  key: KEYS.pendingGroupHandoff,
  read: (record) => readRecord(GroupHandoffSchema, record),
  timeField: "capturedAt",
  maxAgeMs: HALF_HOUR_MS,
  maxAheadMs: MINUTE_MS,
})

export const storePendingGroupHandoff = pending.put
export const consumePendingGroupHandoff = pending.take

export const groupHandoffIntentFromParams = (parameters: Parameters): GroupHandoffIntent | null =>
  readRecord(GroupHandoffSchema, {
    source: firstText(parameters.matrixSource),
    handoffId: firstText(parameters.matrixHandoff),
    query: firstText(parameters.seed),
    returnUrl: firstText(parameters.matrixReturn),
  }) ?? null

/**
 * The request id follows from the handoff's id, so the same handoff gives the same request id each
 * time.
 */
export const groupHandoffChatParams = ({ source, handoffId, query, returnUrl }: GroupHandoffIntent) => ({
  seed: query,
  requestId: `group-handoff-${handoffId}`,
  matrixSource: source,
  matrixHandoff: handoffId,
  matrixReturn: returnUrl,
})
