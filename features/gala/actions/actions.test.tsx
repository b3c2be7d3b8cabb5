/*
 * Runs the gala's actions against a fake service, through the same hooks and provider as the real
 * page. A small component hands the current state and actions to the tests, which then look at the
 * requests sent, the messages shown and the state left behind. Much turns on lost answers:
 * `lostConnection` fails the write, and the next read of the member's record shows whether it took
 * effect. The order of the answers in `inTurn` is therefore the story of each test.
 */
import { act, fireEvent, screen } from "@testing-library/react-native"
import { useEffect } from "react"
import { inboxQuery } from "@/core/queries/inbox"
import { queryClient } from "@/shell/queryClient"
import { fakeService, heldAnswer, inTurn, lostConnection, status } from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { storedPass } from "../gate/loadWall"
import { useWall } from "../gate/useWall"
import { type GalaActions, GalaProvider, type GalaState, useGala, useGalaActions } from "../page/GalaContext"
import { useMemberRecords } from "../page/useMemberRecords"
import { failureCopy } from "./galaWrite"

const XU = { id: "t-xu", name: "许念安", classLabel: "G班", lit: true, userId: "xu" }
const wallWith = (peer: object) => ({
  live: true,
  phase: "after",
  tickets: [{ id: "t-lin", name: "林舟", lit: true }, peer],
  me: { ticket: { id: "t-lin" } },
})
const EDGE = { edgeId: "e1", peer: { id: "t-xu", name: "许念安" } }
const mutualWith = (meetup: object | null) => ({ mutualPeople: [{ ticketId: "t-xu", meetup }] })

/**
 * Replaced after renders of `Section`, so a test must read `gala` again after each `run`; a value
 * taken out earlier stays as it was.
 */
let gala: GalaState
let actions: GalaActions

function Section() {
  const page = [useGala(), useGalaActions()] as const
  // Without a dependency list the effect runs after each render, which keeps the two variables at
  // the latest state.
  useEffect(() => {
    ;[gala, actions] = page
  })
  return null
}

function Page() {
  const { state, pass } = useWall()
  const member = useMemberRecords()
  if (state.step !== "ready") return null
  return (
    <GalaProvider pass={pass} wall={state.wall} member={member} focus={undefined} hostMode={false}>
      <Section />
    </GalaProvider>
  )
}

async function open(answers: NonNullable<Parameters<typeof renderScreen>[1]>["answers"]) {
  // Stored before the render, since `Page` draws nothing inside the provider until the wall is
  // ready.
  storedPass.write("暗号")
  // The test's own answers are spread last and so replace the defaults for the same request.
  await renderScreen(<Page />, {
    answers: {
      "GET /api/gala/wall": wallWith(XU),
      "GET /api/gala/me": { edges: [EDGE] },
      "GET /api/profile/me": {},
      ...answers,
    },
  })
  await pass(10)
}

/**
 * Runs an action inside `act`, so that its updates are applied before the test looks. A returned
 * promise is awaited; a test that writes `() => void action()` only starts the work, which it
 * needs where an answer is held back or a question has to be pressed first.
 */
async function run<Result>(action: () => Result): Promise<Awaited<Result>> {
  const result = await act(async () => action())
  await pass(10)
  return result
}

/** What the member reads, if the work fails. */
const failureOf = (work: Promise<unknown>) => work.then(() => undefined, failureCopy)

/**
 * In the order of sending, so that the first id can be compared with that of its retry.
 */
const idsSentTo = (request: string) =>
  fakeService.bodies(request).map((body) => (body as { clientRequestId: string }).clientRequestId)

const NOTED = {
  id: "0b0e5f4e-7c53-4d0b-9d55-3a1f0c2d6e11",
  kind: "make_intro",
  note: "介绍给做剪辑的朋友",
  status: "open",
  outcome: null,
  completedAt: null,
  revision: 1,
  dueAt: "2026-08-30T02:00:00.000Z",
  createdAt: "2026-08-29T02:00:00.000Z",
  updatedAt: "2026-08-29T02:00:00.000Z",
}

