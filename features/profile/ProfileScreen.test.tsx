/*
 * Drives the whole profile screen of the member xu against a fake service, from the first read to
 * the requests that leave it. Each test states the answers it needs, opens the screen through
 * open(), presses buttons by their visible names, and then checks both the words on screen and the
 * bodies the service received. Held, failing and changing answers stand for slow, broken and
 * repeated reads.
 */
import { act, fireEvent, screen, within } from "@testing-library/react-native"
import { ScrollView, View } from "react-native"
import { DIM_CARD_ART } from "@/features/persona/personaCardArt"
import { type Answers, fakeService, heldAnswer, inTurn, lostConnection, status } from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { ProfileScreen } from "./ProfileScreen"

/**
 * The opener matters: the tests that invite xu send it on, and one of them later replaces it with
 * a new one.
 */
const XU = {
  id: "xu",
  tone: "member",
  name: "许念安",
  tags: ["纪录片"],
  opener: "念安你好，想听你讲讲剪片子。",
}
const INTENT = "0b0f6c1e-5a52-4c0b-9d55-3f6f2f1d7a10"
/**
 * The vexo:course: prefix of the item is what makes the screen lead back to the courses; ACTIVITY
 * lacks it and leads to the activities.
 */
const COURSE = { relayIntentId: INTENT, itemId: "vexo:course:cs101", relayItemTitle: "线性代数" }
const ACTIVITY = { relayIntentId: INTENT, itemId: "tolva:activity:sail" }

/**
 * Opens xu's page with a full set of answers, which a test overrides one by one because its own
 * are spread last. By default no flare is left and the viewer's kind is null.
 */
async function open(answers: Answers = {}, relayParams = {}) {
  const app = await renderScreen(<ProfileScreen memberId="xu" relayParams={relayParams} />, {
    answers: {
      "GET /api/profile/xu": XU,
      "GET /api/portrait-pct": { pct: 50, kind: null },
      "GET /api/touch": { sent: 0, flareLeft: 0 },
      ...answers,
    },
  })
  // Tests look at the screen straight after open(), so the first reads, and the second request for
  // a sample, must be over by then.
  await pass(5_000)
  return app
}

/**
 * Finds the button by role and name, which fails when none or several match, then lets the write
 * it started go on.
 */
async function press(name: string | RegExp) {
  fireEvent.press(screen.getByRole("button", { name }))
  await pass(100)
}

// The notice holds the fixed heading followed by the service's own message, hence the two run
// together in the expected text.
test("a failed read says so, and draws no empty card", async () => {
  await open({ "GET /api/profile/xu": status(404, { msg: "没有找到这位同学" }) })
  expect(screen.getByTestId("profile-load-failed")).toHaveTextContent("加载失败没有找到这位同学")
  expect(screen.queryByText("● 背景")).toBeNull()
})

// The service answers with a sample every time, so a screen that kept asking would show more than
// two requests.
test("a sample is asked for once more, and not without end", async () => {
  await open({ "GET /api/profile/xu": { tone: "self", name: "新船员", isFallback: true } })
  expect(screen.getByText("示例画像 · 登录后自动显示真实资料")).toBeTruthy()
  expect(screen.getByText("12%")).toBeTruthy()
  expect(fakeService.bodies("GET /api/profile/xu")).toHaveLength(2)
})

// Nine cards are lit and eight drawn, which leaves 1; nine badges are shared and six drawn, which
// leaves 3.
test("of many cards and badges, the first are drawn and the rest counted", async () => {
  const sharedBadges = [..."abcdefghi"].map((id) => ({
    id,
    kind: "deed_meetup",
    createdAt: "2026-03-15T12:00:00Z",
  }))
  await open({
    "GET /api/profile/xu": { ...XU, sharedBadges, litDims: Object.keys(DIM_CARD_ART).slice(0, 9) },
  })
  expect(screen.getByText("● 人格卡 · 9/44")).toBeTruthy()
  expect(screen.getAllByLabelText("放大看整张人格卡")).toHaveLength(8)
  expect(screen.getByText("还有 1 张")).toBeTruthy()
  expect(screen.getAllByText("2026-03 · 见过面")).toHaveLength(6)
  expect(screen.getByText("还有 3 枚 · 去「我」tab 看全部")).toBeTruthy()
})

