/*
 * Plays proposals through the HTTP endpoints of a test service: one that is chosen, and four that
 * end before. The helpers sign a member in for each request, and the service's own clock is set to
 * bring slots into the past.
 */
import type { InboxNotice } from "@/core/queries/inbox"
import { detectIntent } from "@/features/cards/detectIntent"
import { LIN, XU } from "../../members/ids"
import { runServiceForTests } from "../../runServiceForTests"

const { send, signedIn } = runServiceForTests()

const ask = async (by: string, method: string, body?: object, path = "/api/secretary") =>
  send(method, path, body, await signedIn(by))
const listOf = async (memberId: string) => (await ask(memberId, "GET")).body.items
const noticesOf = async (memberId: string): Promise<InboxNotice[]> =>
  (await ask(memberId, "GET", undefined, "/api/inbox")).body.sys
const propose = async (): Promise<string> =>
  (await ask(LIN, "POST", { toUserId: XU, topic: "聊聊剪辑" })).body.id
const choose = (by: string, id: string, chosenIdx: number) => ask(by, "PUT", { id, chosenIdx })
const setClock = (now: string) => send("POST", "/__service/clock", { now })

test("only the receiver chooses, once, among times that are still ahead", async () => {
  // In UTC this is still 28 February. Slots that begin on 2 March show that days are counted by
  // the campus clock.
  await setClock("2027-03-01T00:30:00+08:00")
  const id = await propose()
  const labels = ["3月2日 周二 12:30", "3月3日 周三 19:00", "3月4日 周四 15:30"]
  expect(await listOf(XU)).toMatchObject([{ direction: "in", slots: labels.map((label) => ({ label })) }])
  const [invite] = await noticesOf(XU)
  const { proposalId, seed, seedEn } = invite?.payload ?? {}
  expect(proposalId).toBe(id)
  // The questions in the notice must be ones that the assistant recognises, in both languages.
  expect([seed, seedEn].map((question) => detectIntent(String(question)))).toEqual(["secretary", "secretary"])

  // Half an hour after the first slot, with the other two still ahead.
  await setClock("2027-03-02T13:00:00+08:00")
  // In turn: the sender, who may not choose; a third member, who isn't told that it exists; an
  // index past the end; and the slot that has gone by.
  const refused = [
    await choose(LIN, id, 1),
    await choose("u-zhou-yu", id, 1),
    await choose(XU, id, 3),
    await choose(XU, id, 0),
  ]
  expect(refused.map(({ status }) => status)).toEqual([403, 404, 400, 409])
  const { convId } = (await choose(XU, id, 1)).body
  // This slot is still ahead, so the refusal comes from the answer already given.
  expect((await choose(XU, id, 2)).status).toBe(409)
  expect(await listOf(LIN)).toMatchObject([{ status: "chosen", chosenIdx: 1, convId }])
  expect(await noticesOf(LIN)).toMatchObject([{ kind: "secretary_chosen", payload: { convId } }])
})

// Each row has a way to end the proposal, what the sender's list then holds, and how many notices
// the receiver has left.
test.each([
  ["withdrawn", (id: string) => ask(LIN, "DELETE", { id }), [], 0],
  ["declined", (id: string) => ask(XU, "DELETE", { id }), [{ status: "declined" }], 1],
  ["outdated", () => setClock("2099-01-01T00:00:00Z"), [{ status: "expired" }], 1],
  [
    "blocked",
    (targetId: string) =>
      ask(XU, "POST", { action: "block", targetType: "secretary", targetId }, "/api/block"),
    [],
    0,
  ],
])("a proposal that is %s can't be chosen", async (_how, end, listed, noticeCount) => {
  const id = await propose()
  await end(id)
  // The status differs by row: 404 for withdrawn and blocked, 409 for declined and outdated.
  expect((await choose(XU, id, 2)).body.ok).toBe(false)
  expect(await listOf(LIN)).toMatchObject(listed)
  expect(await noticesOf(XU)).toHaveLength(noticeCount)
})
