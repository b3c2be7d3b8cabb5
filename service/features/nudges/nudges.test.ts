/*
 * Drives the reminders through the HTTP service by moving its clock and reading the inboxes. The
 * tests cover the unanswered conversation, the receipt asked of both sides, a meetup that is put
 * off, and a proposal left open beside an older agreement. Each starts from a fresh scene, so no
 * clock change or notice carries over.
 */
import type { InboxNotice } from "@/core/queries/inbox"
import { LIN, XU } from "../../members/ids"
import { runServiceForTests } from "../../runServiceForTests"
import { DAY_MS, isoTime, MINUTE_MS } from "../../time"

const { send, reset, signedIn } = runServiceForTests()

const post = async (memberId: string, path: string, body: object) =>
  send("POST", path, body, await signedIn(memberId))
/**
 * Counts from the real present, not from the clock set before: passing 3 and then 5 days ends at
 * day 5, not day 8.
 */
const passDays = (days: number) => send("POST", "/__service/clock", { now: Date.now() + days * DAY_MS })

async function payloadsOf(memberId: string, wanted: string) {
  const notices: InboxNotice[] = (await send("GET", "/api/inbox", undefined, await signedIn(memberId))).body
    .sys
  return notices.filter(({ kind }) => kind === wanted).map(({ payload }) => payload)
}

beforeEach(() => reset("two-friends"))

test("who leaves a conversation unanswered for three days is reminded, once", async () => {
  // Just short of the three days, so nothing is due yet.
  await passDays(2.9)
  expect(await payloadsOf(LIN, "drift_rescue")).toEqual([])
  // The second round finds the same single notice, which shows that a later call does not send it
  // again.
  for (const days of [3, 5]) {
    await passDays(days)
    expect(await payloadsOf(LIN, "drift_rescue")).toMatchObject([{ convId: "dm-lin-xu" }])
  }
  // Xu wrote the last message, so nobody is waiting for her.
  expect(await payloadsOf(XU, "drift_rescue")).toEqual([])
})

test("a meetup that is over asks both for a receipt, which nobody else can send", async () => {
  await post(LIN, "/api/dm/dm-lin-xu/plan", {
    agreedAt: isoTime(Date.now() + DAY_MS),
    agreedLocation: "东门",
  })
  expect(await payloadsOf(LIN, "meetup_receipt")).toEqual([])
  // Half a day after the meeting, which was set one day ahead.
  await passDays(1.5)
  const [asked] = await payloadsOf(LIN, "meetup_receipt")
  expect(await payloadsOf(LIN, "meetup_receipt")).toMatchObject([{ peerId: XU, peerName: "许念安" }])
  expect(await payloadsOf(XU, "meetup_receipt")).toMatchObject([
    { peerId: LIN, dmId: "dm-lin-xu", relayCaseId: asked?.outboxId },
  ])

  const statuses = []
  // The third member was never asked, so no receipt of theirs is found and the answer is 404.
  for (const memberId of [LIN, XU, "u-zhou-yu"]) {
    const path = `/api/meetup/${asked?.outboxId}/receipt`
    statuses.push((await post(memberId, path, { outcome: "met", wantMore: true })).status)
  }
  expect(statuses).toEqual([200, 200, 404])
})

test("who puts a meetup off after its time is asked about the new time alone", async () => {
  const planIn = (days: number) =>
    post(LIN, "/api/dm/dm-lin-xu/plan", {
      agreedAt: isoTime(Date.now() + days * DAY_MS),
      agreedLocation: "东门",
    })
  // Counts only unread questions, because a question that is overtaken stays in the inbox and is
  // marked as read.
  const questions = async () => {
    const { body } = await send("GET", "/api/inbox", undefined, await signedIn(XU))
    return body.sys.filter(({ kind, read }: InboxNotice) => kind === "meetup_receipt" && !read).length
  }
  await planIn(-1)
  expect(await questions()).toBe(1)
  // The new plan settles the old question at once, though its own is not due until tomorrow.
  await planIn(1)
  expect(await questions()).toBe(0)
  await passDays(2)
  expect(await questions()).toBe(1)
})

test("what two had agreed on outlasts a proposal that nobody answers, and whoever notes it is asked no more", async () => {
  await reset("relay-thread")
  const thread = "/api/dm/dm-lin-xu"
  const read = async (memberId: string, path: string) =>
    (await send("GET", path, undefined, await signedIn(memberId))).body
  const { relayCaseId } = (await read(LIN, thread)).origin
  // Five minutes apart, so that both times lie in the past once two days have gone by.
  const [first, later] = [isoTime(Date.now() + DAY_MS), isoTime(Date.now() + DAY_MS + 5 * MINUTE_MS)]
  const propose = (agreedAt: string) =>
    post(LIN, `${thread}/plan`, { action: "propose", relayCaseId, agreedAt, agreedLocation: "东门" })
  const confirm = (planVersion: number) =>
    post(XU, `${thread}/plan`, { action: "confirm", relayCaseId, planVersion })
  await propose(first)
  await confirm(1)
  // The second proposal stays open: the thread shows it as proposed while the first time remains
  // agreed.
  await propose(later)
  for (const memberId of [LIN, XU])
    expect((await read(memberId, thread)).origin).toMatchObject({
      planStatus: "proposed",
      planMeetingAt: later,
      agreedAt: first,
    })

  await passDays(2)
  // Version 2 can no longer be confirmed after its time, and the thread falls back to the first
  // agreement.
  expect((await confirm(2)).status).toBe(409)
  for (const memberId of [LIN, XU]) {
    expect((await read(memberId, thread)).origin).toMatchObject({ planStatus: "confirmed", agreedAt: first })
    expect(await payloadsOf(memberId, "meetup_receipt")).toHaveLength(1)
  }
  // Lin's review settles his own question only; Xu's stays unread.
  await post(LIN, `${thread}/review`, { relayCaseId, sentiment: "great" })
  const unread = async (memberId: string) =>
    (await read(memberId, "/api/inbox")).sys.filter(
      (notice: InboxNotice) => notice.kind === "meetup_receipt" && !notice.read,
    )
  expect([await unread(LIN), await unread(XU)]).toEqual([[], [expect.anything()]])
})
