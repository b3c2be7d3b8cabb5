/*
 * Checks through the service's routes who gets a notice, that it comes once, and that it gives no
 * anonymous member away. The helpers sign a member in for each request and stand for single deeds,
 * such as posting an idea or claiming a shout. CASES joins them into causes for one shared test,
 * and the tests after it follow what a receiver can do with a notice: read it, block its sender,
 * adopt an answer, forward an introduction or answer a recall.
 */
import type { InboxNotice } from "@/core/queries/inbox"
import { LIN, XU } from "../../members/ids"
import { runServiceForTests } from "../../runServiceForTests"

const { send, reset, signedIn } = runServiceForTests()

const HAN = "u-han-mu-yang"
const SHEN = "u-shen-zhi-xia"
const ZHOU = "u-zhou-yu"
const RECALL = "/api/context-relay/recall/respond"
const ECON = "vexo:course:econ"

const ask = async (memberId: string, method: string, path: string, body?: object) =>
  send(method, path, body, await signedIn(memberId))
const get = async (memberId: string, path: string) => (await ask(memberId, "GET", path)).body
const post = async (memberId: string, path: string, body = {}) =>
  (await ask(memberId, "POST", path, body)).body
const noticesOf = async (memberId: string): Promise<InboxNotice[]> => (await get(memberId, "/api/inbox")).sys
/**
 * Undefined if there is none, which is how the tests show that somebody was not told.
 */
const noticeOf = async (memberId: string, wanted: string) =>
  (await noticesOf(memberId)).find(({ kind }) => kind === wanted)

const invite = async (action: string) => {
  const { id } = await post(LIN, "/api/meetup", { toUserId: XU, kind: "吃饭", message: "" })
  await post(XU, `/api/inbox/${id}/respond`, { action })
}
const postIdea = (by: string, peerIds: string[] = []) => post(by, "/api/idea", { text: "想法", peerIds })
const postBounty = (by: string, peerIds: string[] = []) =>
  post(by, "/api/bounty", { question: "问题", reward: 2, peerIds })
const touch = (by: string, to: string) => post(by, "/api/touch", { to, kind: "poke" })
const sendBottle = () => post(LIN, "/api/bottle/send", { content: "想找一位拍纪录片的同学聊聊" })

/** A second time sends nothing more. */
async function twice(memberId: string, path: string, body?: object) {
  await post(memberId, path, body)
  await post(memberId, path, body)
}

/**
 * The given fields come last and so win over the defaults. With those of a group, the notice is
 * expected to carry a link instead of a conversation.
 */
async function catchShout(fields = {}) {
  const { id } = await post(LIN, "/api/shouts", { type: "find", body: "来个人", ...fields })
  await twice(XU, `/api/shouts/${id}/claim`)
}

/**
 * The mode matters to others: the recall test expects "preview" to prompt nobody and "activate" to
 * prompt those who fit.
 */
function search(memberId: string, goal: string, mode = "activate") {
  const handoff = { id: "h", entity: ECON, intent: goal, returnUrl: "/schedules/" }
  return post(memberId, "/api/context-relay", {
    source: "vexo",
    kind: "course",
    intent: "find_peer",
    itemId: ECON,
    goal,
    mode,
    handoff,
  })
}

/**
 * The fields are the payload's keys in alphabetical order, as the test sorts them before it
 * compares. Without `to`, the receiver is Lin.
 */
type Case = { kind: string; to?: string; fields: string[]; isAnonymous?: true; cause: () => Promise<unknown> }

