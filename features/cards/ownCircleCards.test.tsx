/*
 * Checks the cards about the circle around the member: what they make of odd or partial answers,
 * what they send, and where a press leads. Two tests call plain functions with tables of input;
 * the others render a card against canned answers and wait for its words. Where a card reads the
 * same path repeatedly, `inTurn` gives the answers in order, so the number of reads before each
 * step matters.
 */
import { fireEvent, screen } from "@testing-library/react-native"
import { Linking, StyleSheet } from "react-native"
import { KEYS } from "@/core/stores/keys"
import { storage } from "@/core/stores/storage"
import { fakeService, inTurn, status } from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { BriefingCardImpl } from "./briefing/BriefingCard"
import { boldRuns } from "./briefing/boldRuns"
import { BrokerOnlineCardImpl } from "./brokers/BrokerOnlineCard"
import { CreditCardImpl } from "./credit/CreditCard"
import { preferredScene } from "./partner/partnerKinds"
import { PopQuizCardImpl } from "./popQuiz/PopQuizCard"
import { EventsRelatedCardImpl } from "./relatedEvents/EventsRelatedCard"
import { ShadowCardImpl } from "./shadow/ShadowCard"
import { TraitCardImpl } from "./trait/TraitCard"
import { WeeklyRecapCardImpl } from "./weeklyRecap/WeeklyRecapCard"

const thinker = { "GET /api/portrait-pct": { pct: 100, kind: "thinker" } }

// In the first row two activities are named and the earlier one decides. Without a query the guide
// starts with food.
test.each([
  ["先自习再跑步", "study"],
  ["下棋还是打球", "boardgame"],
  ["来一局 Uno", "boardgame"],
  ["找人排练", "music"],
  [undefined, "food"],
])("the partner guide puts first, for %s: %s", (query, scene) => {
  expect(preferredScene(query)).toBe(scene)
})

// Brackets mark the bold runs. Only complete pairs of b tags count: other tags and entities stay
// as they are, an unclosed opening tag remains as text, and so does a pair with a "<" between its
// tags.
test.each([
  ["有 <b>2 个</b>座位", "有 [2 个]座位"],
  ["<b>甲</b><b>乙\n丙</b>", "[甲][乙\n丙]"],
  ["<i>斜</i> &amp;", "<i>斜</i> &amp;"],
  ["<b>a<b>c</b>", "<b>a[c]"],
  ["<b>1 < 2</b>", "<b>1 < 2</b>"],
])("the bold runs of %j", (html, marked) => {
  const runs = boldRuns(html).map(({ text, isBold }) => (isBold ? `[${text}]` : text))
  expect(runs.join("")).toBe(marked)
})

test("a briefing leaves out the actions that lack their field", async () => {
  // The first lacks its question and the second has an empty id, so both would lead nowhere; only
  // the third is complete.
  const actions = [
    { kind: "ask", label: "没有问题" },
    { kind: "profile", label: "没有人", userId: "" },
    { kind: "profile", label: "看看 TA", userId: "xu" },
  ]
  const answers = { ...thinker, "GET /api/briefing": { items: [{ tone: "red", html: "一件事", actions }] } }
  const app = await renderScreen(<BriefingCardImpl />, { answers })
  const kept = await screen.findByText("看看 TA")
  // The last alternative makes sure that the card shows the real briefing and not its sample.
  expect(screen.queryByText(/没有问题|没有人|示例内容/)).toBeNull()
  fireEvent.press(kept)
  await pass(100)
  expect(app.address()).toBe("/profile/xu")
})

test("an event opens only as a web page", async () => {
  // Mocked, so that nothing is really opened and each call is recorded.
  const openURL = jest.spyOn(Linking, "openURL").mockResolvedValue(true)
  const startTime = new Date(2025, 2, 7, 9, 5).toISOString()
  const events = [
    { id: "a", title: "陷阱", school: "OTHER", startTime, url: "javascript:alert(1)" },
    { id: "b", title: "讲座", school: "DOD", location: "二教", startTime, url: "https://talks.example/b" },
  ]
  await renderScreen(<EventsRelatedCardImpl query="讲座" />, {
    answers: { "GET /api/events/related*": { events } },
  })
  // Pressing the event with the `javascript:` URL must do nothing; the one call expected at the
  // end belongs to the other event.
  fireEvent.press(await screen.findByText("陷阱"))
  fireEvent.press(screen.getByText("3.7 周五 09:05 · 二教 · 北大"))
  expect(openURL.mock.calls).toEqual([["https://talks.example/b"]])
})

