// The public page's requests. They go past `api`: each is sent once, and no refusal ends a session. None rejects.
import type * as v from "valibot"
import { requestDirectly } from "@/core/api/directRequest"
import { readRecord } from "@/core/json"
import { getRecipientAnonId } from "@/core/probe/recipientAnonId"
import { holdIdentity } from "@/core/session/session"
import {
  degradedToken,
  EchoReplySchema,
  getRelation,
  MintReplySchema,
  type ProbeLink,
  type ProbeRecord,
  type ProbeRelation,
  pageProbeId,
  ResolvedProbeSchema,
  SAMPLE_PROBE,
  SharedAnswerReplySchema,
  senderChoiceOf,
} from "./sharedProbe"

const TIME_LIMIT_MS = 12_000

/** A POST when there is a body. Undefined for every kind of failure. */
async function liveFetch<Reply>(path: string, schema: v.GenericSchema<unknown, Reply>, body?: object) {
  const { token } = holdIdentity()
  const answer = await requestDirectly(path, {
    method: body ? "POST" : "GET",
    headers: token ? { Authorization: `Bearer ${token}` } : {},
    body,
    timeLimitMs: TIME_LIMIT_MS,
  }).catch(() => undefined)
  return answer?.response.ok && answer.reply.ok ? readRecord(schema, answer.reply) : undefined
}

/** When the service gives none, a link that names a question gets null, and only one that names none the sample. */
export async function getProbe(link: ProbeLink): Promise<ProbeRecord | null> {
  const query = link.token
    ? `t=${encodeURIComponent(link.token)}`
    : `probeId=${encodeURIComponent(pageProbeId(link))}`
  const probe = await liveFetch(`/api/probe/resolve?${query}`, ResolvedProbeSchema)
  return probe ?? (link.token || link.probeId ? null : SAMPLE_PROBE)
}

export type ProbeAnswerResult = { relation: ProbeRelation; isRecorded: boolean }

/** Answering is the visitor's consent that the sender sees the answer; the page says so beforehand. */
export async function recordAnswer(
  probe: ProbeRecord,
  choiceIdx: number,
  link: ProbeLink,
): Promise<ProbeAnswerResult> {
  const t = probe.isLive && (link.token || degradedToken(probe.probeId, link.senderUid))
  const body = t && { t, choiceIdx, recipientAnonId: getRecipientAnonId(), consentReveal: true }
  const reply = body ? await liveFetch("/api/probe/answer", SharedAnswerReplySchema, body) : undefined
  const relation =
    reply && reply.relation !== "unknown"
      ? reply.relation
      : getRelation(probe.options[choiceIdx], senderChoiceOf(probe, link))
  return { relation, isRecorded: !!reply }
}

/** "cohort" only on the service's word that members stand on that side. */
export type SameSideEcho = "cohort" | "thin"

export async function getSameSideEcho({ probeId, isLive }: ProbeRecord, side: number): Promise<SameSideEcho> {
  if (!isLive) return "thin"
  const reply = await liveFetch(
    `/api/probe/echo?probeId=${encodeURIComponent(probeId)}&side=${side}`,
    EchoReplySchema,
  )
  return reply?.status === "cohort" ? "cohort" : "thin"
}

/** Whether the service has made the card. */
export async function mintOwnCard(
  { probeId, isLive }: ProbeRecord,
  choiceIdx: number,
  reason: string,
): Promise<boolean> {
  const body = { probeId, choiceIdx, reason: reason.trim() || undefined }
  return isLive && !!(await liveFetch("/api/probe/mint", MintReplySchema, body))
}
