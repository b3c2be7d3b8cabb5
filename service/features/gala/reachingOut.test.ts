/*
 * Checks over HTTP how guests reach one another after the gala: matching through the relay, lamps
 * in the pool, bottles, requests for help, and what a block or hiding changes. The scenes are
 * loaded afresh before every test, so nothing carries over from one to the next. Members sign in
 * through `as`, act through its helpers, and then read the lists or the inbox again, mostly to see
 * what another guest may and may not learn.
 */
import { MATRIX_EVENT_COMPANION_SAFETY_POLICY_VERSION } from "@/core/api/contractVersions"
import { GALA_EVENT_ID } from "@/core/gala/eventId"
import { LIN, XU } from "../../members/ids"
import { runServiceForTests } from "../../runServiceForTests"
import { GALA_RELAY_ITEM } from "./relayItem"

const { send, reset, signedIn } = runServiceForTests()

const SHAO = "u-shao-yi-ming"

/**
 * Binds one member's token to the requests. `get` hands back the body alone, while `post`,
 * `remove` and `relay` give the whole response, so a test can look at its status too.
 */
async function as(memberId: string) {
  const token = await signedIn(memberId)
  const post = (path: string, body: object = {}) => send("POST", path, body, token)
  return {
    post,
    get: async (path: string) => (await send("GET", path, undefined, token)).body,
    remove: (path: string) => send("DELETE", path, undefined, token),
    relay: (mode: string) =>
      post("/api/context-relay", {
        source: "tolva",
        kind: "activity",
        itemId: GALA_RELAY_ITEM.itemId,
        intent: "find_companion",
        goal: "go_together",
        mode,
        safetyConfirmation: { policyVersion: MATRIX_EVENT_COMPANION_SAFETY_POLICY_VERSION, age18: true },
      }),
  }
}

// Lin has lit their name here, and Xu has not.
beforeEach(() => reset("gala-after", "glow-pool"))

test("without a ticket there is no matching, no lamp and no bottle, and who asks for help stays unknown", async () => {
  const xu = await as(XU)
  expect((await xu.relay("activate")).body.error).toBe("gala_ticket_required")
  expect((await xu.post("/api/glow/light", { targetUserId: LIN })).status).toBe(403)
  const bottle = { content: "有人在听吗", context: { type: "gala", id: GALA_EVENT_ID } }
  expect((await xu.post("/api/bottle/send", bottle)).body.ok).toBe(false)
  // Both requests come from `AT_ANY_TIME` in the scene. They are listed for Xu, but with no
  // author.
  const { items } = await xu.get("/api/shouts?scope=gala")
  expect(items.map(({ authorId }: { authorId?: string }) => authorId)).toEqual([undefined, undefined])
})

test("a guest's record follows their matching, which shows others only while it is on", async () => {
  const lin = await as(LIN)
  const { relay, item, candidates } = (await lin.relay("activate")).body
  // The two candidates are the guests whom `lookForCompany` puts into the relay when the scene is
  // built.
  expect(candidates).toHaveLength(2)
  // The evening has begun, and no invitation names its start any more.
  expect(item.startsAt).toBe("")
  expect((await lin.get("/api/gala/me")).preMatchRelay).toMatchObject({ id: relay.id, visibleToPeers: true })
  expect((await lin.relay("pause")).body.candidates).toEqual([])
  expect((await lin.get("/api/gala/me")).preMatchRelay.visibleToPeers).toBe(false)
})

test("a lamp for a guest does not give away their signature in the pool", async () => {
  const lin = await as(LIN)
  // The pool is read before the lamp and must come back equal after it, since a difference could
  // point Lin to Shao's entry.
  const pool = await lin.get("/api/glow/pool")
  expect((await lin.post("/api/glow/light", { targetUserId: SHAO })).body).toEqual({
    ok: true,
    mutual: false,
  })
  expect(await lin.get("/api/glow/pool")).toEqual(pool)
})

test("a guest is told once of a lamp, and neither the notice nor a block tells who lit it", async () => {
  const [lin, shao] = [await as(LIN), await as(SHAO)]
  const known = (await shao.get("/api/inbox")).sys.length
  // Counted below are the inbox's growth and its lamps, and both are 1 after two presses.
  for (const _ of ["press", "again"]) await lin.post("/api/glow/light", { targetUserId: SHAO })
  const { sys } = await shao.get("/api/inbox")
  const lampsIn = (notices: { title: string }[]) => notices.filter(({ title }) => title.includes("灯"))
  const lamps = lampsIn(sys)
  expect([sys.length - known, lamps.length]).toEqual([1, 1])
  expect(JSON.stringify(lamps)).not.toMatch(new RegExp(`${LIN}|林舟`))
  // A notice that vanished with the block would tell Shao that Lin had lit the lamp, so the list
  // must stay the same.
  await shao.post("/api/block", { action: "block", targetUserId: LIN })
  expect(lampsIn((await shao.get("/api/inbox")).sys)).toEqual(lamps)
})

