/*
 * Drives the workspace through a fake service, from pressing a goal to the cards, the failures and
 * the receipt. `search` renders it, starts the "companion" goal and returns the sign-in callback
 * as a mock; held answers let a test change something while a request is still open. The cases are
 * mostly about order: which block counts, and what a late answer may still do after a stop, a 401
 * or a change of member.
 */
import { act, fireEvent, screen } from "@testing-library/react-native"
import { api } from "@/core/api/api"
import { session } from "@/core/session/session"
import { type Answer, type Answers, fakeService, heldAnswer, signInAs, status } from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { CourseMatchWorkspace } from "./CourseMatchWorkspace"

const people = (...names: string[]) => names.map((name) => ({ id: name, name, score: 80 }))
/**
 * One line of the streamed reply: `2:` carries data such as a people block, `0:` a piece of prose.
 * `prose("甲")` gives `0:"甲"` and a line break.
 */
const block = (items: unknown[]) => `2:${JSON.stringify([{ type: "matches", items }])}\n`
const prose = (text: string) => `0:${JSON.stringify(text)}\n`
/**
 * Builds a new Response for each request, because a body can be read only once.
 */
const reply =
  (...lines: string[]): Answer =>
  () =>
    new Response(lines.join(""))

const MEMBERS = { items: people("周屿", "许念安") }
const UNSTRUCTURED = /文字建议没有被当作完成/

async function press(name: string | RegExp) {
  fireEvent.press(screen.getByRole("button", { name }))
  await pass(500)
}

/**
 * The given answers are spread last, so a test can replace the default member list.
 */
async function search(answers: Answers) {
  const onRequireAuth = jest.fn()
  await renderScreen(
    <CourseMatchWorkspace courseId="law" courseName="商法" accent="#660874" onRequireAuth={onRequireAuth} />,
    { answers: { "GET /api/members": MEMBERS, ...answers } },
  )
  await press(/^找一起上课的人/)
  return onRequireAuth
}

/**
 * More than the three cards the workspace draws, so the headline's count and the number of cards
 * can be told apart.
 */
const FIVE = people("甲", "乙", "丙", "丁", "戊")

// Each row gives the reply, the expected headline and the number of cards. In the first, null and
// the entry without a name are dropped, which leaves 5 found and 3 drawn. In the third, 许念安 is
// split over two pieces of prose and is found only because they are joined before the search.
test.each<[string, Answer, string | RegExp, number]>([
  [
    "the later of two blocks",
    reply(block([]), block([...FIVE, null, { id: "x" }])),
    "找到 5 位可以马上行动的人",
    3,
  ],
  [
    "an empty block, whomever the prose names",
    reply(prose("周屿"), block([])),
    "这次不拿泛泛建议冒充结果",
    0,
  ],
  ["prose that names two", reply(prose("问许念"), prose("安或周屿")), "先给你 2 位最接近的人", 2],
  ["prose that names nobody", reply(prose("多去听课")), UNSTRUCTURED, 0],
  ["a refusal", status(503), "这一轮没能拿到可核实的人选，请再试一次。", 0],
])("the assistant answers with %s", async (_case, answer, outcome, cards) => {
  await search({ "POST /api/chat": answer })
  expect(screen.getByText(outcome)).toBeTruthy()
  expect(screen.queryAllByText("邀请一起上课")).toHaveLength(cards)
})

test.each<[string, Answer]>([
  ["names", MEMBERS],
  ["a 401", status(401)],
])(
  "once the search is stopped, a late member list with %s neither shows nor keeps it",
  async (_case, late) => {
    // The prose names somebody but brings no block, so the search is waiting for this list when it
    // is stopped.
    const members = heldAnswer()
    const onRequireAuth = await search({
      "POST /api/chat": reply(prose("周屿")),
      "GET /api/members": members,
    })
    await press("停止寻找人选")
    members.release(late)
    await pass(500)
    expect(screen.getByText("找一起上课的人")).toBeTruthy()
    expect(onRequireAuth).not.toHaveBeenCalled()
  },
)

test.each<[string, Answers]>([
  ["chat", { "POST /api/chat": status(401) }],
  ["member list", { "POST /api/chat": reply(prose("周屿")), "GET /api/members": status(401) }],
])("a 401 from the %s ends the session and hands the task over", async (_case, answers) => {
  // The member list is asked for only after a reply without a block, which is why that row also
  // needs prose. Comparing all the calls proves that the task is handed over exactly once.
  const onRequireAuth = await search(answers)
  expect(session.getSnapshot().identity).toBeNull()
  expect(onRequireAuth.mock.calls).toEqual([
    ["companion", expect.stringMatching(/^course-companion-law-\w+$/)],
  ])
})

test("the task is handed over also when another request meets the 401 first", async () => {
  const chat = heldAnswer()
  const onRequireAuth = await search({ "POST /api/chat": chat, "GET /api/inbox": status(401) })
  // The inbox meets the 401 while the chat is still held. The five people released afterwards must
  // not appear, as their session is over.
  await act(() => api("/api/inbox").catch(() => {}))
  chat.release(reply(block(FIVE)))
  await pass(500)
  expect(onRequireAuth.mock.calls).toEqual([["companion", expect.any(String)]])
  expect(screen.queryByText("邀请一起上课")).toBeNull()
})

test("a 401 for the member before leaves the next one signed in, without the task", async () => {
  const members = heldAnswer()
  const onRequireAuth = await search({ "POST /api/chat": reply(prose("周屿")), "GET /api/members": members })
  // Somebody else signs in while the first member's request is open, so its 401 must not touch the
  // new session.
  await act(() => signInAs("xu"))
  members.release(status(401))
  await pass(500)
  expect(session.getSnapshot().identity?.user.id).toBe("xu")
  expect(onRequireAuth).not.toHaveBeenCalled()
})

test("a refused invitation goes again under its request id, and another goal clears the receipt", async () => {
  await search({ "POST /api/chat": reply(block(people("周屿"))), "POST /api/meetup": status(429) })
  await press("向周屿发出课程邀请")
  fakeService.answer({ "POST /api/meetup": { id: "m1", replayed: true } })
  await press("向周屿发出课程邀请")
  // Equal bodies mean that the second press repeated the first request, id included, instead of
  // making a new invitation.
  const [first, second] = fakeService.bodies("POST /api/meetup")
  expect(second).toEqual(first)
  expect(screen.getByText("这条邀请已经发给 周屿 了 · 没有重复打扰 TA")).toBeTruthy()
  expect(screen.getByText("REQUEST SENT · 已发出")).toBeTruthy()

  await press("换一个找人目标")
  expect(screen.queryByText("REQUEST SENT · 已发出")).toBeNull()
})
