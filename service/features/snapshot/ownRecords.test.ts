/*
 * Sends requests to a test service to check what members' own records lead to: snapshots, badges,
 * capsules, silent invitations, the month's theme and dinner tables. Requests go out as a named
 * member, and the tests move the service's clock to reach other days, so the order of steps within
 * a test matters.
 */
import { ANNOUNCED_DINNER_YEAR } from "@/core/dinner"
import { LIN, XU } from "../../members/ids"
import { runServiceForTests } from "../../runServiceForTests"
import { DAY_MS } from "../../time"

const { send, signedIn, reset } = runServiceForTests()

const post = async (memberId: string, path: string, body = {}) =>
  send("POST", path, body, await signedIn(memberId))
const get = async (memberId: string, path: string) =>
  (await send("GET", path, undefined, await signedIn(memberId))).body
const setClock = (now: string | number) => send("POST", "/__service/clock", { now })

const invite = (toUserId: string) => post(LIN, "/api/meetup", { toUserId, kind: "喝咖啡", message: "聊聊？" })
const capsule = { prompt: "一年后，我希望我已经…", answer: "做完毕业设计", deliverInDays: 365 }

/**
 * Accepts whatever stands first in the member's inbox, so an invitation has to be there:
 * destructuring an empty list throws.
 */
async function acceptAs(memberId: string) {
  const [{ id }] = (await get(memberId, "/api/inbox")).incoming
  await post(memberId, `/api/inbox/${id}/respond`, { action: "accept" })
}

test("the snapshot counts what the member did that year; a note after a meetup earns one badge", async () => {
  await setClock("2026-05-04T02:00:00Z")
  const note = async (tags: string[], text = "聊得好") =>
    (await post(LIN, "/api/memos", { aboutUserId: XU, text, tags })).body.badgeCreated
  await invite(XU)
  // Nothing is earned before XU accepts. Of the two notes after that, the first earns the badge
  // and the second none, yet all three count as memos.
  expect(await note(["#互补"])).toBe(false)
  await acceptAs(XU)
  expect([await note(["#有料"]), await note(["#有料"], "又聊了很久")]).toEqual([true, false])
  await post(LIN, "/api/mind", { topic: "慢慢来", stance: "accept" })
  await post(LIN, "/api/capsules", capsule)

  expect(await get(LIN, "/api/snapshot?year=2026")).toMatchObject({
    counts: { badges: 1, memos: 3, outboxAccept: 1, mind: 1, capsules: 1, introsSent: 0 },
    topTags: [
      { tag: "#有料", n: 2 },
      { tag: "#互补", n: 1 },
    ],
    topPeers: [{ userId: XU }],
  })
  expect(Object.values((await get(LIN, "/api/snapshot?year=2025")).counts)).toEqual([0, 0, 0, 0, 0, 0])
  // Being written about leaves nothing in XU's own lists.
  expect([await get(XU, "/api/memos"), await get(XU, "/api/mind")]).toEqual([{ items: [] }, { items: [] }])

  await post(XU, "/api/block", { action: "block", targetUserId: LIN })
  // XU does the blocking, and Lin's snapshot loses the peer, including what the notes and the
  // badge had added.
  expect((await get(LIN, "/api/snapshot?year=2026")).topPeers).toEqual([])
})

test("nothing that the other member can read changes with a note, not even the badge that it earns", async () => {
  await setClock("2026-05-04T02:00:00Z")
  await invite(XU)
  await acceptAs(XU)
  const paths = ["/api/badges", `/api/profile/${LIN}`, "/api/snapshot?year=2026", "/api/inbox"]
  const seenByXu = () => Promise.all(paths.map((path) => get(XU, path)))
  const note = async (writerId: string, aboutUserId: string) =>
    (await post(writerId, "/api/memos", { aboutUserId, text: "聊得好" })).body.badgeCreated

  // Read after the acceptance, which changes the inbox itself, so that only Lin's note lies
  // between the two readings.
  const before = await seenByXu()
  expect(await note(LIN, XU)).toBe(true)
  expect(await seenByXu()).toEqual(before)
  // Being refused a badge of her own would tell her too.
  expect(await note(XU, LIN)).toBe(true)
})

