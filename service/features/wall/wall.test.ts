/*
 * Checks the wall from outside, by requests that LIN and XU send under their own sign-ins, above
 * all that no response tells who stands behind a pseudonym. `as` bundles a member's usual
 * requests: publish gives back a post's path, answer an answer's id, and connect takes that id.
 * Publish and answer send the same text by default, so a second call by the same member counts as
 * a repeat unless a field differs. The masking tests search whole responses as JSON, so that a
 * leak in an unexpected field shows too.
 */
import { LIN, XU } from "../../members/ids"
import { runServiceForTests } from "../../runServiceForTests"

const { send, reset, signedIn } = runServiceForTests()

const POSTS = "/api/undertow/posts"
/**
 * The id as well as the name: either one in a response would unmask XU.
 */
const NAMES_XU = new RegExp(`${XU}|许念安`)

async function as(memberId: string) {
  const token = await signedIn(memberId)
  const post = (path: string, body: object = {}) => send("POST", path, body, token)
  return {
    post,
    get: async (path: string) => (await send("GET", path, undefined, token)).body,
    /** The path of the new post. */
    async publish(fields: object = {}) {
      const { body } = await post(POSTS, {
        kind: "ask",
        topic: "life",
        body: "有人吗",
        anonymous: true,
        ...fields,
      })
      return `${POSTS}/${body.id}`
    },
    answer: async (path: string, fields: object = {}): Promise<string> =>
      (await post(`${path}/reply`, { body: "有的", anonymous: true, connectable: true, ...fields })).body.id,
    connect: (replyId: string) => post(`/api/undertow/replies/${replyId}/connect`),
  }
}

test("pages go on where they ended although a post has arrived, and filters narrow them", async () => {
  await reset("wall")
  const lin = await as(LIN)
  const first = await lin.get(`${POSTS}?limit=30`)
  // Lands above the first page. Paging by offset would now serve post-30 a second time.
  await lin.publish()
  const second = await lin.get(`${POSTS}?cursor=${first.nextCursor}&limit=30`)
  expect([...first.items, ...second.items].map(({ id }) => id)).toEqual(
    Array.from({ length: 40 }, (_, place) => `post-${place + 1}`),
  )
  expect(second.nextCursor).toBeNull()
  expect((await lin.get(`${POSTS}?topic=offer&kind=poll`)).items).toMatchObject([{ id: "post-2" }])
})

test("a post or an answer that is sent again stands once, unless its writer or a choice differs", async () => {
  const [lin, xu] = [await as(LIN), await as(XU)]
  const post = await lin.publish()
  expect(await lin.publish()).toBe(post)
  expect(await lin.publish({ anonymous: false })).not.toBe(post)
  expect(await xu.publish()).not.toBe(post)

  // XU's second answer is taken for the first, LIN's has another writer: two remain.
  for (const writer of [xu, xu, lin]) await writer.answer(post)
  expect((await lin.get(post)).replies).toHaveLength(2)
})

test("a member counts once, and contact data is refused wherever it is written", async () => {
  const [lin, xu] = [await as(LIN), await as(XU)]
  const poll = await lin.publish({ kind: "poll", pollOptions: ["去", "留"] })
  // 7 is no option, the first 1 stands, the second repeats it and 0 would change it, so one vote
  // for option 1 is left. The me-too goes out four times and counts once.
  for (const pollIdx of [7, 1, 1, 0]) {
    await xu.post(`${poll}/react`, { kind: "poll", pollIdx })
    await xu.post(`${poll}/react`, { kind: "metoo" })
  }
  const { reactionCount, pollTally, myPollIdx } = await xu.get(poll)
  expect([reactionCount, pollTally, myPollIdx]).toEqual([1, { 1: 1 }, 1])

  const written = { topic: "life", anonymous: true, connectable: false }
  // The poll's body is harmless and the contact data sits in an option, so the options have to be
  // searched as well.
  for (const refused of [
    await xu.post(POSTS, { ...written, kind: "ask", body: "打 120 0000 0002" }),
    await xu.post(POSTS, { ...written, kind: "poll", body: "选吧", pollOptions: ["不加", "微信：nianan02"] }),
    await xu.post(`${poll}/reply`, { ...written, body: "看 https://notes.example" }),
  ])
    expect(refused).toMatchObject({ status: 403, body: { blocked: true } })
})

