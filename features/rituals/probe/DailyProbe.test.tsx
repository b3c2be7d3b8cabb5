/*
 * Takes the daily question through its states as a member would meet them. open() renders
 * DailyProbe with an answer for each route, tap() presses a text, and the tests then look at the
 * screen, the reported status or the requests made. Both helpers let some time pass before they
 * return, so that replies have settled when a test checks. Answers wrapped in inTurn are handed
 * out one after the other, which lets a second call to a route end differently from the first.
 */
import { act, fireEvent, screen } from "@testing-library/react-native"
import { setStringAsync } from "expo-clipboard"
import {
  type Answer,
  type Answers,
  fakeService,
  heldAnswer,
  inTurn,
  lostConnection,
  signInAs,
  status,
} from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { DailyProbe } from "./DailyProbe"

const probe = { id: "p 1", q: "上哪条船？", opts: [{ t: "大船", insight: "本地的观察" }, { t: "小船" }] }
const OPEN = { done: false, probe, pct: 40 }
const REPLY = { insight: "你要稳。", pct: 54, echoes: [{ label: "北大 · 杭州" }] }
const NOT_SENT = "提交没成功 · 再点一次试试"

/**
 * The invite code's answer is spread in last, so a test can't replace it through `answers`: the
 * code is missing throughout.
 */
async function open(today: Answer, answers: Answers = {}) {
  const onStatusChange = jest.fn()
  const app = await renderScreen(<DailyProbe onStatusChange={onStatusChange} />, {
    answers: { "GET /api/probe": today, ...answers, "GET /api/me/invite-code": status(404) },
  })
  await pass(50)
  // A function and not a value, so that it reads the latest status at the time of the check.
  return { ...app, lastStatus: () => onStatusChange.mock.lastCall[0] }
}

async function tap(text: string | RegExp) {
  fireEvent.press(screen.getByText(text))
  await pass(50)
}

// A reply without `done` counts as empty, but { done: false } without a probe is an error: an open
// day has to bring its question.
test.each<[string, Answer, string?]>([
  ["empty", {}],
  ["error", () => new Response("维护中")],
  ["error", { done: false }],
  ["visible", { done: true }, "✓ 一问已答"],
  ["visible", { done: true, answered: { probe, picked: 1 } }, "✦ 今日一问 · 已收入卡册"],
])("reports %s for %j", async (expected, today, words = "") => {
  const { lastStatus } = await open(today)
  expect(lastStatus()).toBe(expected)
  if (words) expect(screen.getByText(words)).toBeTruthy()
})

test("an answer that never arrived gives the options back, with no insight and no gain", async () => {
  await open(OPEN, { "POST /api/probe": lostConnection })
  await tap("大船")
  expect(screen.getByText(NOT_SENT)).toBeTruthy()
  // The insight looked for belongs to the tapped option and came with the question, so it is at
  // hand even though no reply arrived.
  expect(screen.queryByText(/观察/)).toBeNull()
  expect(screen.getByText("40%")).toBeTruthy()
  expect(screen.getByRole("button", { name: /小船/ })).toBeEnabled()
})

test("a question that was answered elsewhere meanwhile says so, and shows that answer", async () => {
  // The 409 has to lead to a second read, which finds the day done. Its answer is option 1, while
  // the tap was on option 0.
  await open(inTurn(OPEN, { done: true, answered: { probe, picked: 1, insight: "你要快。" } }), {
    "POST /api/probe": status(409),
  })
  await tap("大船")
  expect(screen.getByText("这一问你已在别处答过 · 这是你当时的答案")).toBeTruthy()
  expect(screen.getByText("你要快。")).toBeTruthy()
})

test("a failure that comes after another member has signed in reads and says nothing", async () => {
  const reply = heldAnswer()
  await open(inTurn(OPEN, {}), { "POST /api/probe": reply })
  await tap("大船")
  await act(() => signInAs("xu"))
  await pass(50)
  // Earlier requests are forgotten here, so the empty list below proves that the late failure
  // itself caused no new read.
  fakeService.forgetRequests()
  reply.release(lostConnection)
  await pass(50)
  expect(fakeService.requests("/api/probe")).toEqual([])
  expect(screen.queryByText(NOT_SENT)).toBeNull()
})

test("unreadable extras cost only themselves, and folding keeps the answer", async () => {
  // One share for two options can't be matched up, which keeps the distribution and its share
  // button off the screen.
  const extras = { dist: [{ pct: 100 }], sameAnswerCount: 2, samePeers: [{ userId: 7 }, null] }
  await open(OPEN, { "POST /api/probe": { ...REPLY, ...extras } })
  await tap("大船")
  await tap("收起 ›")
  await tap("重看观察 · 再次生成分享海报 ›")
  for (const words of ["你要稳。", "54%", "去认识他们 →", "北大 · 杭州"])
    expect(screen.getByText(words)).toBeTruthy()
  expect(screen.queryByText(/全船怎么选的|甩进清北群/)).toBeNull()
  // The two requests are the opening read and the answer; folding the card and opening it again
  // adds none.
  expect(fakeService.requests("/api/probe")).toHaveLength(2)
})

test.each([
  [true, /第 9 期 ⚓\n/],
  [false, /第 9 期 · 全船 80% 和我想的一样 ⚓\n/],
])("with shares that are a sample: %s, the copied text says %s", async (distSeeded, words) => {
  // The share of 80% goes into the copied text only when distSeeded is false.
  const payoff = { dist: [{ pct: 80 }, { pct: 20 }], myPct: 80, probeNo: 9, distSeeded }
  await open({ done: true, answered: { probe, picked: 0, payoff } })
  await tap(/已收入卡册/)
  await tap(/甩进清北群/)
  expect(setStringAsync).toHaveBeenLastCalledWith(expect.stringMatching(words))
})

test("a failed reveal and a failed request can be tried again, and no name shows without its connection", async () => {
  // The peer is marked as connected, but no connection with the token "t" comes along, so the row
  // must keep the masked name and the button to ask.
  const roster = [{ peerToken: "t", masked: "许**", connectState: "connected" }]
  await open(OPEN, {
    "POST /api/probe": REPLY,
    "POST /api/probe/discoverable": inTurn(lostConnection, { ok: true }),
    "POST /api/probe/connect": lostConnection,
    "GET /api/probe/same-side": { status: "cohort", roster },
  })
  await tap("大船")
  await tap(/^亮身份 · /)
  expect(screen.getByText("网络不通 · 再点一次试试")).toBeTruthy()
  await tap(/^亮身份 · /)
  await tap("递亮身份")
  expect(screen.getByText("网络不通 · 稍后再试")).toBeTruthy()
  expect(screen.getByTestId("same-side-peer")).toHaveTextContent("许**递亮身份")
})