const CASES: Case[] = [
  { kind: "meetup_accept", fields: ["dmId", "relayCaseId"], cause: () => invite("accept") },
  { kind: "meetup_decline", fields: [], cause: () => invite("decline") },
  { kind: "shout_claimed", fields: ["dmId", "relayCaseId"], cause: catchShout },
  {
    kind: "shout_claimed",
    fields: ["href"],
    cause: () =>
      catchShout({ groupMode: true, sceneKey: "music", groupTitle: "排练", minMembers: 2, maxMembers: 4 }),
  },
  { kind: "idea", fields: ["href"], isAnonymous: true, cause: () => postIdea(XU, [LIN]) },
  { kind: "bounty", fields: ["href"], isAnonymous: true, cause: () => postBounty(XU, [LIN]) },
  {
    kind: "idea_response",
    fields: ["dmId", "fromUserId", "sourceId"],
    // The idea is posted once, and only the answer is repeated.
    cause: async () => twice(XU, `/api/idea/${(await postIdea(LIN)).id}/respond`),
  },
  {
    kind: "bounty_response",
    fields: ["dmId", "fromUserId", "sourceId"],
    cause: async () => twice(XU, `/api/bounty/${(await postBounty(LIN)).id}/respond`),
  },
  { kind: "bottle_received", to: XU, fields: ["href"], isAnonymous: true, cause: sendBottle },
  {
    kind: "bottle_reply",
    fields: ["bottleId", "dmId"],
    // The bottle has to be sent first, as Xu can reply only with the id found in the inbox.
    async cause() {
      await sendBottle()
      const [{ id }] = (await get(XU, "/api/bottle/inbox")).received
      await twice(XU, "/api/bottle/reply", { bottleId: id, content: "我在" })
    },
  },
  { kind: "touch", fields: ["peerId"], cause: () => twice(XU, "/api/touch", { to: LIN, kind: "poke" }) },
  {
    kind: "touch",
    fields: [],
    isAnonymous: true,
    // Lin's look at the profile puts a visitor in Xu's list. Xu then touches that visitor by the
    // id the list gives.
    async cause() {
      await get(LIN, `/api/profile/${XU}`)
      await touch(XU, (await get(XU, "/api/profile/visitors")).items[0].userId)
    },
  },
  { kind: "touch_back", fields: ["dmId"], cause: () => touch(LIN, XU).then(() => touch(XU, LIN)) },
  {
    kind: "undertow_connect",
    fields: ["dmId"],
    isAnonymous: true,
    // Xu asks, Lin replies and allows a connection, and Xu takes it up twice. The notice belongs
    // to Lin, who wrote the reply.
    async cause() {
      const posts = "/api/undertow/posts"
      const { id } = await post(XU, posts, { kind: "ask", topic: "life", body: "有人吗", anonymous: true })
      const reply = await post(LIN, `${posts}/${id}/reply`, {
        body: "有的",
        anonymous: true,
        connectable: true,
      })
      await twice(XU, `/api/undertow/replies/${reply.id}/connect`)
    },
  },
  {
    kind: "glow_mutual",
    to: SHEN,
    fields: ["dmId"],
    // The order counts: Shen lights everybody in the pool first, so it is Lin's light that makes
    // it mutual. Shen is then the one to be told, and Lin must get no such notice.
    async cause() {
      await reset("glow-pool")
      for (const by of [SHEN, LIN]) {
        for (const { id } of (await get(by, "/api/glow/pool")).pool)
          await twice(by, "/api/glow/light", { targetUserId: id })
      }
    },
  },
  {
    kind: "context_relay_match",
    fields: ["href"],
    // Xu activates, pauses and activates again, and Lin must still hear of the match only once.
    async cause() {
      await search(LIN, "study_together")
      for (const mode of ["activate", "pause", "activate"]) await search(XU, "study_together", mode)
    },
  },
]

test.each(CASES)("$kind with $fields reaches the right member alone, once", async (given) => {
  const { kind, to = LIN, fields, isAnonymous, cause } = given
  await cause()
  const received = (await noticesOf(to)).filter((notice) => notice.kind === kind)
  // One list of keys inside the outer list, so a second notice of the kind fails this as surely as
  // a wrong key.
  expect(received.map(({ payload }) => Object.keys(payload ?? {}).sort())).toEqual([fields])
  // Looks through the whole notice as text, so a name or id is found in the title, the body or the
  // payload alike.
  if (isAnonymous) expect(JSON.stringify(received)).not.toMatch(/u-lin|林舟|u-xu|许念安/)
  for (const other of [LIN, XU, HAN].filter((id) => id !== to))
    expect(await noticeOf(other, kind)).toBeUndefined()
})

test("only its receiver reads a notice, and it hides behind a block", async () => {
  const { id } = await postIdea(LIN)
  await post(XU, `/api/idea/${id}/respond`)
  const [notice] = await noticesOf(LIN)
  // Xu knows the id, but the notice is Lin's, so it has to stay unread.
  await post(XU, "/api/inbox/read", { ids: [notice?.id] })
  expect(await noticesOf(LIN)).toMatchObject([{ read: false }])
  await post(LIN, "/api/inbox/read", { ids: [notice?.id] })
  expect((await get(LIN, "/api/me/export")).notices).toMatchObject([{ read: true }])

  // The block points to the content behind the notice, not to a member by name. Han, who did not
  // receive it, is refused with the same body.
  const block = { action: "block", targetType: notice?.ugcTargetType, targetId: notice?.ugcTargetId }
  expect(await post(HAN, "/api/block", block)).toMatchObject({ ok: false })
  await post(LIN, "/api/block", block)
  expect(await noticesOf(LIN)).toEqual([])
})

