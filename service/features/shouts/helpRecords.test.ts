/*
 * Drives the life of a help record through the HTTP endpoints: recorded by the catcher, then
 * confirmed, disputed or left to the clock. The tests start from caughtShout, which signs in three
 * members and returns small helpers bound to that one shout. Time passes only by setting the
 * service's clock, so the three-day mark can be tested to the minute.
 */
import { LIN, XU } from "../../members/ids"
import { runServiceForTests } from "../../runServiceForTests"
import { DAY_MS, MINUTE_MS } from "../../time"

const { send, signedIn } = runServiceForTests()

/**
 * The booking data are there to prove who gets to see them: the two sides do, a bystander doesn't.
 */
const VISIT = { type: "campus", body: "求带进校", idCard: "99010119920315002X", phone: "12000000913" }

const read = async (path: string, token: string) => (await send("GET", path, undefined, token)).body

/** Lin has shouted and Xu has caught it. */
async function caughtShout(shout: object = VISIT) {
  const [lin, xu, su] = [await signedIn(), await signedIn(XU), await signedIn("u-su-wan-qing")]
  const { id } = (await send("POST", "/api/shouts", shout, lin)).body
  const { dmId } = (await send("POST", `/api/shouts/${id}/claim`, {}, xu)).body
  // Reads afresh at each call, since the state of a record can change with the clock alone.
  const detail = (token: string) => read(`/api/shouts/${id}`, token)
  return {
    lin,
    xu,
    su,
    dmId,
    detail,
    record: async (token: string) => (await send("POST", `/api/shouts/${id}/deed`, {}, token)).status,
    // The record's id is looked up with Lin's token whoever answers, because a bystander sees no
    // deed. A 403 thus comes from the answer itself and not from a failed lookup.
    answer: async (token: string, body: object) =>
      (await send("POST", `/api/deeds/${(await detail(lin)).deed.id}`, body, token)).status,
    // Read by Su, who has no part in the shout, so it is what others see on the profile.
    helped: async () => (await read(`/api/profile/${XU}`, su)).helped,
  }
}

/**
 * Keeps the notices about help and leaves out the one about the catch.
 */
const helpNotices = async (token: string) =>
  (await read("/api/me/export", token)).notices.filter(({ kind }: { kind: string }) => /^deed_/.test(kind))

test("the catcher records once, the author alone confirms, and each notice reaches only the other", async () => {
  const { lin, xu, su, dmId, detail, record, answer, helped } = await caughtShout()
  // In order: the author, a bystander, the catcher, and the catcher again, whose repeat succeeds.
  expect([await record(lin), await record(su), await record(xu), await record(xu)]).toEqual([
    403, 403, 200, 200,
  ])
  expect(await detail(xu)).toMatchObject({ item: VISIT, deed: { state: "pending" }, viewerRole: "claimer" })
  expect(await detail(su)).toMatchObject({ deed: null, viewerRole: "" })
  // Searches the whole answer as text, so a leak at any depth fails the test.
  expect(JSON.stringify(await detail(su))).not.toMatch(new RegExp(`${LIN}|${VISIT.idCard}|${VISIT.phone}`))
  expect((await helped()).total).toBe(0)

  const confirm = { action: "confirm", thanks: "爸妈很开心" }
  const statuses = []
  // One after another, as the order counts: helper and bystander are refused, then the author
  // confirms and repeats it.
  for (const token of [xu, su, lin, lin]) statuses.push(await answer(token, confirm))
  expect(statuses).toEqual([403, 403, 200, 200])
  expect(await answer(lin, { action: "dispute" })).toBe(409)
  expect(await detail(lin)).toMatchObject({ item: { status: "done" }, deed: { state: "confirmed" } })
  expect(await helped()).toMatchObject({ total: 1, byKind: [{ phrase: "帮过 1 人进校" }] })
  // One notice for each side, though recording and confirming were both sent twice.
  expect([await helpNotices(lin), await helpNotices(xu), await helpNotices(su)]).toMatchObject([
    [{ kind: "deed_reported", payload: { dmId } }],
    [{ kind: "deed_confirmed", body: confirm.thanks, payload: { dmId } }],
    [],
  ])

  // The thanks are the author's words, so blocking them as a target blocks Lin. After that Xu is
  // refused the shout, and the answer holds no item.
  const [{ ugcTargetType: targetType, ugcTargetId: targetId }] = await helpNotices(xu)
  expect((await send("POST", "/api/block", { action: "block", targetType, targetId }, xu)).status).toBe(200)
  expect((await detail(xu)).item).toBeUndefined()
})

