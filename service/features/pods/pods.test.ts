/*
 * Drives pods and matches through the service's endpoints as signed-in members, checking what each
 * can learn of the others. The tests act through as, which binds a member's token to the requests,
 * and move time with skipDays. Several assertions search the serialized answers for names and ids,
 * so a leak fails them in whichever field it appears.
 */
import { LIN, XU } from "../../members/ids"
import { runServiceForTests } from "../../runServiceForTests"
import { DAY_MS } from "../../time"

const { send, reset, signedIn } = runServiceForTests()

const HAN = "u-han-mu-yang"
const ROOM = "/api/pod/early-risers"

async function as(memberId: string) {
  const token = await signedIn(memberId)
  return {
    get: async (path: string) => (await send("GET", path, undefined, token)).body,
    post: (path: string, body = {}) => send("POST", path, body, token),
    saveTags: (...tags: string[]) => send("PATCH", "/api/me", { tags }, token),
    leave: () => send("DELETE", "/api/me/delete", undefined, token),
  }
}

/**
 * Counts from the real present, not from the last skip: skipDays(5) followed by skipDays(10) lands
 * on day 10, not 15.
 */
const skipDays = (days: number) => send("POST", "/__service/clock", { now: Date.now() + days * DAY_MS })

// Each row is taken before the next member saves. With no other bearer nothing happens, 1 makes a
// match, 2 found a room of three, the members who find 3 and 4 others join it, and 5 is over the
// limit of 4. Saving twice shows that a repeat adds no second match or seat.
test("a new tag makes a match with one other bearer, a code room with a few, and nothing with many", async () => {
  const ids = [LIN, XU, HAN, "u-zhou-yu", "u-tang-di", "u-bai-ning"]
  const seen = []
  for (const id of ids) {
    const member = await as(id)
    await member.saveTags("苔藓")
    await member.saveTags("苔藓")
    seen.push([
      (await member.get("/api/channel/matches")).items.length,
      (await member.get("/api/pod")).items[0]?.memberCount,
    ])
  }
  expect(seen).toEqual([
    [0, undefined],
    [1, undefined],
    [0, 3],
    [0, 4],
    [0, 5],
    [0, undefined],
  ])
})

test("nothing in a code room tells who a hidden member is, not even blocking them", async () => {
  await reset("pods")
  const [lin, song] = [await as(LIN), await as("u-song-zhi-yao")]
  const { body: sent } = await lin.post(`${ROOM}/messages`, { content: "我也来" })
  const answers = () => Promise.all(["/api/pod", ROOM, `${ROOM}/messages`, "/api/block"].map(song.get))
  const before = await answers()
  expect(JSON.stringify(before)).toContain("我也来")

  // The block points at a message, since Song has no id for its hidden author.
  await song.post("/api/block", { action: "block", targetType: "pod_message", targetId: sent.message.id })
  const after = await answers()
  expect(JSON.stringify(after)).not.toContain("我也来")
  expect(JSON.stringify([before, after])).not.toMatch(/林舟|u-lin-zhou|"zu"/)
  expect(after[1].roster).toEqual(before[1].roster)
  const hidden = after[1].roster.filter((one: { me: boolean; revealed: boolean }) => !one.me && !one.revealed)
  // To equal this, an entry must have no litCount, name or userId.
  expect(hidden).toContainEqual({ ref: expect.any(String), me: false, revealed: false })
  expect(after[1].common).toContainEqual({ dim: "trust", key: "opentrust", count: 2 })
})

test("a pod is closed to strangers, wakes by a message, and is archived after four silent weeks", async () => {
  await reset("pods")
  const [lin, xu] = [await as(LIN), await as(XU)]
  for (const path of ["messages", "reveal"])
    expect((await xu.post(`${ROOM}/${path}`, { content: "喂" })).status).toBe(404)

  // Seven active days less 5 silent ones leave 2, within the fading margin of 3, which the status
  // still calls active.
  await skipDays(5)
  expect(await lin.get(ROOM)).toMatchObject({ status: "active", life: { stage: "fading", daysLeft: 2 } })
  // By day 10 the active week is 3 days over, and 21 dormant days less 3 leave 18.
  await skipDays(10)
  expect(await lin.get(ROOM)).toMatchObject({ status: "dormant", life: { daysLeft: 18 } })
  await lin.post(`${ROOM}/messages`, { content: "还在吗" })
  expect(await lin.get(ROOM)).toMatchObject({ status: "active", life: { daysLeft: 7 } })
  // The message of day 10 restarted the count, so day 39 makes 29 silent days, past the 28 at
  // which a pod is archived.
  await skipDays(39)
  expect((await lin.post(`${ROOM}/messages`, { content: "还在吗" })).status).toBe(409)
})

