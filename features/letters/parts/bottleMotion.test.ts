/*
 * Checks when the bottle clip plays: a background loop needs a wide web window, a played moment
 * runs on a compact phone too, and reduced motion stops it.
 */
import { bottleMotionUsesVideo } from "./bottleMotion"

test.each([
  ["web", "ambient", false, false, true],
  ["web", "ambient", true, false, false],
  ["android", "ambient", false, false, false],
  ["android", "action", true, false, true],
  ["web", "action", false, true, false],
] as const)(
  "%s, %s, compact %s, reduced motion %s: the clip plays: %s",
  (platform, playback, compact, reducedMotion, plays) =>
    expect(bottleMotionUsesVideo({ platform, playback, compact, reducedMotion })).toBe(plays),
)
