/*
 * Follows a whisper from arrival through each side's consent to a block, checking the notices and
 * lists of both members after each step. The sender knows the recipient from the start, while the
 * recipient may learn the sender only when both have agreed.
 */
import { LIN, XU } from "../../members/ids"
import { runServiceForTests } from "../../runServiceForTests"

const { send, signedIn } = runServiceForTests()

const ask = async (by: string, method: string, body?: object) =>
  send(method, "/api/whisper", body, await signedIn(by))

/**
 * Gives the titles alone, the newest first, which is why a test can read the latest at index 0.
 */
const notices = async (id: string) =>
  (await send("GET", "/api/inbox", undefined, await signedIn(id))).body.sys.map(
    ({ title }: { title: string }) => title,
  )

test("each side hears of a whisper's arrival and of the other's consent, without a name they don't know", async () => {
  const { id } = (await ask(LIN, "POST", { toUserId: XU, body: "谢谢你" })).body
  expect([await notices(LIN), await notices(XU)]).toEqual([[], ["有人给你写了一句悄悄话"]])
  // Agreeing again must not send a second notice. The count of 2 further down proves it: one for
  // the arrival, one for the consent.
  for (const _twice of [1, 2]) await ask(LIN, "PUT", { id })
  expect([await notices(LIN), (await notices(XU))[0]]).toEqual([[], "给你写悄悄话的人愿意揭盖"])
  await ask(XU, "PUT", { id })
  expect([await notices(LIN), (await notices(XU)).length]).toEqual([["许念安 也揭盖了"], 2])

  await send("POST", "/api/block", { action: "block", targetUserId: XU }, await signedIn(LIN))
  await ask(LIN, "POST", { toUserId: XU, body: "再见" })
  // The block by name clears what both had, and the whisper sent after it adds nothing.
  expect([await notices(LIN), await notices(XU)]).toEqual([[], []])
})

test("a notice stays when its whisper's sender shuts out the receiver's own, or they would know by it who wrote", async () => {
  const { id: targetId } = (await ask(XU, "POST", { toUserId: LIN, body: "还好吗" })).body
  await ask(LIN, "POST", { toUserId: XU, body: "谢谢你" })
  const before = await notices(XU)
  expect(before).toHaveLength(1)
  const block = { action: "block", targetType: "whisper", targetId }
  expect((await send("POST", "/api/block", block, await signedIn(LIN))).status).toBe(200)
  // Lin's block covers what Xu whispers to Lin, not the other direction, so Xu's notice has to
  // stay.
  expect(await notices(XU)).toEqual(before)
})

test.each([
  [LIN, XU],
  [XU, LIN],
])("%s reveals first: no answer names the sender until %s has too", async (first, second) => {
  const { id } = (await ask(LIN, "POST", { toUserId: XU, body: "谢谢你" })).body
  // Someone who is neither end is told that there is no such whisper.
  expect((await ask("u-zhou-yu", "PUT", { id })).status).toBe(404)
  for (const _twice of [1, 2]) expect((await ask(first, "PUT", { id })).body.unlocked).toBe(false)
  expect(JSON.stringify((await ask(XU, "GET")).body)).not.toMatch(new RegExp(`${LIN}|林舟`))
  // Lin sees whom they chose in either order, but myUnlocked is true only in the run where Lin
  // went first.
  expect((await ask(LIN, "GET")).body.items).toMatchObject([
    { myUnlocked: first === LIN, peer: { userId: XU } },
  ])

  expect((await ask(second, "PUT", { id })).body.unlocked).toBe(true)
  expect((await ask(XU, "GET")).body.items).toMatchObject([{ unlocked: true, peer: { userId: LIN } }])

  await send(
    "POST",
    "/api/block",
    { action: "block", targetType: "whisper", targetId: id },
    await signedIn(XU),
  )
  // An unlocked whisper is hidden only by a block that holds everywhere, so blocking through one
  // must count as more than a block among whispers.
  expect((await ask(XU, "GET")).body.items).toEqual([])
})