test("a connection is a thread of its own, in which no answer names the other member", async () => {
  await reset("two-friends")
  const [lin, xu] = [await as(LIN), await as(XU)]
  const post = await lin.publish()
  const open = await xu.answer(post)
  // Differs from the open answer in `connectable` alone, and must still be stored as an answer of
  // its own, or the connection would be let through.
  expect((await lin.connect(await xu.answer(post, { connectable: false }))).status).toBe(403)
  expect((await xu.connect(open)).status).toBe(400)

  const { convId } = (await lin.connect(open)).body
  expect((await lin.connect(open)).body.convId).toBe(convId)
  await xu.post(`/api/dm/${convId}/messages`, { content: "你好" })
  const thread = await lin.get(`/api/dm/${convId}`)
  const { conversations } = await lin.get("/api/dm/list")
  const read = await lin.get(post)
  expect(thread.undertowMasked).toBe(true)
  // Both wrote anonymously, so the thread uses XU's usual pseudonym, the one already on the
  // answer.
  expect(read.replies[0].authorLabel).toContain(thread.peer.name)
  // The scene brings the other conversation, so only the first in the list, the masked one, is
  // searched below.
  expect(conversations).toHaveLength(2)
  const opener = await lin.post(`/api/dm/${convId}/draft-opener`)
  expect(JSON.stringify([read, thread, conversations[0], opener.body])).not.toMatch(NAMES_XU)

  await lin.post("/api/block", { action: "block", targetUserId: thread.peer.id })
  // LIN blocked no more than the id shown in the thread, yet XU's messages must be stopped.
  expect((await xu.post(`/api/dm/${convId}/messages`, { content: "在吗" })).status).toBe(403)
  expect(JSON.stringify(await lin.get("/api/block"))).not.toMatch(NAMES_XU)
})

test("two who know each other by a masked thread alone stay masked among each other's visitors", async () => {
  const [lin, xu] = [await as(LIN), await as(XU)]
  // The visit comes before the thread exists, but the list is read after it, when XU is known to
  // LIN by a mask.
  await xu.get(`/api/profile/${LIN}`)
  await lin.connect(await xu.answer(await lin.publish()))
  const { items } = await lin.get("/api/profile/visitors")
  expect(items).toHaveLength(1)
  expect(JSON.stringify(items)).not.toMatch(NAMES_XU)
})

test("connecting with a named answer doesn't give away its author's pseudonym", async () => {
  const [lin, xu] = [await as(LIN), await as(XU)]
  const secret = await lin.get(await xu.publish())
  const { convId } = (await lin.connect(await xu.answer(await lin.publish(), { anonymous: false }))).body
  const { peer } = await lin.get(`/api/dm/${convId}`)
  // The answer was named, so the thread has a pseudonym made for it alone. XU's usual one would
  // tell LIN who wrote the anonymous post.
  expect(secret.authorLabel).not.toContain(peer.name)

  await lin.post("/api/block", { action: "block", targetUserId: peer.id })
  expect((await xu.post(`/api/dm/${convId}/messages`, { content: "在吗" })).status).toBe(403)
  // XU's anonymous post stays beside LIN's: were it gone after the block, LIN could tell that its
  // author is the peer in the thread.
  expect((await lin.get(POSTS)).items).toHaveLength(2)
})

