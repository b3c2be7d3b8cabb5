/*
 * Runs the shout endpoints from outside, by method, path, body and token, and checks what each
 * member gets back. Members post, claim, block and confirm in turn, so the order of calls within a
 * test matters. The paths under /__service/ move the clock, empty the request log and read out
 * what is stored, which lets a test reach an expiry or search for leftover data.
 */
import { LIN, XU } from "../../members/ids"
import { runServiceForTests } from "../../runServiceForTests"
import { DAY_MS, HOUR_MS } from "../../time"

const { send, reset, signedIn } = runServiceForTests()

const SU = "u-su-wan-qing"
const HAN = "u-han-mu-yang"

const RECRUIT = {
  type: "find",
  body: "周六开一桌",
  groupMode: true,
  sceneKey: "boardgame",
  groupTitle: "B104",
  minMembers: 2,
  maxMembers: 5,
}

// Both posts carry the same clientRequestId. The export must then list exactly one shout and one
// pod, because toMatchObject also compares the length of arrays.
test("a group recruit founds one group however often it arrives, and is open for 48 hours", async () => {
  const lin = await signedIn()
  const post = () => send("POST", "/api/shouts", { ...RECRUIT, clientRequestId: "once" }, lin)
  const exported = async (token: string) => (await send("GET", "/api/me/export", undefined, token)).body
  const { body: shout } = await post()
  await post()
  expect(shout).toMatchObject({ status: "open", memberCount: 1, maxMembers: 5 })
  expect(await exported(lin)).toMatchObject({ shouts: [{ id: shout.id }], pods: [{ id: shout.podId }] })
  expect(await exported(await signedIn(XU))).toMatchObject({ shouts: [], pods: [] })

  // Exactly 48 hours after creation, not a moment later: statusOf counts a shout as expired as
  // soon as its expiry equals the clock.
  await send("POST", "/__service/clock", { now: Date.parse(shout.createdAt) + 48 * HOUR_MS })
  expect((await exported(lin)).shouts).toMatchObject([{ status: "expired" }])
})

test("an empty or overlong text, and a group without its title or too large, are refused", async () => {
  const lin = await signedIn()
  // Each change breaks one rule of an otherwise valid recruit. The long text has 401 characters
  // where 400 are allowed.
  for (const change of [
    { body: " " },
    { body: "长".repeat(401) },
    { groupTitle: undefined },
    { maxMembers: 6 },
  ]) {
    // The change stands beside its status so that a failure shows which case it was.
    expect([change, (await send("POST", "/api/shouts", { ...RECRUIT, ...change }, lin)).status]).toEqual([
      change,
      400,
    ])
  }
})

test("a deleted member's recruit and group go with them, and another's stay", async () => {
  const recordsDeleted = async (token: string) =>
    (await send("DELETE", "/api/me/delete", undefined, token)).body.tables
  // The count for the same member without a recruit is the baseline. The reset then brings the
  // member back for the second deletion.
  const withoutRecruit = await recordsDeleted(await signedIn())

  await reset("quiet")
  const [lin, xu] = [await signedIn(), await signedIn(XU)]
  await send("POST", "/api/shouts", RECRUIT, lin)
  const { body: kept } = await send("POST", "/api/shouts", RECRUIT, xu)
  // Two more than the baseline: the recruit and its group. The other member's pair must not be
  // counted.
  expect(await recordsDeleted(lin)).toBe(withoutRecruit + 2)
  expect((await send("GET", "/api/me/export", undefined, xu)).body).toMatchObject({
    shouts: [{ id: kept.id, memberCount: 1 }],
    pods: [{ id: kept.podId }],
  })
})

const BOOKING = { idCard: "99010119920315002X", phone: "12000000913" }
const VISIT = { type: "campus", body: "求带进校", targetCampus: "dod", ...BOOKING }

const listed = async (scope: string, token: string) =>
  (await send("GET", `/api/shouts?scope=${scope}`, undefined, token)).body.items
const claim = (id: string, token: string) => send("POST", `/api/shouts/${id}/claim`, {}, token)

