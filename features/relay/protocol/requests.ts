/*
 * Reads the options of a source, sends previews, activations and pauses, and reports opened
 * candidates. Writes enter through sendRelay and go out through askRelay, which adds kind and
 * intent from the source's contract and checks the answer.
 */
import * as v from "valibot"
import { postAction } from "@/core/api/actions"
import { MATRIX_EVENT_COMPANION_SAFETY_POLICY_VERSION } from "@/core/api/contractVersions"
import { readableList } from "@/core/queries/recordFields"
import { readFromService } from "@/core/queries/serverQuery"
import type { RelaySource } from "@/core/relaySources"
import { nextJourneyRequestEnvelope } from "@/core/telemetry/track"
import { sendOrFind } from "@/core/writes/sendOrFind"
import type { CourseRelayHandoff } from "@/shell/links/courseRelay"
import { type ContextRelayOption, ContextRelayOptionSchema } from "../contextRelayOption"
import { RELAY_CONTRACTS, type RelayGoal, type RelayMode } from "./contracts"
import { type ContextRelayResult, ContextRelayResultSchema, standingOf } from "./relayResult"

const OptionsSchema = v.object({ options: readableList(ContextRelayOptionSchema) })

export const readRelayOptions = async (source: RelaySource): Promise<ContextRelayOption[]> =>
  (await readFromService(`/api/context-relay?source=${source}`, OptionsSchema)).options

export type ContextRelayRequest = {
  source: RelaySource
  itemId: string
  goal: RelayGoal
  mode: RelayMode
  handoff?: CourseRelayHandoff
}

const SAFETY_CONFIRMATION = { policyVersion: MATRIX_EVENT_COMPANION_SAFETY_POLICY_VERSION, age18: true }

async function askRelay(request: ContextRelayRequest): Promise<ContextRelayResult> {
  const { source, itemId, goal, mode, handoff } = request
  const { kind, intent } = RELAY_CONTRACTS[source]
  // For anything but a tolva activation the last spread is of false, which adds no key.
  const answer = await postAction("/api/context-relay", {
    source,
    kind,
    itemId,
    intent,
    goal,
    mode,
    handoff,
    ...nextJourneyRequestEnvelope(),
    ...(source === "tolva" && mode === "activate" && { safetyConfirmation: SAFETY_CONFIRMATION }),
  })
  // Throws when the answer does not say whether the member is visible to peers, since standingOf
  // depends on it.
  return v.parse(ContextRelayResultSchema, answer)
}

/** An activation for an event declares that the member is 18 or older: the caller must have asked. */
export async function sendRelay(request: ContextRelayRequest): Promise<ContextRelayResult> {
  const { mode } = request
  if (mode === "preview") return askRelay(request)
  return sendOrFind(
    () => askRelay(request),
    async () => {
      const preview = await askRelay({ ...request, mode: "preview" })
      const isSearching = standingOf(preview) === "active"
      // For a pause, a preview that is not active gives false === false: the pause took effect,
      // and the preview is returned under mode "pause" so that standingOf says "paused". For an
      // activation the same preview gives undefined, meaning not found.
      return isSearching === (mode === "activate") ? { ...preview, mode } : undefined
    },
  )
}

type CandidateOpening = { relayIntentId: string; itemId: string; targetUserId: string; goal: RelayGoal }

/** Not through the outbox: the service should know of it before the invitation that may follow. */
export function reportCandidateOpen(props: CandidateOpening): void {
  // Nobody waits for this report, so its failure is swallowed here instead of becoming an
  // unhandled rejection.
  postAction("/api/track", { events: [{ event: "context_relay_candidate_open", props }] }).catch(() => {})
}
