/*
 * Sends the member's wish to preview, start or pause pre-event matching, and returns the service's
 * checked answer. askRelay makes one request and turns refusals into worded errors;
 * postPreMatchRelay wraps it and, where the answer got lost, asks again with a harmless preview to
 * learn how things stand. What that preview shows decides between returning it as the result and
 * telling the member whether the status is unchanged or unclear.
 */
import { onlineManager } from "@tanstack/react-query"
import * as v from "valibot"
import { MATRIX_EVENT_COMPANION_SAFETY_POLICY_VERSION } from "@/core/api/contractVersions"
import { WordedError } from "@/core/api/errors"
import { UnansweredError } from "@/core/api/timedFetch"
import { GALA_MATRIX_ITEM_ID } from "@/core/gala/entry"
import { filledText, listOrNone, looseText, orNull } from "@/core/queries/recordFields"
import { sendOrFind } from "@/core/writes/sendOrFind"
import { isWithoutAnswer, mayHaveArrived } from "@/core/writes/writeFailures"
import { RelayCandidateSchema } from "@/features/relay/relayCandidate"
import { lookUpTextWith } from "@/ui/texts/locale"
import { GALA_TIME_LIMIT_MS, type GalaAnswer, galaRequest } from "../../request/galaRequest"
import { matchRelayTable } from "./matchRelayTexts"

export const GALA_RELAY_GOAL = "go_together"

const GATEWAY_TIMEOUT = 504

/**
 * Relay, privacy and item may be null, so readers have to cope with an answer that names no relay.
 */
const RelayAnswerSchema = v.object({
  relay: orNull(v.object({ id: filledText, status: looseText, expiresAt: looseText })),
  privacy: orNull(v.object({ visibleToPeers: v.boolean() })),
  item: orNull(v.object({ id: looseText, title: looseText, startsAt: looseText })),
  candidates: listOrNone(RelayCandidateSchema),
})

export type GalaRelayMode = "preview" | "activate" | "pause"
export type GalaRelayAnswer = v.InferOutput<typeof RelayAnswerSchema>
export type GalaRelayCandidate = v.InferOutput<typeof RelayCandidateSchema>

export type GalaRelayInviteContext = {
  relayIntentId: string
  itemId: string
  itemTitle: string
  itemStartsAt: string
  goal: typeof GALA_RELAY_GOAL
}

/**
 * The status is looked at first, so a 401 means an expired session whatever the body says. An
 * error code not listed here gives the general "failed".
 */
function refusalName({ status, body }: GalaAnswer) {
  if (status === 401) return "sessionExpired"
  if (body?.error === "gala_ticket_required") return "needTicket"
  const isUnknown = body?.error === "activity_companion_not_verified" || body?.error === "item_not_found"
  return isUnknown ? "notReady" : "failed"
}

const text = lookUpTextWith(matchRelayTable)

/** Only an activation makes the member visible, and only it says that they are of age. */
async function askRelay(mode: GalaRelayMode): Promise<GalaRelayAnswer> {
  const answer = await galaRequest("/api/context-relay", {
    timeLimitMs: GALA_TIME_LIMIT_MS,
    body: {
      source: "tolva",
      kind: "activity",
      itemId: GALA_MATRIX_ITEM_ID,
      intent: "find_companion",
      goal: GALA_RELAY_GOAL,
      mode,
      ...(mode === "activate" && {
        safetyConfirmation: { policyVersion: MATRIX_EVENT_COMPANION_SAFETY_POLICY_VERSION, age18: true },
      }),
    },
  })
  // Has to come before the check for a refusal, or a lost answer would be worded as one. The flag
  // marks a gateway time-out, which postPreMatchRelay reads as `timedOut`.
  if (isWithoutAnswer(answer.status)) throw new UnansweredError(answer.status === GATEWAY_TIMEOUT)
  // A successful HTTP status is not enough; the body must say ok as well.
  if (!answer.ok || answer.body?.ok !== true)
    throw new WordedError(text(`gala.matchRelay.${refusalName(answer)}`))
  return v.parse(RelayAnswerSchema, answer.body)
}

/**
 * Where only the answer may be missing it looks how the member stands: they may be visible to others by now. "Unchanged"
 * is said only where that is known, and so never after a time-out: the service may still be at work on it.
 */
export async function postPreMatchRelay(mode: GalaRelayMode): Promise<GalaRelayAnswer> {
  // A preview changes nothing, and a call begun offline counts as not having reached the service.
  let isUnchanged = mode === "preview" || !onlineManager.isOnline()
  let isLate = false
  try {
    return await sendOrFind(
      () =>
        askRelay(mode).catch((error) => {
          // Remembered here because the lookup below needs to know how the first request failed.
          isLate = error instanceof UnansweredError && error.timedOut
          throw error
        }),
      async () => {
        const now = await askRelay("preview")
        // Missing privacy counts as not visible. After a lost "pause", visibleToPeers false means
        // that it took effect and the preview is the result; after a lost "activate", the same
        // value means that it has not.
        const isTaken = mode === "preview" || !!now.privacy?.visibleToPeers === (mode === "activate")
        isUnchanged ||= !isTaken && !isLate
        return isTaken ? now : undefined
      },
    )
  } catch (error) {
    // Errors that cannot hide an arrived request, such as a refusal, keep their own words.
    if (!mayHaveArrived(error)) throw error
    throw new WordedError(text(isUnchanged ? "gala.matchRelay.offline" : "gala.matchRelay.unanswered"))
  }
}
