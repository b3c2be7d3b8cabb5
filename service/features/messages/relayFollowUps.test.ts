/*
 * Drives the follow-ups of a relay meetup over HTTP: first the consent to a hand-off, then the
 * community offered after a review. Each test resets the service to the relay scene and signs in
 * both members. It then sends steps as one of them and reads the thread as the other, since the
 * record depends on who asks.
 */
import { XU } from "../../members/ids"
import { runServiceForTests } from "../../runServiceForTests"

const { send, reset, signedIn } = runServiceForTests()

const THREAD = "/api/dm/dm-lin-xu"

const recordOf = async (token: string) => (await send("GET", THREAD, undefined, token)).body

async function relayThread() {
  await reset("relay-thread")
  const [lin, xu] = [await signedIn(), await signedIn(XU)]
  const { relayCaseId } = (await recordOf(lin)).origin
  // Each write names its meetup in the body, and `body` is spread last so that a test can name
  // another one instead.
  const post = (step: string, body: object, token: string) =>
    send("POST", `${THREAD}/${step}`, { relayCaseId, ...body }, token)
  return { lin, xu, post }
}

test("a hand-off takes the consent of both; a stranger's, another case's and one across a block are refused", async () => {
  const { lin, xu, post } = await relayThread()
  const consent = (token: string, change = {}) =>
    post("wechat-handoff", { action: "consented", ...change }, token)
  expect((await consent(await signedIn("u-su-wan-qing"))).status).toBe(404)
  expect((await consent(lin, { relayCaseId: "another" })).status).toBe(409)
  await consent(lin)
  expect((await consent(lin)).body.handoff).toMatchObject({ myConsented: true, confirmedAt: null })
  expect((await recordOf(xu)).wechatHandoff).toMatchObject({ myConsented: false, peerConsented: true })
  // Xu has read the thread by now but taken no step: reading must not leave anything for the
  // export.
  expect((await send("GET", "/api/me/export", undefined, xu)).body.relayFollowUps).toEqual([])
  expect((await send("GET", "/api/me/export", undefined, lin)).body.relayFollowUps).toHaveLength(1)

  await send("POST", "/api/block", { action: "block", targetType: "user", targetId: XU }, lin)
  expect((await consent(xu)).status).toBe(403)
})

test("a community is offered to a member after their own review, and each one's joining is their own", async () => {
  const { lin, xu, post } = await relayThread()
  await post("plan", { action: "propose", agreedAt: "2024-05-01T02:00:00.000Z", agreedLocation: "前门" }, lin)
  await post("plan", { action: "confirm", planVersion: 1 }, xu)
  await post("review", { sentiment: "great" }, lin)
  const { itemId: communityItemId } = (await recordOf(lin)).brinnContinuation
  const join = (token: string) => post("brinn-continuation", { action: "joined", communityItemId }, token)
  // Lin's review alone opens nothing for Xu, neither the offer nor joining by an item id that is
  // already known.
  expect([(await recordOf(xu)).brinnContinuation, (await join(xu)).status]).toEqual([null, 404])
  expect((await join(lin)).body.continuation.joined).toBe(true)
  await post("review", { sentiment: "normal" }, xu)
  expect((await recordOf(xu)).brinnContinuation.joined).toBe(false)
})
