/** @jest-environment node */
import { writeFile } from "node:fs/promises"
import { join } from "node:path"
import { runInNewContext } from "node:vm"
import { XU } from "./members/ids"
import { runServiceForTests } from "./runServiceForTests"

/**
 * `quiet` is loaded before each test, so no test sees the records or faults of another.
 */
const { send, reset, signedIn, webDir, serviceUrl } = runServiceForTests()

const cityOf = async (token: string) => (await send("GET", "/api/me", undefined, token)).body.city

test("a connection lost before the write leaves nothing behind, one lost after it leaves the write", async () => {
  const token = await signedIn()
  // The order matters: the write that never happens must come first, while the city is still 北京.
  // After the other one, 青岛 would be stored already.
  for (const [drop, city] of [
    ["before", "北京"],
    ["after", "青岛"],
  ]) {
    // Naming PATCH keeps the fault away from the GET that reads the city afterwards.
    await send("POST", "/__service/faults", { method: "PATCH", path: "/api/me", drop })
    await expect(send("PATCH", "/api/me", { city: "青岛" }, token)).rejects.toThrow()
    expect(await cityOf(token)).toBe(city)
  }
})

test("a fault meets only the requests it names, as often as it says", async () => {
  const token = await signedIn()
  await send("POST", "/__service/faults", {
    path: "/api/channel/*",
    times: 2,
    status: 503,
    body: { msg: "x" },
  })
  const statuses = []
  for (const path of [
    "/api/pod",
    "/api/channel/pulse",
    "/api/channel/matches?limit=30",
    "/api/channel/pulse",
  ]) {
    statuses.push((await send("GET", path, undefined, token)).status)
  }
  // /api/pod doesn't fit the pattern, the next two requests use up the two faults, and the fourth
  // goes through although its path failed before.
  expect(statuses).toEqual([200, 503, 503, 200])
  // The filter has no query, yet finds the request that had one. Matching an array also checks its
  // length, so exactly one entry is expected.
  const { body: log } = await send("GET", "/__service/log?path=/api/channel/matches")
  expect(log).toMatchObject([{ method: "GET", path: "/api/channel/matches?limit=30" }])

  await send("POST", "/__service/faults", { path: "/api/me", memberId: "u-he-xiao-man", status: 503 })
  // Lin asks first: a fault that ignored `memberId` would show here.
  expect((await send("GET", "/api/me", undefined, token)).status).toBe(200)
  expect((await send("GET", "/api/me", undefined, await signedIn("u-he-xiao-man"))).status).toBe(503)
})

test("a write with a request id is done once, also when its answer was lost", async () => {
  const token = await signedIn("u-he-xiao-man")
  const write = { role: "新生", clientRequestId: "one" }
  // The first write takes effect, and only its answer is lost.
  await send("POST", "/__service/faults", { path: "/api/me", drop: "after" })
  await expect(send("PATCH", "/api/me", write, token)).rejects.toThrow()

  const again = await send("PATCH", "/api/me", write, token)
  // `delta` is still 14, the gain of the first write; a second run would find the role already
  // set.
  expect(again).toMatchObject({ status: 200, body: { portraitPct: 28, delta: 14, replayed: true } })
  // An id that comes back with other content is a conflict, not a retry.
  expect((await send("PATCH", "/api/me", { ...write, role: "学生" }, token)).status).toBe(409)
  // The id belongs to its member.
  expect((await send("PATCH", "/api/me", write, await signedIn())).body.replayed).toBeUndefined()
})

test("a picture can fail and shows in the log, which leaves out the page's other files", async () => {
  await writeFile(join(webDir, "wolf.png"), "picture")
  // Without `times` the fault strikes once, so the second request gets the file.
  await send("POST", "/__service/faults", { path: "/web/wolf.png", status: 500 })
  expect((await send("GET", "/web/wolf.png")).status).toBe(500)
  expect((await send("GET", "/web/wolf.png")).body).toBe("picture")
  await send("GET", "/web/version.json")
  // A third entry would fail the match, so version.json and the requests to /__service must be
  // absent.
  expect((await send("GET", "/__service/log")).body).toMatchObject([
    { path: "/web/wolf.png" },
    { path: "/web/wolf.png" },
  ])
})

test("another page in the browser neither writes, nor reads through a host name of its own", async () => {
  const own = new URL(serviceUrl()).host
  // Hides the outer `reset`, which throws on a refusal and so can't return its status.
  const reset = async (headers: Record<string, string>) =>
    (await send("POST", "/__service/reset", { scene: "quiet" }, { headers })).status
  const members = async (host: string) =>
    (await send("GET", "/__service/members", undefined, { headers: { host } })).status
  // Browsers send "null" for pages without an origin of their own, such as sandboxed frames. The
  // last address differs from the service's in its port alone.
  for (const origin of ["null", "http://elsewhere.example", "http://127.0.0.1:1"])
    expect([origin, await reset({ origin })]).toEqual([origin, 403])
  expect([await reset({}), await reset({ origin: serviceUrl() })]).toEqual([200, 200])
  // The port is the right one in both, so the host name alone decides.
  expect([await members(own), await members(`elsewhere.example:${own.split(":")[1]}`)]).toEqual([200, 403])
})

