/*
 * Follows one member's opening through the running service, as its author and another member see
 * it. The second member's list is read before and after a block.
 */
import { LIN, XU } from "../../members/ids"
import { runServiceForTests } from "../../runServiceForTests"

const { send, signedIn } = runServiceForTests()

test("a member has one opening, which a block takes off the other's list", async () => {
  const [lin, xu] = [await signedIn(LIN), await signedIn(XU)]
  const open = (direction: string, topic: string) => send("POST", "/api/du/apply", { direction, topic }, lin)
  const shore = async (dir: string, token: string) =>
    (await send("GET", `/api/du/list?dir=${dir}`, undefined, token)).body

  // One character is left after trimming, which is too short.
  expect((await open("mentor", " 船 ")).status).toBe(400)
  await open("mentee", "想学剪辑")
  await open("mentor", "可以教修船")
  expect(await shore("mentor", lin)).toMatchObject({ list: [], mine: { direction: "mentor" } })
  // The mentor opening has replaced the mentee one, so the first direction is empty again.
  expect((await shore("mentee", xu)).list).toEqual([])
  const { list } = await shore("mentor", xu)
  expect(list).toMatchObject([{ userId: LIN, topic: "可以教修船" }])

  // The block names only the opening, yet it has to reach the author.
  await send(
    "POST",
    "/api/block",
    { action: "block", targetType: "du_topic", targetId: list[0].ugcTargetId },
    xu,
  )
  expect((await shore("mentor", xu)).list).toEqual([])
})
