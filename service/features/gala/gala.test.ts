/*
 * Runs the gala's HTTP endpoints end to end: passes and cookies, the wall of names, ticks between
 * guests, follow-ups, greetings, and what blocks and deletions leave behind. Members sign in
 * through `guest`, and a test often reads one member's record after another has acted. The clock
 * is moved through a service endpoint where a rule depends on time. The steps within a test build
 * on one another, so their order matters: lighting numbers, revisions and conversation ids carry
 * over.
 */
import * as v from "valibot"
import { GALA_CLASSES } from "@/features/gala/records/classes"
import { GALA_GREETING_ANCHOR, GALA_SECRETARY_TOPIC } from "@/features/gala/records/markers"
import { normalizeGalaPetalFollowUp } from "@/features/gala/records/petalFollowUp"
import { type GalaTicket, GalaWallSchema, sanitizeGalaRosterWall } from "@/features/gala/records/wall"
import { galaDailyMatchPool } from "@/features/gala/rules/dailyMatch"
import { galaCoffeeInvitation, galaTenMinuteInvitation } from "@/features/gala/rules/invitationTexts"
import { LIN, XU } from "../../members/ids"
import { runServiceForTests } from "../../runServiceForTests"

const { send, reset, signedIn } = runServiceForTests()

/**
 * Header values cannot carry Chinese characters as they are, so the pass travels percent-encoded.
 */
const PASS = { "x-gala-pass": encodeURIComponent("同舟共济") }
const LIN_TICKET = "ticket-007"
const XU_TICKET = "ticket-062"
const DRAFT = { kind: "make_intro", note: "介绍给做剪辑的朋友", dueAt: "2026-08-29T02:00:00.000Z" }

/** Calls as the page does: with the cookie and the pass. */
async function guest(memberId: string) {
  // The calls below send the token as a cookie. It is also returned, since paths such as /api/me
  // accept it only as a bearer token.
  const token = await signedIn(memberId)
  const headers = { ...PASS, cookie: `siltpath_session=${token}` }
  const call = (method: string, path: string, body?: object) => send(method, path, body, { headers })
  return {
    token,
    call,
    me: async () => (await call("GET", "/api/gala/me")).body,
    wall: async () => (await call("GET", "/api/gala/wall")).body,
    light: (ticketId: string, via?: string) => call("POST", "/api/gala/light", { ticketId, via }),
    tick: (peerTicketId: string, method = "POST") => call(method, "/api/gala/exchange", { peerTicketId }),
    greet: (to: string, anchor = GALA_GREETING_ANCHOR) =>
      call("POST", "/api/touch", { to, kind: "poke", anchor }),
  }
}

async function linAndXu(scene: string) {
  await reset(scene)
  return [await guest(LIN), await guest(XU)] as const
}

const setClock = (now: string) => send("POST", "/__service/clock", { now })
const visit = (headers: Record<string, string>) => send("GET", "/api/gala/wall", undefined, { headers })

test("the cookie of a sign-in names its member on the gala's paths alone, yields to a bearer token and ends with the sign-out", async () => {
  const { body, headers } = await send("POST", "/api/auth/rivuru", {
    method: "phone",
    phone: "12000000001",
    password: "siltpath",
  })
  expect(headers["set-cookie"]?.[0]).toMatch(
    new RegExp(`^siltpath_session=${body.token}; Max-Age=\\d+;.*HttpOnly`),
  )
  const cookie = { cookie: `siltpath_session=${body.token}` }
  const read = (path: string, token?: string) => send("GET", path, undefined, { token, headers: cookie })

  expect((await read("/api/profile/me")).body.id).toBe(LIN)
  // With both present the bearer token wins, and on the next line an invalid one does not fall
  // back to the valid cookie.
  expect((await read("/api/profile/me", await signedIn(XU))).body.id).toBe(XU)
  expect((await read("/api/gala/me", "ended")).status).toBe(401)
  for (const path of ["/api/me", "/api/inbox", "/api/secretary"]) expect((await read(path)).status).toBe(401)

  const cookieAfterSignOut = async (token: string) =>
    (await send("POST", "/api/auth/logout", {}, { token, headers: cookie })).headers["set-cookie"]?.[0]
  // Xu's session ends here, not the one in the cookie, so the cookie is left in place.
  expect(await cookieAfterSignOut(await signedIn(XU))).toBeUndefined()
  expect(await cookieAfterSignOut(body.token)).toMatch(/^siltpath_session=; Max-Age=0/)
  // `read` still sends the old cookie, so this shows that the session itself has ended, not only
  // that the browser was told to drop it.
  expect((await read("/api/gala/me")).status).toBe(401)
})

