/*
 * Offers a member the items they can start a relay for, and previews, activates or pauses their
 * search for one of them. A POST goes through three stages: checks, the change to the intent, and
 * the answer. The refusals come before the change, so a refused request publishes nothing. The
 * answer is read after it, so that someone who activates sees candidates at once and someone who
 * pauses stops seeing them.
 */
import * as v from "valibot"
import { MATRIX_EVENT_COMPANION_SAFETY_POLICY_VERSION } from "@/core/api/contractVersions"
import { RELAY_SOURCES } from "@/core/relaySources"
import { RELAY_CONTRACTS, RELAY_MODES, relayGoalOf } from "@/features/relay/protocol/contracts"
import type { ContextRelayResult } from "@/features/relay/protocol/relayResult"
import { memberRouter, readBody, refusal } from "../../http/context"
import { GALA_RELAY_ITEM } from "../gala/relayItem"
import { ticketOf } from "../gala/tickets"
import { findIntent, isActive, relayRecord } from "./intents"
import { findRelayItem, relayOptions } from "./items"
import { countedIntents, matchingMembers } from "./matching"
import { publishIntent } from "./publishIntent"
import { NO_RECALL, recallSummaryOf, sendRecalls } from "./recalls"
import { receiptToken } from "./receipts"

/**
 * Cuts only the list of people; the count in the summary stays whole.
 */
const CANDIDATES_LIMIT = 5

const SourceSchema = v.picklist(RELAY_SOURCES)

/**
 * The safety confirmation is left unchecked here, so that a missing or malformed one gets its own
 * error later, and only where it is needed.
 */
const RequestSchema = v.object({
  source: SourceSchema,
  kind: v.string(),
  itemId: v.string(),
  intent: v.string(),
  goal: v.string(),
  mode: v.picklist(RELAY_MODES),
  handoff: v.optional(
    v.object({ id: v.string(), entity: v.string(), intent: v.string(), returnUrl: v.string() }),
  ),
  safetyConfirmation: v.optional(v.unknown()),
})

/**
 * Literals make any other policy version, or an age18 of false, count as no confirmation.
 */
const SafetyConfirmationSchema = v.object({
  policyVersion: v.literal(MATRIX_EVENT_COMPANION_SAFETY_POLICY_VERSION),
  age18: v.literal(true),
})

/** The request's goal, once it is known to keep its source's contract. */
function requireContract({
  source,
  kind,
  intent,
  itemId,
  handoff,
  ...given
}: v.InferOutput<typeof RequestSchema>) {
  const contract = RELAY_CONTRACTS[source]
  const goal = relayGoalOf(source, given.goal)
  if (!goal || kind !== contract.kind || intent !== contract.intent) {
    throw refusal(400, "这条接力的来源与目的不符", { error: "relay_contract_invalid" })
  }
  // A course needs a handoff that names the same item and goal; an activity must come without one.
  // A missing handoff already differs from itemId in the first comparison, so handoff.intent is
  // never read from undefined.
  if (source === "vexo" ? handoff?.entity !== itemId || handoff.intent !== goal : handoff) {
    throw refusal(400, "这条接力不属于这门课或这个目的", { error: "handoff_invalid" })
  }
  return goal
}

export const relayEndpoints = memberRouter()

relayEndpoints.get("/api/context-relay", (c) => {
  const source = c.req.query("source")
  if (!v.is(SourceSchema, source)) throw refusal(400, "不认识这个来源")
  return c.json({ ok: true, options: relayOptions(c.var.community, c.var.member.id, source) })
})

relayEndpoints.post("/api/context-relay", async (c) => {
  const { community, member } = c.var
  const request = await readBody(c, RequestSchema)
  const { source, mode } = request
  const goal = requireContract(request)
  const item = findRelayItem(community, source, request.itemId)
  if (!item) throw refusal(404, "这条线索不存在或已结束", { error: "item_not_found" })
  // Holds for previews and pauses too, not just for activation.
  if (!item.isVerified)
    throw refusal(409, "这场活动还没完成核验", { error: "activity_companion_not_verified" })
  if (item === GALA_RELAY_ITEM && !ticketOf(community, member.id))
    throw refusal(403, "先点亮自己的名字", { error: "gala_ticket_required" })

  // The id comes from the item found, as the request's may differ in case. A missing start becomes
  // an empty text, which parses to NaN, and NaN is not greater than now, so it counts as not to
  // come.
  const { itemId, title, startsAt = "", endsAt } = item
  const handoff = request.handoff && { id: request.handoff.id, returnUrl: request.handoff.returnUrl }
  if (mode === "activate") {
    if (source === "tolva" && !v.is(SafetyConfirmationSchema, request.safetyConfirmation)) {
      throw refusal(400, "请先确认已满 18 周岁", { error: "adult_safety_confirmation_required" })
    }
    publishIntent(community, { memberId: member.id, source, itemId, title, goal, handoff, endsAt })
  }
  // Looked up after publishing, so a first activation finds its new intent. Pausing without an
  // intent changes nothing and answers with an empty relay id.
  const intent = findIntent(community, member.id, itemId, goal)
  if (intent && mode === "pause") intent.isPaused = true

  // Must follow the pause above, or the answer would still show candidates to somebody who has
  // just paused.
  const isVisible = !!intent && isActive(community, intent)
  // Leaves out hidden and blocked members, whom the count below includes. If the only counterpart
  // is in hiding, the candidates are empty and the band is 1.
  const matching = matchingMembers(community, member.id, itemId, goal)
  // A figure that fell as somebody went into hiding would tell that they were searching.
  const count = countedIntents(community, member.id, itemId, goal).length
  // Only activation may send notices; the other modes report what was sent before. Either is
  // called only for a visible search without a match.
  const recall = mode === "activate" ? sendRecalls : recallSummaryOf
  // Invitations name the start.
  const isToCome = Date.parse(startsAt) > community.clock.now()
  // The state is "active" for a visible search, whatever the mode; otherwise it is the mode
  // itself, such as "pause".
  const receipt = { token: receiptToken(handoff?.id, isVisible ? "active" : mode) }
  return c.json({
    ok: true,
    mode,
    relay: intent ? relayRecord(community, intent) : { id: "" },
    privacy: { visibleToPeers: isVisible },
    item: { id: itemId, title, startsAt: isToCome ? startsAt : "", canonicalUrl: item.url ?? "" },
    // Whoever stays unseen learns how many there are, never who.
    candidates: isVisible ? matching.slice(0, CANDIDATES_LIMIT) : [],
    candidateSummary: { available: count > 0, band: count },
    recallSummary: isVisible && matching.length === 0 ? recall(community, intent) : NO_RECALL,
    handoff: handoff && { returnUrl: handoff.returnUrl, receipt },
  } satisfies ContextRelayResult & { ok: true })
})
