/*
 * Checks usual spots and reviews through requests to the service, as members and visitors meet
 * them. Each test signs in its members, saves some records, and then reads the lists back, with a
 * token or without, to see what a given reader gets. The expected counts hold only if a test
 * starts without the spots and reviews that another one saved.
 */
import { LIN, XU } from "../../members/ids"
import { runServiceForTests } from "../../runServiceForTests"

const { send, signedIn } = runServiceForTests()

const SPOTS = "/api/me/spots"
const REVIEWS = "/api/me/spot-reviews"
const PLACE = { school: "ZUR", kind: "food", name: "观畴园（万人食堂）" }
const REVIEW = { ...PLACE, taste: 5, value: 4, queue: 2, social: 3, comment: "上楼", visibility: "anon" }

const read = async (list: "popular" | "reviews", token?: string) =>
  (await send("GET", `/api/spots/${list}?school=ZUR&kind=food`, undefined, token)).body

test("a member counts once for a place under any of its names, and only they remove their spot", async () => {
  const [lin, xu] = [await signedIn(), await signedIn(XU)]
  await send("POST", SPOTS, { ...PLACE, tip: "靠窗", tipVisibility: "named" }, lin)
  // Another name for the same canteen, and no tip this time. The earlier tip and its visibility
  // must outlast this second save.
  await send("POST", SPOTS, { ...PLACE, name: "万人食堂", tipVisibility: "anon" }, lin)
  // Another kind of place, which must stay out of the food list read below.
  await send("POST", SPOTS, { ...PLACE, kind: "study", name: "老馆", tipVisibility: "anon" }, lin)
  await send("POST", SPOTS, { ...PLACE, tip: "秘密", tipVisibility: "private" }, xu)

  const { spots } = (await send("GET", SPOTS, undefined, lin)).body
  // The spot saved last comes first, so the canteen with the tip is at index 1.
  expect(spots).toMatchObject([{ name: "老馆" }, { ...PLACE, tip: "靠窗", tipVisibility: "named" }])
  const tip = { id: spots[1].id, text: "靠窗" }
  // Two members count, though three saves named this canteen. Xu's private tip isn't listed, but
  // Xu is still counted.
  expect((await read("popular")).spots).toEqual([{ ...PLACE, count: 2, tips: [tip] }])
  expect((await read("popular", lin)).spots[0].tips).toEqual([{ ...tip, viewerIsAuthor: true }])

  // Somebody else's spot answers as if there were none, and the next check relies on it being left
  // in place.
  expect((await send("DELETE", `${SPOTS}?id=${tip.id}`, undefined, xu)).status).toBe(404)
  await send("DELETE", `${SPOTS}?id=${tip.id}`, undefined, lin)
  expect((await read("popular")).spots).toEqual([{ ...PLACE, count: 1, tips: [] }])
})

test("a review replaces the member's earlier one; a private one changes nothing for others", async () => {
  const [lin, xu] = [await signedIn(), await signedIn(XU)]
  for (const wrong of [{ taste: 0 }, { value: 6 }, { queue: 2.5 }, { comment: "长".repeat(281) }])
    expect((await send("POST", REVIEWS, { ...REVIEW, ...wrong }, lin)).status).toBe(400)
  // Must leave no trace: taste averages (5 + 2) / 2 = 3.5 below, whereas a kept 1 would pull it
  // down.
  await send("POST", REVIEWS, { ...REVIEW, taste: 1 }, lin)
  await send("POST", REVIEWS, REVIEW, lin)
  // A blank comment still counts as a rating, but adds nothing to the comments.
  await send("POST", REVIEWS, { ...REVIEW, taste: 2, comment: " " }, xu)
  await send("POST", REVIEWS, { ...REVIEW, visibility: "private" }, await signedIn("u-zhou-yu"))

  expect((await read("reviews", xu)).reviews).toEqual([
    {
      ...PLACE,
      reviewCount: 2,
      ratings: { taste: 3.5, value: 4, queue: 2, social: 3 },
      comments: [{ id: expect.any(String), text: "上楼", viewerIsAuthor: false }],
    },
  ])
  expect(JSON.stringify(await read("reviews", xu))).not.toContain(LIN)
})

test("blocking a tip's author takes all their words from the one who blocked, and from nobody else", async () => {
  const [lin, xu] = [await signedIn(), await signedIn(XU)]
  const { id } = (await send("POST", SPOTS, { ...PLACE, tip: "靠窗", tipVisibility: "anon" }, lin)).body
  await send("POST", REVIEWS, REVIEW, lin)
  // The block names the tip, not its author, whom an anonymous tip doesn't reveal.
  await send("POST", "/api/block", { targetType: "spot_tip", targetId: id, action: "block" }, xu)

  // Lin was the only one at this place, so for Xu it drops out of both lists altogether.
  expect([(await read("popular", xu)).spots, (await read("reviews", xu)).reviews]).toEqual([[], []])
  expect((await read("reviews")).reviews).toHaveLength(1)
})
