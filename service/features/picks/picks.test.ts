/*
 * Checks the berth and the weekly bottle as Lin sees them, with the clock set to fixed moments on
 * either side of noon and of Monday's midnight in Shanghai. Both depend on scenes that have
 * switched the picking on.
 */
import type { BerthPick } from "@/core/queries/captainsPicks"
import { parseBerthReason } from "@/features/rituals/berth/inviteDraft"
import { LIN } from "../../members/ids"
import { runServiceForTests } from "../../runServiceForTests"

const { send, reset, signedIn } = runServiceForTests()

const ask = async (method: string, path: string, body?: object) =>
  send(method, path, body, await signedIn(LIN))
const berth = async (): Promise<BerthPick[]> => (await ask("GET", "/api/berth")).body.berth
const bottle = async () => (await ask("GET", "/api/weekly-bottle")).body.bottle
const answer = (word: string) => ask("POST", `/api/weekly-bottle/${word}`, {})
const setClock = (now: string) => send("POST", "/__service/clock", { now })

test("the berth holds three strangers with an overlap from noon to noon, and nobody who is blocked", async () => {
  await reset("full-wake")
  await setClock("2027-03-02T12:05:00+08:00")
  const picks = await berth()
  // Searched as text, so that a picked member's id is noticed anywhere in the conversations.
  const talks = JSON.stringify((await ask("GET", "/api/dm/list")).body)
  expect(picks).toHaveLength(3)
  for (const { id, reason } of picks) {
    expect(parseBerthReason(reason).type).not.toBe("none")
    expect(talks).not.toContain(id)
  }
  // The next day but before noon, so the round is still the same.
  await setClock("2027-03-03T11:55:00+08:00")
  expect(await berth()).toEqual(picks)
  await setClock("2027-03-03T12:05:00+08:00")
  const next = await berth()
  expect(next).not.toEqual(picks)

  await ask("POST", "/api/block", { action: "block", targetType: "user", targetId: next[0]?.id })
  // Only the blocked one has to be gone; the freed place may go to somebody else.
  expect(await berth()).not.toContainEqual(next[0])
})

test("a bottle is accepted or returned, never both, and Monday brings another person", async () => {
  await reset("picks")
  // A Sunday evening, an hour before the week turns.
  await setClock("2027-03-07T23:00:00+08:00")
  const first = await bottle()
  const { dmId } = (await answer("accept")).body
  // Accepting again leads to the same conversation instead of opening another.
  expect((await answer("accept")).body.dmId).toBe(dmId)
  expect((await answer("return")).status).toBe(409)
  // A bottle that has been answered is no longer shown.
  expect(await bottle()).toBeUndefined()

  await setClock("2027-03-08T00:30:00+08:00")
  expect((await bottle()).peerId).not.toBe(first.peerId)
  expect((await answer("return")).status).toBe(200)
  expect((await answer("accept")).status).toBe(409)
  // The returned bottle has opened no conversation, so only the accepted one is listed.
  expect((await ask("GET", "/api/dm/list")).body.conversations).toMatchObject([
    { id: dmId, peer: { id: first.peerId } },
  ])
})
