import { XU } from "../../members/ids"
import { runServiceForTests } from "../../runServiceForTests"

const { send, reset, signedIn } = runServiceForTests()

const year = new Date().getFullYear()

test("a table leaves out whom the member has blocked, and only a changed answer gives up the seat", async () => {
  await reset("dinner")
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
  expect((await send("POST", "/api/dinner", { year: 2020, status: "yes" }, xu)).status).toBe(409)
})