test("a petal with a private note, be it from another device, is taken back only after a question", async () => {
  const noted = { edges: [{ ...EDGE, petalFollowUp: NOTED }] }
  // The record loaded at the start has no note, the later ones do. The question can therefore only
  // come from a fresh read, not from what the page already holds.
  await open({
    "GET /api/gala/me": inTurn({ edges: [EDGE] }, noted, noted),
    "DELETE /api/gala/exchange": { ok: true },
  })
  const xu = gala.wall.tickets[1]!
  for (const [answer, deleted] of [
    ["留着", 0],
    ["取消并删除", 1],
  ] as const) {
    // Started and not awaited, because the press that answers its question comes only on the next
    // line.
    await run(() => void actions.pickName(xu))
    fireEvent.press(screen.getByText(answer))
    await pass(10)
    // Counts all deletions so far: none after the refusal, one after the consent.
    expect(fakeService.bodies("DELETE /api/gala/exchange")).toHaveLength(deleted)
  }
})

test("a tick whose answer alone was lost counts, and nobody is told to tap again, which would undo it", async () => {
  // The write fails with a lost connection, but the record went from no edge to one with `t-xu`.
  // That is proof enough of the tick, so the sheet for the follow-up opens as after a normal
  // answer.
  await open({
    "GET /api/gala/me": inTurn({}, { edges: [EDGE] }, { edges: [EDGE] }),
    "POST /api/gala/exchange": lostConnection,
  })
  await run(() => void actions.pickName(gala.wall.tickets[1]!))
  expect(screen.queryByText(/^没能连上专场/)).toBeNull()
  expect(gala.followUpSheet?.peerTicketId).toBe("t-xu")
})

test("a completed follow-up whose answer alone was lost is no failure; one that stayed open is", async () => {
  const stillOpen = { edges: [{ ...EDGE, petalFollowUp: NOTED }] }
  const done = { ...NOTED, status: "done", outcome: "fulfilled", revision: 2 }
  // The first record is the load, the second follows the first attempt and is still open, the
  // third follows the second attempt and is done. So the same lost answer is a failure once and a
  // success once.
  await open({
    "GET /api/gala/me": inTurn(stillOpen, stillOpen, { edges: [{ ...EDGE, petalFollowUp: done }] }),
    "PATCH /api/gala/followup": lostConnection,
  })
  const complete = () => run(() => actions.changeFollowUp(gala.me.edges[0]!, "done"))
  await complete()
  // Puts away the message of the first attempt; left standing, it would make the last check fail
  // whatever the second attempt does.
  fireEvent.press(screen.getByText("好"))
  expect(screen.queryByText(/^没能连上专场/)).toBeNull()
  await complete()
  expect(gala.me.edges[0]?.petalFollowUp?.status).toBe("done")
  expect(screen.queryByText(/^没能连上专场/)).toBeNull()
})

test("an invitation whose answer alone was lost counts as sent; one from the other side does not", async () => {
  const asked = (direction: string) => ({ edges: [{ ...EDGE, followUp: { status: "pending", direction } }] })
  // After the first attempt the record holds an invitation from the peer, which says nothing about
  // the member's own. Only the `out` after the second attempt shows that it was sent.
  await open({
    "GET /api/gala/me": inTurn({ edges: [EDGE] }, asked("in"), asked("out")),
    "POST /api/meetup": lostConnection,
  })
  const [edge] = gala.me.edges
  const { queryKey } = inboxQuery()
  // The inbox must be in the cache beforehand, since only a query that exists there can be marked
  // as invalidated.
  queryClient.setQueryData(queryKey, { incoming: [], outgoing: [], sys: [] })
  await run(() => actions.askForCoffee(edge!))
  // Checked after the attempt that counts as failed: the inbox is read anew even then.
  expect(queryClient.getQueryState(queryKey)?.isInvalidated).toBe(true)
  fireEvent.press(screen.getByText("好"))
  expect(screen.queryByText(/^已发出/)).toBeNull()
  await run(() => actions.askForCoffee(edge!))
  expect(screen.getByText(/^已发出/)).toBeTruthy()
})

test("impatient taps before the record has come tick the last name alone", async () => {
  // Held back so that all three picks fall into the time before the member's record is known.
  const record = heldAnswer()
  const tickets = ["t-xu", "t-huo"].map((id) => ({ ...XU, id }))
  await open({
    "GET /api/gala/wall": { ...wallWith(XU), tickets },
    "GET /api/gala/me": record,
    "POST /api/gala/exchange": { ok: true },
  })
  const [xu, huo] = gala.wall.tickets
  // The picks are xu, huo, huo. The later name replaces the earlier one, and the repeated tap
  // neither sends a second request nor takes the tick back, so one request for `t-huo` remains.
  for (const ticket of [xu, huo, huo]) await run(() => void actions.pickName(ticket!))
  record.release({ ticket: { id: "t-lin" }, edges: [] })
  await pass(10)
  expect(fakeService.bodies("POST /api/gala/exchange")).toEqual([{ peerTicketId: "t-huo" }])
})

