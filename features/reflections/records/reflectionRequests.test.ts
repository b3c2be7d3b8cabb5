/*
 * Feeds canned answers through `fakeService` to the request functions and checks what comes back
 * or how they fail. Most cases change one detail of an otherwise good answer, so a rejection
 * points at the rule for that detail. The rest cover values at their limits, a save compared with
 * what was sent, revisions refused before a request, and the elapsed-time buckets.
 */
import { fakeService } from "@/testing/fakeService"
import { BARE, samplePending, sampleReflection, WALK } from "@/testing/sampleReflections"
import { reflectionElapsedBucket } from "./questions"
import {
  deleteExplorationReflection,
  getExplorationReflections,
  getPendingExplorationReflections,
  getSavedExplorationReflections,
  saveExplorationReflection,
} from "./reflectionRequests"

const INVALID = "invalid exploration reflection response"
const answer = (fields: object) =>
  fakeService.answer({ "/api/exploration-reflection*": { ok: true, ...fields } })
/**
 * Each item gets its own `sourceId`, so a long list can fail for its length but not for a repeated
 * source.
 */
const many = (length: number) =>
  Array.from({ length }, (_, index) => samplePending({ sourceId: `deed-${index}` }))

test.each<[string, object]>([
  ["another revision than the answer's", { revision: 4 }],
  ["another source", { sourceId: "swim" }],
  ["a note of 281", { reflectionText: "风".repeat(281) }],
  ["a missing field", { initialElapsedBucket: undefined }],
  ["an unknown answer", { nextStepCode: "quit" }],
  ["half of the answers", { discoveryCode: null }],
  ["a time without milliseconds", { updatedAt: "2027-03-09T08:05:00Z" }],
  ["a time with an offset", { createdAt: "2027-03-09T08:05:00+0800" }],
  ["February 30", { reflectedAt: "2027-02-30T08:05:00.000Z" }],
])("a source's record with %s fails the read", async (_name, changes) => {
  // The answer stands at revision 3, so the first row's record at revision 4 contradicts it.
  answer({ revision: 3, reflections: [sampleReflection(changes)] })
  await expect(getExplorationReflections(WALK)).rejects.toThrow(INVALID)
})

test("a bare completion is a deed's alone, and no reflection", async () => {
  // 280 characters is the longest note that passes; the table above has 281 failing.
  const bare = sampleReflection({ ...BARE, reflectionText: "风".repeat(280) })
  answer({ revision: 3, reflections: [bare] })
  expect(await getExplorationReflections(WALK)).toEqual({
    revision: 3,
    reflections: [],
    bareCompletion: bare,
  })
  // The saved list leaves a bare completion out instead of failing on it.
  expect((await getSavedExplorationReflections()).reflections).toEqual([])

  answer({ revision: 3, reflections: [{ ...bare, sourceType: "relay" }] })
  await expect(getExplorationReflections({ ...WALK, sourceType: "relay" })).rejects.toThrow(INVALID)
})

test.each([
  ["source", { id: "r2" }],
  ["id", { sourceId: "swim" }],
])("two saved records with one %s fail the list", async (_name, changes) => {
  // Each row changes one of the two keys and leaves the other shared, so both uniqueness rules are
  // tested apart.
  answer({ reflections: [sampleReflection(), sampleReflection(changes)] })
  await expect(getSavedExplorationReflections()).rejects.toThrow(INVALID)
})

const relay = (summary: object) => samplePending({ sourceType: "relay", summary })

test.each([
  ["101 entries", many(101)],
  ["one source twice", [samplePending(), samplePending()]],
  ["a relay without its goal", [samplePending(), relay({ itemId: null, scheduledAt: null })]],
  ["a list for a summary", [samplePending({ summary: [] })]],
])("a pending list with %s fails whole", async (_name, pending) => {
  answer({ pending })
  await expect(getPendingExplorationReflections()).rejects.toThrow("invalid pending")
})

test("a full pending list comes back as it was sent", async () => {
  // 99 deeds and one relay make 100, the most a list may hold. The relay's `goal` is null but
  // present, which passes; the table above leaves the key out.
  const pending = [...many(99), relay({ itemId: null, goal: null, scheduledAt: null })]
  answer({ pending })
  expect((await getPendingExplorationReflections()).pending).toEqual(pending)
})

const INPUT = {
  ...WALK,
  discoveryCode: "liked_more",
  nextStepCode: "repeat",
  reflectionText: "  ",
  visibility: "private",
  elapsedBucket: "lt_10s",
} as const

test("a save counts only where the answer holds what was sent", async () => {
  const saveAnswered = (changes: object) => {
    // The blank note in `INPUT` is sent as null, so the matching answer holds null.
    answer({ replayed: false, reflection: sampleReflection({ reflectionText: null, ...changes }) })
    return saveExplorationReflection(INPUT, 2)
  }
  expect(await saveAnswered({})).toMatchObject({ revision: 3 })
  await expect(saveAnswered({ reflectionText: "" })).rejects.toThrow(INVALID)
  await expect(saveAnswered({ visibility: "named" })).rejects.toThrow(INVALID)

  // `ok` is true here, yet the delete must still fail because `deleted` is false.
  answer({ deleted: false, replayed: false })
  await expect(deleteExplorationReflection(WALK, 3)).rejects.toThrow("reflection was not deleted")
})

test.each([-1, 1.5, 2 ** 31])("nothing is sent on revision %d", async (revision) => {
  await expect(saveExplorationReflection(INPUT, revision)).rejects.toThrow("revision")
  await expect(deleteExplorationReflection(WALK, revision)).rejects.toThrow("revision")
  // The empty request log shows that the revision is checked before anything goes out.
  expect(fakeService.requests()).toEqual([])
})

test("a bucket covers its last second whole", () => {
  // Part seconds are dropped: 20,999 ms still counts as 20 seconds, and 21,000 ms opens the next
  // bucket. A negative time lands in the lowest one.
  expect([-5, 20_999, 21_000, 60_999, 61_000].map(reflectionElapsedBucket)).toEqual([
    "lt_10s",
    "10_20s",
    "21_35s",
    "36_60s",
    "gt_60s",
  ])
})
