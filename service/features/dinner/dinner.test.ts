/*
 * Tests the dinner's endpoints through the running service with a clock set by hand: who appears
 * at a table, when a seat is lost, and on which side of the dinner's end an answer is still taken.
 * Dates derive from the announced dinner, so they move along with it.
 */
import { ANNOUNCED_DINNER, ANNOUNCED_DINNER_YEAR as year } from "@/core/dinner"
import { DAY_MS, MINUTE_MS, shanghaiCalendar, shanghaiInstant } from "@/core/shanghaiTime"
import { XU } from "../../members/ids"
import { runServiceForTests } from "../../runServiceForTests"

const { send, reset, signedIn } = runServiceForTests()

const setClock = (now: string | number) => send("POST", "/__service/clock", { now })

test("a table leaves out whom the member has blocked, and only a changed answer gives up the seat", async () => {
  await reset("dinner")
  await setClock(`${year}-11-14T04:00:00Z`)
  const xu = await signedIn(XU)
  const read = async (of = year) => (await send("GET", `/api/dinner?year=${of}`, undefined, xu)).body
  expect((await read()).tablemates).toHaveLength(7)
  // Answers are kept apart by year: nobody has answered for the next one.
  expect(await read(year + 1)).toMatchObject({ mine: null, stats: { yes: 0 } })

  await send("POST", "/api/block", { action: "block", targetUserId: "u-lu-yi-fan" }, xu)
  // Sends the answer Xu already has, which must leave him at table 1.
  await send("POST", "/api/dinner", { year, status: "yes" }, xu)
  const seated = await read()
  expect(seated).toMatchObject({ tableNo: 1, stats: { yes: 13, maybe: 4 } })
  // One fewer than the seven before, owing to the block. The stats still count everyone.
  expect(seated.tablemates).toHaveLength(6)

  await send("POST", "/api/dinner", { year, status: "maybe" }, xu)
  // The changed answer moves Xu from 13 and 4 to 12 and 5, and his table is gone.
  expect(await read()).toMatchObject({ tableNo: null, tablemates: [], stats: { yes: 12, maybe: 5 } })
})

test("no answer is taken for a dinner that is over, or whose date isn't settled", async () => {
  const xu = await signedIn(XU)
  const { month, day } = shanghaiCalendar(ANNOUNCED_DINNER.startsAt)
  // The first instant of the day after the dinner in Shanghai, from which the dinner counts as
  // over.
  const midnight = shanghaiInstant(year, month, day + 1)
  const answered = async (now: number, of: number) => {
    await setClock(now)
    return (await send("POST", "/api/dinner", { year: of, status: "yes" }, xu)).status
  }
  // Only the announced year, one minute before that midnight, is accepted. The year before is over
  // and the year after has no date; even 365 days later, the next year's is still undated.
  expect([
    await answered(midnight - MINUTE_MS, year - 1),
    await answered(midnight - MINUTE_MS, year),
    await answered(midnight - MINUTE_MS, year + 1),
    await answered(midnight, year),
    await answered(midnight + 365 * DAY_MS, year),
    await answered(midnight + 365 * DAY_MS, year + 1),
  ]).toEqual([409, 200, 409, 409, 409, 409])
})