test("the first catch wins, and only author and catcher learn who shouted and the booking data", async () => {
  const [lin, xu, su] = [await signedIn(), await signedIn(XU), await signedIn(SU)]
  const { id } = (await send("POST", "/api/shouts", VISIT, lin)).body
  // Matched against the whole answer as text, so a leak in a nested or unexpected field is found
  // too.
  const secrets = new RegExp([LIN, BOOKING.idCard, BOOKING.phone].join("|"))
  const shown = [await listed("open", xu), (await send("GET", `/api/shouts/${id}/public`)).body]
  expect(shown).toMatchObject([[{ id }], { status: "open", item: { body: VISIT.body } }])
  expect(JSON.stringify(shown)).not.toMatch(secrets)
  // Being neither author nor catcher gives 403, while the author's attempt to catch their own
  // shout is a conflict, 409.
  expect((await send("DELETE", `/api/shouts/${id}`, undefined, xu)).status).toBe(403)
  expect((await claim(id, lin)).status).toBe(409)

  const { dmId } = (await claim(id, xu)).body
  expect((await claim(id, su)).status).toBe(409)
  // Once it is caught, even the author can't delete the shout.
  expect((await send("DELETE", `/api/shouts/${id}`, undefined, lin)).status).toBe(409)
  expect((await send("GET", `/api/dm/${dmId}`, undefined, lin)).body.shoutId).toBe(id)
  expect(await listed("claimed-by-me", xu)).toMatchObject([{ id, dmId, authorId: LIN }])
  // The single shout carries the numbers for its catcher. The lists don't, as a later test checks.
  expect((await send("GET", `/api/shouts/${id}`, undefined, xu)).body.item).toMatchObject(BOOKING)
  // For a third member the caught shout moves from the open list to the settled one, still without
  // its author or the numbers.
  expect(await listed("open", su)).toEqual([])
  const settled = await listed("settled", su)
  expect(settled).toMatchObject([{ id }])
  expect(JSON.stringify(settled)).not.toMatch(secrets)
})

describe("a visitor's numbers", () => {
  const visitOf = async (token: string) => (await send("POST", "/api/shouts", VISIT, token)).body.id
  /** All that the service still holds, but for the log of its requests. */
  async function held() {
    // The log would still hold the numbers from the posted bodies, and the search would then find
    // them there.
    await send("DELETE", "/__service/log")
    return JSON.stringify((await send("GET", "/__service/records")).body)
  }

  test("are for a member with a card of their own, and for two visits at a time", async () => {
    const [lin, xu, han] = [await signedIn(), await signedIn(XU), await signedIn(HAN)]
    const visits = [await visitOf(lin), await visitOf(lin), await visitOf(lin)]
    // This member's portrait is below the 60 % that a visit asks for, so the claim fails before
    // any visit is in hand.
    expect(await claim(visits[0], han)).toMatchObject({
      status: 403,
      body: { gated: "pct", requiredPct: 60 },
    })
    const statuses = []
    // One after another, as the order decides: the third visit is one too many, while claiming the
    // first again succeeds and takes no further place.
    for (const id of [visits[0], visits[1], visits[2], visits[0]]) statuses.push((await claim(id, xu)).status)
    expect(statuses).toEqual([200, 200, 409, 200])

    // The catcher records the help and the author confirms it. That ends the first visit, so
    // visitsInHandOf falls from two to one and the third visit can be claimed.
    await send("POST", `/api/shouts/${visits[0]}/deed`, {}, xu)
    const { deed } = (await send("GET", `/api/shouts/${visits[0]}`, undefined, lin)).body
    await send("POST", `/api/deeds/${deed.id}`, { action: "confirm" }, lin)
    expect((await claim(visits[2], xu)).status).toBe(200)
  })

  test("stand in no list, and leave with the confirmed help or a week after the shout's end", async () => {
    const [lin, xu] = [await signedIn(), await signedIn(XU)]
    const numbers = new RegExp(Object.values(BOOKING).join("|"))
    const { id, createdAt } = (await send("POST", "/api/shouts", { ...VISIT, clientRequestId: "one" }, lin))
      .body
    await claim(id, xu)
    for (const token of [lin, xu])
      for (const scope of ["mine", "claimed-by-me", "settled"])
        expect(JSON.stringify(await listed(scope, token))).not.toMatch(numbers)
    // Shows that the search does find the numbers while the visit is on. Without this, the later
    // checks for their absence would prove nothing.
    expect(await held()).toMatch(numbers)

    await send("POST", `/api/shouts/${id}/deed`, {}, xu)
    const { deed } = (await send("GET", `/api/shouts/${id}`, undefined, lin)).body
    await send("POST", `/api/deeds/${deed.id}`, { action: "confirm" }, lin)
    expect((await send("GET", `/api/shouts/${id}`, undefined, xu)).body.item.idCard).toBeUndefined()
    expect(await held()).not.toMatch(numbers)

    await claim(await visitOf(lin), xu)
    // A shout is open for 2 days and its numbers stay 7 more, which makes 9 days. The extra hour
    // covers the second visit, posted a little after the first, whose createdAt is used here.
    await send("POST", "/__service/clock", { now: Date.parse(createdAt) + 9 * DAY_MS + HOUR_MS })
    // The shout itself stays in the catcher's list; only the numbers go.
    expect(JSON.stringify(await listed("claimed-by-me", xu))).toContain(VISIT.body)
    expect(await held()).not.toMatch(numbers)
  })
})

