import { XU } from "../../members/ids"
import { runServiceForTests } from "../../runServiceForTests"

const { send, reset, signedIn } = runServiceForTests()

const year = 2026
const setClock = (now: string) => send("POST", "/__service/clock", { now })

test("a table leaves out whom the member has blocked, and only a changed answer gives up the seat", async () => {
  await reset("dinner")
  await setClock("2026-11-14T04:00:00Z")
  const xu = await signedIn(XU)
  const read = async (of = year) => (await send("GET", `/api/dinner?year=${of}`, undefined, xu)).body
  expect((await read()).tablemates).toHaveLength(7)
  expect(await read(year + 1)).toMatchObject({ mine: null, stats: { yes: 0 } })

  await send("POST", "/api/block", { action: "block", targetUserId: "u-lu-yi-fan" }, xu)
  await send("POST", "/api/dinner", { year, status: "yes" }, xu)
  const seated = await read()
  expect(seated).toMatchObject({ tableNo: 1, stats: { yes: 13, maybe: 4 } })
  expect(seated.tablemates).toHaveLength(6)

  await send("POST", "/api/dinner", { year, status: "maybe" }, xu)
  expect(await read()).toMatchObject({ tableNo: null, tablemates: [], stats: { yes: 12, maybe: 5 } })
})

test("no answer is taken for a dinner that is over, or whose date isn't settled", async () => {
  const xu = await signedIn(XU)
  const answered = async (now: string, of: number) => {
    await setClock(now)
    return (await send("POST", "/api/dinner", { year: of, status: "yes" }, xu)).status
  }
  expect([
    await answered("2026-12-19T15:59:00Z", 2025),
    await answered("2026-12-19T15:59:00Z", 2026),
    await answered("2026-12-19T15:59:00Z", 2027),
    await answered("2026-12-19T16:00:00Z", 2026),
    await answered("2027-01-10T04:00:00Z", 2026),
    await answered("2027-01-10T04:00:00Z", 2027),
  ]).toEqual([409, 200, 409, 409, 409, 409])
})