test("a refusal with status 200 is no success", async () => {
  // The first refusal has no `msg` and gets the general wording; the second has one, and the
  // member reads it as it came.
  await open({ "POST /api/touch": { ok: false }, "POST /api/meetup": { ok: false, msg: "今天约得太多了" } })
  expect(await run(() => failureOf(actions.greet("t-xu")))).toBe("这个请求没被接受，稍后重试")
  await run(() => actions.askForCoffee(gala.me.edges[0]!))
  expect(screen.getByText("今天约得太多了")).toBeTruthy()
})

test.each([
  ["coffee", () => actions.askForCoffee(gala.me.edges[0]!)],
  ["ten minutes", () => failureOf(actions.planMeet("t-xu"))],
])("a retry for %s keeps its request id, and asking again takes a new one", async (_, ask) => {
  // The records show no invitation, so the lost first attempt can't be taken for a sent one and
  // there is something left to retry.
  await open({
    "GET /api/gala/me": { edges: [EDGE], ...mutualWith(null) },
    "POST /api/meetup": inTurn(lostConnection, { ok: true }, { ok: true }),
  })
  // Turn 0 loses its answer, turn 1 repeats the same request and succeeds, and turn 2 is a new
  // request. With one id for all three, the last could pass for a repeat of the second.
  for (let turn = 0; turn < 3; turn++) await run<unknown>(ask)
  const [lost, retried, again] = idsSentTo("POST /api/meetup")
  expect(retried).toBe(lost)
  expect(again).not.toBe(lost)
})

test("a guest who came aboard after the wall was loaded can be greeted", async () => {
  const notAboard = wallWith({ ...XU, userId: undefined })
  // Only the third wall gives the guest a `userId`. The first greeting finds nobody to address,
  // and the second succeeds without the page being opened again.
  await open({
    "GET /api/gala/wall": inTurn(notAboard, notAboard, wallWith(XU)),
    "POST /api/touch": { ok: true, mutual: true, convId: "dm-1" },
  })
  expect(await run(() => failureOf(actions.greet("t-xu")))).toBe("对方还没上船")
  expect(await run(() => actions.greet("t-xu"))).toMatchObject({ mutual: true, convId: "dm-1" })
  // One body for two greetings: the one that was turned down never reached the service.
  expect(fakeService.bodies("POST /api/touch")).toEqual([
    { to: "xu", kind: "poke", anchor: "8·28 团圆会报到墙" },
  ])
})

test.each([
  ["the first load", 0],
  ["a reload", 1],
])("a late answer to %s does not replace a newer record", async (_, loadsBefore) => {
  const late = heldAnswer()
  // Decides which load is the late one. With 0 the first answer is held; with 1 an ordinary empty
  // record comes first and the reload after it is held.
  const before = Array.from({ length: loadsBefore }, () => ({}))
  await open({ "GET /api/gala/me": inTurn(...before, late, { edges: [EDGE] }) })
  // Only started, because its answer is not released until the newer read is through.
  if (loadsBefore) await run(() => void actions.reloadMe())
  await run(() => actions.reloadMe())
  await run(() => late.release({ edges: [] }))
  // The late record has no edges, so the one edge left is that of the newer read.
  expect(gala.me.edges).toHaveLength(1)
})

test("a greeting whose answer alone was lost counts", async () => {
  const greeted = { ticketId: "t-xu", name: "许念安" }
  // The record after the first attempt shows no greeting, so that attempt fails. After the second
  // it lists `t-xu`, and the lost answer counts as success.
  await open({
    "GET /api/gala/me": inTurn({}, {}, { sentGreetings: [greeted] }),
    "POST /api/touch": lostConnection,
  })
  expect(await run(() => failureOf(actions.greet("t-xu")))).toMatch(/^没能连上专场/)
  // The service's own answer never arrived, so this result is made without it, with `already` and
  // `mutual` both false.
  expect(await run(() => actions.greet("t-xu"))).toMatchObject({ already: false, mutual: false })
})

test("an acceptance whose answer alone was lost counts", async () => {
  const invited = (meetup: string) => mutualWith({ status: meetup, direction: "in", inboxId: "i1" })
  // The same invitation goes from `pending` to `accept` between the two reads, which settles the
  // lost answer at the first attempt.
  await open({
    "GET /api/gala/me": inTurn(invited("pending"), invited("accept")),
    "POST /api/inbox/i1/respond": lostConnection,
  })
  const [person] = gala.me.mutualPeople
  expect(await run(() => failureOf(actions.respondToMeet(person!, "accept")))).toBeUndefined()
})

