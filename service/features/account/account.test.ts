/** @jest-environment node */
import { LIN, XU } from "../../members/ids"
import { runServiceForTests } from "../../runServiceForTests"

/**
 * The scenes are reset and the requests sent through these helpers, so the test sees the service
 * only as a client would.
 */
const { send, reset, signedIn } = runServiceForTests()

test("the export gathers a member's records from the features, and a deleted account leaves no trace", async () => {
  await reset("default", "two-friends")
  const [lin, xu] = [await signedIn(LIN), await signedIn(XU)]
  const exportOf = async (token: string) => (await send("GET", "/api/me/export", undefined, token)).body
  // Xu first leaves a visit, a touch, a memo and a block that concern Lin. Without them, the last
  // checks would pass even if the deletion removed nothing of Xu's.
  await send("GET", `/api/profile/${LIN}`, undefined, xu)
  await send("POST", "/api/touch", { to: LIN, kind: "echo" }, xu)
  await send("POST", "/api/memos", { aboutUserId: LIN, text: "下次问问帆船" }, xu)
  await send("POST", "/api/block", { action: "block", targetUserId: LIN }, xu)

  const own = await exportOf(lin)
  // Lin has changed no reminder, so the default is exported. The block is Xu's, and Lin's own list
  // stays empty.
  expect(own).toMatchObject({ profile: { id: LIN }, reminders: { on: false }, blocks: [] })
  expect(JSON.stringify(own)).not.toContain("password")
  const ofFriend = await exportOf(xu)
  for (const field of ["memos", "touches", "visits"]) expect(JSON.stringify(ofFriend[field])).toContain(LIN)

  expect((await send("DELETE", "/api/me/delete", undefined, lin)).status).toBe(202)
  // The token Lin signed in with before the deletion is refused from then on.
  expect((await send("GET", "/api/me", undefined, lin)).status).toBe(401)
  const others = await exportOf(xu)
  expect(JSON.stringify(others)).not.toContain(LIN)
  expect(others.blocks).toEqual([])
})
