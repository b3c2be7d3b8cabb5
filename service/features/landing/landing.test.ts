/** @jest-environment node */
import { LIN } from "../../members/ids"
import { runServiceForTests } from "../../runServiceForTests"

const { send } = runServiceForTests()

test("a changed card counts once, until midnight on the campuses", async () => {
  const polishedToday = async () => (await send("GET", "/api/landing")).body.stats.polishedToday
  const { token } = (await send("POST", "/__service/token", { memberId: LIN })).body
  await send("POST", "/__service/clock", { now: "2027-03-01T23:50:00+08:00" })
  expect(await polishedToday()).toBe(0)
  // Two changes by one member on the same day, to show that members are counted and not changes.
  await send("PATCH", "/api/me", { tags: ["帆船"] }, token)
  await send("PATCH", "/api/me", { tags: ["帆船", "围棋"] }, token)
  expect(await polishedToday()).toBe(1)
  // Only twenty minutes later, but on the next campus day, so the count falls back to 0.
  await send("POST", "/__service/clock", { now: "2027-03-02T00:10:00+08:00" })
  expect(await polishedToday()).toBe(0)
})