test("a quiz takes the first answer alone", async () => {
  await renderScreen(<PopQuizCardImpl />, { answers: thinker })
  const [first, second] = screen.getAllByRole("button")
  // The presses follow one another without a wait, so the card has to refuse the later ones before
  // any answer has come.
  for (const option of [first, second, first]) fireEvent.press(option!)
  await screen.findByText("你怎么看自己选这个？→")
  // Matching against an array also checks its length: exactly one answer is stored, and it is the
  // first.
  expect(storage.get(KEYS.popQuiz, [])).toMatchObject([{ opt: first!.props.accessibilityLabel }])
})

test("whoever is online as a broker is not among those to ask, and can go offline", async () => {
  const [lin, xu] = ["lin", "xu"].map((userId) => ({ userId, name: userId }))
  // The list is read three times: at the start, after going online and after going offline. Only
  // the middle answer holds the member, from which the card knows that it has to offer the way
  // back.
  await renderScreen(<BrokerOnlineCardImpl />, {
    answers: {
      ...thinker,
      "GET /api/broker/online": inTurn({ list: [xu] }, { list: [lin, xu] }, { list: [xu] }),
      "POST /api/broker/toggle": {},
    },
  })
  fireEvent.press(await screen.findByText("我来上线"))
  const goOffline = await screen.findByText("我先下线")
  expect(screen.queryByText("lin")).toBeNull()
  expect(screen.getByText("xu")).toBeVisible()
  await pass(1_000)
  fireEvent.press(goOffline)
  await screen.findByText("我来上线")
  expect(fakeService.bodies("POST /api/broker/toggle")).toEqual([{ available: true }, { available: false }])
})

test("credit fills its gaps, and keeps its stars within five", async () => {
  // Nine stars are cut to five, and the four values that the answer lacks are shown as dashes.
  await renderScreen(<CreditCardImpl />, { answers: { "GET /api/credit": { label: "靠谱", stars: 9 } } })
  await screen.findByText("★★★★★")
  expect(screen.getAllByText("—")).toHaveLength(4)
})

test("a refused portrait shows the sample, named as such", async () => {
  await renderScreen(<TraitCardImpl />, {
    answers: { ...thinker, "POST /api/trait": { ok: false, label: "假的" } },
  })
  // Each option belongs to one question in turn; the numbers sent are the positions of the options
  // within their questions, counted from 0.
  for (const option of ["关掉消息看书", "方向错了", "敢反对我的"]) fireEvent.press(screen.getByText(option))
  await screen.findByText("✦ 示例画像 · 真实分析生成中")
  expect(fakeService.bodies("POST /api/trait")).toEqual([{ answers: [3, 0, 1] }])
})

test("the week's bars keep a least height, and the recap turns off and on at once", async () => {
  const pastWeek = [10, 1, 0].map((memos, day) => ({ day: `0${day}`, memos }))
  const recap = { weekNo: 9, counts: { total: 11 }, pastWeek }
  await renderScreen(<WeeklyRecapCardImpl />, { answers: { ...thinker, "GET /api/recap/weekly": recap } })
  const bars = await screen.findAllByTestId("day-bar")
  // Next to 10 memos at a height of 44, one memo would get 4.4 in proportion, which is raised to
  // 8; a day without any keeps 3.
  expect(bars.map(({ props }) => StyleSheet.flatten(props.style).height)).toEqual([44, 8, 3])
  fireEvent.press(screen.getByText("关周报"))
  // Checked without waiting, so the card has to change before any answer arrives.
  expect(screen.queryByText(/漾了/)).toBeNull()
  fireEvent.press(screen.getByText("再打开"))
  expect(screen.getByText(/漾了 11 次/)).toBeTruthy()
})

test("shadow is switched only from a confirmed state, and a failure says what still holds", async () => {
  // Called without an argument it leaves the state undefined, which is unknown and not the same as
  // off.
  const own = (shadow?: boolean) => ({ tone: "self", shadow })
  // The first read leaves the state unknown, so the card can only offer to ask again; the second
  // says off and brings the switch. The first switching is refused and the second is taken, with
  // an end 25 hours ahead.
  await renderScreen(<ShadowCardImpl />, {
    answers: {
      "GET /api/profile/me": inTurn(own(), own(false), own(false), own(true)),
      "POST /api/me/shadow": inTurn(status(403, {}), () => ({
        shadowUntil: new Date(Date.now() + 25 * 3_600_000).toISOString(),
      })),
    },
  })
  fireEvent.press(await screen.findByText("重新确认状态"))
  fireEvent.press(await screen.findByText("开启 30 天影子"))
  // The refusal names the state that still holds, which is visible, along with the reason.
  await screen.findByText("没能切换 · 你现在仍然可见 · 没有权限发这条")
  fireEvent.press(screen.getByText("开启 30 天影子"))
  // 25 hours are more than one day, and the rest is rounded up to 2.
  await screen.findByText("潜水中 · 还剩 2 天")
})
