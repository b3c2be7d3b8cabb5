/*
 * Checks near misses through the routes for pinging, listing and clearing, on a clock that the
 * tests set themselves. By default crossPaths makes Lin and Xu ping four minutes apart in one
 * cell; the tests then vary the time, the place or what happens afterwards.
 */
import { LIN, XU } from "../../members/ids"
import { runServiceForTests } from "../../runServiceForTests"
import { DAY_MS, MINUTE_MS } from "../../time"

const { send, signedIn } = runServiceForTests()

/**
 * A minute past a five-minute mark, so a rounded time differs from the real one: Lin's ping at
 * 02:01 is told as 02:00.
 */
const BEGIN = Date.parse("2026-05-04T02:01:00Z")
const HERE = { lat: 39.9913, lng: 116.3127 }

const setClock = (after: number) => send("POST", "/__service/clock", { now: BEGIN + after })
const post = async (memberId: string, path: string, body = {}) =>
  send("POST", path, body, await signedIn(memberId))
const get = async (memberId: string, path: string) =>
  (await send("GET", path, undefined, await signedIn(memberId))).body
const missedBy = async (memberId: string) => (await get(memberId, "/api/nearmiss")).items

async function crossPaths({ later = 4 * MINUTE_MS, at = { lat: 39.995, lng: 116.315 } } = {}) {
  await setClock(0)
  await post(LIN, "/api/nearmiss/ping", HERE)
  await setClock(later)
  await post(XU, "/api/nearmiss/ping", at)
}

test("two members in one cell within five minutes see each other, and no position is kept", async () => {
  await crossPaths()
  expect(await missedBy(XU)).toMatchObject([
    { userId: LIN, geohash5: "wx4ew", whenISO: "2026-05-04T02:00:00.000Z" },
  ])
  expect(await missedBy(LIN)).toMatchObject([{ userId: XU }])
  const { locationPings } = await get(LIN, "/api/me/export")
  // An exact comparison, so a latitude or longitude in the export would fail it.
  expect(locationPings).toEqual([{ memberId: LIN, cell: "wx4ew", at: expect.any(Number) }])
})

test("of pings that come quicker than the app's own, the first counts, also after a clearing", async () => {
  const elsewhere = { lat: 39.9, lng: 116.4 }
  await setClock(0)
  await post(LIN, "/api/nearmiss/ping", elsewhere)
  await post(XU, "/api/nearmiss/ping", HERE)
  await post(XU, "/api/nearmiss/clear")
  // Clearing removed Xu's ping but not the time it counted, so this one is answered with ok and
  // still dropped.
  expect((await post(XU, "/api/nearmiss/ping", elsewhere)).body).toEqual({ ok: true })
  expect(await missedBy(XU)).toEqual([])
  // 4 minutes 58 seconds: more than the 4.5 that must lie between Xu's pings, and less than the 5
  // that may lie between Xu's and Lin's.
  await setClock(5 * MINUTE_MS - 2_000)
  await post(XU, "/api/nearmiss/ping", elsewhere)
  expect(await missedBy(XU)).toMatchObject([{ userId: LIN }])
})

// Each row spoils the crossing in one way, either while it happens, through the second entry, or
// after it, through the third.
test.each([
  ["six minutes between them", { later: 6 * MINUTE_MS }, async () => {}],
  ["another cell", { at: { lat: 39.9, lng: 116.4 } }, async () => {}],
  ["the other's history cleared", {}, () => post(XU, "/api/nearmiss/clear")],
  ["the own history cleared", {}, () => post(LIN, "/api/nearmiss/clear")],
  ["a block", {}, () => post(XU, "/api/block", { action: "block", targetUserId: LIN })],
  ["the other in shadow", {}, () => post(XU, "/api/me/shadow", { enable: true, days: 7 })],
  ["a month gone by", {}, () => setClock(31 * DAY_MS)],
])("there is no near miss with %s", async (_case, paths, afterwards) => {
  await crossPaths(paths)
  await afterwards()
  expect(await missedBy(LIN)).toEqual([])
})
