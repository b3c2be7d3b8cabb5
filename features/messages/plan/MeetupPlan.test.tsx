/*
 * Runs the meetup card against a fake service, from an empty plan through proposal and agreement
 * to the review afterwards. The variable record plays the service's database: reads return
 * whatever it holds at that moment, and a test reassigns it to play a change made by the other
 * member or by a write. Writes get their answers separately, so a test can refuse, lose or hold
 * one back. Most checks look at the visible text and at the bodies of the requests sent.
 */
import { useQuery } from "@tanstack/react-query"
import { act, fireEvent, screen, waitFor, waitForElementToBeRemoved } from "@testing-library/react-native"
import { daysAfter } from "@/core/localTime"
import { session } from "@/core/session/session"
import { calendar } from "@/platform/calendar"
import { type Answer, fakeService, heldAnswer, lostConnection, status } from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { Visits } from "@/testing/Visits"
import { dmMetaQuery } from "../dm/thread"
import { MeetupPlan } from "./MeetupPlan"

const HOUR_MS = 3_600_000
const THREAD = "/api/dm/lin-xu"

/** What the service holds. */
let record: { origin: object; meetupId?: string; peerReviewed?: boolean; myReview?: object }

/**
 * A later call replaces the answer for every write below the thread's path, so a test can switch
 * from failure to success midway.
 */
const answerWrites = (answer: Answer) => fakeService.answer({ [`POST ${THREAD}/*`]: answer })
/**
 * Paths lose the thread's prefix: "/api/dm/lin-xu/plan" is compared as "/plan". Reports go to
 * another path and aren't counted here.
 */
const writes = () =>
  fakeService.requests(`POST ${THREAD}/*`).map(({ path, body }) => ({ path: path.replace(THREAD, ""), body }))

// Writes succeed unless a test says otherwise.
beforeEach(() => answerWrites({ ok: true }))

/**
 * Reads the thread through the real query, so invalidating it brings a changed record to the card
 * as it would in the app.
 */
function Thread() {
  const { data } = useQuery(dmMetaQuery("lin-xu"))
  return data && <MeetupPlan conversationId="lin-xu" thread={data} peerName="许念安" />
}

/**
 * The read's answer is a function, not the record itself: it looks the variable up at each request
 * and so sees later reassignments.
 */
async function open(origin: object, more: Omit<typeof record, "origin"> = {}, element = <Thread />) {
  record = { origin, ...more }
  const app = await renderScreen(element, {
    answers: { [`GET ${THREAD}`]: () => record, "POST /api/report": { ok: true } },
  })
  // A button appears only once the thread has been read and a card drawn, so tests can press at
  // once.
  await screen.findAllByRole("button")
  return app
}

const inHours = (hours: number) => new Date(Date.now() + hours * HOUR_MS).toISOString()
const press = (name: string) => fireEvent.press(screen.getByRole("button", { name }))
const place = () => screen.getByPlaceholderText(/^地点/)

/**
 * Needs an open form. It picks the offered time for tomorrow at 14:30, relative to the test's
 * current clock.
 */
function fillIn(where: string) {
  fireEvent.press(screen.getByRole("radio", { name: "明天 14:30" }))
  fireEvent.changeText(place(), where)
}

// A reason meant for people is shown as it is. One that looks like a stack trace, or none at all,
// gives the general failure text. The last row shows that status 200 with ok: false is a refusal
// too.
test.each([
  [409, { reason: "这段时间对方来不了" }, "这段时间对方来不了"],
  [409, { reason: "at save (/var/app/plan.js:3)" }, "约定失败 · 稍后再试"],
  [409, { error: "conflict" }, "约定失败 · 稍后再试"],
  [200, { ok: false, reason: "这段时间对方来不了" }, "这段时间对方来不了"],
])("a refusal with status %d and %j says so and leaves the form as it was", async (code, body, toast) => {
  answerWrites(status(code, body))
  await open({})
  fillIn("食堂")
  press("约定 · 让对方也看到")
  expect(await screen.findByText(toast)).toBeOnTheScreen()
  expect(place().props.value).toBe("食堂")
  expect(screen.getByText(/^✓ 时间: .* 14:30$/)).toBeOnTheScreen()
})