test("whoever looks for company hears once of each guest who joins in, and of none in hiding", async () => {
  const [lin, shao] = [await as(LIN), await as(SHAO)]
  const hide = (enable: boolean) => lin.post("/api/me/shadow", { enable, days: 30 })
  const matches = async () =>
    (await shao.get("/api/inbox")).sys.filter(({ kind }: { kind: string }) => kind === "context_relay_match")
  await shao.relay("activate")
  await lin.post("/api/glow/light", { targetUserId: SHAO })
  await hide(true)
  await lin.relay("activate")
  expect(await matches()).toEqual([])
  await hide(false)
  // Joining, pausing and joining again gives one notice, not two: `toMatchObject` also compares
  // the array's length.
  for (const mode of ["activate", "pause", "activate"]) await lin.relay(mode)
  // The gala's page hides the candidates behind its recommendations; the relay's sheet names them.
  expect(await matches()).toMatchObject([
    { payload: { href: expect.stringContaining("/activities?relaySource=") } },
  ])
})

const REQUEST = { type: "custom", body: "拼车：南站", contextType: "gala", contextId: GALA_EVENT_ID }

test("three requests can be open at once, each once, and a withdrawn one is gone, not taken", async () => {
  const [lin, shao] = [await as(LIN), await as(SHAO)]
  const ask = (body = "拼车：北站") => lin.post("/api/shouts", { ...REQUEST, body })
  // The same wording twice yields one id and takes up one place. With 东站 and 西站 that makes three,
  // so 北站 gets 429 until the first is withdrawn.
  const [first, repeated] = [await ask("拼车：南站"), await ask("拼车：南站")]
  expect(repeated.body.id).toBe(first.body.id)
  await ask("拼车：东站")
  await ask("拼车：西站")
  expect((await ask()).status).toBe(429)
  await lin.remove(`/api/shouts/${first.body.id}`)
  expect((await shao.post(`/api/shouts/${first.body.id}/claim`)).status).toBe(404)
  expect((await ask()).status).toBe(200)
})

test("an author without a ticket stays unnamed, and a request whose taker deletes their account is open again", async () => {
  const [lin, xu, shao] = [await as(LIN), await as(XU), await as(SHAO)]
  const { id } = (await xu.post("/api/shouts", REQUEST)).body
  // Gives undefined when the request is not in the member's list, which is how a claimed one looks
  // to Lin while Xu, its author, still sees it.
  const seenBy = async (member: typeof lin) =>
    (await member.get("/api/shouts?scope=gala")).items.find((item: { id: string }) => item.id === id)
  expect(JSON.stringify(await seenBy(lin))).not.toContain(XU)
  await shao.post(`/api/shouts/${id}/claim`)
  expect([await seenBy(lin), await seenBy(xu)]).toMatchObject([undefined, { status: "claimed" }])
  await shao.remove("/api/me/delete")
  expect([await seenBy(lin), await seenBy(xu)]).toMatchObject([{ status: "open" }, { status: "open" }])
})

test("across a block nobody is asked to confirm help", async () => {
  const [lin, shao] = [await as(LIN), await as(SHAO)]
  const { id } = (await lin.post("/api/shouts", REQUEST)).body
  await shao.post(`/api/shouts/${id}/claim`)
  await shao.post(`/api/shouts/${id}/deed`)
  // Takes the first item as Lin's new request; the scene's own requests are dated hours back and
  // have to come after it.
  const [asked] = (await lin.get("/api/shouts?scope=gala")).items
  expect(asked).toMatchObject({ id, deed: { state: "pending" } })
  // The block clears the pending question but leaves the request in Lin's list; from Shao's it is
  // gone altogether.
  await lin.post("/api/block", { action: "block", targetUserId: SHAO })
  expect((await lin.get("/api/shouts?scope=gala")).items[0]).toMatchObject({ id, deed: null })
  expect(JSON.stringify(await shao.get("/api/shouts?scope=gala"))).not.toContain(id)
})