test("only an invitation to the member is answered, and one that has ended says so", async () => {
  await open({
    "GET /api/gala/me": mutualWith({ status: "pending", direction: "in", inboxId: "i1" }),
    "POST /api/inbox/i1/respond": status(409, {}),
  })
  const person = gala.me.mutualPeople[0]!
  // A copy that differs only in its direction. It is refused before a request goes out, so the
  // single body at the end belongs to the second call.
  const ownInvitation = { ...person, meetup: { ...person.meetup!, direction: "out" } }
  expect(await run(() => failureOf(actions.respondToMeet(ownInvitation, "accept")))).toBe(
    "这条邀约还没同步好，稍后重试",
  )
  expect(await run(() => failureOf(actions.respondToMeet(person, "accept")))).toBe(
    "这条邀约已经处理过，正在刷新状态",
  )
  expect(fakeService.bodies("POST /api/inbox/i1/respond")).toEqual([{ action: "accept" }])
})

test("an answer to the ten minutes that alone was lost on its way back counts", async () => {
  const invited = (status: string) => mutualWith({ status, direction: "in", inboxId: "i1" })
  // Here the read after the first attempt still says `pending`, so that attempt is reported as
  // failed and only the second one finds the acceptance.
  await open({
    "GET /api/gala/me": inTurn(invited("pending"), invited("pending"), invited("accept"), invited("accept")),
    "POST /api/inbox/i1/respond": lostConnection,
  })
  // Takes the person from the current record at each call, as a reload in between may have
  // replaced it.
  const accept = () => run(() => failureOf(actions.respondToMeet(gala.me.mutualPeople[0]!, "accept")))
  expect(await accept()).toMatch(/^没能连上专场/)
  expect(await accept()).toBeUndefined()
})

/**
 * `expectedRevision` is null because the peer has no follow-up yet in the test that saves this
 * draft.
 */
const DRAFT = {
  kind: "meet_again",
  note: "聊样机",
  dueAt: "2026-08-30T12:00:00.000Z",
  expectedRevision: null,
} as const

test("a tick that is answered late waits with its sheet until the open one is saved", async () => {
  const late = heldAnswer()
  await open({
    "GET /api/gala/wall": { ...wallWith(XU), tickets: [XU, { id: "t-huo", name: "霍启帆" }] },
    "GET /api/gala/me": {},
    "POST /api/gala/exchange": inTurn(late, { ok: true }),
    "POST /api/gala/followup": { ok: true },
  })
  // The first tick's answer is held and the second is answered at once, so the sheet for `t-huo`
  // opens first.
  for (const ticket of gala.wall.tickets) await run(() => void actions.pickName(ticket))
  // The late answer now asks for a sheet of its own. Were it to replace the open one, a note begun
  // for one person would be saved to another.
  await run(() => late.release({ ok: true }))
  expect(gala.followUpSheet?.peerName).toBe("霍启帆")
  await run(() => actions.saveFollowUp(DRAFT))
  expect(fakeService.bodies("POST /api/gala/followup")).toMatchObject([{ peerTicketId: "t-huo" }])
  // Saving brings up the waiting sheet, and closing that one leaves none.
  expect(gala.followUpSheet?.peerName).toBe("许念安")
  await run(() => actions.closeFollowUp())
  expect(gala.followUpSheet).toBeNull()
})

test("a name that was taken closes its own question, not the one about a name picked since", async () => {
  const wallAfterwards = heldAnswer()
  const wall = (lit: boolean) => ({
    live: true,
    phase: "before",
    tickets: [
      { id: "t-taken", name: "林舟", lit },
      { id: "t-free", name: "周屿", lit: false },
    ],
  })
  // The refusal leads to a new read of the wall, whose answer is held until another name has been
  // picked.
  await open({
    "GET /api/gala/wall": inTurn(wall(false), wallAfterwards),
    "GET /api/gala/me": {},
    "POST /api/gala/light": status(409, {}),
  })
  const [taken, free] = gala.wall.tickets
  await run(() => actions.pickName(taken!))
  await run(() => actions.lightTicket())
  await run(() => actions.closeClaim())
  await run(() => actions.pickName(free!))
  await run(() => wallAfterwards.release(wall(true)))
  // The new wall shows `t-taken` as lit, which may close a question about that ticket alone; the
  // one about `t-free` must survive.
  expect(gala.claim?.ticket.id).toBe("t-free")
})