// The same lost connection ends in two ways, and only reading the thread again tells them apart.
test("a plan that arrived although the connection broke is told as saved, and one that didn't as failed", async () => {
  await open({})
  answerWrites(lostConnection)
  fillIn("食堂")
  press("约定 · 让对方也看到")
  expect(await screen.findByText("约定失败 · 稍后再试")).toBeOnTheScreen()

  // The record changes before the connection breaks: the service has stored the plan, but its
  // answer never arrives.
  answerWrites(({ body }) => {
    record = { origin: body as object }
    return lostConnection
  })
  press("约定 · 让对方也看到")
  expect(await screen.findByText(/^✓ 已约定/)).toBeOnTheScreen()
  expect(await screen.findByText("约定已记下 · 对方也能看到了")).toBeOnTheScreen()
})

// Date would silently turn 30 February into 2 March, so the form has to turn it down itself. The
// expected body also shows the place trimmed, and the time as local 14:30 converted to UTC; month
// 1 is February.
test("a written time is sent as that local time, and one that doesn't exist isn't sent", async () => {
  await open({})
  fireEvent.changeText(place(), "  食堂 ")
  fireEvent.press(screen.getByRole("radio", { name: "✎ 自定义" }))
  const time = screen.getByPlaceholderText("2026-07-05 14:30")
  fireEvent.changeText(time, "2026-02-30 14:30")
  expect(screen.getByRole("button", { name: "约定 · 让对方也看到" })).toBeDisabled()
  fireEvent.changeText(time, "2026-02-28 14:30")
  press("约定 · 让对方也看到")
  await waitFor(() => expect(writes()).toHaveLength(1))
  expect(writes()[0]).toEqual({
    path: "/plan",
    body: { agreedAt: new Date(2026, 1, 28, 14, 30).toISOString(), agreedLocation: "食堂" },
  })
})

test("times follow the clock: one that is no longer offered counts as not chosen, and the place stays", async () => {
  await open({})
  fillIn("食堂")
  // Moving the clock fires no timers by itself, so time has to pass as well before the screen
  // takes up the new day.
  jest.setSystemTime(Date.now() + 24 * HOUR_MS)
  await pass(31_000)
  expect(screen.queryByText(/^✓ 时间/)).toBeNull()
  expect(place().props.value).toBe("食堂")
  expect(screen.getByRole("button", { name: "约定 · 让对方也看到" })).toBeDisabled()

  // The same label now means a day later than at first, which the body's agreedAt confirms.
  fillIn("食堂")
  press("约定 · 让对方也看到")
  await waitFor(() => expect(writes()).toHaveLength(1))
  expect(writes()[0]?.body).toMatchObject({ agreedAt: daysAfter(new Date(), 1, 14, 30).toISOString() })
})

// Two hours past its start, the plan is due for review but can still be changed. The peer's review
// alone removes the link.
test.each([false, true])(
  "a plan in the past can be put right unless a note is written: %s",
  async (peerReviewed) => {
    await open({ agreedAt: inHours(-2), agreedLocation: "食堂" }, { peerReviewed })
    if (peerReviewed) return expect(screen.queryByRole("button", { name: "改 →" })).toBeNull()
    press("改 →")
    fireEvent.press(await screen.findByText("重新约"))
    expect(await screen.findByText("📅 先约个时间地点")).toBeOnTheScreen()
  },
)

test("an answer that arrives after its member has left shows nothing", async () => {
  const write = heldAnswer()
  answerWrites(write)
  await open({})
  fillIn("食堂")
  press("约定 · 让对方也看到")
  // The request must be under way before the sign-out. Otherwise nothing would be left to arrive
  // late, and the test would prove nothing.
  await waitFor(() => expect(writes()).toHaveLength(1))
  await act(() => session.signOut())
  await act(async () => write.release({ ok: true }))
  expect(screen.queryByText(/约定已记下/)).toBeNull()
})

/**
 * Its time is already an hour past, yet without a confirmation it is still treated as a proposal.
 * Once confirmed, the same time makes it a meetup to review.
 */
const proposal = {
  relayCaseId: "case",
  planStatus: "proposed",
  planMeetingAt: inHours(-1),
  planMeetingLocation: "图书馆",
}

test("a proposal is confirmed by its version only, and an outdated one is read anew", async () => {
  await open({ ...proposal, canConfirm: true })
  press("确认 · 到时见")
  // Lets pending work finish, so that a write sent by mistake would be counted below.
  await act(async () => {})
  expect(writes()).toHaveLength(0)

  await open({ ...proposal, canConfirm: true, planVersion: 3 })
  answerWrites(status(409, { reason: "提议已经变了" }))
  // Set before the press, so the read that follows the refusal finds version 4. The write still
  // names version 3, the one the member saw when confirming.
  record = { origin: { ...proposal, canConfirm: true, planVersion: 4, planMeetingLocation: "操场" } }
  press("确认 · 到时见")
  expect(await screen.findByText(/操场/)).toBeOnTheScreen()
  expect(writes()).toEqual([
    { path: "/plan", body: { action: "confirm", relayCaseId: "case", planVersion: 3 } },
  ])
})

