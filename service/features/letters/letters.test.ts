/*
 * Plays letters and whispers through the HTTP endpoints as two signed-in members, Lin mostly
 * writing and Xu receiving. Most checks are about what each side can infer: names, refusals, inbox
 * contents and notices must not give away an unsigned writer or a block. Where something is lost
 * across a block, the tests look at both sides, since the sender must see an ordinary delivery.
 */
import { GALA_EVENT_ID } from "@/core/gala/eventId"
import { LIN, XU } from "../../members/ids"
import { runServiceForTests } from "../../runServiceForTests"

const { send, reset, signedIn } = runServiceForTests()

/**
 * Signs in once and keeps the token for later calls. The get and inbox helpers give the body
 * alone, while post gives the whole answer, so that a test can also check the status.
 */
async function member(id: string) {
  const token = await signedIn(id)
  const get = async (path: string) => (await send("GET", path, undefined, token)).body
  return {
    get,
    inbox: () => get("/api/bottle/inbox"),
    post: (path: string, body: object) => send("POST", path, body, token),
    reveal: async (id: string) => (await send("PUT", "/api/whisper", { id }, token)).body,
  }
}

/**
 * The words choose the reader: the tests count on this text being matched to Xu.
 */
const FOR_XU = { content: "想找一位拍纪录片的同学聊聊" }

test("a letter goes to whom its words fit; only they answer, once, and only its sender adopts", async () => {
  const [lin, xu] = [await member(LIN), await member(XU)]
  await lin.post("/api/bottle/send", FOR_XU)
  const [{ id: bottleId }] = (await xu.inbox()).received
  // The sender must not learn who holds the letter before it is answered, neither by name nor by
  // id.
  expect(JSON.stringify(await lin.inbox())).not.toMatch(/许念安|u-xu/)
  const reply = { bottleId, content: "我在" }

  expect((await lin.post("/api/bottle/reply", reply)).status).toBe(404)
  expect((await lin.post("/api/bottle/adopt", { bottleId })).status).toBe(409)
  // An answer with a web address is turned down and must leave the letter open, as the same letter
  // is answered just below.
  expect((await xu.post("/api/bottle/reply", { bottleId, content: "看 www.example.com" })).body.ok).toBe(
    false,
  )
  const { dmId } = (await xu.post("/api/bottle/reply", reply)).body
  expect((await xu.post("/api/bottle/reply", reply)).body.ok).toBe(false)
  // The recipient gets 404 even after answering, because adopting belongs to the sender.
  expect((await xu.post("/api/bottle/adopt", { bottleId })).status).toBe(404)
  await lin.post("/api/bottle/adopt", { bottleId })

  expect((await lin.inbox()).sent).toMatchObject([{ dmId, to: { name: "许念安" }, adopted: true }])
  expect((await xu.get("/api/badges")).items).toMatchObject([{ kind: "deed_bottle", peerUserId: LIN }])
})

test("a blocked stranger stays nameless, and reaches the member no more where they were blocked", async () => {
  const [lin, xu] = [await member(LIN), await member(XU)]
  await lin.post("/api/bottle/send", FOR_XU)
  await lin.post("/api/whisper", { toUserId: XU, body: "谢谢你" })
  const [{ id }] = (await xu.inbox()).received
  await xu.post("/api/bottle/report", { bottleId: id })
  await xu.post("/api/block", { targetType: "bottle", targetId: id, action: "block" })

  const told = JSON.stringify([await xu.get("/api/block"), await xu.get("/api/me/export")])
  // The whisper's text shows that the export isn't simply empty, which would make the next check
  // pass for nothing.
  expect(told).toContain("谢谢你")
  expect(told).not.toMatch(/林舟|u-lin/)
  await lin.post("/api/bottle/send", FOR_XU)
  // The list is empty, so the block has removed the first letter as well as kept out the second.
  expect((await xu.inbox()).received).toEqual([])

  // Whose whisper went with the letters would be known by a word from them.
  const whisper = (body: string) => lin.post("/api/whisper", { toUserId: XU, body })
  await whisper("还好吗")
  // The newest comes first, so this is the whisper just sent, which a block among letters didn't
  // stop.
  const [{ id: targetId }] = (await xu.get("/api/whisper")).items
  await xu.post("/api/block", { targetType: "whisper", targetId, action: "block" })
  // A refusal would tell the sender who has blocked them.
  expect((await whisper("在吗")).body.ok).toBe(true)
  expect(JSON.stringify([await xu.get("/api/whisper"), await xu.get("/api/me/export")])).not.toContain("在吗")
  // The sender still sees all three, the lost one on top, just as if it had arrived.
  expect((await lin.get("/api/whisper")).items).toMatchObject([{ body: "在吗" }, {}, {}])
})

