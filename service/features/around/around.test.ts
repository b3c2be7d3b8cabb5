/** @jest-environment node */
import { LIN, XU } from "../../members/ids"
import { runServiceForTests } from "../../runServiceForTests"

const { send, signedIn } = runServiceForTests()

test("proximity counts two, never one, and for half an hour; time in shadow tells of nobody", async () => {
  const [lin, xu, bai] = [await signedIn(LIN), await signedIn(XU), await signedIn("u-bai-ning")]
  const ping = (token: string) => send("POST", "/api/nearmiss/ping", { lat: 39.995, lng: 116.32 }, token)
  const around = async () => (await send("GET", "/api/proximity", undefined, lin)).body
  await Promise.all([ping(lin), ping(xu)])
  // Only one other member has pinged, so the true count of 1 is given as 0, as if nobody were
  // there.
  expect(await around()).toMatchObject({ here: expect.any(String), nearby: 0 })
  await ping(bai)
  expect(await around()).toMatchObject({ nearby: 2 })
  await send("POST", "/api/me/shadow", { enable: true, days: 30 }, bai)
  // Bai stays in the count, so nobody can tell from the number that someone has just gone into
  // shadow.
  expect(await around()).toMatchObject({ nearby: 2 })
  // One minute past the window of 30, the asker's own ping has lapsed too, which leaves no cell to
  // count in.
  await send("POST", "/__service/clock", { now: Date.now() + 31 * 60_000 })
  expect(await around()).toMatchObject({ here: null })
})
