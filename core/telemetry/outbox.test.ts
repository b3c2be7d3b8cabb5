/*
 * Drives the track outbox through its public methods against a fetch that records each request, on
 * a clock that moves when a test says so. A test queues events, lets time pass or flushes, and
 * then compares the uploaded batches. All outboxes here share asyncStore and secureStore, which is
 * how a restart is played, so the waiting events and the session token are removed before each
 * test.
 */
import { asyncStore } from "@/platform/asyncStore"
import { randomness } from "@/platform/randomness"
import { secureStore } from "@/platform/secureStore"
import { createMemoryStore } from "@/platform/webStorage"
import { REQUEST_TIMEOUT_MS } from "../api/fetchWithRetry"
import { SESSION_TOKEN_KEY } from "../session/sessionStore"
import { createTrackOutbox } from "./createTrackOutbox"
import type { TrackEvent } from "./trackEvent"

const OUTBOX_KEY = "kq_track_outbox_v2"

type Upload = { token: string | null; events: TrackEvent[] }

/** An outbox whose service answers with `status`, or not at all. */
function open({ status = 200 }: { status?: number | "silent" } = {}) {
  const uploads: Upload[] = []
  // The fetch below reads this object at each request, so a test can let the service fail first
  // and recover later.
  const service = { status }
  const outbox = createTrackOutbox({
    asyncStore,
    secureStore,
    contextStores: { persistent: createMemoryStore(), session: createMemoryStore() },
    randomness,
    now: Date.now,
    apiBase: "https://service.test",
    buildVersion: "1.2.3",
    fetch: async (url, init) => {
      expect(url).toBe("https://service.test/api/track")
      const { events } = JSON.parse(String(init?.body))
      // Recorded before the answer is chosen, so a refused or silent attempt counts as an upload
      // too.
      uploads.push({ token: new Headers(init?.headers).get("Authorization"), events })
      if (service.status === "silent") {
        return new Promise((_, reject) => init?.signal?.addEventListener("abort", reject))
      }
      return new Response(null, { status: service.status })
    },
  })
  const track = (...names: string[]) => {
    for (const name of names) outbox.enqueueTrack(name)
  }
  const sent = () => uploads.map(({ events }) => events.map(({ event }) => event))
  return { ...outbox, track, uploads, sent, service }
}

const names = (count: number) => Array.from({ length: count }, (_, index) => `e${index}`)
const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms)
const stored = async () => JSON.parse((await asyncStore.getItem(OUTBOX_KEY)) ?? "null")

beforeEach(async () => {
  jest.useFakeTimers({ now: 1_700_000_000_000 })
  await asyncStore.clear()
  await secureStore.deleteItemAsync(SESSION_TOKEN_KEY)
})
afterEach(() => jest.useRealTimers())

test("few events wait for company, ten leave at once", async () => {
  const { track, sent, uploads } = open()
  track("a", "b")
  await pass(2_000)
  // The wait runs from the first event: c comes at 2,000 ms and doesn't extend it, so all three
  // leave at 2,500 ms.
  track("c")
  await pass(499)
  expect(sent()).toEqual([])
  await pass(1)
  expect(sent()).toEqual([["a", "b", "c"]])
  expect(uploads[0]?.events.map((event) => event.eventSeq)).toEqual([1, 2, 3])
  expect(await stored()).toEqual([])

  track(...names(10))
  await pass(0)
  expect(sent()[1]).toEqual(names(10))
})

test("each session's events travel apart, the token only with its own", async () => {
  const { track, uploads, service, flushTrack } = open({ status: 500 })
  track("visitor")
  await pass(0)
  await secureStore.setItemAsync(SESSION_TOKEN_KEY, "token-a")
  track("member")
  await flushTrack()
  service.status = 200
  await secureStore.setItemAsync(SESSION_TOKEN_KEY, "token-b")
  await flushTrack()
  // The first two uploads failed with 500 and kept their events. By the second flush token-b is
  // signed in, so member, recorded under token-a, goes without a token rather than with another
  // session's.
  expect(uploads.map(({ token, events }) => [events[0]?.event, token])).toEqual([
    ["visitor", null],
    ["member", "Bearer token-a"],
    ["visitor", null],
    ["member", null],
  ])
})

test("a full outbox drops new events until the service takes the waiting ones", async () => {
  const { track, sent, service, flushTrack } = open({ status: 503 })
  // The outbox holds 80: of e0 to e80 the last one is lost, and the others later leave as one
  // batch.
  track(...names(81))
  await pass(2_500)
  service.status = 200
  await flushTrack()
  expect(sent().at(-1)).toEqual(names(80))
  track("next")
  await pass(2_500)
  expect(sent().at(-1)).toEqual(["next"])
})

test("a silent service costs one time-out, and events recorded meanwhile follow by themselves", async () => {
  const { track, sent, service } = open({ status: "silent" })
  track(...names(10))
  await pass(1_000)
  track("meanwhile")
  // With the 1,000 ms before, this stops 1 ms short of the time-out: the first upload still hangs
  // and no second has begun.
  await pass(REQUEST_TIMEOUT_MS - 1_001)
  service.status = 200
  expect(sent()).toHaveLength(1)
  await pass(1 + 2_500)
  expect(sent()).toEqual([names(10), [...names(10), "meanwhile"]])
})

test("events survive a restart; damaged ones don't come back", async () => {
  const before = open({ status: 500 })
  before.track("kept")
  await pass(2_500)
  const [item] = await stored()
  const altered = (change: object, authEpoch = "anon") => ({
    event: { ...item.event, clientEventId: "other", ...change },
    authEpoch,
  })
  // The same item stands first and last and must arrive once. The altered rows carry another id,
  // so that they are missing for their damage and not as repeats of it.
  const damaged = [
    item,
    null,
    altered({ eventSeq: "1" }),
    altered({ visitId: undefined }),
    altered({}, `auth:${"a".repeat(23)}`),
    altered({}, `auth:${"A".repeat(24)}`),
  ]
  await asyncStore.setItem(OUTBOX_KEY, JSON.stringify([...damaged, item]))

  const after = open()
  after.resumeTrackOutbox()
  await pass(0)
  expect(after.uploads).toEqual([{ token: null, events: [item.event] }])
})

test("deleting the account discards what waits, what is under way and who it was", async () => {
  const { track, sent, uploads, service, discardTrackOutboxForAccountDeletion } = open({ status: "silent" })
  track(...names(10))
  await pass(0)
  track("just before")
  const discarded = discardTrackOutboxForAccountDeletion()
  track("after")
  service.status = 200
  // The clock stands still here, so the discard can't be waiting for the hanging upload to time
  // out.
  await discarded
  await pass(2_500)
  expect(sent()).toEqual([names(10), ["after"]])
  expect(uploads[1]?.events[0]?.visitorId).not.toBe(uploads[0]?.events[0]?.visitorId)
})

test("properties that can't be sent cost their event alone", async () => {
  const { track, enqueueTrack, uploads } = open()
  const circular: Record<string, unknown> = {}
  circular.self = circular
  enqueueTrack("circular", circular)
  const props = { source: "card" }
  enqueueTrack("tag_add", props)
  // The event keeps the value it was queued with, so this change must not show in the upload.
  props.source = "changed later"
  track("last")
  await pass(2_500)
  expect(uploads[0]?.events).toMatchObject([
    { event: "tag_add", props: { source: "card" }, buildId: "1.2.3", sourceProduct: "siltpath" },
    { event: "last" },
  ])
})
