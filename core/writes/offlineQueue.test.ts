/*
 * Runs the offline queue, its drain and `postOrQueue` against a fake service, with member "a"
 * signed in at the start of each test. A test queues writes, sets the answers, drains, and
 * compares the counts with what the service received and what the store still holds. Where the
 * order of events matters, a held answer keeps one request open while the member leaves or
 * discards something, and `settle` lets the code get as far as that request. Running drains are
 * kept per member outside the store, so clearing the storage doesn't end them.
 */
import { renderHook } from "@testing-library/react-native"
import {
  type Answer,
  fakeService,
  heldAnswer,
  inTurn,
  lostConnection,
  signInAs,
  status,
} from "@/testing/fakeService"
import { session } from "../session/session"
import { KEYS } from "../stores/keys"
import { kv } from "../stores/kv"
import { storage } from "../stores/storage"
import { drainOfflineQueue, type OfflineQueueItem, offlineQueue, useOfflineQueue } from "./offlineQueue"
import { postOrQueue } from "./postOrQueue"

const serve = (answer: Answer) => fakeService.answer({ "POST /api/meetup": answer })
/** What reached the service: the body's text and the token. */
const received = () => fakeService.requests("/api/meetup").map(({ body, token }) => `${body} ${token}`)

/**
 * The body serves as the label too, so a test can name a write by its body. All are of the
 * "meetup" family, the one that can become overdue.
 */
const queue = (ownerUserId: string, ...bodies: string[]) =>
  bodies.map((body) =>
    offlineQueue.enqueue({ ownerUserId, queueKey: "meetup", label: body, path: "/api/meetup", body }),
  )

const bodies = (items: { body: string }[]) => items.map(({ body }) => body)

/** Lets everything run that doesn't wait for an answer. */
const settle = () => new Promise((resolve) => setTimeout(resolve, 10))

beforeEach(async () => {
  storage.clearAll()
  serve({})
  await signInAs("a")
})

describe("the queue", () => {
  test("holds a write once for each member", () => {
    // The third call finds the live "1" by owner, path and body, and returns it instead of adding
    // another.
    const [first] = queue("a", "1", "2", "1")
    queue("b", "1")
    expect(bodies(offlineQueue.list("a"))).toEqual(["1", "2"])
    // The time in base 36, then up to eight random digits; a short random fraction gives fewer.
    expect(first?.id).toMatch(/^[0-9a-z]+-[0-9a-z]{1,8}$/)
    offlineQueue.clear("a")
    // Without an owner, reading gives nothing, while adding throws.
    expect([offlineQueue.count("a"), offlineQueue.count("b"), offlineQueue.count(null)]).toEqual([0, 1, 0])
    expect(() => queue(" ", "1")).toThrow("offline_queue_requires_authenticated_owner")
  })

  test("shows the next member on the device none of the writes of the one before", () => {
    queue("a", "1")
    queue("b", "2")
    const { result } = renderHook(() => useOfflineQueue("b"))
    expect(bodies(result.current.live)).toEqual(["2"])
  })

  test("a failed write lives again in its old place when it is made once more", () => {
    const [first] = queue("a", "1", "2")
    offlineQueue.markDead(
      "a",
      first?.id ?? "",
      Object.assign(new Error("x".repeat(130)), { statusCode: 404 }),
    )
    // The message of 130 characters is cut to 120.
    expect(offlineQueue.dead("a")).toMatchObject([
      { attempts: 1, deadStatus: 404, lastError: "x".repeat(120) },
    ])
    queue("a", "1")
    expect(bodies(offlineQueue.live("a"))).toEqual(["1", "2"])
    // The same id and place, with the marks of the failure gone. Only the date is new, or an old
    // invitation would be overdue again at once.
    expect(offlineQueue.list("a")[0]).toEqual({ ...first, createdAt: expect.any(Number) })
  })

  test("drops what it can't read, and that alone", () => {
    const [good] = queue("a", "1")
    // GET is no method of a queued write and null is no record; the good item between them
    // survives, and the shortened list is written back.
    storage.set("qb_offline_queue", [{ ...good, method: "GET" }, good, null])
    expect(offlineQueue.list("a")).toEqual([good])
    expect(storage.get("qb_offline_queue", null)).toEqual([good])
    // Where the stored value is no list at all, the key itself is removed.
    for (const damaged of ["{", '{"a":1}']) {
      kv.set("qb_offline_queue", damaged)
      expect(offlineQueue.list("a")).toEqual([])
      expect(kv.getString("qb_offline_queue")).toBeUndefined()
    }
  })
})

