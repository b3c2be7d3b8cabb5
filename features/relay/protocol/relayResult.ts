import * as v from "valibot"
import { looseFlag, looseText, orUndefined, readableList } from "@/core/queries/recordFields"
import { RelayCandidateSchema } from "../relayCandidate"

export type RelayCandidate = v.InferOutput<typeof RelayCandidateSchema>

const optionalPart = <Entries extends v.ObjectEntries>(entries: Entries) => orUndefined(v.object(entries))

export const ContextRelayResultSchema = v.object({
  mode: looseText,
  /** Without an id no candidate can be opened. */
  relay: optionalPart({ id: looseText }),
  privacy: v.object({ visibleToPeers: v.boolean() }),
  item: v.object({
    id: looseText,
    title: looseText,
    startsAt: looseText,
    canonicalUrl: looseText,
    meta: optionalPart({ bridgeRoles: readableList(v.object({ role: v.string() })) }),
  }),
  candidates: v.fallback(readableList(RelayCandidateSchema), []),
  /** How many would match: a number or a range. */
  candidateSummary: optionalPart({ available: looseFlag, band: v.union([v.string(), v.number()]) }),
  /** Whether members with a fitting history were asked in private. */
  recallSummary: optionalPart({ prompted: looseFlag, status: looseText }),
  handoff: optionalPart({ returnUrl: looseText, receipt: optionalPart({ token: looseText }) }),
})

export type ContextRelayResult = v.InferOutput<typeof ContextRelayResultSchema>

export type RelayStanding = "preview" | "active" | "paused"

/** Follows the answer, not the request: a preview of a published intent is answered as active. */
export function standingOf({ mode, privacy }: ContextRelayResult): RelayStanding {
  if (mode === "pause") return "paused"
  return privacy.visibleToPeers ? "active" : "preview"
}
