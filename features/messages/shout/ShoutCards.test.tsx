/*
 * Draws a whole message thread whose conversation began with a shout, and checks the cards for
 * that shout and for its help record. `open` fixes the answers of the thread itself, so that a
 * test varies only the shout's detail, which `detailOf` builds. The two tables compare the drawn
 * lines with a role, a record and a shout. The later tests press buttons, and change the service's
 * answers between the steps to see what is sent, told and read again.
 */
import { act, fireEvent, screen } from "@testing-library/react-native"
import { nativeUserActivity } from "@/core/activity/userActivity"
import { fakeService, inTurn, lostConnection } from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { goBack } from "@/ui/navigation"
import { DmThreadScreen } from "../DmThreadScreen"

const SHOUT = { id: "s1", type: "campus", status: "claimed", body: "求带进校" }
const OF_DEED = { contextType: "deed", contextId: "both-midnight-walk" }
const APPLICANT = { idCard: "99010119920315002X", phone: "12000000913" }

/**
 * No `state` means no record at all, `deed: null`. `shout` is spread last, so a row can replace a
 * field of the claimed campus shout, such as its status.
 */
const detailOf = (viewerRole: string, state?: string, shout = {}) => ({
  item: { ...SHOUT, ...shout },
  deed: state ? { id: "h1", state } : null,
  viewerRole,
})

beforeAll(() => void nativeUserActivity.setAppState("active"))

async function open(detail: ReturnType<typeof detailOf>) {
  const app = await renderScreen(<DmThreadScreen id="lin-xu" />, {
    answers: {
      "GET /api/dm/lin-xu": { shoutId: "s1" },
      "GET /api/dm/lin-xu/messages*": { messages: [] },
      "POST /api/dm/lin-xu/read": { ok: true },
      "GET /api/shouts/s1": detail,
    },
  })
  await screen.findByText(SHOUT.body)
  return app
}

const press = (name: string) => fireEvent.press(screen.getByRole("button", { name }))
/**
 * In the order of the screen. Without a match the list is empty, so the absence of a card is
 * compared like its text.
 */
const textsOf = (pattern: RegExp) => screen.queryAllByText(pattern).map(({ props }) => props.children)

// A row without a title expects no card: `...title` is then `[]`, which must equal the empty list
// of found texts. The type "constructor" is a name that plain objects inherit, so it shows that
// labels are looked up among own keys only.
test.each<[role: string, state: string | undefined, shout: object, title?: string]>([
  ["claimer", undefined, {}, "🤝 办好了？记一笔"],
  ["claimer", undefined, { status: "cancelled" }],
  ["claimer", undefined, { groupMode: true }],
  ["claimer", undefined, OF_DEED],
  ["author", undefined, {}],
  ["claimer", "pending", {}, "⏳ 已记一笔 · 等对方确认"],
  ["author", "pending", { type: "constructor" }, "💬 帮你「这件事」的人报了一笔"],
  ["", "pending", {}],
  ["author", "pending", { status: "done" }, "✓ 这次「约进校」已经算数了"],
  ["claimer", "disputed", { status: "done" }],
])("the help card of %j with record %s and shout %j", async (role, state, shout, ...title) => {
  await open(detailOf(role, state, shout))
  expect(textsOf(/^(🤝|⏳|💬|✓) /)).toEqual(title)
})

test.each([
  [
    { ...APPLICANT, companions: 2, companionPii: [{ idCard: "9901" }, { phone: "1202" }] },
    ["主申请人", APPLICANT.idCard, APPLICANT.phone, "2 人", "随行 1", "9901", "随行 2", "1202"],
  ],
  [
    { phone: APPLICANT.phone, companions: 2 },
    ["主申请人", APPLICANT.phone, "2 人", expect.stringMatching(/^⚠/)],
  ],
  [{ companions: 2 }, ["身份证 / 手机号仅作者和接住者可见"]],
  [{ companions: 2, status: "done" }, []],
  [{ companions: 2, expiresAt: "2020-01-01T00:00:00Z" }, []],
  [{ ...APPLICANT, type: "meal" }, []],
])("the booking rows of %j", async (shout, rows) => {
  await open(detailOf("author", undefined, shout))
  expect(textsOf(/^(主申请人|随行 \d|\d|⚠|身份证 \/)/)).toEqual(rows)
})

test("a refused confirmation keeps the thank-you, which is sent trimmed, and not at all when blank", async () => {
  await open(detailOf("author", "pending"))
  // One answer for each press below: two refused confirmations, then the accepted "dispute".
  fakeService.answer({ "POST /api/deeds/h1": inTurn({ ok: false }, { ok: false }, { ok: true }) })
  const thanks = () => screen.getByLabelText("给帮忙的人写一句答谢，可选")
  for (const text of ["  ", " 谢谢 "]) {
    fireEvent.changeText(thanks(), text)
    press("成了，谢谢 →")
    await pass(100)
    expect(screen.getByText("操作失败 · 稍后再试")).toBeOnTheScreen()
    expect(thanks().props.value).toBe(text)
  }
  // Set before the press, because the write reads the shout again before it ends. With a disputed
  // record `helpStageOf` gives null, and the 💬 line goes.
  fakeService.answer({ "GET /api/shouts/s1": detailOf("author", "disputed") })
  press("没办成")
  await pass(100)
  expect(screen.getByText("已记下 · 这次不计入")).toBeOnTheScreen()
  expect(textsOf(/^💬/)).toEqual([])
  expect(fakeService.bodies("POST /api/deeds/h1")).toEqual([
    { action: "confirm" },
    { action: "confirm", thanks: "谢谢" },
    { action: "dispute" },
  ])
})

test("help and its confirmation that arrived although the connection broke are told as saved", async () => {
  // The inner function runs when the request arrives: the service then holds the new record, but
  // its answer is lost. The write can succeed only by finding that record in the shout's detail.
  const losesAnswer = (detail: ReturnType<typeof detailOf>) => () => {
    fakeService.answer({ "GET /api/shouts/s1": detail })
    return lostConnection
  }
  await open(detailOf("claimer"))
  fakeService.answer({ "POST /api/shouts/s1/deed": losesAnswer(detailOf("claimer", "pending")) })
  press("办好了 · 记一笔 →")
  await pass(100)
  expect(screen.getByText("已记一笔 · 等对方确认")).toBeOnTheScreen()

  await open(detailOf("author", "pending"))
  // For a confirmation a record alone isn't enough: `useAnswerHelp` accepts only one whose state
  // reads "confirmed".
  fakeService.answer({ "POST /api/deeds/h1": losesAnswer(detailOf("author", "confirmed")) })
  press("成了，谢谢 →")
  await pass(100)
  expect(screen.getByText("已确认 · 这次帮忙记进了 TA 的档案")).toBeOnTheScreen()
})

test("a deed's shout leads back to its deed, and is read anew on the way back", async () => {
  const app = await open(detailOf("author", undefined, OF_DEED))
  fireEvent.press(screen.getByTestId("dm-shout-deed-context-s1"))
  await pass(100)
  expect(app.address()).toMatch(/^\/deeds\?chain=.+&deed=both-midnight-walk$/)
  act(() => goBack("/(tabs)/dm"))
  await pass(100)
  // Once on opening and once on the return, as the query is enabled only in front and its data is
  // stale at once.
  expect(fakeService.requests("GET /api/shouts/s1")).toHaveLength(2)
})
