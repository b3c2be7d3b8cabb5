import { GALA_GREETING_ANCHOR } from "@/features/gala/records/markers"
import { LIN, XU } from "../../members/ids"
import { runServiceForTests } from "../../runServiceForTests"
import { DAY_MS } from "../../time"

const { send, signedIn, reset } = runServiceForTests()

/**
 * Signs the member in and returns calls that give back just the response body, so refusals show as
 * `ok: false` and not as a status.
 */
async function as(memberId: string) {
  const token = await signedIn(memberId)
  return {
    get: async (path: string) => (await send("GET", path, undefined, token)).body,
    post: async (path: string, body: object = {}) => (await send("POST", path, body, token)).body,
  }
}

test("a masked visitor and whoever waves at them stay unknown to each other until both have answered", async () => {
  const [lin, xu] = [await as(LIN), await as(XU)]
  await lin.get(`/api/profile/${XU}`)
  // Peeking leaves the visit unseen; reading the full list below is what clears it.
  expect(await xu.get("/api/profile/visitors?peek=1")).toEqual({ optedOut: false, unseen: 1 })
  const list = await xu.get("/api/profile/visitors")
  expect(await xu.get("/api/profile/visitors?peek=1")).toMatchObject({ unseen: 0 })

  const standIn = list.items[0].userId
  expect(await xu.get(`/api/profile/${standIn}`)).toMatchObject({ ok: false })
  expect(await (await as("u-zhou-yu")).post("/api/touch", { to: standIn, kind: "poke" })).toMatchObject({
    ok: false,
  })
  expect(await xu.post("/api/touch", { to: standIn, kind: "poke" })).toMatchObject({ mutual: false })
  // The wave is logged, but counting it here would confirm that the visitor was Lin.
  expect(await xu.get(`/api/touch?with=${LIN}`)).toMatchObject({ sent: 0 })
  expect(JSON.stringify(list)).not.toMatch(/林舟|lin-zhou|memberNo/)
  const echo = await lin.get("/api/echo")
  expect(echo.touches.unseen).toBe(1)
  expect(JSON.stringify(echo)).not.toMatch(/许念安|xu-nian/)

  // Lin answers by real id without knowing of Xu's wave in particular. That makes the two mutual,
  // which opens the wave, so it now counts as sent and the visitor list shows the name.
  const { convId } = await lin.post("/api/touch", { to: XU, kind: "echo" })
  expect(await xu.get(`/api/touch?with=${LIN}`)).toEqual({ sent: 1, mutual: 1, convId })
  expect((await xu.get("/api/profile/visitors")).items).toMatchObject([{ name: "林舟", userId: LIN }])
})

test("three flares last a week, and a repeated one costs none", async () => {
  const flare = async (to: string) => (await as(LIN)).post("/api/touch", { to, kind: "flare" })
  for (const to of [XU, "u-zhou-yu", "u-ding-xu"]) await flare(to)
  // The repeat comes when the quota is used up, so it would be refused if it cost a flare.
  expect(await flare(XU)).toMatchObject({ already: true })
  expect(await flare("u-bai-ning")).toMatchObject({ ok: false })
  // Eight days put the three flares outside the seven-day window. `already: false` shows that the
  // refused flare left no record.
  await send("POST", "/__service/clock", { now: Date.now() + 8 * DAY_MS })
  expect(await flare("u-bai-ning")).toMatchObject({ ok: true, already: false })
})

test("no visit is kept of a member in shadow, nor where one of the two has opted out; earlier ones stay", async () => {
  await reset("visitors")
  const [lin, yin, han] = [await as(LIN), await as("u-yin-mo"), await as("u-han-mu-yang")]
  // Covers both directions: first the host has opted out, then the visitor. The visit to Xu is an
  // ordinary one and is kept.
  await lin.get("/api/profile/u-yin-mo")
  await yin.get("/api/profile/u-han-mu-yang")
  await lin.get(`/api/profile/${XU}`)
  const visitorsOfXu = async () => (await (await as(XU)).get("/api/profile/visitors")).items
  const before = await visitorsOfXu()
  await lin.post("/api/me/shadow", { enable: true, days: 30 })
  // Going into shadow leaves the earlier visit in the list unchanged.
  expect(await visitorsOfXu()).toEqual(before)
  await lin.get("/api/profile/u-han-mu-yang")
  // Past the 30 days of shadow, so an empty list for Han means that the visit was never recorded,
  // not that it is hidden for now.
  await send("POST", "/__service/clock", { now: Date.now() + 31 * DAY_MS })

  expect(await lin.get("/api/profile/me")).toMatchObject({ shadow: false })
  expect(await han.get("/api/profile/visitors")).toMatchObject({ total: 0 })
  expect(await yin.get("/api/profile/visitors")).toMatchObject({ items: [], optedOut: true })
})