// Leaving the form and opening it again comes first, to show that cancelling doesn't block a
// second attempt.
test("a counter-proposal can be left, and is over once it's sent", async () => {
  await open({ ...proposal, planVersion: 3 })
  press("修改提议")
  press("先不改")
  press("修改提议")
  fillIn("操场")
  answerWrites(() => {
    record = { origin: { ...proposal, planVersion: 4, planMeetingLocation: "操场" } }
    return { mode: "relay", planStatus: "proposed" }
  })
  press("发出提议 · 等对方确认")
  expect(await screen.findByText(/操场/)).toBeOnTheScreen()
  expect(screen.getByText("见面提议已发出 · 等对方确认")).toBeOnTheScreen()
  expect(writes()[0]?.body).toMatchObject({ action: "propose", relayCaseId: "case", agreedLocation: "操场" })
})

// On the first return the plan is unchanged, so the form is open again with its draft. By the
// second, version 4 no longer matches the plan being edited, so the new proposal shows first. The
// draft isn't lost: opening the form brings "操场" back.
test("a change that failed waits behind what the other has proposed by the next visit", async () => {
  const comeBack = async () => {
    press("再来")
    await pass(1_000)
  }
  const { queryClient } = await open({ ...proposal, planVersion: 3 }, {}, <Visits to={Thread} />)
  await pass(100)
  press("修改提议")
  fillIn("操场")
  answerWrites(status(500))
  press("发出提议 · 等对方确认")
  await pass(1_000)
  await comeBack()
  expect(place().props.value).toBe("操场")

  record = { origin: { ...proposal, planVersion: 4, planMeetingLocation: "东门", canConfirm: true } }
  await comeBack()
  await act(() => queryClient.invalidateQueries())
  await pass(100)
  expect(screen.getByText(/东门/)).toBeOnTheScreen()
  press("另提时间")
  expect(place().props.value).toBe("操场")
})

// With "unknown" the app can't tell whether the event was stored, so it claims neither success nor
// failure.
test.each([
  ["saved", "已加入系统日历 ✓"],
  ["unknown", undefined],
  ["failed", "没有写入日历 · 请检查日历权限"],
])("a calendar that answers %j", async (outcome, toast) => {
  const start = inHours(30)
  const offerEvent = jest.spyOn(calendar, "offerEvent").mockImplementation(async () => {
    if (outcome === "failed") throw new Error("no calendar")
    return outcome as "saved" | "unknown"
  })
  await open({ agreedAt: start, agreedLocation: "食堂" })
  press("把这场约局加入日历")
  await act(async () => {})
  // The event lasts one hour from the agreed start, and its note leads back to the conversation.
  expect(offerEvent).toHaveBeenCalledWith(
    {
      title: "和 许念安 的约局 · SilTPath.|漾",
      start: new Date(start),
      end: new Date(Date.parse(start) + HOUR_MS),
      place: "食堂",
      notes: expect.stringMatching(/^回到对话：https?:.*\/web\/dm\/lin-xu$/),
    },
    expect.stringContaining("UID:kq-meetup-lin-xu-"),
  )
  if (toast) expect(screen.getByText(toast)).toBeOnTheScreen()
  else expect(screen.queryByText(/日历 ✓|没有写入/)).toBeNull()
})

test("the form for another time stays open while the plan is read anew, and can be left", async () => {
  const { queryClient } = await open({ agreedAt: inHours(30), agreedLocation: "食堂" })
  press("改 →")
  fireEvent.press(await screen.findByText("重新约"))
  expect(await screen.findByText("📅 先约个时间地点")).toBeOnTheScreen()
  fillIn("操场")
  // Reading the same plan again must neither close the form nor empty it.
  await act(() => queryClient.invalidateQueries())
  expect(place().props.value).toBe("操场")
  press("先不改")
  expect(screen.getByText(/食堂/)).toBeOnTheScreen()
  expect(writes()).toHaveLength(0)
})

