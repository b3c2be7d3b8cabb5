import type { GlowPoolCandidate } from "@/features/glow/model/candidate"
import { ARCHETYPE_STORIES } from "@/features/glow/stories/archetypeStories"
import { LIN, XU } from "../../members/ids"
import { runServiceForTests } from "../../runServiceForTests"

const { send, reset, signedIn } = runServiceForTests()

const SHAO = "u-shao-yi-ming"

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

test("the pool names nobody, counts shared results, and gives each card a story of its own", async () => {
  const lin = await as(LIN)
  const pool = await lin.pool()
  expect(JSON.stringify([pool, await lin.inbox()])).not.toMatch(/"u-/)
  expect(pool[0]).toMatchObject({ school: "北大", matchedCount: 5, dimCount: 9 })
  const stories = pool.flatMap(({ archetypes: [first = ""] }) => ARCHETYPE_STORIES.get(first) ?? [])
  expect([pool.length, new Set(stories).size]).toEqual([9, 9])
})

test("without the baseline a member can look and leave, but neither join nor light", async () => {
  const xu = await as(XU)
  const pool = await xu.pool()
  expect(pool).toHaveLength(10)
  expect((await xu.post("/api/glow/pool", { active: true })).status).toBe(403)
  expect((await xu.light(pool[0]?.id)).status).toBe(403)
  expect((await xu.post("/api/glow/pool", { active: false })).body).toEqual({ ok: true, active: false })
})

test("a returned light opens one thread, however often it is sent, and leaves both lists", async () => {
  const lin = await as(LIN)
  const [{ id }] = (await lin.inbox()).items
  const { body } = await lin.light(id)
  expect(body).toEqual({ ok: true, mutual: true, convId: expect.any(String) })
  expect((await lin.light(id)).body).toEqual(body)
  expect(await lin.inbox()).toMatchObject({ items: { length: 2 }, mutualCount: 1 })
  expect(await lin.pool()).toHaveLength(8)
  expect((await lin.get("/api/me/export")).glowLights).toMatchObject([{ signatureId: id }])
})

test.each([
  ["has left the pool", "/api/glow/pool", { active: false }],
  ["has blocked the member", "/api/block", { action: "block", targetUserId: LIN }],
])("one who %s is in neither list and can't be lit", async (_case, path, body) => {
  const lin = await as(LIN)
  const [{ id }] = (await lin.inbox()).items
  await (await as(SHAO)).post(path, body)
  expect(JSON.stringify([await lin.pool(), await lin.inbox()])).not.toContain(id)
  expect((await lin.light(id)).status).toBe(404)
})