test("after three days of silence the help counts, and can no longer be disputed", async () => {
  const { lin, xu, detail, record, answer, helped } = await caughtShout()
  await record(xu)
  // The notice bears the time of the record, which makes it the start of the three days.
  const recordedAt = Date.parse((await helpNotices(lin))[0].createdAt)
  await send("POST", "/__service/clock", { now: recordedAt + 3 * DAY_MS - MINUTE_MS })
  expect([(await detail(lin)).deed.state, (await helped()).total]).toEqual(["pending", 0])
  // The mark itself is included: a minute earlier the help is pending, at exactly three days it is
  // confirmed.
  await send("POST", "/__service/clock", { now: recordedAt + 3 * DAY_MS })
  expect([(await detail(lin)).deed.state, (await helped()).total]).toEqual(["confirmed", 1])
  expect(await answer(lin, { action: "dispute" })).toBe(409)
})

test("disputed help never counts and isn't recorded again; the record leaves with its helper", async () => {
  const { lin, xu, detail, record, answer, helped } = await caughtShout()
  await record(xu)
  expect(await answer(lin, { action: "dispute" })).toBe(200)
  // Four days would have confirmed an unanswered record; a disputed one stays as it is.
  await send("POST", "/__service/clock", { now: Date.now() + 4 * DAY_MS })
  expect([await record(xu), await answer(lin, { action: "confirm" })]).toEqual([409, 409])
  expect([(await helped()).total, await helpNotices(xu)]).toEqual([0, []])
  // The helper's own export still shows the record, although it counts for nothing.
  expect((await read("/api/me/export", xu)).helpRecords).toMatchObject([{ answer: "disputed" }])

  await send("DELETE", "/api/me/delete", undefined, xu)
  expect((await detail(lin)).deed).toBeNull()
})

test("a deed's shout takes no help record", async () => {
  const walk = { type: "find", body: "夜里走走", contextType: "deed", contextId: "both-midnight-walk" }
  const { xu, record } = await caughtShout(walk)
  expect(await record(xu)).toBe(409)
})

test("a later shout pushes no earlier one out of the thread while its help waits for a record or its answer", async () => {
  const { lin, xu, dmId, detail, record, answer } = await caughtShout()
  const earlier = (await detail(lin)).item.id
  const later = (await send("POST", "/api/shouts", { type: "coffee", body: "再喝一杯" }, lin)).body.id
  await send("POST", `/api/shouts/${later}/claim`, {}, xu)
  const pinned = async () => {
    const records = [lin, xu].map((token) => read(`/api/dm/${dmId}`, token))
    return (await Promise.all(records)).map(({ shoutId }) => shoutId)
  }

  // Lin sees the later shout, while Xu still has the earlier one to record. Recording turns this
  // round, as the earlier one now waits for Lin's answer. Once she has answered, both see the
  // later.
  expect(await pinned()).toEqual([later, earlier])
  await record(xu)
  expect(await pinned()).toEqual([earlier, later])
  await answer(lin, { action: "confirm" })
  expect(await pinned()).toEqual([later, later])
})

test.each([
  ["undisputed", ["deed_campus_entry"]],
  ["disputed", []],
])("help that is %s after three days has earned the badges %j", async (state, kinds) => {
  const { lin, xu, record, answer } = await caughtShout()
  const badges = async () => (await read("/api/badges", xu)).items.map(({ kind }: { kind: string }) => kind)
  await record(xu)
  // The badge isn't earned by recording alone; it takes an answer or the three days.
  expect(await badges()).toEqual([])
  if (state === "disputed") await answer(lin, { action: "dispute" })
  await send("POST", "/__service/clock", { now: Date.now() + 3 * DAY_MS + MINUTE_MS })
  expect(await badges()).toEqual(kinds)
})