// Both records lack a meetup id, so the draft stays filed under the same entry when the agreed
// card takes the form's place. Opening the form again finds it there.
test("a plan that arrives while another is being written leaves what was written", async () => {
  const { queryClient } = await open({})
  fillIn("食堂")
  record = { origin: { agreedAt: inHours(30), agreedLocation: "操场" } }
  await act(() => queryClient.invalidateQueries())
  fireEvent.press(await screen.findByRole("button", { name: "改 →" }))
  fireEvent.press(await screen.findByText("重新约"))
  await screen.findByText("📅 先约个时间地点")
  expect(place().props.value).toBe("食堂")
  expect(screen.getByText(/^✓ 时间: .* 14:30$/)).toBeOnTheScreen()
})

// Either a sentiment or some text is enough to count as begun.
test.each([
  ["chosen", () => fireEvent.press(screen.getByRole("radio", { name: "🙌 很棒" }))],
  ["written", () => fireEvent.changeText(screen.getByPlaceholderText(/^沟通要点/), "第一次的话")],
])("what is %s about one meetup keeps it in sight once the next is planned", async (_how, begin) => {
  const { queryClient } = await open({ agreedAt: inHours(-2), agreedLocation: "东门" }, { meetupId: "first" })
  const first = record
  const second = { origin: { agreedAt: inHours(30), agreedLocation: "西门" }, meetupId: "second" }
  begin()
  // A read that names the first meetup still gets it, while a plain read of the thread gets the
  // next one. The card has to ask for the first by its id to stay on it.
  fakeService.answer({ [`GET ${THREAD}`]: ({ query }) => (query.relayCaseId === "first" ? first : second) })
  await act(() => queryClient.invalidateQueries())
  await pass(100)
  expect(screen.getByText(/ · 东门 · /)).toBeOnTheScreen()
})

// Follows one review through a refusal and a second attempt, while the thread itself has already
// moved on to another meetup.
test("a note about the meetup before follows its newer plan, and gives way to the next one once it is saved", async () => {
  const agreed = (planVersion: number) => ({ ...proposal, planStatus: "confirmed", planVersion })
  const { queryClient } = await open(agreed(3), { meetupId: "case" })
  let first = record
  const second = { origin: { agreedAt: inHours(30), agreedLocation: "西门" }, meetupId: "second" }
  fireEvent.press(screen.getByRole("radio", { name: "🙌 很棒" }))
  fakeService.answer({ [`GET ${THREAD}`]: ({ query }) => (query.relayCaseId === "case" ? first : second) })
  await act(() => queryClient.invalidateQueries())

  answerWrites(status(409, { reason: "约定已经变了" }))
  // The refusal makes the card read its meetup again and learn version 4, which the second save
  // then names. With a copy kept from the start it would send 3 again.
  first = { ...record, origin: agreed(4) }
  press("存这一笔")
  await pass(100)
  answerWrites(() => {
    first = { ...record, myReview: { sentiment: "great" } }
    return { ok: true }
  })
  press("存这一笔")
  await pass(100)
  // Once the review is in the record, nothing begun holds the old meetup in view, and the thread's
  // next one appears.
  expect(writes()).toMatchObject([{ body: { planVersion: 3 } }, { body: { planVersion: 4 } }])
  expect(screen.queryByRole("button", { name: "存这一笔" })).toBeNull()
  expect(screen.getByText(/西门/)).toBeOnTheScreen()
})

// Reporting hides the place on this screen. Before the meetup that removes the whole banner;
// afterwards the review card remains, without the place and the report button, and can still be
// sent.
test("a reported plan is gone, but for the note after the meetup", async () => {
  // The report button needs both a target id and a viewer who isn't the plan's author.
  const plan = { agreedLocation: "食堂", planUgcTargetId: "plan", planViewerIsAuthor: false }
  const report = async () => {
    fireEvent.press(screen.getByRole("button", { name: "举报这条内容" }))
    fireEvent.press(await screen.findByText("确认举报"))
    await waitForElementToBeRemoved(() => screen.queryByText(/食堂/))
  }
  await open({ ...plan, agreedAt: inHours(30) })
  await report()
  expect(screen.queryByText(/已约定/)).toBeNull()

  await open({ ...plan, agreedAt: inHours(-1) })
  await report()
  expect(screen.queryByRole("button", { name: "举报这条内容" })).toBeNull()
  fireEvent.press(screen.getByRole("radio", { name: "🌫 没见到" }))
  press("存这一笔")
  await waitFor(() => expect(writes()).toEqual([{ path: "/review", body: { sentiment: "noshow" } }]))
})
