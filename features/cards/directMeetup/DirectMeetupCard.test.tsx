/*
 * Runs the invitation card against a fake service and a clock that the tests move, from the first
 * send to retracting, queueing, rewording and changing it. TypedTurn plays a typed message: it
 * starts inviteUnasked as the reply ends and can take the card off the screen, while the
 * CardMemory above the card lives on. Talk puts a further message below a first one, for
 * invitations that change an earlier one. The answers given to fakeService decide whether a send
 * succeeds, hangs, is refused or loses its connection.
 */
import "@/core/plan/learnt"
import { useQueryClient } from "@tanstack/react-query"
import { act, fireEvent, screen } from "@testing-library/react-native"
import { type ReactElement, useEffectEvent, useLayoutEffect, useState } from "react"
import { holdIdentity } from "@/core/session/session"
import { DAY_MS, MINUTE_MS } from "@/core/shanghaiTime"
import { KEYS } from "@/core/stores/keys"
import { kv } from "@/core/stores/kv"
import { drainOfflineQueue, offlineQueue } from "@/core/writes/offlineQueue"
import { changeNotes, noteSent } from "@/features/invitations/sentNotes"
import { fakeService, heldAnswer, lostConnection, status } from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { useToast } from "@/ui/ToastProvider"
import type { AskedBefore } from "../askedBefore"
import { type CardMemory, CardMemoryContext, createCardMemory } from "../cardMemory"
import { inviteUnasked } from "../inviteUnasked"
import { DirectMeetupCardImpl } from "./DirectMeetupCard"

const MEMBERS = { items: [{ id: "su", name: "苏晚晴" }] }

let setInSight: (isInSight: boolean) => void

const REPLY = {
  role: "assistant",
  content: "好的。",
  query: "约苏晚晴吃饭",
  intent: "direct_meetup",
} as const

/** A turn whose question was typed, and whose reply ends as it appears. */
type TypedTurnProps = { id: string; query?: string; above?: AskedBefore[] }

function TypedTurn({ id, query = REPLY.query, above }: TypedTurnProps) {
  // Created once per turn and held outside the card, so what is known of the send outlasts the
  // card's unmounting. Created inside the card, it would be gone after a scroll.
  const [memory] = useState(() => createCardMemory(id, above))
  const cache = useQueryClient()
  const { show } = useToast()
  const [isInSight, set] = useState(true)
  setInSight = set
  // An effect event reads the current memory, cache and toast, while the effect that calls it can
  // keep an empty dependency list and start the invitation once.
  const endReply = useEffectEvent(() => {
    const { signal } = new AbortController()
    void inviteUnasked(Promise.resolve({ ...REPLY, query, id }), { memory, cache, showToast: show, signal })
  })
  useLayoutEffect(() => endReply(), [])
  return (
    <CardMemoryContext value={memory}>
      {isInSight && <DirectMeetupCardImpl query={query} aiContent={REPLY.content} />}
    </CardMemoryContext>
  )
}

/**
 * Two separate acts, because both updates inside one would be batched and the card would not
 * unmount.
 */
function scrollAwayAndBack(): void {
  act(() => setInSight(false))
  act(() => setInSight(true))
}

test("a card that scrolls away during its send shows the outcome, and sends no more", async () => {
  const answer = heldAnswer()
  fakeService.answer({ "/api/members": MEMBERS, "/api/portrait-pct": {}, "/api/meetup": answer })
  await renderScreen(<TypedTurn id="1" />)
  await pass(100)
  scrollAwayAndBack()
  expect(screen.getByText("✦ SENDING")).toBeTruthy()
  answer.release({ id: "made" })
  await pass(100)
  scrollAwayAndBack()
  expect(screen.getByTestId("retract-line")).toBeTruthy()
  expect(screen.getByText("撤回 60s")).toBeTruthy()
  await pass(61_000)
  expect(screen.queryByTestId("retract-line")).toBeNull()
  expect(screen.queryByText(/^撤回/)).toBeNull()
  expect(fakeService.requests("/api/meetup")).toHaveLength(1)
})

// The third column counts the requests made by the time the storage write fails: with 0 the write
// before the send throws and nothing leaves, with 1 the send has gone out and a failing write
// after it must not make the card report a failure.
test.each([
  ["before the invitation leaves", "the card says that it didn't", 0, "! FAIL"],
  ["after it has left", "the card says that it did", 1, "✓ SENT"],
])("where the device is full %s, %s", async (when, _then, sent, shown) => {
  fakeService.answer({ "/api/members": MEMBERS, "/api/portrait-pct": {}, "/api/meetup": { id: "made" } })
  const write = kv.setOrThrow
  const full = jest.spyOn(kv, "setOrThrow").mockImplementation((key, value) => {
    if (key === KEYS.directInvitations && fakeService.requests("/api/meetup").length === sent)
      throw new Error("full")
    write(key, value)
  })
  await renderScreen(<TypedTurn id={when} />)
  await pass(100)
  full.mockRestore()
  expect(fakeService.requests("/api/meetup")).toHaveLength(sent)
  expect(screen.getByText(shown)).toBeTruthy()
})

