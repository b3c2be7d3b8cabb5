/*
 * Holds the rules for answering a recall, free of network and interface: the request body, whether
 * a view is reported, and the payload after an answer. The service's reply is combined with the
 * member's own action, and the result replaces the notice's open state.
 */
import type { InboxNotice } from "@/core/queries/inbox"
import { RELAY_SOURCES } from "@/core/relaySources"

export const RECALL_PATH = "/api/context-relay/recall/respond"

export type RecallPayload = Readonly<Record<string, unknown>>
export type RecallAction = "confirm" | "decline"
type RecallDecision = "confirmed" | "declined" | "confirming"
/**
 * Both fields are unknown because they come from the service, and are only ever compared with
 * fixed words.
 */
type RecallAnswer = { decision?: unknown; status?: unknown }

export const buildContextRelayRecallBody = (notificationId: string, action: RecallAction | "viewed") => ({
  notificationId,
  action,
})

export const shouldReportContextRelayRecallViewed = ({
  kind,
  payload,
}: Pick<InboxNotice, "kind" | "payload">) => kind === "context_relay_recall" && payload?.actionable === true

function decisionOf(action: RecallAction, { decision, status }: RecallAnswer): RecallDecision {
  // A decline holds whatever the reply says, and a reply of declined also overrules a
  // confirmation.
  if (action !== "confirm" || decision === "declined") return "declined"
  // Both words are needed: confirmed with a status of "queued" is still confirming.
  return decision === "confirmed" && status === "waiting" ? "confirmed" : "confirming"
}

/** What an answer changes in the notice's payload. Until the service has settled it, it can be confirmed again. */
export function applyContextRelayRecallDecision(
  { source, itemId, suggestedGoal }: RecallPayload,
  action: RecallAction,
  answer: RecallAnswer,
) {
  // The result is built from checked fields and does not spread the old payload, so other fields
  // and an unknown source are left out.
  const recallDecision = decisionOf(action, answer)
  return {
    ...(RELAY_SOURCES.some((known) => known === source) && { source }),
    ...(typeof itemId === "string" && { itemId }),
    ...(typeof suggestedGoal === "string" && { suggestedGoal }),
    recallDecision,
    actionable: recallDecision === "confirming",
  }
}
