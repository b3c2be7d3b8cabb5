import * as v from "valibot"
import {
  MATRIX_COURSE_RELAY_CONTRACT_VERSION,
  MATRIX_EVENT_COMPANION_SAFETY_POLICY_VERSION,
} from "@/core/api/contractVersions"
import { looseFlag } from "@/core/queries/recordFields"

/** A capability that is missing, or declared under another version, is an error even where it says `enabled`. */
const gate = (version: v.ObjectEntries) =>
  v.fallback(
    v.pipe(
      v.object({ ...version, enabled: looseFlag }),
      v.transform(({ enabled }): GateAnswer => (enabled ? "enabled" : "disabled")),
    ),
    "error",
  )

type GateAnswer = "enabled" | "disabled" | "error"

/** Only an "enabled" gate lets an activation out. Preview and pause never ask. */
export type RelayGateStatus = GateAnswer | "loading"

export const RelayGatesSchema = v.object({
  matrixEventCompanionV1: gate({
    safetyPolicyVersion: v.literal(MATRIX_EVENT_COMPANION_SAFETY_POLICY_VERSION),
  }),
  matrixCourseRelayV1: gate({ contractVersion: v.literal(MATRIX_COURSE_RELAY_CONTRACT_VERSION) }),
})

/** Communities have no gate. */
export const GATE_OF_SOURCE = { tolva: "matrixEventCompanionV1", vexo: "matrixCourseRelayV1" } as const

export type GatedSource = keyof typeof GATE_OF_SOURCE
