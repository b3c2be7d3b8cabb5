/*
 * Tests the glow pool through the service's HTTP routes, mostly as Lin, against the sample pool.
 * Many of the numbers rest on that data: ten members in the pool, three of whom have lit Lin. The
 * central concern is that neither a signature nor a change in the lists tells whose it is, so
 * several tests compare the lists before and after an action.
 */
import type { GlowPoolCandidate } from "@/features/glow/model/candidate"
import { personaFromKey } from "@/features/persona/personaTests"
import { LIN, XU } from "../../members/ids"
import { runServiceForTests } from "../../runServiceForTests"

const { send, reset, signedIn } = runServiceForTests()

const SHAO = "u-shao-yi-ming"

/**
 * Signs the member in once and binds the token to each helper, so that a test can act as several
 * members side by side.
 */
async function as(memberId: string) {
  const token = await signedIn(memberId)
  const get = async (path: string) => (await send("GET", path, undefined, token)).body
  const post = (path: string, body: object) => send("POST", path, body, token)
  return {
    get,
    post,
    pool: async (): Promise<GlowPoolCandidate[]> => (await get("/api/glow/pool")).pool,
    inbox: () => get("/api/glow/inbox"),
    light: (targetUserId?: string) => post("/api/glow/light", { targetUserId }),
  }
}

beforeEach(() => reset("glow-pool"))

test("a signature names nobody, and all that it shows fits three profiles at least", async () => {
  await reset("default")
  const lin = await as(LIN)
  const pool = await lin.pool()
  const { items } = await lin.inbox()
  // Lin is one of the ten in the pool and sees the nine others; the three lights are still
  // unanswered.
  expect([pool.length, items.length]).toEqual([9, 3])
  // The random ids of signatures may begin like a member's.
  expect(JSON.stringify([pool, items])).not.toMatch(/"u-[a-z-]+"/)
  expect(pool[0]).toMatchObject({ school: "北大", archetypes: { length: 2 }, matchedCount: 5, dimCount: 9 })

  const members: { id: string }[] = (await send("GET", "/__service/members")).body
  const profiles = await Promise.all(members.map(({ id }) => lin.get(`/api/profile/${id}`)))
  // Signatures depend on who looks, since matches are counted against the viewer's own results. So
  // every member takes a turn as viewer, also those who are not in the pool.
  for (const viewer of profiles) {
    const fitting = (signature: GlowPoolCandidate) =>
      profiles.filter(({ id, school, dimKeys }) => {
        // A profile fits if a reader could take it for the signature's holder: the same school,
        // every shown title, and at least as many results and matches as the figures say. The
        // viewer is left out, as they know that the signature is not their own.
        const results = Object.entries<string>(dimKeys)
        const titles = results.map(([test, key]) => personaFromKey(test, key)?.title ?? key)
        return (
          id !== viewer.id &&
          school === signature.school &&
          signature.archetypes.every((title) => titles.includes(title)) &&
          results.length >= signature.dimCount &&
          results.filter(([test, key]) => viewer.dimKeys[test] === key).length >= signature.matchedCount
        )
      })
    const signatures = await (await as(viewer.id)).pool()
    expect(signatures.filter((signature) => fitting(signature).length < 3)).toEqual([])
  }
})

test("no signature has the same id for two viewers, who could compare which of them a returned light has named", async () => {
  const pools = await Promise.all([LIN, XU].map(async (id) => (await as(id)).pool()))
  // Lin sees nine signatures and Xu, who is not in the pool, sees ten. The total of 19 holds only
  // if the nine members whom both see have a different id for each.
  expect(new Set(pools.flat().map(({ id }) => id)).size).toBe(9 + 10)
})

test("without the baseline a member can look and leave, but neither join nor light", async () => {
  const xu = await as(XU)
  const pool = await xu.pool()
  expect(pool).toHaveLength(10)
  expect((await xu.post("/api/glow/pool", { active: true })).status).toBe(403)
  // The id is a valid one, so the refusal comes from Xu's missing place in the pool and not from
  // an unknown target.
  expect((await xu.light(pool[0]?.id)).status).toBe(403)
  expect((await xu.post("/api/glow/pool", { active: false })).body).toEqual({ ok: true, active: false })
})

test("a returned light opens one thread, however often it is sent, and leaves both lists", async () => {
  const lin = await as(LIN)
  const [{ id }] = (await lin.inbox()).items
  const { body } = await lin.light(id)
  expect(body).toEqual({ ok: true, mutual: true, convId: expect.any(String) })
  // The second request finds both lights marked as met and has to come back with the same thread.
  expect((await lin.light(id)).body).toEqual(body)
  expect(await lin.inbox()).toMatchObject({ items: { length: 2 }, mutualCount: 1 })
  // The nine signatures less the one just lit.
  expect(await lin.pool()).toHaveLength(8)
  expect((await lin.get("/api/me/export")).glowLights).toMatchObject([{ signatureId: id }])
})

test("one who has left the pool is in neither list and can't be lit", async () => {
  const lin = await as(LIN)
  // The first item has to be Shao's for this test to work. It is, because the best match stands
  // first and Shao shares Lin's four sample results.
  const [{ id }] = (await lin.inbox()).items
  await (await as(SHAO)).post("/api/glow/pool", { active: false })
  expect(JSON.stringify([await lin.pool(), await lin.inbox()])).not.toContain(id)
  expect((await lin.light(id)).status).toBe(404)
})

test("neither a block of something unsigned nor time in shadow tells whose signature is whose", async () => {
  const [lin, shao] = [await as(LIN), await as(SHAO)]
  const before = [await lin.pool(), await lin.inbox()]
  const post = { kind: "ask", topic: "life", body: "有人吗", anonymous: true }
  const { id: targetId } = (await shao.post("/api/undertow/posts", post)).body
  // Lin can't know whose post this is. If Shao's signature vanished now, the block would link the
  // post to it.
  await lin.post("/api/block", { action: "block", targetType: "undertow_post", targetId })
  await shao.post("/api/me/shadow", { enable: true, days: 30 })
  expect([await lin.pool(), await lin.inbox()]).toEqual(before)
  // Each of the three lights must still be answered, so a failing one would single out its sender.
  for (const { id } of (await lin.inbox()).items)
    expect((await lin.light(id)).body).toMatchObject({ mutual: true })
})

test.each([
  [SHAO, LIN],
  [LIN, SHAO],
])("a block of %s by %s takes no signature away; two lights across it never meet", async (target, maker) => {
  const [lin, shao] = [await as(LIN), await as(SHAO)]
  const before = [await lin.pool(), await lin.inbox()]
  const [{ id }] = (await lin.inbox()).items
  await (await as(maker)).post("/api/block", { action: "block", targetUserId: target })
  expect([await lin.pool(), await lin.inbox()]).toEqual(before)
  // Shao has lit Lin before, so without the block this light would be mutual. The answer is the
  // one that any unreturned light gets.
  expect((await lin.light(id)).body).toEqual({ ok: true, mutual: false })
  expect(await lin.inbox()).toMatchObject({ items: { length: 2 }, mutualCount: 0 })
  // Shao's list is empty because Lin's light has been answered from that side already, and the
  // count stays at zero because the two never met.
  expect(await shao.inbox()).toMatchObject({ items: [], mutualCount: 0 })
  expect((await shao.get("/api/inbox")).sys).toEqual([])
})