test("nothing can be pressed until it is known whom to invite, and then it goes out without its card", async () => {
  const lookup = heldAnswer()
  fakeService.answer({
    "/api/members": lookup,
    "/api/portrait-pct": {},
    "/api/meetup": { id: "made" },
  })
  await renderScreen(<TypedTurn id="2" />)
  await pass(100)
  expect(screen.queryByText("发出邀请")).toBeNull()
  act(() => setInSight(false))
  // The members are asked for twice, as request 0 and request 1, and each answer is released by
  // its number. The card is off the screen by then, so the outcome has to be told outside it.
  for (const request of [0, 1]) lookup.release(MEMBERS, request)
  await pass(100)
  expect(screen.getByText("已送达 苏晚晴 · 看 TA")).toBeTruthy()
  act(() => setInSight(true))
  expect(screen.getByText("✓ SENT")).toBeTruthy()
  // Her card is empty, so there is nothing to say about it.
  const message = expect.stringMatching(/^晚晴你好，想认识你。[^—]+方便吃饭吗？/)
  expect(fakeService.bodies("/api/meetup")).toEqual([expect.objectContaining({ message })])
})

test("what may go out by itself once everybody is known isn't offered before", async () => {
  const directory = heldAnswer()
  fakeService.answer({
    "/api/members": (request) => (request.query.exact ? MEMBERS : directory),
    "/api/portrait-pct": {},
    "/api/meetup": { id: "made" },
  })
  // It could be for 苏晚晴来.
  await renderScreen(<TypedTurn id="open" query="约苏晚晴来吃饭" />)
  await pass(100)
  expect(screen.queryByText("发出邀请")).toBeNull()
  directory.release(MEMBERS)
  await pass(100)
  expect(screen.getByText("✓ SENT")).toBeTruthy()
})

test("two windows that show the conversation send the same request", async () => {
  fakeService.answer({ "/api/members": MEMBERS, "/api/portrait-pct": {}, "/api/meetup": { id: "made" } })
  // Each window creates a memory of its own under the same id, so equal requests can't come from a
  // shared memory object.
  const openWindow = () => (
    <CardMemoryContext value={createCardMemory("shared")}>
      <DirectMeetupCardImpl query={REPLY.query} aiContent={REPLY.content} />
    </CardMemoryContext>
  )
  await renderScreen(
    <>
      {openWindow()}
      {openWindow()}
    </>,
  )
  await pass(100)
  for (const button of screen.getAllByText("发出邀请")) fireEvent.press(button)
  await pass(100)
  const sent = fakeService.bodies("/api/meetup")
  // Comparing with the first body twice checks the count and the equality together: one request,
  // three, or two that differ would fail.
  expect(sent).toEqual([sent[0], sent[0]])
})

test("with the directory unread a typed invitation offers a retry, and then waits for a press", async () => {
  fakeService.answer({
    "/api/members": (request) => (request.query.exact ? { items: [] } : { ok: false }),
    "/api/portrait-pct": {},
  })
  await renderScreen(<TypedTurn id="3" />)
  await pass(100)
  fakeService.answer({ "/api/members": MEMBERS })
  fireEvent.press(screen.getByText("名单加载失败 · 点这里重试"))
  await pass(100)
  expect(screen.getByText("发出邀请")).toBeTruthy()
})

// Each row gives what becomes of the queued invitation: undefined stands for a queue that is
// cleared, the others for what the service answers when the queue is drained.
test.each([
  ["sent", { id: "made" }, "✓ SENT"],
  ["refused", status(403), "重试"],
  ["discarded", undefined, "重试"],
])("a queued invitation that is %s says so", async (fate, laterAnswer, shown) => {
  fakeService.answer({ "/api/members": MEMBERS, "/api/portrait-pct": {}, "/api/meetup": lostConnection })
  await renderScreen(<TypedTurn id={fate} />)
  await pass(100)
  await pass(10_000)
  expect(screen.getByText("⏳ QUEUED")).toBeTruthy()

  const { userId } = holdIdentity()
  if (laterAnswer) fakeService.answer({ "/api/meetup": laterAnswer })
  await act(async () => (laterAnswer ? drainOfflineQueue(userId) : offlineQueue.clear(userId)))
  expect(screen.getByText(shown)).toBeTruthy()
})