test("a bounty's author adopts one real answer, whose writer gets the reward", async () => {
  const { id } = await postBounty(LIN)
  // Zhou gives no answer, hence the 404 for adopting one of Zhou's.
  for (const helper of [XU, HAN]) await post(helper, `/api/bounty/${id}/respond`)
  // Who adopts, whose answer, and the expected status. The rows build on each other: the third
  // settles the bounty, so the last two get 409, be it for the same answer or for Han's.
  const attempts = [
    [XU, XU, 403],
    [LIN, ZHOU, 404],
    [LIN, XU, 200],
    [LIN, XU, 409],
    [LIN, HAN, 409],
  ] as const
  for (const [by, actorId, status] of attempts)
    expect(await ask(by, "POST", `/api/bounty/${id}/adopt`, { actorId })).toMatchObject({ status })
  // The 2 is the reward set in postBounty, and a total of 1 shows that the refused attempts added
  // nothing.
  expect(JSON.stringify(await get(LIN, `/api/profile/${XU}`))).toMatch(/"helped":\{"total":1,.*"coffee":2/)
  // A `sourceId` is what lets an answer be adopted, so it must be gone from the notices of both
  // answers.
  expect(JSON.stringify(await noticesOf(LIN))).not.toContain("sourceId")
  expect(await noticeOf(XU, "deed_confirmed")).toMatchObject({ payload: { dmId: expect.any(String) } })
  expect(await noticeOf(HAN, "deed_confirmed")).toBeUndefined()
  // It asks nobody any more, and whoever has it still in sight is told.
  expect((await get(ZHOU, "/api/bounty?scope=public")).items).toEqual([])
  expect((await get(LIN, "/api/bounty")).posted).toMatchObject([{ id, isSettled: true }])
  const late = (by: string) => ask(by, "POST", `/api/bounty/${id}/respond`)
  // Zhou comes new to a settled bounty and is refused; Han had answered before, and repeating that
  // still succeeds.
  expect([await late(ZHOU), await late(HAN)]).toMatchObject([{ status: 409 }, { status: 200 }])
})

test.each([
  ["forward", "forwarded", 1],
  ["decline", "declined", 0],
])("the bridge alone can %s an introduction, once", async (action, status, invitations) => {
  // This scene holds Han's request that Lin introduce them to Zhou.
  await reset("notices")
  const path = `/api/intros/${(await noticeOf(LIN, "intro_request"))?.payload?.introId}/respond`
  expect(await ask(HAN, "POST", path, { action })).toMatchObject({ status: 404 })
  expect(await post(LIN, path, { action })).toEqual({ ok: true, status })
  expect(await ask(LIN, "POST", path, { action: "forward" })).toMatchObject({ status: 409 })

  expect(await noticeOf(HAN, `intro_${status}`)).toBeDefined()
  const target = JSON.stringify(await get(ZHOU, "/api/inbox"))
  // Splitting gives one piece more than there are mentions: two when a forwarded invitation names
  // Han once, one when nothing was sent.
  expect(target.split(HAN)).toHaveLength(invitations + 1)
})

test("a search without candidates recalls those whose history fits, once; a confirmation opens their own", async () => {
  expect((await search(LIN, "ask_course_experience")).recallSummary).toEqual({
    prompted: false,
    status: "none",
  })
  for (const id of [XU, HAN]) await post(id, "/api/me/courses", { courseName: "管理经济学" })
  // A preview must send nothing, and the next search confirms it, as it can still prompt.
  expect((await search(LIN, "ask_course_experience", "preview")).recallSummary.prompted).toBe(false)
  expect((await search(LIN, "ask_course_experience")).recallSummary.prompted).toBe(true)
  expect((await search(LIN, "ask_course_experience")).recallSummary.status).toBe("already_prompted")
  // Several searches have run by now, so an empty `more` shows that Xu was asked only once.
  const [[toXu, ...more], [toHan]] = [await noticesOf(XU), await noticesOf(HAN)]
  expect([more, await noticesOf(ZHOU)]).toEqual([[], []])
  expect(JSON.stringify(toXu)).not.toMatch(/u-lin|林舟/)

  // Han tries to answer with the id of Xu's notice and is refused.
  expect(await post(HAN, RECALL, { notificationId: toXu?.id, action: "confirm" })).toMatchObject({
    ok: false,
  })
  // The first decision stands: confirming after a decline still reports "declined".
  await post(HAN, RECALL, { notificationId: toHan?.id, action: "decline" })
  expect(await post(HAN, RECALL, { notificationId: toHan?.id, action: "confirm" })).toMatchObject({
    decision: "declined",
  })
  // Viewing marks the recall as read but decides nothing, so Xu can still confirm it.
  await post(XU, RECALL, { notificationId: toXu?.id, action: "viewed" })
  expect(await noticesOf(XU)).toMatchObject([{ read: true, payload: { actionable: true } }])
  await post(XU, RECALL, { notificationId: toXu?.id, action: "confirm" })
  // Han declined, which leaves Xu as the only candidate.
  expect((await search(LIN, "ask_course_experience", "preview")).candidates).toMatchObject([{ id: XU }])
})
