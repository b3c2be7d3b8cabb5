import { LIN, XU } from "../../members/ids"
import { runServiceForTests } from "../../runServiceForTests"

const { send, signedIn } = runServiceForTests()

const ask = async (by: string, method: string, body?: object) =>
  send(method, "/api/whisper", body, await signedIn(by))

test.each([
  [LIN, XU],
  [XU, LIN],
])("%s reveals first: no answer names the sender until %s has too", async (first, second) => {
  const { id } = (await ask(LIN, "POST", { toUserId: XU, body: "谢谢你" })).body
  expect((await ask("u-zhou-yu", "PUT", { id })).status).toBe(404)
  for (const _twice of [1, 2]) expect((await ask(first, "PUT", { id })).body.unlocked).toBe(false)
  expect(JSON.stringify((await ask(XU, "GET")).body)).not.toMatch(new RegExp(`${LIN}|林舟`))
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
  expect((await ask(XU, "GET")).body.items).toEqual([])
})
