/*
 * Drives the whole casting section through its rendered screen against a fake service: the gates,
 * sending, failures, late answers and the closing timer. Every test starts with open, which
 * renders the section with default answers that the test may override, and then taps and types
 * through the small helpers below. Requests and visible words are what gets checked, not component
 * state.
 */
import { act, fireEvent, screen } from "@testing-library/react-native"
import { type Answers, fakeService, heldAnswer, inTurn, silence, status } from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { wordsOf } from "@/testing/wordsOf"
import { CastSignalSection } from "./CastSignalSection"

const [BOTTLE, MATCH, IDEA, BOUNTY] = [
  "POST /api/bottle/send",
  "POST /api/match",
  "POST /api/idea",
  "POST /api/bounty",
]
/**
 * Seven peers, more than the five an idea may go to, so that the cut shows in the request body.
 */
const PEERS = [..."甲乙丙丁戊己庚"].map((initials, index) => ({ id: `p${index}`, initials }))
const NOBODY: unknown[] = []
/**
 * These eyebrows are written in the section itself and not in its language pairs, so they find a
 * row in Chinese and in English.
 */
const ROWS = { bottle: "PRIVATE · BOTTLE", bounty: "BOUNTY · ANSWER" }
const NARROWCAST = /^想法窄播 · 给 3-5 人$/

/**
 * Completeness is 80 by default, above both gates. Answers given by a test are spread last and so
 * replace the defaults.
 */
async function open(answers: Answers = {}, language: "zh" | "en" = "zh") {
  const app = await renderScreen(<CastSignalSection />, {
    language,
    answers: {
      "GET /api/portrait-pct": { pct: 80 },
      "GET /api/shouts": { items: [] },
      [MATCH]: PEERS,
      ...answers,
    },
  })
  await pass(100)
  return app
}

async function after(step: () => void) {
  // The step's return value is dropped, so that act gets a callback that returns nothing.
  act(() => void step())
  await pass(100)
  await pass(100)
}
const tap = (text: string | RegExp) => after(() => fireEvent.press(screen.getByText(text)))
const close = () => after(() => fireEvent.press(screen.getByLabelText("关闭")))
/**
 * Matches the label of all three forms in both languages. It is null when no sheet is open and
 * also when the gate notice has taken the field's place, which is how the gate test tells a locked
 * form.
 */
const field = () => screen.queryByLabelText(/^(你想说什么|你要问什么|What would you like)/)
const type = (text: string) => fireEvent.changeText(field()!, text)

// The columns are the completeness answer, the footer's words, the bounty row's pill, and whether
// the idea and the bounty show a field. 29 and 30, then 59 and 60, stand on either side of a gate.
// An unknown percentage locks neither form.
test.each([
  ["unknown", silence, "解锁状态同步中", "画像同步中", [true, true]],
  ["unreadable", status(404), "解锁状态同步中", "画像没读到 · 切走再回来会重试", [true, true]],
  ["0", { pct: 0 }, "已解锁 2/4", "画像 60% 解锁", [false, false]],
  ["29", { pct: 29 }, "已解锁 2/4", "画像 60% 解锁", [false, false]],
  ["30", { pct: 30 }, "已解锁 3/4", "画像 60% 解锁", [true, false]],
  ["59", { pct: 59 }, "已解锁 3/4", "画像 60% 解锁", [true, false]],
  ["60", { pct: 60 }, "已解锁 4/4", undefined, [true, true]],
])("the gates at a completeness of %s", async (_, portrait, unlocks, bountyPill, ideaAndBountyOpen) => {
  await open({ "GET /api/portrait-pct": portrait })
  expect(screen.getByText(unlocks, { exact: false })).toBeTruthy()
  // Has to come before a sheet opens, as the gate notice also has a line that starts with these
  // characters.
  expect(screen.queryAllByText(/^画像/).map(wordsOf)).toEqual(bountyPill ? [bountyPill] : [])

  await tap(ROWS.bottle)
  type("写了一半")
  await tap(NARROWCAST)
  const isIdeaOpen = !!field()
  await tap("漂流瓶 · 给 1 人")
  // The draft outlives the switch to an idea and back, even when the idea was gated and showed no
  // field.
  expect(field()?.props.value).toBe("写了一半")
  await close()
  await tap(ROWS.bounty)
  expect([isIdeaOpen, !!field()]).toEqual(ideaAndBountyOpen)
})

