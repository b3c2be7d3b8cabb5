/*
 * Runs the voyage report and the timeline through the service's own endpoints, with the clock set
 * by request so that a quarter can end in mid-test. Members act under their own sign-in, and
 * `read` looks as LIN unless told otherwise. The first test tells one story step by step, so its
 * requests can't be reordered; the other two begin from a scene loaded by a reset.
 */
import { LIN, XU } from "../../members/ids"
import { runServiceForTests } from "../../runServiceForTests"

const { send, reset, signedIn } = runServiceForTests()

const read = async (path: string, memberId = LIN) =>
  (await send("GET", path, undefined, await signedIn(memberId))).body

test("a reviewed meetup is in report and timeline; the report stays until the next quarter has one, and a block hides both", async () => {
  await send("POST", "/__service/clock", { now: "2099-03-31T23:00:00+08:00" })
  const [lin, xu] = [await signedIn(LIN), await signedIn(XU)]
  async function meet(kind: string) {
    await send("POST", "/api/meetup", { toUserId: XU, kind, message: "聊聊？" }, lin)
    const [invitation] = (await read("/api/inbox", XU)).incoming
    await send("POST", `/api/inbox/${invitation.id}/respond`, { action: "accept" }, xu)
  }
  await meet("喝咖啡")
  const [{ id }] = (await read("/api/dm/list")).conversations
  await send("POST", `/api/dm/${id}/plan`, { agreedAt: "2099-03-31T10:00:00Z", agreedLocation: "荷塘" }, lin)
  await send("POST", `/api/dm/${id}/review`, { sentiment: "great" }, xu)

  const { report } = await read("/api/voyage-report")
  expect(report).toMatchObject({ quarterKey: "2099-Q1", metrics: { meetups: 1, convStarted: 1 } })
  // Badges lead SENTENCES, so a quarter that has one opens its narrative with that sentence.
  expect(report.narrative[0]).toMatch(/许念安.*1 枚徽章/)
  const kinds = async () => (await read("/api/me/trajectory")).items.map(({ kind }: { kind: string }) => kind)
  expect((await kinds()).sort()).toEqual(["badge", "joined", "match", "outbox"])

  // Still 31 March, 16:30, in UTC: the new quarter further down is reached only if quarters are
  // counted in Shanghai time.
  await send("POST", "/__service/clock", { now: "2099-04-01T00:30:00+08:00" })
  expect((await read("/api/voyage-report")).report).toEqual(report)
  await meet("吃饭")
  expect((await read("/api/voyage-report")).report).toMatchObject({
    quarterKey: "2099-Q2",
    metrics: { meetups: 1 },
  })
  // XU blocks, yet it is LIN who reads: the block has to work in both directions.
  await send("POST", "/api/block", { action: "block", targetUserId: LIN }, xu)
  expect(await read("/api/voyage-report")).toEqual({ report: null })
  expect(await kinds()).toEqual(["joined"])
})

test("the timeline's pages hold every event once, also where a page ends among equal times", async () => {
  await reset("long-trajectory")
  const details: string[] = []
  let cursor = ""
  do {
    const page = await read(`/api/me/trajectory?before=${cursor}`)
    details.push(...page.items.map(({ detail }: { detail: string }) => detail))
    cursor = page.nextBefore
  } while (cursor)
  // The length shows that no step was lost, the set that none came twice.
  expect([details.length, new Set(details).size]).toEqual([1_000, 1_000])
})

test("the first member has a report and a second page of timeline from the start", async () => {
  await send("POST", "/__service/reset", { scene: "default", now: "2027-01-01T00:10:00+08:00" })
  expect((await read("/api/voyage-report")).report).not.toBeNull()
  expect((await read("/api/me/trajectory")).nextBefore).not.toBeNull()
})
