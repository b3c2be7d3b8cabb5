/*
 * Follows one meetup from plan to review and checks when it leaves a badge, who sees it and what a
 * block does to it. The steps build on each other: the plan must exist before its reviews, and the
 * badge before the block.
 */
import { LIN, XU } from "../../members/ids"
import { runServiceForTests } from "../../runServiceForTests"

const { send, reset, signedIn } = runServiceForTests()

const badgesOf = async (token: string) => (await send("GET", "/api/badges", undefined, token)).body.items

test("a meetup earns one badge for both, a no-show none, and a block hides it", async () => {
  await reset("two-friends")
  const [lin, xu] = [await signedIn(LIN), await signedIn(XU)]
  // An hour ago, so that the meetup is already over when it is reviewed.
  const agreedAt = new Date(Date.now() - 3_600_000).toISOString()
  await send("POST", "/api/dm/dm-lin-xu/plan", { agreedAt, agreedLocation: "荷塘" }, lin)
  const review = async (sentiment: string, token: string) =>
    (await send("POST", "/api/dm/dm-lin-xu/review", { sentiment }, token)).body.badgeCreated

  expect(await review("noshow", lin)).toBe(false)
  expect(await badgesOf(xu)).toEqual([])
  // Lin may review again after the no-show. Her second review creates the badge; Xu's then finds
  // it there and creates none.
  expect([await review("great", lin), await review("normal", xu)]).toEqual([true, false])
  expect(await badgesOf(lin)).toMatchObject([{ kind: "deed_meetup", peerUserId: XU, place: "荷塘" }])
  expect(await badgesOf(xu)).toMatchObject([{ peerUserId: LIN, peerName: "林舟" }])
  expect((await send("GET", `/api/profile/${LIN}`, undefined, xu)).body.sharedBadges).toHaveLength(1)

  await send("POST", "/api/block", { action: "block", targetUserId: XU }, lin)
  expect([await badgesOf(lin), await badgesOf(xu)]).toEqual([[], []])
})
