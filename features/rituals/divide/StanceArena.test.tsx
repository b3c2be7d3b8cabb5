/*
 * Tests the divide card through its rendered texts, its reports to the parent and the requests it
 * sends, against a fake service. `open` renders the card with a waiting divide unless a test gives
 * another answer, and `tap` presses a text and lets the effects settle. The cases cover the states
 * on loading, skipping, a change of day, failed or late answers, and the wording of the result.
 */
import { focusManager } from "@tanstack/react-query"
import { act, fireEvent, screen } from "@testing-library/react-native"
import { DAY_MS } from "@/core/shanghaiTime"
import { type Answers, fakeService, heldAnswer, inTurn, signInAs, status } from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { StanceArena } from "./StanceArena"

const prop = { id: "d1", text: "先立业。", axisRejectTag: "先成家" }
/**
 * The member stands with the 40% against 60%, so the untouched result already shows the minority
 * wording.
 */
const REVEAL = { split: { acceptPct: 40, rejectPct: 60, total: 20 }, me: { stance: "accept" } }

async function open(answers: Answers) {
  const [onPending, onStatusChange] = [jest.fn(), jest.fn()]
  await renderScreen(<StanceArena onPending={onPending} onStatusChange={onStatusChange} />, {
    answers: { "GET /api/opinion/today": { done: false, prop }, ...answers },
  })
  await pass(50)
  // Returns a reader rather than values, so a test can ask for the latest status and pending flag
  // after further taps.
  return () => [onStatusChange.mock.lastCall[0], onPending.mock.lastCall[0]]
}

async function tap(text: string | RegExp) {
  fireEvent.press(screen.getByText(text))
  await pass(50)
}

// The first row holds a divide and still counts as empty, because any `skip` value hides it. The
// second has no divide and counts as an error.
test.each([
  [{ skip: false, prop }, "empty", false],
  [{ done: false }, "error", false],
  [{ done: true, prop }, "visible", false],
  [{ prop }, "visible", true],
])("%j is %s, and pending: %s", async (today, ...expected) => {
  const reported = await open({ "GET /api/opinion/today": today })
  expect(reported()).toEqual(expected)
})

// The side is picked but not sent until the guess is made, so leaving in between must leave no
// request behind.
test("skipping at the guess sends nothing and ends the reminder", async () => {
  const reported = await open({})
  await tap("#先成家")
  await tap("跳过 ›")
  expect(reported()).toEqual(["empty", false])
  expect(fakeService.requests("POST /api/opinion/take")).toEqual([])
})

test("a card left open overnight shows the new day's divide, unless a guess is awaited", async () => {
  const next = { done: false, prop: { ...prop, id: "d2", text: "先成家。" } }
  await open({ "GET /api/opinion/today": inTurn({ done: false, prop }, next) })
  // Leaving and returning are both needed, since the day is looked at again when the app comes to
  // the front.
  const comeBackAfter = async (ms: number) => {
    act(() => focusManager.setFocused(false))
    jest.setSystemTime(Date.now() + ms)
    act(() => focusManager.setFocused(true))
    await pass(50)
  }
  await tap("#先成家")
  // A side is chosen and its guess awaited, so yesterday's divide must stay although a day has
  // passed.
  await comeBackAfter(DAY_MS)
  expect(screen.getByText("先立业。")).toBeTruthy()
  await tap("跳过 ›")
  // One second is enough here: the day changed during the first absence, and skipping has ended
  // the wait that held the card back.
  await comeBackAfter(1_000)
  expect(screen.getByText("先成家。")).toBeTruthy()
})

// The 409 says a take exists and the 403 withholds its result, which leaves the card done with
// nothing to reopen.
test("an earlier take whose result can't be read leaves the mark", async () => {
  await open({ "POST /api/opinion/take": status(409), "GET /api/opinion/reveal": status(403) })
  await tap(/这题我弃权/)
  expect(screen.getByText("✓ 今日分水岭已站队 · 明天见新分水岭")).toBeTruthy()
})

test.each([
  ["taken", { ok: true }],
  ["refused", status(409)],
])("a side that is %s after another member has signed in reads no result for them", async (_, answer) => {
  // Holding the answer back lets the other member sign in while the request is still under way.
  const reply = heldAnswer()
  await open({ "POST /api/opinion/take": reply, "GET /api/opinion/reveal": REVEAL })
  await tap(/这题我弃权/)
  await act(() => signInAs("xu"))
  reply.release(answer)
  await pass(50)
  // Neither outcome may fetch a reveal or show a message, as both belong to the member who left.
  expect(fakeService.requests("GET /api/opinion/reveal")).toEqual([])
  expect(screen.queryByText(/提交没成功|人已站队/)).toBeNull()
})

// Columns are the changes to the reveal, a text that must appear and one that must not. Without
// the second, the vote total is looked for; without the third, stray undefined or NaN.
test.each<[object, RegExp | string | undefined, (RegExp | string)?]>([
  [{}, /正方 · 40% 这边 —— 你敢站清醒的少数派。/, /读心结算|你是第|站同一边/],
  [{ split: { acceptPct: 50, rejectPct: 50 } }, /50% 这边。/],
  [{ me: { stance: "note", predictSide: "accept" } }, undefined, /你在 |读心结算/],
  [{ openerOrdinal: 12 }, /第 12 个站这道分水岭的人$/],
  [{ openerOrdinal: 13 }, undefined, /你是第/],
  [{ openerOrdinal: 40, seeded: true }, /第 40 个.* · 大盘随真实作答更新/],
  [
    { me: { stance: "reject", predictSide: "reject", correct: true } },
    /你押对了 —— 你读懂了大盘（读心 \+1）。/,
  ],
  [{ me: { stance: "reject", predictSide: "accept" } }, /你押错了/],
  [{ me: { stance: "reject" }, slices: [{ label: "北大", acceptPct: 33 }] }, "67%", "33%"],
  [{ me: { stance: "note" }, slices: [{ label: "北大", acceptPct: 33 }] }, "33%", /你这边/],
  [{ rareBadge: { pctInCohort: 14, axis: "先立业" } }, /你是仅 14% 站这边的人 · #先立业/],
])("the result with %j", async (differences, said, unsaid = /undefined|NaN/) => {
  // The changes are merged at the top level only: a new `split` replaces the whole object, `total`
  // included. A divide that is already done lets the result open without sending a take.
  await open({ "GET /api/opinion/today": { done: true, prop, reveal: { ...REVEAL, ...differences } } })
  await tap(/重看开牌/)
  expect(screen.getByText(said ?? "20 人已站队")).toBeTruthy()
  expect(screen.queryByText(unsaid)).toBeNull()
})