test("a block takes touches by name out of the echo, and never tells who a masked visitor is", async () => {
  const [lin, xu] = [await as(LIN), await as(XU)]
  await lin.get(`/api/profile/${XU}`)
  await lin.post("/api/touch", { to: XU, kind: "poke" })
  expect(await xu.get("/api/echo")).toMatchObject({ touches: { unseen: 1 }, visitors: { unseen: 1 } })
  await xu.post("/api/block", { targetUserId: LIN, action: "block" })
  // The poke by name goes, but the masked visit stays: its vanishing right after the block would
  // tell whose it was.
  expect(await xu.get("/api/echo")).toMatchObject({ touches: { unseen: 0 }, visitors: { unseen: 1 } })
  expect(await lin.post("/api/touch", { to: XU, kind: "echo" })).toMatchObject({ ok: false })

  const wave = { to: (await xu.get("/api/profile/visitors")).items[0].userId, kind: "poke" }
  // The wave across the block reports success both times, just like one that arrives.
  for (const already of [false, true])
    expect(await xu.post("/api/touch", wave)).toEqual({ ok: true, already, mutual: false })
  // Lifting one block after the other would tell it, too.
  await xu.post("/api/block", { targetUserId: LIN, action: "unblock" })
  // After the block is lifted the wave is still the same lost record, so it neither reaches Lin
  // nor becomes mutual, although Lin's poke is in the log.
  expect(await xu.post("/api/touch", wave)).toEqual({ ok: true, already: true, mutual: false })
  expect(await lin.get("/api/echo")).toMatchObject({ touches: { unseen: 0 } })
  // A poke by name has its own key, so the lost wave doesn't stand in its way.
  await xu.post("/api/touch", { to: LIN, kind: "poke" })
  expect(await lin.get("/api/echo")).toMatchObject({ touches: { unseen: 1 } })
})

test("a memo reaches only its writer", async () => {
  const lin = await as(LIN)
  await lin.post("/api/memos", { aboutUserId: XU, text: "爱喝浅烘" })
  expect((await lin.get(`/api/profile/${XU}`)).latestMemo.text).toBe("爱喝浅烘")
  // Checks the member the memo is about as well as a third one.
  for (const id of [XU, "u-zhou-yu"]) {
    expect(JSON.stringify(await (await as(id)).get(`/api/profile/${XU}`))).not.toContain("浅烘")
  }
})

// Quota and gala greetings are compared before and after, since a change in either would betray
// the visitor.
test("a wave is neither a flare nor a greeting at the gala, which would name the visitor", async () => {
  await reset("gala-live")
  const [lin, xu] = [await as(LIN), await as(XU)]
  await xu.get(`/api/profile/${LIN}`)
  const to = (await lin.get("/api/profile/visitors")).items[0].userId
  const read = async () => [
    await lin.get("/api/touch?quota=1"),
    (await lin.get("/api/gala/me")).sentGreetings,
  ]
  const before = await read()
  // Both are stored as one wave with an empty anchor, whatever kind and anchor were sent.
  for (const kind of ["flare", "poke"])
    await lin.post("/api/touch", { to, kind, anchor: GALA_GREETING_ANCHOR })
  expect(await read()).toEqual(before)
})

test.each(["before", "after"])(
  "a poke by name %s a wave doesn't tell whether both went to the same member, in no list of either",
  async (order) => {
    const [lin, xu] = [await as(LIN), await as(XU)]
    await lin.get(`/api/profile/${XU}`)
    const wave = { to: (await xu.get("/api/profile/visitors")).items[0].userId, kind: "poke" }
    const poke = { to: LIN, kind: "poke" }
    // Each is sent twice: the first must be new even when the other one exists, the second a
    // repeat. A shared record would show up as a wrong `already`.
    for (const touch of order === "before" ? [poke, wave] : [wave, poke])
      for (const already of [false, true])
        expect(await xu.post("/api/touch", touch)).toMatchObject({ already, mutual: false })
    expect(await xu.get(`/api/touch?with=${LIN}`)).toMatchObject({ sent: 1 })
    const sent = (await xu.get("/api/me/export")).touches.map(({ toId }: { toId: string | null }) => toId)
    // The sender's export and the receiver's echo each hold two entries, one named and one
    // anonymous.
    expect(sent.sort()).toEqual([null, LIN].sort())
    const received = (await lin.get("/api/echo")).touches.items
    expect(received.map(({ fromId }: { fromId: string }) => fromId).sort()).toEqual(["", XU])
  },
)
