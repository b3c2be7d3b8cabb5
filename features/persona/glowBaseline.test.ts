/*
 * Checks how the two lists of finished tests are merged, and which status and gaps follow from
 * them for the glow bottle.
 */
import { type GlowRemoteState, resolveGlowReadiness } from "./glowBaseline"
import { GLOW_BASELINE_TEST_IDS } from "./glowBaselineTests"
import { mergePortraitDims } from "./portraitDims"

test("merges the device's tests before the service's, trimmed and each once", () => {
  // The service's list is the first argument, yet "trust" from the device leads. The empty string
  // and the number 7 are dropped.
  expect(mergePortraitDims(["social", "", "hustle", 7], ["trust", " social "])).toEqual([
    "trust",
    "social",
    "hustle",
  ])
  expect(mergePortraitDims()).toEqual([])
})

const ALL = GLOW_BASELINE_TEST_IDS
/**
 * Everything but "social", so exactly one baseline test is missing.
 */
const FOUR = ALL.slice(1)

test.each<[GlowRemoteState, string[], string]>([
  ["signed-out", ALL, "signed-out"],
  ["error", ALL, "eligible"],
  ["loading", ALL, "eligible"],
  ["loading", FOUR, "loading"],
  ["error", FOUR, "error"],
  ["success", FOUR, "locked"],
])("with the read %s and %j on the device, the glow bottle is %s", (remoteState, localDims, status) => {
  expect(resolveGlowReadiness({ remoteState, localDims }).status).toBe(status)
})

test("names the missing baseline tests in their own order", () => {
  // "hustle" is no baseline test and doesn't count, which leaves two done.
  const readiness = resolveGlowReadiness({ remoteState: "success", remoteDims: ["love", "hustle", "social"] })
  expect(readiness.baselineDoneCount).toBe(2)
  expect(readiness.missingTests.map(({ id }) => id)).toEqual(["decide", "trust", "battery"])
})
