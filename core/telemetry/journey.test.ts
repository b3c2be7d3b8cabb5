/*
 * Tests when visits and visitors expire, how long a hand-off or a claim goes along with them, and
 * how paths, stays and origins are reduced to fixed names. Times are passed in as milliseconds and
 * ids come from a counter, so the visit tests need neither clock nor chance.
 */
import { createMemoryStore } from "@/platform/webStorage"
import { rememberJourneyHandoff, rememberUnsignedJourneyClaim } from "./journey"
import { telemetryEntrySource } from "./pageVisit"
import { canonicalTelemetryScreen, dwellBucket } from "./screens"
import { nextTelemetryContext } from "./telemetryContext"

const MINUTE = 60_000
const DAY = 24 * 60 * MINUTE
const TOKEN = `lh1.${"p".repeat(16)}.${"s".repeat(43)}`
const JOURNEY_ID = "0b8f5f48-c0d7-4f27-8f4e-0123456789ab"

function openVisit() {
  const store = createMemoryStore()
  let drawn = 0
  const randomUUID = () => `00000000-0000-4000-8000-${String(++drawn).padStart(12, "0")}`
  const next = (now: number) => nextTelemetryContext({ persistent: store, session: store, now, randomUUID })
  return { store, next }
}

test("a visit ends after half an hour's pause, a visitor after thirty days", () => {
  const { next } = openVisit()
  const first = next(0)
  expect(next(30 * MINUTE)).toEqual({ ...first, eventSeq: 2 })
  // The pause counts from the last event, at 30 minutes, and not from the visit's start; one
  // millisecond past 60 begins a new visit.
  const later = next(60 * MINUTE + 1)
  expect(later).toMatchObject({ visitorId: first.visitorId, eventSeq: 1 })
  expect(later.visitId).not.toBe(first.visitId)
  // A visitor's thirty days count from the first event, so the visits in between don't prolong
  // them.
  expect(next(30 * DAY).visitorId).toBe(first.visitorId)
  expect(next(30 * DAY + 1).visitorId).not.toBe(first.visitorId)
})

test("a hand-off lasts for its visit and outranks a claim, which is given out twice", () => {
  const { store, next } = openVisit()
  expect(rememberJourneyHandoff(store, { token: "lh1.short" }, 0)).toBe(false)
  expect(rememberJourneyHandoff(store, { token: TOKEN }, 0)).toBe(true)
  expect(rememberUnsignedJourneyClaim(store, { journeyId: JOURNEY_ID }, 0)).toBe(true)
  for (const now of [0, 1, 2]) {
    expect(next(now)).toMatchObject({ journeyHandoff: TOKEN })
    expect(next(now)).not.toHaveProperty("journeyClaim")
  }
  // The hand-off is younger than its one-day limit, but it was bound to the first visit, and the
  // pause since has begun another.
  expect(next(31 * MINUTE)).not.toHaveProperty("journeyHandoff")

  rememberUnsignedJourneyClaim(store, { journeyId: JOURNEY_ID }, 31 * MINUTE)
  // The first reading binds the claim to the visit, the second gives it out and removes it, and
  // the third finds none.
  const claims = [1, 2, 3].map((ms) => next(31 * MINUTE + ms).journeyClaim)
  expect(claims).toEqual([JOURNEY_ID, JOURNEY_ID, undefined])
})

test.each([
  ["/", "home"],
  ["/web/", "home"],
  ["/web/chat/", "chat"],
  ["/(chat)", "chat"],
  ["/profile/42", "profile/:id"],
  ["/profile", "other"],
  ["/activities/x", "activities"],
  ["/settings", "other"],
  ["/constructor", "other"],
])("the path %s is named %s", (path, name) => expect(canonicalTelemetryScreen(path)).toBe(name))

// Each lower bound belongs to its own bucket: 10 is no longer `lt10s`. A negative stay counts as
// the shortest.
test.each([
  [-5, "lt10s"],
  [9.9, "lt10s"],
  [10, "10_29s"],
  [59, "30_59s"],
  [179, "1_2m"],
  [599, "3_9m"],
  [600, "10m_plus"],
])("a stay of %d seconds falls under %s", (seconds, bucket) => expect(dwellBucket(seconds)).toBe(bucket))

test.each([
  ["tolva", "https://elsewhere.test/", "tolva"],
  ["stranger", "", "direct"],
  [null, "https://app.test/web/chat", "internal"],
  [null, "https://www.vexo.example/schedules/", "vexo"],
  [null, "https://vexo.example.test/", "other"],
  [null, "no address", "other"],
])("a visitor with relay %s and referrer %s comes from: %s", (relaySource, referrer, source) => {
  expect(telemetryEntrySource({ relaySource, referrer, currentOrigin: "https://app.test" })).toBe(source)
})