test("a group recruit counts each member once and fills to its maximum, unless its author closes it", async () => {
  const [lin, xu, su, han] = [await signedIn(), await signedIn(XU), await signedIn(SU), await signedIn(HAN)]
  const post = async () => (await send("POST", "/api/shouts", { ...RECRUIT, maxMembers: 3 }, lin)).body.id
  const [filled, closed] = [await post(), await post()]
  const counts = []
  // The author is the first member, so the first claim makes 2 and its repeat leaves it at 2. The
  // next fills the group at 3, and the last answer has no memberCount.
  for (const token of [xu, xu, su, han]) counts.push((await claim(filled, token)).body.memberCount)
  expect(counts).toEqual([2, 2, 3, undefined])

  const close = async (token: string) =>
    (await send("PATCH", `/api/shouts/${closed}`, { action: "close_recruitment" }, token)).status
  // Another member can't close the recruitment, and closing it twice is no error for the author.
  expect([await close(xu), await close(lin), await close(lin)]).toEqual([403, 200, 200])
  expect((await claim(closed, han)).status).toBe(409)
})

test("meals and visits need a portrait of 60 %, and a coffee needs none", async () => {
  const han = await signedIn(HAN)
  for (const shout of [VISIT, { type: "meal", body: "蹭顿饭" }]) {
    expect(await send("POST", "/api/shouts", shout, han)).toMatchObject({
      status: 403,
      body: { gated: "pct", requiredPct: 60, currentPct: 42 },
    })
  }
  expect((await send("POST", "/api/shouts", { type: "coffee", body: "聊聊" }, han)).status).toBe(200)
  expect((await send("POST", "/api/shouts", VISIT, await signedIn("u-yin-mo"))).status).toBe(200)
})

test("blocking a shout's author hides their shouts and doesn't tell who it is", async () => {
  const [lin, xu] = [await signedIn(), await signedIn(XU)]
  const { id } = (await send("POST", "/api/shouts", VISIT, lin)).body
  // The block names the shout, since a reader who hasn't caught it doesn't know its author's id.
  await send("POST", "/api/block", { action: "block", targetType: "shout", targetId: id }, xu)
  // The claim answers 404, as for a shout that doesn't exist.
  expect([await listed("open", xu), (await claim(id, xu)).status]).toEqual([[], 404])
  expect((await send("GET", "/api/channel/pulse", undefined, xu)).body.latestAt).toBeNull()
  const { items } = (await send("GET", "/api/block", undefined, xu)).body
  expect(items).toHaveLength(1)
  // The block must be listed without the author's id, or blocking would reveal who shouted.
  expect(JSON.stringify(items)).not.toContain(LIN)
})

test("a deed's shout is among the actions of its author, and once caught of its catcher too", async () => {
  const [lin, xu] = [await signedIn(), await signedIn(XU)]
  const actions = async (token: string) =>
    (await send("GET", "/api/me/actions", undefined, token)).body.actions
  const walk = { type: "find", body: "夜里走走", contextType: "deed", contextId: "both-midnight-walk" }
  const { id } = (await send("POST", "/api/shouts", walk, lin)).body
  // While the shout is open, only its author has an action for it.
  expect([await actions(lin), await actions(xu)]).toMatchObject([[{ state: "shout_open" }], []])
  const { dmId } = (await claim(id, xu)).body
  // The catcher's link leads to the thread and names the shout as relayCaseId.
  expect(await actions(xu)).toMatchObject([
    { state: "shout_claimed", role: "claimer", href: `/dm/${dmId}?relayCaseId=${id}` },
  ])
})
