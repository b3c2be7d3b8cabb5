/*
 * Checks the activities through their endpoints: how dates and marks follow the clock, whom the
 * roster names to a viewer, and which events a question brings. Most of it turns on one sample
 * event, the ferry film.
 */
import type { CatalogActivity } from "@/features/activities/catalog/activity"
import { XU } from "../../members/ids"
import { runServiceForTests } from "../../runServiceForTests"
import { DAY_MS } from "../../time"

const { send, reset, signedIn } = runServiceForTests()

const MARKS = "/api/me/activity-commitment"
const FILM = "tolva:activity:ferry-film"

const read = async (path: string, token: string) => (await send("GET", path, undefined, token)).body

test("events are dated from the first day, and pass into the archive with their marks", async () => {
  // Half past midnight in Shanghai is still 28 February in UTC, so the dates come out right only
  // if days are counted on the Shanghai calendar. Three days after 1 March, 18:30 there is 10:30
  // UTC on 4 March.
  const now = Date.parse("2027-03-01T00:30:00+08:00")
  await send("POST", "/__service/clock", { now })
  const lin = await signedIn()
  const film = async (query = "") =>
    (await read(`/api/activities${query}`, lin)).activities.find(
      ({ id }: CatalogActivity) => id === "ferry-film",
    )
  expect(await film()).toMatchObject({
    when: "3月4日 周四 18:30",
    startsAt: "2027-03-04T10:30:00.000Z",
    companionEligible: true,
  })
  await send("PUT", MARKS, { itemId: FILM }, lin)

  // It is now 3 March, so the film is one calendar day off.
  await send("POST", "/__service/clock", { now: now + 2 * DAY_MS })
  expect((await film()).when).toBe("明天 18:30")
  expect((await read("/api/me/actions", lin)).actions).toMatchObject([{ itemId: FILM, state: "want_to_try" }])

  // It is 5 March and the film is over. Its mark is gone from the list though nobody took it back,
  // and a new one is refused.
  await send("POST", "/__service/clock", { now: now + 4 * DAY_MS })
  expect(await film()).toBeUndefined()
  expect(await film("?scope=past")).toMatchObject({ companionEligible: false })
  expect((await read(MARKS, lin)).commitments).toEqual([])
  expect((await send("PUT", MARKS, { itemId: FILM }, lin)).status).toBe(404)
})

test("a mark counts once and for others, and puts nobody on the roster", async () => {
  const [lin, xu] = [await signedIn(), await signedIn(XU)]
  const total = async (token: string) => (await read(`/api/commitment-peers?itemId=${FILM}`, token)).total
  const unmark = async () => (await send("DELETE", `${MARKS}?itemId=${FILM}`, undefined, xu)).body.deleted
  await send("PUT", MARKS, { itemId: FILM }, xu)
  await send("PUT", MARKS, { itemId: FILM }, xu)
  // The repeated PUT adds nothing, and the viewer's own mark is left out of the total: Lin is told
  // 1, Xu 0.
  expect([await total(lin), await total(xu)]).toEqual([1, 0])
  expect((await read(`/api/events/peers?item=${FILM}`, lin)).items).toEqual([])
  // The second may be the app's own repeat.
  expect([await unmark(), await unmark(), await total(lin)]).toEqual([true, true, 0])
})

test("the roster names only those with whom the viewer has a conversation", async () => {
  await reset("event-goers", "two-friends")
  const lin = await signedIn()
  const shown = async () => {
    const { items } = await read(`/api/events/peers?item=${FILM}`, lin)
    return items.map(({ name, userId }: Record<string, string>) => [name, userId]).sort()
  }
  const masked = [
    ["船**", undefined],
    ["船**", undefined],
  ]
  // Three members seek company for the film. Two are masked alike and come without a user id; only
  // Xu is named.
  expect(await shown()).toEqual([...masked, ["许念安", XU]])
  // Nor does a block tell who the others are.
  for (const targetUserId of [XU, "u-song-zhi-yao", "u-liang-xu"])
    await send("POST", "/api/block", { action: "block", targetUserId }, lin)
  // Xu disappears, but the two masked entries stay although both members are now blocked. If one
  // vanished, Lin could tell whose it was.
  expect(await shown()).toEqual(masked)
})

test("a question about a subject brings only events close to it or to the member's field", async () => {
  const lin = await signedIn()
  await send("PATCH", "/api/me", { role: "", company: "", tags: ["纪录片"] }, lin)
  const found = async (question: string) =>
    (await read(`/api/events/related?q=${encodeURIComponent(question)}`, lin)).events.map(
      ({ id }: { id: string }) => id,
    )
  // The birds match the question itself, which weighs 4. The film is close only to the member's
  // tag, which weighs 1, so it comes second.
  expect(await found("有没有观鸟的活动")).toEqual(["lake-birds", "ferry-film"])
  await send("PATCH", "/api/me", { tags: [] }, lin)
  // This question names a subject that no event is close to and gets nothing. The next names none
  // and gets the soonest three.
  expect(await found("有没有围棋的活动")).toEqual([])
  expect(await found("这周有什么活动")).toHaveLength(3)
})