test("after five wrong passes in a minute even the right one waits, for whoever tried them alone", async () => {
  await reset("gala-before")
  const [lin, xu] = [await guest(LIN), await guest(XU)]
  expect((await lin.call("GET", "/api/gala/wall")).status).toBe(200)
  // The value `%E5` is an incomplete UTF-8 sequence, on which decodeURIComponent throws; it has to
  // count as a wrong pass like the others.
  for (const wrong of ["", "%E5", "a", "b", "c"])
    expect((await visit({ "x-gala-pass": wrong })).status).toBe(401)
  const sixth = await visit(PASS)
  expect(sixth.status).toBe(429)
  expect(Number(sixth.headers["retry-after"])).toBeGreaterThan(0)
  // Xu sends the same right pass and gets in, so the wait is counted per visitor and not for the
  // whole service.
  expect((await xu.call("GET", "/api/gala/wall")).status).toBe(200)
  await setClock("2026-08-25T10:02:00+08:00")
  expect((await visit(PASS)).status).toBe(200)

  const asHost = async (pass: string) => {
    const headers = { "x-gala-admin": encodeURIComponent(pass) }
    return (await send("GET", "/api/gala/auction/review", undefined, { token: lin.token, headers })).status
  }
  // A wrong host pass is refused with 403, where a wrong guest pass gives 401. Five tries again
  // use up the minute, so the right one then gets 429.
  for (const wrong of ["a", "b", "c", "d", "e"]) expect(await asHost(wrong)).toBe(403)
  expect(await asHost("今晚我主持")).toBe(429)
})

test("the roster fills every class; visitors get names without accounts or cards", async () => {
  await reset("default")
  const { body } = await visit(PASS)
  const wall = sanitizeGalaRosterWall(body)
  expect(body.total - wall.total).toBe(2)
  expect(new Set(wall.tickets.map(({ name }) => name)).size).toBe(176)
  expect(wall.classes.map(({ total }) => total)).toEqual(GALA_CLASSES.map(({ total }) => total))
  // Looks at the raw body, since the sanitized wall could hide a field that the service had sent.
  expect(JSON.stringify(body)).not.toMatch(/"(userId|bio|archetype|persona|industry)"/)
})

test("Lin's daily pool shows every kind of reason on each day of the gala's week", async () => {
  const [lin] = await linAndXu("gala-live")
  const { tickets } = v.parse(GalaWallSchema, await lin.wall())
  const own = tickets.find(({ id }) => id === LIN_TICKET)
  for (const day of [25, 26, 27, 28, 29]) {
    const pool = galaDailyMatchPool(tickets, own, `2026-08-${day}`)
    const kinds = new Set(pool.flatMap(({ details }) => details.map(({ kind }) => kind)))
    // The day stands first on both sides so that a failure shows which day it was.
    expect([day, ...[...kinds].sort()]).toEqual([day, "complement", "fit", "motto", "topic"])
  }
})

test("a member lights one name, and a link counts once and never for its own holder", async () => {
  const [lin, xu] = await linAndXu("gala-before")
  const { lit } = await lin.wall()
  expect(await lin.light(XU_TICKET)).toMatchObject({ status: 409, body: { err: "taken" } })
  // Lin gives Lin's own ticket number as the link; the count of 1 further down shows that it was
  // not counted.
  expect((await lin.light(LIN_TICKET, "007")).body.ticket).toMatchObject({ name: "林舟", litSeq: lit + 1 })
  expect(await lin.light(XU_TICKET)).toMatchObject({ status: 409, body: { err: "already_lit" } })
  expect(await xu.light(LIN_TICKET, "007")).toMatchObject({ status: 409, body: { err: "taken" } })
  expect((await xu.light("ticket-177")).status).toBe(404)
  // The second call returns the first lighting again: litSeq stays at lit + 2, and the referral is
  // not counted twice.
  for (const _ of [1, 2]) expect((await xu.light(XU_TICKET, "007")).body.ticket.litSeq).toBe(lit + 2)

  expect((await lin.me()).referrals).toEqual({
    count: 1,
    peers: [{ name: "许念安", classLabel: "5班" }],
    by: null,
  })
  expect((await xu.me()).referrals.by).toEqual({ name: "林舟" })
})

