// Reflections as the service answers them.
const TIME = "2027-03-09T08:05:00.000Z"

/**
 * Both samples below spread this in, so they speak of the same source.
 */
export const WALK = { sourceType: "deed", sourceId: "walk" } as const

/**
 * `changes` comes last and wins: `sampleReflection({ revision: 4 })` differs in that field alone.
 */
export const sampleReflection = (changes: object = {}) => ({
  ...WALK,
  id: "r1",
  revision: 3,
  reflectionText: "风很大",
  visibility: "private",
  promptVersion: "exploration_reflection_v1",
  discoveryCode: "liked_more",
  nextStepCode: "repeat",
  reflectedAt: TIME,
  initialElapsedBucket: "10_20s",
  createdAt: TIME,
  updatedAt: TIME,
  ...changes,
})

/**
 * Meant to be spread or passed as `changes`; text, visibility and revision stay as they are.
 */
export const BARE = {
  promptVersion: null,
  discoveryCode: null,
  nextStepCode: null,
  reflectedAt: null,
  initialElapsedBucket: null,
}

/**
 * The merge is shallow: a `summary` in `changes` replaces the whole object.
 */
export const samplePending = (changes: object = {}) => ({
  ...WALK,
  revision: 3,
  eligibleAt: TIME,
  summary: { title: "夜里走一圈" },
  ...changes,
})
