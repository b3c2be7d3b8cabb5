/*
 * Checks when a briefing counts as a fallback, by taking away and then adding what concerns the
 * member.
 */
import { LIN, XU } from "../../members/ids"
import { runServiceForTests } from "../../runServiceForTests"

const { send, signedIn } = runServiceForTests()

test("a briefing is a fallback only while nothing in it is about the member", async () => {
  const lin = await signedIn(LIN)
  const isFallback = async () => (await send("GET", "/api/briefing", undefined, lin)).body.isFallback
  expect(await isFallback()).toBe(false)
  // Without tags, both the suggested person and the shared field drop out, and no invitation is
  // waiting yet.
  await send("PATCH", "/api/me", { tags: [] }, lin)
  expect(await isFallback()).toBe(true)
  const invitation = { toUserId: LIN, kind: "喝咖啡", message: "聊聊" }
  await send("POST", "/api/meetup", invitation, await signedIn(XU))
  expect(await isFallback()).toBe(false)
})