test("of two members with one name, the later can light it too", async () => {
  await reset("gala-before")
  const namesake = await guest("u-ye-zhi-qiu")
  expect((await namesake.light(XU_TICKET)).status).toBe(409)
  await send("PATCH", "/api/me", { name: "许念安" }, namesake.token)
  expect((await namesake.light(XU_TICKET)).body.ticket).toMatchObject({ name: "许念安", lit: true })
})

test("a tick needs a ticket, the evening and another class, and can be taken back for a day", async () => {
  const [lin, xu] = await linAndXu("gala-before")
  // The refusals come in order: first no ticket, then the evening not begun, then the same class.
  // Each step removes one hindrance to reach the next.
  expect((await lin.tick(XU_TICKET)).body.err).toBe("gala_ticket_required")
  await lin.light(LIN_TICKET)
  expect((await lin.tick(XU_TICKET)).body.err).toBe("not_open")
  await setClock("2026-08-28T17:00:00+08:00")
  expect((await lin.tick("ticket-008")).body.err).toBe("same_class")

  // Xu's name is not lit yet, so the tick goes to the ticket and waits there: `onboard` is false,
  // and Xu finds it in pendingBack after lighting the name.
  await lin.tick(XU_TICKET)
  expect((await lin.me()).edges).toMatchObject([{ mutual: false, peer: { onboard: false } }])
  await xu.light(XU_TICKET)
  expect((await xu.me()).pendingBack).toEqual([{ name: "林舟" }])
  await xu.tick(LIN_TICKET)
  expect(await xu.me()).toMatchObject({ pendingBack: [], edges: [{ mutual: true }] })
  await xu.tick(LIN_TICKET, "DELETE")
  expect((await lin.me()).edges).toMatchObject([{ mutual: false, peer: { onboard: true } }])

  // Lin ticked at 17:00 the day before, so this is a day and one minute later, just too late to
  // take it back.
  await setClock("2026-08-29T17:01:00+08:00")
  expect((await lin.tick(XU_TICKET, "DELETE")).status).toBe(409)
})

test("a follow-up is its author's alone, is an action while open, and refuses a stale revision", async () => {
  const [lin, xu] = await linAndXu("gala-live")
  await lin.tick(XU_TICKET)
  await xu.tick(LIN_TICKET)
  const write = async (method: string, expectedRevision: number | null, fields: object) =>
    (await lin.call(method, "/api/gala/followup", { peerTicketId: XU_TICKET, expectedRevision, ...fields }))
      .status
  const actions = async (token: string) =>
    (await send("GET", "/api/me/actions", undefined, token)).body.actions

  // Null says that no open follow-up is expected, so the first write passes and becomes revision
  // 1, and the same write again is refused.
  expect(await write("POST", null, DRAFT)).toBe(200)
  expect(await write("POST", null, DRAFT)).toBe(409)
  expect(await actions(lin.token)).toMatchObject([{ family: "event_followup", dueAt: DRAFT.dueAt }])
  // Checks Xu's record, wall and actions, since Lin's note may appear in none of them.
  expect(JSON.stringify([await xu.me(), await xu.wall(), await actions(xu.token)])).not.toContain(DRAFT.note)

  expect(await write("PATCH", 1, { action: "done", outcome: "fulfilled" })).toBe(200)
  expect(await actions(lin.token)).toEqual([])
  // The write before raised the revision to 2, so 1 is stale. Reopening then gives 3 and
  // dismissing 4.
  expect(await write("PATCH", 1, { action: "reopen", outcome: null })).toBe(409)
  expect(await write("PATCH", 2, { action: "reopen", outcome: null })).toBe(200)
  expect(await write("PATCH", 3, { action: "dismiss", outcome: "not_needed" })).toBe(200)
  // A dismissed follow-up can be replaced by a new draft, again with null. The revision runs on to
  // 5 instead of starting over at 1.
  expect(await write("POST", null, DRAFT)).toBe(200)
  const [{ petalFollowUp }] = (await lin.me()).edges
  expect(normalizeGalaPetalFollowUp(petalFollowUp)).toMatchObject({
    status: "open",
    outcome: null,
    revision: 5,
  })
})