test("an invitation that was set aside after a day, and then reworded, is not left to be sent as well", async () => {
  fakeService.answer({ "/api/members": MEMBERS, "/api/portrait-pct": {}, "/api/meetup": lostConnection })
  await renderScreen(<TypedTurn id="reworded" />)
  await pass(10_000)
  const { userId } = holdIdentity()
  // Two days take the queued invitation past the day after which it is set aside; setAsideOverdue
  // then puts it among the dead ones, which the loop below counts.
  jest.setSystemTime(Date.now() + 2 * DAY_MS)
  act(() => void offlineQueue.setAsideOverdue(userId))
  fireEvent.press(screen.getByText("改文案"))
  fireEvent.changeText(screen.getByLabelText("邀请文案"), "周末有空吗？")
  // The first try with the new words is refused, which must not lose sight of the old ones.
  for (const answer of [status(429), { id: "made" }]) {
    fakeService.answer({ "/api/meetup": answer })
    // Checked before each press: in the second round it shows that the refusal with 429 left the
    // old invitation in place.
    expect(offlineQueue.dead(userId)).toHaveLength(1)
    fireEvent.press(screen.getByText(/^(发出邀请|重试)$/))
    await pass(100)
  }
  expect(screen.getByText("✓ SENT")).toBeTruthy()
  expect(offlineQueue.list(userId)).toEqual([])
})

let goOn: (query: string) => void

let show: (element: ReactElement) => void
function Later() {
  const [element, set] = useState<ReactElement>()
  show = set
  return element
}

/** Two messages of one talk, each with its card. */
function Talk({ first }: { first: AskedBefore }) {
  // The list above starts empty and from the second message on holds the first one, marked as gone
  // out; a third message still has just the first above it.
  const [{ asked, above }, set] = useState({ asked: first, above: [] as AskedBefore[] })
  goOn = (query) =>
    set({ asked: { ...first, query, askedAt: Date.now() }, above: [{ ...first, hasGoneOut: true }] })
  // Rendering again must not give a turn a new memory, so each is kept by its message. The time of
  // asking serves as the memory's id and as the React key, so two messages need different times.
  const [memories] = useState(() => new Map<AskedBefore, CardMemory>())
  const memory = memories.get(asked) ?? createCardMemory(String(asked.askedAt), above)
  memories.set(asked, memory)
  return (
    <CardMemoryContext key={asked.askedAt} value={memory}>
      <DirectMeetupCardImpl query={asked.query} aiContent={asked.reply} />
    </CardMemoryContext>
  )
}