test("a capsule becomes a notice once, when it is due, also where a lost answer had it sealed again", async () => {
  // Two equal capsules stand for the one sent again, the third differs: three requests, two
  // notices.
  for (const answer of [capsule.answer, capsule.answer, "学会游泳"])
    await post(LIN, "/api/capsules", { ...capsule, answer })
  // One day short of the 365 in deliverInDays; the next setting is one day past it.
  await setClock(Date.now() + 364 * DAY_MS)
  expect((await get(LIN, "/api/inbox")).sys).toEqual([])
  await setClock(Date.now() + 366 * DAY_MS)
  // The answer is thrown away: this reading may bring the notices, and the one after it must not
  // add them again.
  await get(LIN, "/api/inbox")
  // The second line of a notice holds the capsule's answer.
  const arrived = (await get(LIN, "/api/inbox")).sys.map(({ body }: { body: string }) => body.split("\n")[1])
  expect(arrived.sort()).toEqual(["做完毕业设计", "学会游泳"])
})

test("somebody is silent once they have been online since the invitation, until they answer", async () => {
  const silent = async () => (await get(LIN, "/api/fake-asleep")).items
  await get(XU, "/api/inbox")
  await invite(XU)
  await setClock(Date.now() + 4.5 * DAY_MS)
  // XU was last online before the invitation, so the wait doesn't count as silence yet.
  expect(await silent()).toEqual([])
  // Any request of XU's will do here, as it is being online that matters.
  await get(XU, "/api/inbox")
  expect(await silent()).toMatchObject([{ userId: XU, kind: "喝咖啡", daysSilent: 4 }])
  await acceptAs(XU)
  expect(await silent()).toEqual([])
})

test("only the month's curator sets the theme, a block hides it, and the next month is the next one's", async () => {
  await setClock("2026-12-10T02:00:00Z")
  expect((await post(LIN, "/api/curator", { theme: "抢一个" })).status).toBe(403)
  await post(XU, "/api/curator", { theme: "差一点就去做的事" })
  const { current, next } = await get(LIN, "/api/curator")
  expect(current).toMatchObject({
    monthKey: "2026-12",
    name: "许念安",
    theme: "差一点就去做的事",
    mine: false,
  })

  await post(LIN, "/api/block", {
    action: "block",
    targetType: "curator_theme",
    targetId: current.ugcTargetId,
  })
  // Searches the whole answer as text, so that neither the name nor the theme can turn up in some
  // other field.
  expect(JSON.stringify(await get(LIN, "/api/curator"))).not.toMatch(/许念安|差一点/)

  await setClock("2027-01-02T02:00:00Z")
  // Whoever December announced as next is January's curator, and starts without a theme.
  expect((await get(XU, "/api/curator")).current).toMatchObject({ name: next.name, theme: "", mine: false })
})

test("a table is swapped once in 24 hours, and only by who has one", async () => {
  await reset("dinner")
  const year = ANNOUNCED_DINNER_YEAR
  await setClock(`${year}-11-14T02:00:00Z`)
  const swap = async (memberId: string) => (await post(memberId, "/api/dinner/swap", { year })).status
  // The swaps run one after another, as each await ends before the next begins: Lin has no table,
  // XU's first swap passes, and the second comes too soon.
  expect([await swap(LIN), await swap(XU), await swap(XU)]).toEqual([409, 200, 409])
  // 26 hours after the first swap.
  await setClock(`${year}-11-15T04:00:00Z`)
  expect(await swap(XU)).toBe(200)
  expect((await get(XU, `/api/dinner?year=${year}`)).tableNo).toBe(3)
})