test("an idea goes to the five best, again under the same id after a failure, and its sheet closes by itself", async () => {
  // The success carries no delivered count, so the 5 in the receipt comes from the number of peers
  // matched.
  await open({ [IDEA]: inTurn(status(429), { ok: true }) })
  await tap(ROWS.bottle)
  await tap(NARROWCAST)
  type(" 周六看脱口秀 ")
  await tap("撒出去")
  expect(screen.getByRole("alert")).toHaveTextContent("操作有点快，请稍后再试")
  await tap("撒出去")

  const [first, second] = fakeService.bodies(IDEA)
  expect(first).toEqual({
    text: "周六看脱口秀",
    peerIds: ["p0", "p1", "p2", "p3", "p4"],
    clientRequestId: expect.any(String),
  })
  // Equality covers clientRequestId too: a retry of the same words must reuse it.
  expect(second).toEqual(first)
  expect(screen.getByText("✓ 已撒给 5 位船员")).toBeTruthy()
  expect(screen.getByText("●●·甲 ●●·乙 ●●·丙 ●●·丁 ●●·戊")).toBeTruthy()
  // As long as the composer's CLOSES_AFTER_MS; the two change together.
  await pass(2_600)
  expect(field()).toBeNull()
})

// The service's reason is shown in Chinese, while an English screen replaces it with its own
// general words.
test.each([
  ["zh", "bottle", { [BOTTLE]: { ok: false } }, "投不出去 · 再试一次"],
  ["zh", "bottle", { [BOTTLE]: { ok: false, reason: "不能留联系方式" } }, "不能留联系方式"],
  ["en", "bottle", { [BOTTLE]: { ok: false, reason: "不能留联系方式" } }, "Could not send · try again"],
  ["zh", "bounty", { [MATCH]: {} }, "暂时没找到合适的船员 · 试着换句话"],
  ["en", "bounty", { [MATCH]: NOBODY }, "No suitable people found yet · try rephrasing"],
  ["zh", "bounty", { [BOUNTY]: { ok: false } }, "发出失败 · 再试一次"],
] as const)(
  "in %s, a %s answered by %j keeps its text and says %s",
  async (language, row, answers, words) => {
    await open(answers, language)
    await tap(ROWS[row])
    type("哪里能修伞")
    await tap(/^(把这一瓶投出去|撒出去|Cast this bottle|Send)$/)
    expect(screen.getByRole("alert")).toHaveTextContent(words)
    expect(field()?.props.value).toBe("哪里能修伞")
  },
)

test.each([
  [{ ok: true }, "投出了 · 等回应"],
  [{ ok: false }, "投不出去 · 再试一次"],
])("a slow bottle's answer %j is only a toast beside the bounty opened since", async (answer, toast) => {
  // Holds the answer back until release, so the bottle's sheet is closed and a bounty's opened
  // while the send is still pending.
  const bottle = heldAnswer()
  await open({ [BOTTLE]: bottle })
  await tap(ROWS.bottle)
  type("今晚的月亮很好")
  await tap("把这一瓶投出去")
  await close()
  await tap(ROWS.bounty)
  type("哪里能修伞")
  await after(() => bottle.release(answer))
  expect(screen.getAllByText(toast)).toHaveLength(1)
  // No receipt may appear in the bounty's sheet, and its text and send button stay as they were.
  expect(screen.queryByText(/^✓/)).toBeNull()
  expect(screen.getByText("撒出去")).toBeTruthy()
  expect(field()?.props.value).toBe("哪里能修伞")
})

test("a sent bounty's timer closes no later sheet, and a sent bottle stays until it is followed", async () => {
  // A delivered count of 0 must be shown as 0 and not be taken for a missing one.
  const app = await open({ [BOUNTY]: { ok: true, delivered: 0 }, [BOTTLE]: { ok: true } })
  await tap(ROWS.bounty)
  type("哪里能修伞")
  await tap("撒出去")
  expect(screen.getByText("✓ 已撒给 0 位船员")).toBeTruthy()
  await close()
  await tap(ROWS.bottle)
  type("今晚的月亮很好")
  await tap("把这一瓶投出去")
  // Longer than the 2,600 ms after which the bounty's sheet would have closed, so a leftover timer
  // would show here.
  await pass(3_000)
  await tap("查看我的漂流瓶 →")
  expect(app.address()).toBe("/bottle")
})