describe("somebody who has an invitation already", () => {
  // Months count from 0, so this is 28 December 2026, a Monday. The Friday after it is 1 January,
  // which takes the drafted dates over the end of a year.
  const MONDAY = new Date(2026, 11, 28, 10).getTime()
  const WALK = "晚晴你好，周三（12月30日）方便散步吗？"
  const listed = (id: string, sentAt: number, more = {}) => ({
    id,
    toUserId: "su",
    kind: "喝咖啡",
    message: WALK,
    status: "pending",
    createdAt: new Date(sentAt).toJSON(),
    ...more,
  })
  // getByText throws unless exactly one text starts this way, so this also checks that a single
  // draft is shown.
  const draft = () => screen.getByText(/^晚晴你好/).props.children

  test("isn't sent another one unasked in a talk to which they have said yes", async () => {
    jest.useFakeTimers({ now: MONDAY })
    const asked = {
      query: "想认识做设计的",
      askedAt: MONDAY - MINUTE_MS,
      intent: "match",
      reply: "这位。",
    } as const
    const answers = { "/api/members": MEMBERS, "/api/portrait-pct": {} }
    await renderScreen(<Later />, { answers })
    // The turnId is that of the message above, which ties this invitation to the same talk.
    const coffee = {
      to: { id: "su", name: "苏晚晴" },
      kind: "喝咖啡",
      message: "",
      turnId: String(asked.askedAt),
    }
    noteSent("lin", coffee, { id: "made" })
    changeNotes("lin", (note) => ({ ...note, status: "accept" }))
    await act(async () => show(<TypedTurn id={String(MONDAY)} above={[asked]} />))
    await pass(100)
    expect(screen.getByText(/已经答应了上一次/)).toBeTruthy()
    expect(draft()).toMatch(/^晚晴你好，之前约的想改一下：(?!想认识你)/)
    expect(fakeService.requests("/api/meetup")).toEqual([])
  })

  // The number is how many days ago the other invitation was sent: after 1 the card mentions it,
  // after 21 it doesn't, and in both cases the draft is a new invitation and not a change.
  test.each([
    ["yesterday", 1, true],
    ["three weeks ago", 21, false],
  ])(
    "is sent another one, of another talk than that of %s, in its own words",
    async (_when, days, isTold) => {
      jest.useFakeTimers({ now: MONDAY })
      const outgoing = [listed("walk", MONDAY - days * DAY_MS)]
      await renderScreen(<DirectMeetupCardImpl query="约苏晚晴周五吃饭" aiContent="好的。" />, {
        answers: { "/api/members": MEMBERS, "/api/portrait-pct": {}, "GET /api/inbox": { outgoing } },
      })
      await pass(100)
      expect(draft()).toMatch(/^晚晴你好，(?!之前).*周五（1月1日）/)
      expect(screen.queryAllByText(/那里已有一份/)).toHaveLength(isTold ? 1 : 0)
      expect(screen.getByText("发出邀请")).toBeTruthy()
    },
  )

  test.each([
    ["is told", "pending", /那里已有一份/, {}],
    ["who has said yes is told, or written to,", "accept", /已经答应了上一次/, { convId: "c1" }],
  ])("%s what changes of it in the same talk, until its day has passed", async (_who, status, told, more) => {
    jest.useFakeTimers({ now: MONDAY })
    const asked = {
      query: "约苏晚晴周五吃饭",
      askedAt: MONDAY,
      intent: "direct_meetup",
      reply: "好的。",
    } as const
    await renderScreen(<Talk first={asked} />, {
      answers: { "/api/members": MEMBERS, "/api/portrait-pct": {}, "POST /api/meetup": { id: "made" } },
    })
    await pass(100)
    fireEvent.press(screen.getByText("发出邀请"))
    await pass(100)
    const message = "晚晴你好，周五（1月1日）方便吃饭吗？"
    // The inbox lists the id that the POST returned, so the listed status belongs to the
    // invitation just sent.
    const outgoing = [listed("made", MONDAY, { kind: "吃饭", message, status, ...more })]
    fakeService.answer({ "GET /api/inbox": { outgoing } })
    // Past the retract minute the first invitation can't be swapped any more, so what is offered
    // is a second message.
    await pass(61_000)
    await act(async () => goOn("改周六"))
    await pass(100)
    expect(draft()).toMatch(/^晚晴你好，之前约的想改一下：周六（1月2日）/)
    expect(screen.getByText(told)).toBeTruthy()
    expect(screen.getByText("再发一条，告诉 TA")).toBeTruthy()
    expect(screen.queryAllByText("进私聊 →")).toHaveLength(status === "accept" ? 1 : 0)

    await act(async () => goOn("周日也约她去爬山"))
    await pass(100)
    expect(draft()).toMatch(/^晚晴你好，周日（1月3日）爬山/)
    expect(screen.getByText("发出邀请")).toBeTruthy()

    // Five days on it is Saturday 2 January, a day after the Friday of the first invitation, so
    // the same words no longer count as a change to it.
    jest.setSystemTime(MONDAY + 5 * DAY_MS)
    await act(async () => goOn("改周六"))
    await pass(100)
    expect(draft()).not.toContain("之前约的想改一下")
  })

  test("has only the changed one where it replaces the first within its minute", async () => {
    jest.useFakeTimers({ now: MONDAY })
    const asked = {
      query: "约苏晚晴周五吃饭",
      askedAt: MONDAY,
      intent: "direct_meetup",
      reply: "好的。",
    } as const
    await renderScreen(<Talk first={asked} />, {
      answers: {
        "/api/members": MEMBERS,
        "/api/portrait-pct": {},
        "POST /api/meetup": { id: "made" },
        "DELETE /api/meetup/made/retract": { ok: true },
      },
    })
    await pass(100)
    fireEvent.press(screen.getByText("发出邀请"))
    await pass(100)
    // Little of the first invitation's minute has passed, unlike in the test above, so the card
    // offers to swap it: one press retracts the first and sends the changed one.
    await act(async () => goOn("改周六"))
    await pass(100)
    fakeService.answer({ "POST /api/meetup": { id: "changed" } })
    fireEvent.press(screen.getByText("换成这份"))
    await pass(100)
    expect(fakeService.requests("/api/meetup/made/retract")).toHaveLength(1)
    expect(fakeService.bodies("/api/meetup").at(-1).message).toMatch(/周六（1月2日）方便吃饭吗？$/)
    expect(screen.getByText("✓ SENT")).toBeTruthy()
  })
})
