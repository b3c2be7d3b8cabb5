/*
 * Follows the open actions of two members through a relay's meetup and an invitation, checking
 * after each step which state either side is shown. Everything goes through the HTTP endpoints,
 * and the clock is moved where a step needs the meetup to be over.
 */
import { LIN, XU } from "../../members/ids"
import { runServiceForTests } from "../../runServiceForTests"

const { send, reset, signedIn } = runServiceForTests()

/**
 * Gives one string per member, Lin's first. Several open actions would be joined by commas and
 * none gives an empty string, so each check also proves that nothing else is open.
 */
async function statesOfBoth(): Promise<string[]> {
  const answers = [LIN, XU].map(async (id) => send("GET", "/api/me/actions", undefined, await signedIn(id)))
  return (await Promise.all(answers)).map(({ body }) =>
    body.actions.map(({ state }: { state: string }) => state).join(),
  )
}

test("a relay's meetup is followed from its plan to the last review", async () => {
  await reset("relay-thread")
  const [lin, xu] = [await signedIn(LIN), await signedIn(XU)]
  const { relayCaseId } = (await send("GET", "/api/dm/dm-lin-xu", undefined, lin)).body.origin
  const post = (step: string, body: object, token: string) =>
    send("POST", `/api/dm/dm-lin-xu/${step}`, { ...body, relayCaseId }, token)
  expect(await statesOfBoth()).toEqual(["needs_plan", "needs_plan"])

  await post("plan", { agreedAt: "2099-01-01T04:00:00Z", agreedLocation: "前门" }, lin)
  expect(await statesOfBoth()).toEqual(["waiting_plan_confirmation", "needs_plan_confirmation"])
  await post("plan", { action: "confirm", planVersion: 1 }, xu)
  expect(await statesOfBoth()).toEqual(["scheduled", "scheduled"])

  // A day past the agreed time, so that the meetup lies behind both.
  await send("POST", "/__service/clock", { now: "2099-01-02T04:00:00Z" })
  await post("review", { sentiment: "great" }, lin)
  expect(await statesOfBoth()).toEqual(["waiting_outcome", "needs_outcome"])
  await post("review", { sentiment: "great" }, xu)
  expect(await statesOfBoth()).toEqual(["", ""])
})

test("an invitation is open for both until one blocks the other", async () => {
  await send("POST", "/api/meetup", { toUserId: XU, kind: "喝咖啡", message: "聊聊？" }, await signedIn(LIN))
  expect(await statesOfBoth()).toEqual(["waiting_response", "needs_response"])
  // Xu does the blocking, yet the invitation goes from Lin's list as well.
  await send("POST", "/api/block", { action: "block", targetUserId: LIN }, await signedIn(XU))
  expect(await statesOfBoth()).toEqual(["", ""])
})