// In the first case the field still holds what was sent, blanks included, and is emptied. In the
// second it holds longer text, which a late answer must not wipe out.
test.each([
  ["is emptied", " 爱喝浅烘 ", ""],
  ["keeps what was typed meanwhile", "爱喝浅烘，不加糖", "爱喝浅烘，不加糖"],
])("after a memo is saved, its field %s", async (_case, meanwhile, left) => {
  // Holding the answer back leaves time to type again while the save is still running.
  const saved = heldAnswer()
  await open({ "POST /api/memos": saved })
  const field = () => screen.getByPlaceholderText(/^关于 许念安/)
  fireEvent.changeText(field(), " 爱喝浅烘 ")
  await press("记下来")
  fireEvent.changeText(field(), meanwhile)
  await act(async () => saved.release({ ok: true }))
  await pass(100)
  // The blanks around the typed text are gone in the request.
  expect(fakeService.bodies("POST /api/memos")).toEqual([{ aboutUserId: "xu", text: "爱喝浅烘" }])
  expect(field().props.value).toBe(left)
})

// The save gets no answer, but the memo list already holds the same text about xu. That counts as
// saved, so the field is emptied as after a normal answer.
test("a memo that arrived although the connection broke isn't written a second time", async () => {
  const items = [{ aboutUserId: "xu", text: "爱喝浅烘" }]
  await open({ "POST /api/memos": lostConnection, "GET /api/memos": { items } })
  fireEvent.changeText(screen.getByPlaceholderText(/^关于 许念安/), "爱喝浅烘")
  await press("记下来")
  expect(screen.getByPlaceholderText(/^关于 许念安/).props.value).toBe("")
})

// The button stays pressable at 0 and explains itself; the empty list of bodies shows that the
// press stopped before any request.
test("without a flare left, none is sent", async () => {
  await open()
  await press("🔥 信号弹 · 本周剩 0")
  expect(screen.getByText(/^本周信号弹用完了/)).toBeTruthy()
  expect(fakeService.bodies("POST /api/touch")).toEqual([])
})

// The first invitation fails, the profile is read again with another opener, and the second press
// succeeds. Both must carry one id, so that the service can tell they are the same invitation.
test("an invitation keeps its id after a failure, also with a new opener, and goes out once", async () => {
  const app = await open({
    "GET /api/profile/xu": inTurn(XU, { ...XU, opener: "念安你好，周末去拍城墙吗？" }),
    "POST /api/meetup": status(500, {}),
  })
  await press("☕ 直接约咖啡")
  await pass(5_000)
  // This second read takes the next answer of inTurn, the opener about 城墙.
  await act(() => app.queryClient.invalidateQueries({ queryKey: ["profile"] }))
  await pass(100)
  fakeService.answer({ "POST /api/meetup": { id: "m1" } })
  await press("☕ 直接约咖啡")
  // A press on the delivered button must send nothing more; the last expectation would otherwise
  // count two messages about 城墙.
  await press("✓ 已送达")

  const sent = fakeService.bodies("POST /api/meetup") as Array<{ clientRequestId: string; message: string }>
  // The ids are compared as a set, because the first press may have led to more than one try.
  expect(new Set(sent.map(({ clientRequestId }) => clientRequestId)).size).toBe(1)
  expect(sent.filter(({ message }) => message.includes("城墙"))).toHaveLength(1)
})