test("no browser keeps an answer of the service that doesn't allow it", async () => {
  const token = await signedIn()
  const cached = async (path: string) => (await send("GET", path, undefined, token)).headers["cache-control"]
  // The second path names nobody, so the rule is checked on a 404 as well.
  expect([await cached("/api/inbox"), await cached("/api/profile/u-nobody")]).toEqual([
    "no-store",
    "no-store",
  ])
})

test("only a request without a handler is marked as one, with a token or without", async () => {
  const token = await signedIn()
  // /api/me exists, but not for PUT, so that counts as no handler. The profile route has one,
  // which itself answers 404 and stays unmarked.
  for (const [method, path, sender, status, mark] of [
    ["GET", "/api/nothing-here", token, 404, "1"],
    ["GET", "/api/nothing-here", undefined, 404, "1"],
    ["PUT", "/api/me", token, 404, "1"],
    ["GET", "/api/profile/u-nobody", token, 404, undefined],
    ["GET", "/api/me", undefined, 401, undefined],
  ] as const) {
    const answer = await send(method, path, undefined, sender)
    // The path is compared along, so that a failure names its row.
    expect([path, answer.status, answer.headers["x-no-handler"]]).toEqual([path, status, mark])
  }
})

test("scenes combine, a step that two share runs once, and a reset without a scene is lively", async () => {
  async function counts() {
    // Signs in at each count, so no token has to outlast a reset.
    const token = await signedIn()
    const { incoming } = (await send("GET", "/api/inbox", undefined, token)).body
    const { conversations } = (await send("GET", "/api/dm/list", undefined, token)).body
    return { received: incoming.length, threads: conversations.length }
  }
  expect(await counts()).toEqual({ received: 0, threads: 0 })
  await reset("invitations", "two-friends")
  expect(await counts()).toEqual({ received: 8, threads: 3 })

  // Sent directly, because `reset` would put a list of scenes into the body.
  await send("POST", "/__service/reset")
  const lively = await counts()
  expect(lively.threads).toBeGreaterThan(0)
  await reset("default", "invitations")
  // Equal counts mean that `invitations` adds nothing to `default`, which has run its steps
  // already.
  expect(await counts()).toEqual(lively)
  // `reset` puts the answer's body into its error, so the service must name the unknown scene
  // there.
  await expect(reset("quiet", "no-such-scene")).rejects.toThrow("no-such-scene")
})

test("the clock dates records, ends time limits and moves a page's Date, until a reset", async () => {
  const page = "<html><head></head></html>"
  await writeFile(join(webDir, "index.html"), page)
  const token = await signedIn()
  await send("POST", "/__service/clock", { now: "2031-08-28T11:45:00Z" })
  const { id } = (await send("POST", "/api/meetup", { toUserId: XU, kind: "吃饭", message: "" }, token)).body
  const { outgoing } = (await send("GET", "/api/inbox", undefined, token)).body
  // The seconds are left open, since time may pass between setting the clock and the write.
  expect(outgoing[0].createdAt).toMatch(/^2031-08-28T11:45/)

  // The clock takes milliseconds as well as an ISO text. Two minutes after the invitation, its
  // retraction is refused.
  await send("POST", "/__service/clock", { now: Date.parse("2031-08-28T11:47:00Z") })
  expect((await send("DELETE", `/api/meetup/${id}/retract`, undefined, token)).status).toBe(409)
  const [, script] = (await send("GET", "/web/chat")).body.match(/<script>(.*)<\/script>/s)
  const dates =
    "[new Date(), new Date(Date.now()), new Date(0)].map((date) => date.toISOString().slice(0, 16))"
  // The script runs in a context with a `Date` of its own, so the test's stays as it is. `new
  // Date(0)` shows that a given time isn't moved.
  expect([...runInNewContext(`${script};${dates}`)]).toEqual([
    "2031-08-28T11:47",
    "2031-08-28T11:47",
    "1970-01-01T00:00",
  ])

  expect((await send("POST", "/__service/clock", { now: "teatime" })).status).toBe(400)
  await reset("quiet")
  // The page equals its file again, so the script is gone with the reset.
  expect((await send("GET", "/web/chat")).body).toBe(page)
})

test("the web app answers for its screens, never for files outside it, and a newer build replaces the old", async () => {
  await writeFile(join(webDir, "index.html"), "first")
  expect((await send("GET", "/web/profile/me")).body).toBe("first")
  // Written while the service runs: a page kept in memory from the first request would fail the
  // next check.
  await writeFile(join(webDir, "index.html"), "second")
  expect((await send("GET", "/web/")).body).toBe("second")
  // A screen's path gets index.html, but a missing script must not, or the browser would try to
  // run HTML.
  expect((await send("GET", "/web/missing.js")).status).toBe(404)
  await writeFile(join(webDir, "../notes.txt"), "private")
  // The slash is encoded because a plain "../" would be resolved by the URL parser before the
  // request is sent.
  expect((await send("GET", "/web/..%2Fnotes.txt")).status).toBe(404)
})