test("a block of an anonymous author is listed and lifted under a stand-in alone", async () => {
  const [lin, xu] = [await as(LIN), await as(XU)]
  const { id: targetId, authorLabel } = await lin.get(await xu.publish())
  await lin.post("/api/block", { action: "block", targetType: "undertow_post", targetId })
  const { items } = await lin.get("/api/block")
  expect(JSON.stringify(items)).not.toMatch(NAMES_XU)
  expect(items).toMatchObject([{ role: `潮下 · ${authorLabel.split(" · ")[0]}` }])

  // XU's real id must not lift the block, for that would confirm who wrote the post.
  await lin.post("/api/block", { action: "unblock", targetUserId: XU })
  expect((await lin.get(POSTS)).items).toEqual([])
  await lin.post("/api/block", { action: "unblock", targetUserId: items[0].id })
  expect((await lin.get(POSTS)).items).toHaveLength(1)
})

test("blocks by name and of an anonymous author stay apart, so the list doesn't tell that they are one person", async () => {
  const [lin, xu] = [await as(LIN), await as(XU)]
  const listed = async () => (await lin.get("/api/block")).items.map(({ name }: { name: string }) => name)
  const { id: targetId } = await lin.get(await xu.publish())
  await lin.post("/api/block", { action: "block", targetType: "undertow_post", targetId })
  await lin.post("/api/block", { action: "block", targetUserId: XU })
  // One person, two entries: merging them would link the anonymous author to the name.
  expect((await listed()).sort()).toEqual(["匿名船员", "许念安"])

  await lin.post("/api/block", { action: "unblock", targetUserId: XU })
  expect(await listed()).toEqual(["匿名船员"])
  // The block of the post's author still holds, though the one by name is lifted.
  expect((await lin.get(POSTS)).items).toEqual([])
})

test("an export names nobody behind a mask, and a deleted account leaves the wall with all it did there", async () => {
  const [lin, xu] = [await as(LIN), await as(XU)]
  const poll = await lin.publish({ kind: "poll", pollOptions: ["去", "留"] })
  await xu.publish()
  await xu.post(`${poll}/react`, { kind: "poll", pollIdx: 1 })
  await xu.post(`${poll}/react`, { kind: "metoo" })
  const { convId } = (await lin.connect(await xu.answer(poll))).body
  await xu.post(`/api/dm/${convId}/messages`, { content: "悄悄说一句" })
  const exported = JSON.stringify(await lin.get("/api/me/export"))
  expect(exported).toMatch("有人吗")
  // XU's words belong in the export, but not whose they are.
  expect(exported).toMatch("悄悄说一句")
  expect(exported).not.toMatch(NAMES_XU)

  await send("DELETE", "/api/me/delete", undefined, await signedIn(XU))
  const { items } = await lin.get(POSTS)
  expect(items).toMatchObject([{ viewerIsAuthor: true, reactionCount: 0, replyCount: 0 }])
  // toMatchObject passes over extra keys, so a leftover vote could go unnoticed there; toEqual
  // demands an empty tally.
  expect(items[0].pollTally).toEqual({})
})

test("others' me-toos wait in the echo until it is opened, and answers until their post is read", async () => {
  const [lin, xu] = [await as(LIN), await as(XU)]
  const post = await lin.publish()
  for (const member of [lin, xu]) {
    await member.post(`${post}/react`, { kind: "metoo" })
    await member.answer(post)
  }
  // LIN's own me-too and answer were sent too, but count in neither number.
  expect(await lin.get("/api/echo")).toMatchObject({
    echoes: { unseen: 1, post: { snippet: "有人吗" } },
    watches: { items: [{ delta: 1, targetType: "undertow" }] },
  })
  await lin.post("/api/echo")
  // Opening the echo clears the me-toos; the 1 left is XU's answer, which waits until LIN reads
  // the post.
  expect(await lin.get("/api/echo")).toMatchObject({ unseen: 1, watches: { unseen: 1 } })
  await lin.get(post)
  expect((await lin.get("/api/echo")).unseen).toBe(0)
})
