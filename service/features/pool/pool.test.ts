/*
 * Runs the pool's endpoints through a test service with signed-in members. The tests follow an
 * item from posting through reading and answering to a block, then check ideas for a single reader
 * and the portrait needed to post. Each step uses the id or thread returned by an earlier one, so
 * their order matters.
 */
import { LIN, XU } from "../../members/ids"
import { runServiceForTests } from "../../runServiceForTests"

const { send, signedIn } = runServiceForTests()

/**
 * One good recipient hidden among a duplicate, the author and an unknown id, so `delivered` has to
 * be 1. Three different ids also keep the idea from counting as one for a single reader.
 */
const IDEA = { text: "夜里开一间茶室", peerIds: [XU, XU, LIN, "nobody"] }
const BOUNTY = { question: "哪里能修伞", reward: 2, peerIds: IDEA.peerIds }

test.each([
  ["idea", IDEA, "sent"],
  ["bounty", BOUNTY, "posted"],
])("each %s reaches its peers without its author, who is met by answering", async (kind, body, ownList) => {
  const [lin, xu] = [await signedIn(), await signedIn(XU)]
  const read = async (query: string, token: string) =>
    (await send("GET", `/api/${kind}${query}`, undefined, token)).body
  const { id, delivered } = (await send("POST", `/api/${kind}`, body, lin)).body
  expect(delivered).toBe(1)
  expect(await read("", lin)).toMatchObject({ [ownList]: [{ id, payload: { peerIds: [XU] } }], received: [] })
  const shown = [await read("", xu), await read("?scope=public", xu)]
  expect(shown).toMatchObject([{ received: [{ id }] }, { items: [{ id, viewerIsAuthor: false }] }])
  // Searches the whole serialised answer, so the author's id would be caught in any field.
  expect(JSON.stringify(shown)).not.toContain(LIN)

  const respond = (token: string) => send("POST", `/api/${kind}/${id}/respond`, {}, token)
  expect((await respond(lin)).status).toBe(409)
  const { dmId } = (await respond(xu)).body
  expect((await send("GET", `/api/dm/${dmId}`, undefined, lin)).body.peer.id).toBe(XU)

  // The block names the item, not its author. Although Xu has answered before, the item then
  // vanishes from the list and answering gives 404.
  await send("POST", "/api/block", { action: "block", targetType: kind, targetId: id }, xu)
  expect([(await read("?scope=public", xu)).items, (await respond(xu)).status]).toEqual([[], 404])
})

test("an idea for a single reader is shown to that one alone, also in the open sea", async () => {
  const [lin, xu, su] = [await signedIn(), await signedIn(XU), await signedIn("u-su-wan-qing")]
  const { id } = (await send("POST", "/api/idea", { ...IDEA, peerIds: [XU] }, lin)).body
  const openSea = async (token: string) =>
    (await send("GET", "/api/idea?scope=public", undefined, token)).body.items
  // The author doesn't find it in the open list either, only the chosen reader does.
  expect(await Promise.all([lin, xu, su].map(openSea))).toMatchObject([[], [{ id, isForOne: true }], []])
  const respond = (token: string) => send("POST", `/api/idea/${id}/respond`, {}, token)
  expect([(await respond(su)).status, (await respond(xu)).status]).toEqual([404, 200])
})

// The three members lie on either side of the two gates: 14 passes neither, 42 only the one for
// ideas, and 60 both. The percentage serves the title alone.
test.each([
  ["u-he-xiao-man", 14, [403, 403]],
  ["u-han-mu-yang", 42, [200, 403]],
  ["u-yin-mo", 60, [200, 200]],
])("%s, at %i per cent, posts an idea and a bounty: %j", async (memberId, _pct, statuses) => {
  const token = await signedIn(memberId)
  const answers = [
    await send("POST", "/api/idea", IDEA, token),
    await send("POST", "/api/bounty", BOUNTY, token),
  ]
  expect(answers.map(({ status }) => status)).toEqual(statuses)
})