test("a match names nobody until both reveal, keeps a pass to itself, and expires", async () => {
  const [lin, xu, han] = [await as(LIN), await as(XU), await as(HAN)]
  await xu.saveTags("早起")
  await han.saveTags("早期投资")
  const matchOf = async (member: typeof lin) => (await member.get("/api/channel/matches")).items[0]
  const path = `/api/match/${(await matchOf(lin)).id}`
  // Han isn't one of the pair, so the answer is the same 404 as for a match that doesn't exist.
  expect((await han.post(`${path}/reveal`)).status).toBe(404)

  await lin.post(`${path}/reveal`)
  const waiting = await matchOf(lin)
  await xu.post(`${path}/pass`)
  expect(await matchOf(lin)).toEqual(waiting)
  expect(JSON.stringify([waiting, await matchOf(xu)])).not.toMatch(/"peer"|dmId|林舟|许念安/)

  // The second press finds dmId already set and returns early, so Lin gets one notice, not two.
  // The first also clears Xu's earlier pass.
  for (const _press of [1, 2]) await xu.post(`${path}/reveal`)
  const { dmId, ...mutual } = await matchOf(xu)
  expect(mutual).toMatchObject({ status: "mutual", viewerDismissed: false, peer: { id: LIN } })
  expect((await lin.get("/api/inbox")).sys).toMatchObject([{ kind: "match_reveal", payload: { dmId } }])
  expect((await xu.get("/api/inbox")).sys).toEqual([])

  // Fifteen days exceed the 14 for which a match stays open. Mutual is decided before expiry, so
  // it holds, while Han's match has expired and refuses the reveal.
  await skipDays(15)
  expect((await matchOf(xu)).status).toBe("mutual")
  expect((await han.post(`/api/match/${(await matchOf(han)).id}/reveal`)).status).toBe(409)
})

test.each([
  ["by name", "one_sided"],
  ["of an unsigned post", "mutual"],
])(
  "a block %s takes no match away before its peer is known, and leaves two who reveal %s",
  async (way, outcome) => {
    const [lin, xu] = [await as(LIN), await as(XU)]
    const post = { kind: "ask", topic: "life", body: "有人吗", anonymous: true }
    const { id: targetId } = (await xu.post("/api/undertow/posts", post)).body
    await xu.saveTags("早起")
    const before = await lin.get("/api/channel/matches")
    const blocked = way === "by name" ? { targetUserId: XU } : { targetType: "undertow_post", targetId }
    expect((await lin.post("/api/block", { action: "block", ...blocked })).status).toBe(200)
    expect(await lin.get("/api/channel/matches")).toEqual(before)

    // The seal is decided at the second reveal, here that of Lin, who blocked. A block by name
    // seals the match: it stays one_sided, with no thread and no notice. A block through the
    // unsigned post doesn't seal it, which would tell Lin who wrote the post.
    const reveal = async (member: typeof lin) =>
      (await member.post(`/api/match/${before.items[0].id}/reveal`)).body.status
    expect([await reveal(xu), await reveal(lin)]).toEqual(["one_sided", outcome])
    const told = JSON.stringify([await lin.get("/api/channel/matches"), await xu.get("/api/inbox")])
    expect(/"peer"|dmId|林舟|许念安/.test(told)).toBe(outcome === "mutual")
  },
)

test("a member's export holds their own words alone, and those leave with their account", async () => {
  await reset("pods")
  const [lin, bai] = [await as(LIN), await as("u-bai-ning")]
  const { pods, matches } = await lin.get("/api/me/export")
  expect(pods.map(({ messages }: { messages: unknown[] }) => messages.length)).toEqual([1, 1])
  expect(matches).toHaveLength(3)

  // Leaving takes Lin's seats, messages and matches at once, so a match also vanishes from the
  // list of the member at its other end.
  await lin.leave()
  expect((await bai.get(ROOM)).memberCount).toBe(3)
  expect(JSON.stringify(await bai.get(`${ROOM}/messages`))).not.toContain("湖上没风")
  expect((await (await as("u-lu-yi-fan")).get("/api/channel/matches")).items).toEqual([])
})