test("a block by name takes no unsigned letter away, and what is answered across it is lost without a word", async () => {
  const [lin, xu] = [await member(LIN), await member(XU)]
  await lin.post("/api/bottle/send", FOR_XU)
  const { id: whisperId } = (await lin.post("/api/whisper", { toUserId: XU, body: "谢谢你" })).body
  const letters = async () => [await xu.inbox(), await xu.get("/api/whisper")]
  const before = await letters()
  await xu.post("/api/block", { action: "block", targetUserId: LIN })
  // If anything vanished now, Xu would know that the blocked member had written it.
  expect(await letters()).toEqual(before)

  const [{ id: bottleId }] = before[0].received
  // The exact match matters: an answer that arrives also returns a dmId, and here there must be
  // none.
  expect((await xu.post("/api/bottle/reply", { bottleId, content: "我在" })).body).toEqual({ ok: true })
  // The second to agree does so across the block, which seals the whisper: two have revealed, yet
  // it stays locked for both.
  for (const { reveal } of [lin, xu]) expect((await reveal(whisperId)).unlocked).toBe(false)
  expect((await lin.inbox()).sent).toMatchObject([{ status: "delivered", replyContent: "" }])
  expect(await xu.inbox()).toMatchObject({
    received: [{ replyContent: "我在", revealed: false, dmId: null }],
  })
  expect(JSON.stringify(await letters())).not.toMatch(/林舟|u-lin/)
})

// The number is how many letters reach Xu. A block by name loses the letter, giving 0; a block
// through an unsigned post lets it arrive, giving 1, as its absence would tell Lin who wrote the
// post.
test.each([
  ["by name", 0],
  ["of an unsigned post", 1],
])(
  "a letter goes past nobody for a block %s, so that no other reader can tell of one",
  async (way, arrived) => {
    const [lin, xu] = [await member(LIN), await member(XU)]
    const post = { kind: "ask", topic: "life", body: "有人吗", anonymous: true }
    const { id: targetId } = (await xu.post("/api/undertow/posts", post)).body
    const blocked = way === "by name" ? { targetUserId: XU } : { targetType: "undertow_post", targetId }
    await lin.post("/api/block", { action: "block", ...blocked })

    expect((await lin.post("/api/bottle/send", FOR_XU)).body).toEqual({ ok: true })
    expect((await lin.inbox()).sent).toMatchObject([{ status: "delivered" }])
    const receivedBy = async (id: string) => (await (await member(id)).inbox()).received.length
    // Every inbox is checked, so a letter handed to the next best reader would show. The id stands
    // beside the count to name the member when a check fails.
    for (const { id } of (await send("GET", "/__service/members")).body)
      expect([id, await receivedBy(id)]).toEqual([id, id === XU ? arrived : 0])
    expect((await xu.get("/api/inbox")).sys).toHaveLength(arrived)
  },
)

test("the gala's inbox holds only the letters cast there", async () => {
  await reset("letters", "gala-letter")
  const lin = await member(LIN)
  // One comes from each scene: Bai Ning's from the everyday letters and Qin Lang's from the gala.
  // The context in the query leaves only the second.
  expect((await lin.inbox()).received).toHaveLength(2)
  const { received } = await lin.get(`/api/bottle/inbox?contextType=gala&contextId=${GALA_EVENT_ID}`)
  expect(received).toMatchObject([{ context: { type: "gala" } }])
})
