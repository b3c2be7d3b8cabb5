/** @jest-environment node */
import { LIN, XU } from "../../members/ids"
import { runServiceForTests } from "../../runServiceForTests"

const { send, signedIn } = runServiceForTests()

const deedId = "both-midnight-walk"
const MARKS = "/api/me/deed-commitment"
const CHECKINS = "/api/me/deed-checkins"

const read = async (path: string, token: string) => (await send("GET", path, undefined, token)).body

// Follows one mark through its whole life, seen by its owner and by another member who marked the
// same deed.
test("a deed is marked once, shows among the actions and counts for the others until it is recorded", async () => {
  const [lin, xu] = [await signedIn(LIN), await signedIn(XU)]
  // Read as Xu, who has a mark of his own: the total of 1 further down is Lin alone, so the viewer
  // isn't counted.
  const peers = () => read(`/api/commitment-peers?itemId=siltpath:deed:${deedId}`, xu)
  // Lin is in the list twice on purpose; the second PUT must not add a second mark.
  for (const token of [lin, lin, xu]) await send("PUT", MARKS, { deedId }, token)
  // toMatchObject also compares the length of arrays, so a duplicate would fail here.
  expect(await read(MARKS, lin)).toMatchObject({ commitments: [{ deedId, chainId: "lamplit-night" }] })
  expect(JSON.stringify(await read("/api/me/actions", lin))).toContain(
    `/deeds?chain=lamplit-night&deed=${deedId}`,
  )
  expect(await peers()).toMatchObject({ total: 1 })

  // Even a private check-in takes the mark away, for the others' count too.
  await send("POST", CHECKINS, { deedId, visibility: "private" }, lin)
  expect(await read(MARKS, lin)).toMatchObject({ commitments: [] })
  expect(await peers()).toMatchObject({ total: 0 })
})

test("a second save changes the one check-in but not its time, and only its member deletes it", async () => {
  const [lin, xu] = [await signedIn(LIN), await signedIn(XU)]
  const save = (fields: object) => send("POST", CHECKINS, { deedId, visibility: "named", ...fields }, lin)
  const { checkin } = (await save({ note: "一圈" })).body as { checkin: object }
  await save({ note: "两圈" })
  // The first reply is compared whole except for the note, so its completedAt has to survive the
  // second save.
  expect(await read(CHECKINS, lin)).toEqual({ ok: true, checkins: [{ ...checkin, note: "两圈" }] })
  // `fields` is spread last and therefore overrides the deedId above.
  expect((await save({ deedId: "no-such-deed" })).status).toBe(404)

  const remove = async (token: string) =>
    (await send("DELETE", `${CHECKINS}?deedId=${deedId}`, undefined, token)).body
  // Xu goes first: his attempt must leave Lin's check-in in place for her own to find.
  expect([await remove(xu), await remove(lin)]).toMatchObject([{ deleted: false }, { deleted: true }])
})