test("the record follows the gala's own greetings, invitations and proposals, and no others", async () => {
  const [lin, xu] = await linAndXu("gala-live")
  await lin.tick(XU_TICKET)
  // A poke, a coffee and a topic without the gala's own markers must leave no trace: no sent
  // greeting, and an edge without the keys `followUp` and `secretary`.
  await lin.greet(XU, "")
  await lin.call("POST", "/api/meetup", { toUserId: XU, kind: "喝咖啡", message: "周末喝一杯？" })
  await lin.call("POST", "/api/secretary", { toUserId: XU, topic: "聊聊纪录片" })
  const unmarked = await lin.me()
  expect(unmarked.sentGreetings).toEqual([])
  expect(Object.keys(unmarked.edges[0])).toEqual(["edgeId", "peer", "mutual", "petalFollowUp"])

  // The same poke once more, now from the gala.
  await lin.greet(XU)
  expect((await xu.me()).greetedMe).toMatchObject([{ ticketId: LIN_TICKET }])
  // Greeting back makes the greeting mutual, so Lin moves from greetedMe to mutualPeople. The same
  // convId is expected on the invitation and the proposal that follow.
  const { convId } = (await xu.greet(LIN)).body
  await lin.call("POST", "/api/meetup", { toUserId: XU, ...galaTenMinuteInvitation("许念安", "live") })
  const { greetedMe, mutualPeople } = await xu.me()
  expect(greetedMe).toEqual([])
  expect(mutualPeople).toMatchObject([{ convId, meetup: { status: "pending", direction: "in" } }])
  await xu.call("POST", `/api/inbox/${mutualPeople[0].meetup.inboxId}/respond`, { action: "accept" })

  const coffee = await lin.call("POST", "/api/meetup", { toUserId: XU, ...galaCoffeeInvitation("许念安") })
  await xu.call("POST", `/api/inbox/${coffee.body.id}/respond`, { action: "accept" })
  const proposal = await lin.call("POST", "/api/secretary", { toUserId: XU, topic: GALA_SECRETARY_TOPIC })
  // Sent with the bearer token, because the cookie covers only POST on /api/secretary.
  await send("PUT", "/api/secretary", { id: proposal.body.id, chosenIdx: 1 }, xu.token)
  expect(await lin.me()).toMatchObject({
    tasks: { hasSentGreeting: true, hasMutualGreeting: true, hasAcceptedMeetup: true },
    edges: [
      {
        followUp: { status: "accept", direction: "out", convId },
        secretary: { status: "chosen", direction: "out", convId, chosenSlot: "8月30日 周日 19:00" },
      },
    ],
  })
})

test("a greeting sent before the own name is lit is kept, and received once it is", async () => {
  const [, xu] = await linAndXu("gala-live")
  const newcomer = await guest("u-han-mu-yang")
  await newcomer.greet(XU)
  const sentGreetings = [{ ticketId: XU_TICKET }]
  expect(await newcomer.me()).toMatchObject({ ticket: null, sentGreetings })
  // The first unlit name will do: a free one can be lit by a member who is called otherwise.
  const free = (await newcomer.wall()).tickets.find(({ lit }: GalaTicket) => !lit)
  await newcomer.light(free.id)
  expect(await newcomer.me()).toMatchObject({ sentGreetings })
  expect((await xu.me()).greetedMe).toMatchObject([{ ticketId: free.id }])
})

test("a block leaves only the name on the wall, and a deleted account leaves it unlit for a fresh start", async () => {
  const [lin, xu] = await linAndXu("gala-live")
  await lin.tick(XU_TICKET)
  await xu.tick(LIN_TICKET)
  await xu.greet(LIN)
  const xuOnWall = async () => (await lin.wall()).tickets.find(({ id }: GalaTicket) => id === XU_TICKET)

  await send("POST", "/api/block", { action: "block", targetUserId: LIN }, xu.token)
  expect(await lin.me()).toMatchObject({ edges: [], pendingBack: [], greetedMe: [] })
  expect(await xuOnWall()).not.toHaveProperty("userId")
  expect((await lin.tick(XU_TICKET)).status).toBe(404)

  await send("DELETE", "/api/me/delete", undefined, xu.token)
  expect(await xuOnWall()).toMatchObject({ name: "许念安", lit: false })
  // The new holder gets the same ticket id, so ticks left over from Xu would show up here as edges
  // or in pendingBack.
  const next = await guest("u-han-mu-yang")
  await next.light(XU_TICKET)
  expect(await next.me()).toMatchObject({ edges: [], pendingBack: [] })
})
