/*
 * Decides whether the glow bottle opens. resolveGlowReadiness merges the finished tests of service
 * and device, finds the baseline tests still missing, and lets statusOf weigh that gap against the
 * state of the read.
 */
import { GLOW_BASELINE_COUNT, GLOW_BASELINE_TESTS, type GlowBaselineTest } from "./glowBaselineTests"
import { mergePortraitDims } from "./portraitDims"

/** How the read of the member's record stands. */
export type GlowRemoteState = "loading" | "signed-out" | "error" | "success"

export type GlowReadiness = {
  status: "signed-out" | "eligible" | "loading" | "error" | "locked"
  /**
   * Holds every merged id, including tests outside the baseline.
   */
  doneIds: string[]
  baselineDoneCount: number
  missingTests: GlowBaselineTest[]
}

type GlowSources = {
  remoteState: GlowRemoteState
  remoteDims?: readonly unknown[]
  localDims?: readonly unknown[]
}

function statusOf(remoteState: GlowRemoteState, isComplete: boolean): GlowReadiness["status"] {
  // Comes first, so that a signed-out member isn't eligible even with all baseline tests on the
  // device.
  if (remoteState === "signed-out") return remoteState
  // What the device knows is enough: a slow or failed read keeps nobody out.
  if (isComplete) return "eligible"
  // "locked" needs a successful read: until then, a missing test may still turn up in the record.
  return remoteState === "loading" || remoteState === "error" ? remoteState : "locked"
}

export function resolveGlowReadiness({ remoteState, remoteDims, localDims }: GlowSources): GlowReadiness {
  const doneIds = mergePortraitDims(remoteDims, localDims)
  const missingTests = GLOW_BASELINE_TESTS.filter(({ id }) => !doneIds.includes(id))
  return {
    status: statusOf(remoteState, missingTests.length === 0),
    doneIds,
    baselineDoneCount: GLOW_BASELINE_COUNT - missingTests.length,
    missingTests,
  }
}