describe("a drain", () => {
  test("sends in order, sets refused writes aside and stops at the first that can't get through", async () => {
    queue("a", "sent", "refused", "too early", "after")
    // 404 is final, so the drain marks that write dead and goes on. 429 is a failure for now: it
    // adds an attempt and ends the pass, so "after" isn't tried.
    const answers: Record<string, number> = { sent: 200, refused: 404, "too early": 429 }
    serve(({ body }) => status(answers[body] ?? 200))
    expect(await drainOfflineQueue("a")).toEqual({ ok: 1, fail: 1, dead: 1, skip: 0 })
    expect(received()).toEqual(["sent token of a", "refused token of a", "too early token of a"])
    expect(offlineQueue.list("a")).toMatchObject([
      { body: "refused", dead: true, deadStatus: 404 },
      { body: "too early", attempts: 1 },
      { body: "after", attempts: 0 },
    ])
  })

  test("gives a write up after five refusals, and sends it once more when asked to", async () => {
    const [item] = queue("a", "1")
    serve(status(500))
    // Each drain makes one attempt and stops, so five drains bring five refusals, the limit. The
    // write then counts as failed by its number of refusals, not by a `dead` mark, which is why it
    // has no `deadStatus`.
    for (let attempt = 0; attempt < 5; attempt++) await drainOfflineQueue("a")
    expect(offlineQueue.dead("a")).toMatchObject([{ attempts: 5, lastError: expect.any(String) }])
    expect(offlineQueue.dead("a")[0]).not.toHaveProperty("deadStatus")
    expect(await drainOfflineQueue("a")).toEqual({ ok: 0, fail: 0, dead: 0, skip: 1 })

    offlineQueue.revive("a", item?.id ?? "")
    serve({})
    expect(await drainOfflineQueue("a")).toEqual({ ok: 1, fail: 0, dead: 0, skip: 0 })
  })

  test.each<[string, Answer]>([
    ["a missing network", lostConnection],
    ["a gateway that doesn't reach the service", status(503)],
  ])("never gives a write up for %s", async (_name, outcome) => {
    queue("a", "1")
    serve(outcome)
    // One more than the limit of five: attempts go up, but these failures don't count as refusals.
    for (let attempt = 0; attempt < 6; attempt++) await drainOfflineQueue("a")
    expect(offlineQueue.live("a")).toMatchObject([{ attempts: 6 }])
    serve({})
    expect(await drainOfflineQueue("a")).toMatchObject({ ok: 1 })
  })

  test("leaves what an earlier version has given up to its member", async () => {
    // Without `refusals`, each of the five attempts counts as one, which makes the write
    // exhausted.
    const [{ refusals, ...item }] = queue("a", "1") as [OfflineQueueItem]
    storage.set("qb_offline_queue", [{ ...item, attempts: 5 }])
    expect(await drainOfflineQueue("a")).toMatchObject({ skip: 1 })
    offlineQueue.revive("a", item.id)
    expect(await drainOfflineQueue("a")).toMatchObject({ ok: 1 })
  })

  test("leaves an invitation that has waited for more than a day to its member, and sends what waits behind it", async () => {
    queue("a", "today", "last week", "from a clock that was fast")
    offlineQueue.enqueue({ ownerUserId: "a", queueKey: "idea", label: "", path: "/api/meetup", body: "idea" })
    // Ages in days. An invitation more than a day off in either direction is set aside, so 7 and
    // -2 are and 0.9 isn't. An idea has no such limit.
    const ages: Record<string, number> = {
      today: 0.9,
      "last week": 7,
      "from a clock that was fast": -2,
      idea: 7,
    }
    const aged = offlineQueue
      .list("a")
      .map((item) => ({ ...item, createdAt: Date.now() - (ages[item.body] ?? 0) * 86_400_000 }))
    storage.set("qb_offline_queue", aged)
    expect(await drainOfflineQueue("a")).toEqual({ ok: 2, fail: 0, dead: 2, skip: 0 })
    expect(received()).toEqual(["today token of a", "idea token of a"])

    const [late] = offlineQueue.dead("a")
    offlineQueue.revive("a", late?.id ?? "")
    // Reviving dates the write anew, so it goes out; the one from the fast clock is still set
    // aside and is skipped.
    expect(await drainOfflineQueue("a")).toEqual({ ok: 1, fail: 0, dead: 0, skip: 1 })
    expect(received().at(-1)).toBe("last week token of a")
  })

  test("is joined by a second call, and leaves out what was discarded meanwhile", async () => {
    const [, discarded] = queue("a", "1", "2", "3")
    const held = heldAnswer()
    serve(inTurn(held, {}))
    const drains = [drainOfflineQueue("a"), drainOfflineQueue("a")]
    await settle()
    // The drain took its list of ids before the first request, but looks each one up again before
    // sending, so "2" is passed over and appears in no count.
    offlineQueue.remove("a", discarded?.id ?? "")
    held.release({})
    const counts = { ok: 2, fail: 0, dead: 0, skip: 0 }
    // Both calls get the counts of the one drain.
    expect(await Promise.all(drains)).toEqual([counts, counts])
    expect(received()).toEqual(["1 token of a", "3 token of a"])
  })

  test("is for the one who is signed in", async () => {
    queue("b", "1")
    // "a" is signed in, so this returns zero counts without a request.
    await drainOfflineQueue("b")
    expect(received()).toEqual([])
  })

  test.each<[string, Answer, string[]]>([
    ["removed by a success", {}, ["2"]],
    ["kept as it was by a lost connection", lostConnection, ["1", "2"]],
    ["kept as it was by a refusal of the ended token", status(401), ["1", "2"]],
  ])("stops when its member leaves: the write under way is %s", async (_name, outcome, left) => {
    const queued = queue("a", "1", "2")
    const held = heldAnswer()
    serve(held)
    const drain = drainOfflineQueue("a")
    await settle()
    await session.signOut()
    await signInAs("b")
    queue("b", "3")
    serve({})
    // Drains are kept per member, so this one doesn't wait for the held request of "a".
    await drainOfflineQueue("b")
    held.release(outcome)
    await drain
    expect(received()).toEqual(["1 token of a", "3 token of b"])
    // Compared as whole items: a write that is left has no attempt or error added, since the drain
    // stops without marking it.
    expect(offlineQueue.list("a")).toEqual(queued.filter(({ body }) => left.includes(body)))
  })

  test("goes on once its member is back, after the write that is still under way", async () => {
    queue("a", "1", "2")
    const held = heldAnswer()
    serve(inTurn(held, {}))
    void drainOfflineQueue("a")
    await settle()
    await session.signOut()
    await signInAs("a")
    const drain = drainOfflineQueue("a")
    held.release({})
    // The first drain sends "1", counts it as its own and stops, as its sign-in is over. The
    // second waits for that to end and finds only "2"; begun at once, it would have sent "1"
    // again.
    expect(await drain).toEqual({ ok: 1, fail: 0, dead: 0, skip: 0 })
    expect(received()).toHaveLength(2)
  })

  test("a refusal with status 200 ends that write, and the next one goes out", async () => {
    queue("a", "1", "2")
    serve(inTurn({ ok: false, msg: "今天约得太多了" }, {}))
    // The body's `ok: false` makes it a refusal for good, so the pass doesn't stop there.
    expect(await drainOfflineQueue("a")).toEqual({ ok: 1, fail: 0, dead: 1, skip: 0 })
    expect(offlineQueue.list("a")).toMatchObject([{ body: "1", dead: true }])
  })

  test("goes on where the device is too full to note what was sent", async () => {
    queue("a", "1", "2")
    const write = kv.setOrThrow
    // Only the note of what was sent fails; the queue itself can still be written, so sent items
    // leave it.
    const full = jest.spyOn(kv, "setOrThrow").mockImplementation((key, value) => {
      if (key === KEYS.sentFromQueue) throw new Error("full")
      write(key, value)
    })
    expect(await drainOfflineQueue("a")).toEqual({ ok: 2, fail: 0, dead: 0, skip: 0 })
    full.mockRestore()
    expect(offlineQueue.count("a")).toBe(0)
  })

  test("a 401 that ends the session ends the write too", async () => {
    queue("a", "1", "2")
    serve(status(401))
    // The session is over by the time the error is handled, yet a 401 still counts against the
    // write. The loop then ends before "2", which keeps 0 attempts.
    expect(await drainOfflineQueue("a")).toEqual({ ok: 0, fail: 0, dead: 1, skip: 0 })
    expect(session.getSnapshot().identity).toBeNull()
    expect(offlineQueue.list("a")).toMatchObject([{ dead: true, deadStatus: 401 }, { attempts: 0 }])
  })
})