// The view is 700 high and the button's place spans 1300 to 1350. At offset 0 that is out of
// sight, so the button is drawn outside the scrolled content; at 900 the view covers 900 to 1600
// and the button is back in its place.
test("the invitation waits at the lower edge until one comes to its place, and goes out once", async () => {
  await open({ "POST /api/meetup": { id: "m1" } })
  const invite = () => screen.getByRole("button", { name: "☕ 直接约咖啡" })
  const layout = (height: number) => ({ nativeEvent: { layout: { x: 0, y: 0, width: 390, height } } })
  const scroller = ScrollView.prototype as unknown as { getInnerViewRef: () => unknown }
  jest.spyOn(scroller, "getInnerViewRef").mockReturnValue({})
  // The numbers are x, y, width and height within the content. They are given by hand, since a
  // test renderer lays nothing out.
  jest.spyOn(View.prototype, "measureLayout").mockImplementation((_content, tell) => tell(0, 1_300, 390, 50))
  fireEvent(screen.getByTestId("profile"), "layout", layout(700))
  fireEvent(invite(), "layout", layout(50))
  expect(within(screen.getByTestId("profile")).queryByText("☕ 直接约咖啡")).toBeNull()

  await press("☕ 直接约咖啡")
  expect(fakeService.bodies("POST /api/meetup")).toHaveLength(1)

  // The invitation was sent from the lower edge, yet the button in the content shows it as
  // delivered: both are one state.
  fireEvent.scroll(screen.getByTestId("profile"), { nativeEvent: { contentOffset: { x: 0, y: 900 } } })
  expect(within(screen.getByTestId("profile")).getByText("✓ 已送达")).toBeTruthy()
  expect(screen.getByRole("button", { name: "✓ 已送达" })).toBeDisabled()
})

// While the kind is held back, the coffee button is already there and only the assistant's button
// is missing. The kind thinker then brings it with its own words.
test("the button whose words hang on the viewer's kind waits for it, and holds up nothing", async () => {
  const kind = heldAnswer()
  await open({ "GET /api/portrait-pct": kind })
  expect(screen.getByText("☕ 直接约咖啡")).toBeOnTheScreen()
  expect(screen.queryByText(/起草$|^找摩擦点$/)).toBeNull()
  kind.release({ pct: 50, kind: "thinker" })
  expect(await screen.findByText("找摩擦点")).toBeOnTheScreen()
})

// A 409 counts as a refusal of the relay itself, so the message names the page to start again
// from. The list of one body also proves that the refused invitation wasn't sent twice.
test.each([
  [COURSE, "📚 发同修邀请", "课程互助", "请回课程页重新开启"],
  [ACTIVITY, "🎟 发同行邀请", "活动同行", "请回活动页重新开启"],
])("a relay's invitation names its source, and so does its refusal", async (params, label, kind, wayBack) => {
  await open({ "POST /api/meetup": status(409, {}) }, params)
  expect(screen.getByText(new RegExp(`^↗ 来自 .+ · ${kind}$`))).toBeTruthy()
  await press(label)
  expect(fakeService.bodies("POST /api/meetup")).toMatchObject([
    { relayIntentId: INTENT, itemId: params.itemId, kind },
  ])
  expect(screen.getByText(`这次接力已失效或发生冲突 · ${wayBack}`)).toBeTruthy()
})

// A missing intent id, an unaccepted goal and an item of another kind each end as 接力已失效. The first
// two still carry a course item and lead to the courses, the third to the activities.
test.each([
  [{ itemId: COURSE.itemId }, "/courses"],
  [{ ...COURSE, relayGoal: "party" }, "/courses"],
  [{ relayIntentId: INTENT, itemId: "brinn:community:chess" }, "/activities"],
])("an incomplete relay sends nothing and leads back to its source: %j", async (params, source) => {
  const app = await open({}, params)
  expect(screen.getByRole("button", { name: "接力已失效" })).toBeDisabled()
  expect(screen.queryByText(/AI 起草的开场白|↗ 来自/)).toBeNull()
  await press("返回来源页重开")
  expect(app.address()).toBe(source)
})