describe("a write that finds no connection", () => {
  const write = {
    queueKey: "meetup",
    label: "约 林舟",
    path: "/api/meetup",
    body: { message: "你好" },
  } as const

  test.each<[string, Answer]>([
    ["a lost connection", lostConnection],
    ["a refusal of the ended token", status(401)],
  ])("waits for its member, also when they have left before %s", async (_name, outcome) => {
    const held = heldAnswer()
    serve(held)
    const posted = postOrQueue(write)
    await settle()
    await session.signOut()
    await signInAs("b")
    held.release(outcome)
    expect(await posted).toMatchObject({ id: "queued", queued: true })
    // Queued under the member who wrote it, not the one signed in when the answer came.
    expect(bodies(offlineQueue.live("a"))).toEqual(['{"message":"你好"}'])
    expect(offlineQueue.count("b")).toBe(0)
  })

  test("waits no longer once it has been sent from where it was written", async () => {
    serve(inTurn(lostConnection, {}))
    await postOrQueue(write)
    expect(offlineQueue.count("a")).toBe(1)
    // The same path and body again: once this gets through, the queued copy has to go, or a later
    // drain would send it twice.
    await postOrQueue(write)
    expect(offlineQueue.count("a")).toBe(0)
  })

  test("fails for that where the device is too full to keep it", async () => {
    serve(lostConnection)
    const full = jest.spyOn(kv, "setOrThrow").mockImplementation(() => {
      throw new Error("full")
    })
    // The caller sees the lost connection, status 0, rather than the error of the store.
    await expect(postOrQueue(write)).rejects.toMatchObject({ statusCode: 0 })
    full.mockRestore()
  })

  // Either way the service has answered, with 200 as a refusal in the body, so there is no
  // connection to wait for.
  test.each([500, 200])("is not kept when the service refuses it with status %i", async (statusCode) => {
    serve(status(statusCode, { ok: false }))
    await expect(postOrQueue(write)).rejects.toMatchObject({ statusCode })
    expect(offlineQueue.count("a")).toBe(0)
  })
})
