/*
 * Checks what the cards about the member's own records show when the service fails, refuses,
 * answers late or loses the connection. `open` renders a card against canned answers and lets the
 * retries of failed reads run out; `press` taps a button and gives the answer time to arrive.
 * Tests then swap the answers midway or release a held one, and compare the words on the screen
 * with the bodies that were sent. Time is faked throughout, so nothing moves on unless a test
 * passes time.
 */
import { act, fireEvent, screen } from "@testing-library/react-native"
import { useState } from "react"
import { ANNOUNCED_DINNER, ANNOUNCED_DINNER_YEAR } from "@/core/dinner"
import { inboxQuery } from "@/core/queries/inbox"
import { DAY_MS } from "@/core/shanghaiTime"
import { KEYS } from "@/core/stores/keys"
import { kv } from "@/core/stores/kv"
import { setOwnedPreference } from "@/core/stores/ownedPreference"
import { storage } from "@/core/stores/storage"
import { type Answers, fakeService, heldAnswer, inTurn, lostConnection, status } from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { touch } from "@/testing/touch"
import { BadgesCardImpl } from "./badges/BadgesCard"
import { TimeCapsuleCardImpl } from "./capsule/TimeCapsuleCard"
import { CardMemoryContext, createCardMemory } from "./cardMemory"
import { CuratorCardImpl } from "./curator/CuratorCard"
import { AnnualDinnerCardImpl } from "./dinner/AnnualDinnerCard"
import { EventRecapCardImpl } from "./eventRecap/EventRecapCard"
import { DuMentorCardImpl } from "./ferry/DuMentorCard"
import { MemoCardImpl } from "./memo/MemoCard"
import { NearMissCardImpl } from "./nearMiss/NearMissCard"
import { FakeAsleepCardImpl } from "./silence/FakeAsleepCard"
import { SilentAnswerCardImpl } from "./silence/SilentAnswerCard"
import { AnnualSnapshotCardImpl } from "./snapshot/AnnualSnapshotCard"
import { DisagreeCardImpl } from "./stance/DisagreeCard"
import { MindChangeCardImpl } from "./stance/MindChangeCard"
import { TraitCardImpl } from "./trait/TraitCard"

// The cards about the member's own records.

/** Long enough for a failed read's retries. */
const settle = () => pass(20_000)

/**
 * The test's own answers are spread last, so a test that cares about the portrait replaces the
 * empty one given here.
 */
async function open(card: React.ReactElement, answers: Answers) {
  const app = await renderScreen(card, { answers: { "GET /api/portrait-pct": {}, ...answers } })
  await settle()
  return app
}

/**
 * `getByRole` throws when no button or more than one has the name, so a press also proves that the
 * button is there once.
 */
async function press(name: string) {
  fireEvent.press(screen.getByRole("button", { name }))
  await pass(100)
}

const daysAgo = (days: number) => new Date(Date.now() - days * DAY_MS).toISOString()

beforeEach(() => {
  // Not today: the annual dinner is answered only while it is still to come.
  jest.useFakeTimers({ now: new Date(`${ANNOUNCED_DINNER_YEAR}-11-14T12:00:00+08:00`) })
  // These stores outlive a single test, so what one test has written would show up in the next.
  for (const key of [KEYS.mind, KEYS.memos, KEYS.nearMissDismissed]) storage.remove(key)
  // Set for the member as whom the tests act, so that the near-miss card starts out switched on.
  setOwnedPreference(KEYS.nearMissEnabled, "lin", true)
})

// Each row names a path, the card that reads it, and the words with which that card says that
// there is nothing.
test.each([
  ["/api/nearmiss", NearMissCardImpl, /^还没扫到擦肩/],
  ["/api/dinner*", AnnualDinnerCardImpl, /^已报名 0/],
  ["/api/inbox", SilentAnswerCardImpl, /本周还没有这种情况/],
  ["/api/fake-asleep", FakeAsleepCardImpl, /^没扫到/],
  ["/api/badges", BadgesCardImpl, /^还没有徽章/],
  ["/api/curator", CuratorCardImpl, /^圈子人还没到位/],
  ["/api/mind", MindChangeCardImpl, /^还没攒够数据/],
  ["/api/memos", EventRecapCardImpl, /^最近 3 天没看到/],
])(
  "a failed read of %s doesn't say that there is nothing, and a retry mends it",
  async (path, Card, nothing) => {
    // The directory answers with an empty list in every row, so that only the path under test
    // fails.
    await open(<Card />, { "GET /api/members": { items: [] }, [`GET ${path}`]: status(500) })
    expect(screen.queryByText(nothing)).toBeNull()
    // An empty object stands for having nothing: the missing fields must count as empty and not as
    // another failure.
    fakeService.answer({ [`GET ${path}`]: {} })
    await press("重试")
    expect(screen.getByText(nothing)).toBeVisible()
  },
)

test("the pings can be switched off beside a failed read; a hidden person makes room for the next", async () => {
  await open(<NearMissCardImpl />, { "GET /api/nearmiss": status(500) })
  expect(screen.getByText("关闭擦肩")).toBeVisible()

  // Months count from 0, so 2 is March, as the rows below read.
  const whenISO = new Date(2020, 2, 3, 9, 5).toISOString()
  const items = [..."甲乙丙丁戊"].map((name) => ({ userId: name, name, whenISO }))
  // Clearing is refused with `ok: false` in an answer that otherwise arrives well, so the card has
  // to look into the body.
  fakeService.answer({ "GET /api/nearmiss": { items }, "POST /api/nearmiss/clear": { ok: false } })
  await press("重试")
  // The second of the buttons belongs to 乙.
  fireEvent.press(screen.getAllByText("不要推")[1]!)
  // Three of the five are shown at a time: with 乙 gone, 丁 moves up and the rows are 甲, 丙 and 丁.
  // The name is the last child of each line.
  expect(screen.getAllByText(/^你 & /).map(({ props }) => props.children.at(-1))).toEqual([..."甲丙丁"])
  expect(screen.getAllByText(/3 月 3 日 · 9:05$/)).toHaveLength(3)

  await press("清空历史")
  expect(screen.getByText(/^没清空/)).toBeOnTheScreen()
})

test("a note about somebody in a late directory is sent with its tags, and keeps its text when refused", async () => {
  // The answer is held back, so that the card can be looked at while the note is still on its way.
  const answer = heldAnswer()
  await open(<MemoCardImpl aiContent="周屿怎么样？" />, {
    "GET /api/members": { items: [{ id: "zhou", name: "周屿" }] },
    "POST /api/memos": answer,
  })
  // The blank at the end and the digits after the tag are both deliberate; the body expected below
  // shows what becomes of them.
  fireEvent.changeText(screen.getByPlaceholderText(/^聊了什么/), "聊了 #abc123 ")
  await press("#互补")
  await press("存笔记")
  // The person can't be changed while a note about them is being saved.
  expect(screen.getByRole("button", { name: "换个人" })).toBeDisabled()
  answer.release(status(403))
  await pass(100)
  expect(screen.getByText("没存上 · 没有权限发这条")).toBeOnTheScreen()
  // A refused note must not be kept on the device either.
  expect(storage.getOwnedList(KEYS.memos, "lin")).toEqual([])

  // Pressed again without typing anything, so the second body can only match the first if text and
  // tags were kept.
  await press("存笔记")
  answer.release({ badgeCreated: true })
  await pass(100)
  expect(screen.getByText("已存 · 看 TA · 徽章 +1")).toBeOnTheScreen()
  // The tag ends before the digits, so "#abc123" gives "#abc", while the text keeps it whole. The
  // tag that was pressed is both in the text and in the list.
  const body = { aboutUserId: "zhou", text: "聊了 #abc123 #互补", tags: ["#abc", "#互补"] }
  expect(fakeService.bodies("POST /api/memos")).toEqual([body, body])
})

/**
 * Set while `MemoAbout` renders, which lets the test change the person from outside, as a button
 * elsewhere would.
 */
let askAbout: (personId: string) => void

function MemoAbout() {
  const [personId, setPersonId] = useState<string>()
  askAbout = setPersonId
  // The key changes with the person, so the card is mounted anew and no state of the earlier one
  // is carried over.
  return <MemoCardImpl key={personId} query="和王伟聊完了" personId={personId} />
}

test("a button's note about somebody who has just joined isn't kept about an older namesake", async () => {
  const [old, newcomer] = ["old", "new"].map((id) => ({ id, name: "王伟" }))
  // The first read knows only the older namesake; the newcomer is in the second. The name in the
  // query fits both, so only the id can tell them apart.
  await open(<MemoAbout />, {
    "GET /api/members": inTurn({ items: [old] }, { items: [old, newcomer] }),
    "POST /api/memos": {},
  })
  act(() => askAbout("new"))
  await pass(100)
  fireEvent.changeText(screen.getByPlaceholderText(/^聊了什么/), "聊了急诊")
  await press("存笔记")
  expect(fakeService.bodies("POST /api/memos")).toMatchObject([{ aboutUserId: "new" }])
})

test("the side of the ferry that was chosen stands when the member's kind arrives later", async () => {
  // Held until a side has been chosen, so that the kind arrives after the choice.
  const portrait = heldAnswer()
  await open(<DuMentorCardImpl />, { "GET /api/portrait-pct": portrait, "GET /api/du/list*": { list: [] } })
  // A function, so that the radio is looked up afresh after the render that the portrait causes.
  const offer = () => screen.getByRole("radio", { name: /我能给/ })
  fireEvent.press(offer())
  portrait.release({ pct: 90, kind: "scout" })
  await pass(100)
  expect(offer()).toBeChecked()
})

const SEEKING = { direction: "mentee", topic: "读博还是工作" }

// The rows give the order of precedence: the member's words win over a side that is already open,
// as in the third row, and an open side wins over what the kind suggests, as in the second. With
// neither, in the last row, a builder stands on the giving side.
test.each([
  ["想找一位跨届的前辈", null, /我想找/],
  ["渡", SEEKING, /我想找/],
  ["我想当 mentor", SEEKING, /我能给/],
  ["渡", null, /我能给/],
])("a builder who says %s, with %j open, stands on the side of %s", async (query, mine, side) => {
  await open(<DuMentorCardImpl query={query} />, {
    "GET /api/portrait-pct": { pct: 90, kind: "builder" },
    "GET /api/du/list*": { list: [], mine },
    "DELETE /api/du/apply": {},
  })
  expect(screen.getByRole("radio", { name: side })).toBeChecked()
})

test("a side of the ferry that was opened while the connection broke is told as open", async () => {
  // The write loses its connection, yet the second read lists the side as open: the service had
  // taken it, and only the answer was lost.
  await open(<DuMentorCardImpl />, {
    "GET /api/du/list*": inTurn({ list: [] }, { list: [], mine: { direction: "mentor", topic: "读博" } }),
    "POST /api/du/apply": lostConnection,
  })
  const field = screen.getByPlaceholderText(/^例如：从大厂/)
  // Typed with a blank at the end, while the service lists the topic without one; the two must
  // still count as the same.
  fireEvent.changeText(field, "读博 ")
  await press("开放「我能给」")
  // The emptied field is the sign that the topic was taken, as a failed one would keep its text.
  expect(field).toHaveDisplayValue("")
})

test("a tap in a hurry answers no question of the portrait that the member hasn't read", async () => {
  await open(<TraitCardImpl />, {})
  // Kept from before the first touch, so that the second lands on the same button as a hurried
  // finger would, and not on one of the next question.
  const first = screen.getAllByRole("button")[0]!
  touch(first)
  touch(first)
  expect(screen.getByText("✦ 对话式画像 · 第 2 / 3 题")).toBeVisible()
})

test("a stance that the service didn't take says so, and stands in the other cards of its member alone", async () => {
  // A stance of another member on the same device, which must not be counted below.
  storage.appendOwned(KEYS.mind, "xu", { t: 1, topic: "别人的", stance: "accept" })
  const answer = heldAnswer()
  // Three cards at once, because a stance taken in the first has to show in the other two; their
  // own reads fail, which leaves them the records on the device.
  await open(
    <>
      <DisagreeCardImpl />
      <MindChangeCardImpl />
      <AnnualSnapshotCardImpl />
    </>,
    { "POST /api/mind": answer, "GET /api/mind": lostConnection, "GET /api/snapshot*": lostConnection },
  )
  expect(screen.getByText("年度快照没加载出来")).toBeVisible()
  expect(screen.getByText("立场记录没加载出来")).toBeVisible()
  await press("不信")
  // While the answer is under way the opposite stance can't be chosen.
  expect(screen.getByRole("button", { name: "有道理 · 记下" })).toBeDisabled()
  // The service answers but doesn't take the stance, so it stays on the device, and the card says
  // so.
  answer.release({ ok: false })
  await pass(100)
  expect(screen.getByText("这条只存在这台设备上")).toBeOnTheScreen()
  expect(screen.getByText(/^\d+\/\d+ · reject$/)).toBeVisible()
  // One stance and not two: the other member's is left out.
  expect(screen.getByText("本地记录 · 徽章 0 · 立场 1 · 胶囊 0")).toBeVisible()

  // Pressing the chosen stance again must not send it a second time.
  await press("✓ 不信")
  expect(fakeService.bodies("POST /api/mind")).toHaveLength(1)
})

test("a stance that neither the service nor a full device has taken isn't said to be kept", async () => {
  await open(<DisagreeCardImpl />, { "POST /api/mind": lostConnection })
  // The device's store refuses the write as a full one would, so with the connection lost too the
  // stance is kept nowhere.
  const full = jest.spyOn(kv, "setOrThrow").mockImplementation(() => {
    throw new Error("full")
  })
  await press("不信")
  // Restored before the checks, so that one that fails doesn't leave the store broken for later
  // tests.
  full.mockRestore()
  expect(fakeService.bodies("POST /api/mind")).toHaveLength(1)
  expect(screen.queryByText("这条只存在这台设备上")).toBeNull()
  // The button is back without its mark, so the member can try again.
  expect(screen.getByRole("button", { name: "不信" })).toBeEnabled()
})

test("a snapshot stays that of the year in which it was asked for", async () => {
  // The memory carries the last day of 2026 as its time, while the clock below is moved on to
  // March 2027. A heading taken from the clock would read 2027.
  const memory = createCardMemory(String(new Date(2026, 11, 31).getTime()))
  jest.setSystemTime(new Date(2027, 2, 1))
  await open(
    <CardMemoryContext value={memory}>
      <AnnualSnapshotCardImpl query="年度快照" />
    </CardMemoryContext>,
    { "GET /api/snapshot*": status(500) },
  )
  expect(screen.getByText("ANNUAL SNAPSHOT · 2026")).toBeVisible()
})

test("the week's closings are counted from the inbox, which a failed read leaves as it was", async () => {
  // Without a count the payload holds undefined, which the card must take as one closing.
  const closing = (id: string, days: number, count?: number) => ({
    id,
    kind: "silent_answer",
    createdAt: daysAgo(days),
    payload: { count },
  })
  // Three from the first and one from the second make the 4 expected below. The third is 8 days
  // old and outside the week, and the last is of another kind.
  const sys = [
    closing("a", 1, 3),
    closing("b", 6),
    closing("old", 8),
    { ...closing("c", 0), kind: "capsule" },
  ]
  const { queryClient } = await open(<SilentAnswerCardImpl />, { "GET /api/inbox": { sys } })
  fakeService.answer({ "GET /api/inbox": status(500) })
  // Not awaited: the retries wait on the faked clock, which only moves when `settle` passes the
  // time.
  void queryClient.invalidateQueries(inboxQuery())
  await settle()
  expect(screen.getByText(/本周已替你关 4 条$/)).toBeVisible()
})

// Each row gives the days since the dinner, the service's answer and the labels in order. The
// table number may stand in the member's own record or beside it, but changing tables is offered
// only to those who said yes. A day later the dinner is over, and after 366 days the next date is
// still open.
test.each([
  [0, { mine: null }, ["报名", "待定", "不去"]],
  [0, { mine: { status: "maybe" }, tableNo: 5 }, ["改为 报名", "改为 今年不去"]],
  [0, { mine: { status: "yes" } }, ["改为 待定", "改为 今年不去"]],
  [0, { mine: { status: "yes", tableNo: 5 } }, ["改为 待定", "改为 今年不去", "换桌 · 24h 一次"]],
  [0, { mine: { status: "yes" }, tableNo: 5 }, ["改为 待定", "改为 今年不去", "换桌 · 24h 一次"]],
  [1, { mine: { status: "yes", tableNo: 5 } }, ["今年的晚宴已经散场"]],
  [366, { mine: null }, ["日期待定"]],
])("%i days after the dinner its card offers for %j", async (days, dinner, labels) => {
  // Counted from the dinner's own start, so the rows hold whatever date is announced; day 0 is the
  // very moment at which it begins.
  jest.setSystemTime(ANNOUNCED_DINNER.startsAt + days * DAY_MS)
  await open(<AnnualDinnerCardImpl />, { "GET /api/dinner*": dinner })
  // Picks out the labels in the order of the screen, so a button too many fails the test like one
  // that is missing.
  const offered = screen.getAllByText(/^(报名|待定|不去|改为.*|换桌.*|日期待定|.*散场)$/)
  expect(offered.map(({ props }) => props.children)).toEqual(labels)
  expect(screen.getByText("这桌为你准备到 四成")).toBeVisible()
})

test("a capsule that wasn't sealed says why and keeps its text", async () => {
  await open(<TimeCapsuleCardImpl />, { "POST /api/capsules": lostConnection })
  fireEvent.changeText(screen.getByPlaceholderText(/^写点什么/), "做完毕业设计  ")
  await press("封存 · 明年今天送达")
  // After a lost connection nobody knows whether the capsule arrived, so the words leave that open
  // instead of saying that it failed.
  expect(screen.getByText("不确定封存上没有，可以再按一次 · 网络不通")).toBeOnTheScreen()
  fakeService.answer({ "POST /api/capsules": {} })
  await press("封存 · 明年今天送达")
  expect(screen.getByText(/^✓ 已封存/)).toBeVisible()
  // The second request is made without typing again, so it shows that the text was kept, and that
  // it is sent without the blanks at its end.
  expect(fakeService.bodies("POST /api/capsules")[1]).toMatchObject({
    answer: "做完毕业设计",
    deliverInDays: 365,
  })
})

test("the badges shown are the six newest, also when the service lists the newest first", async () => {
  // The id is also the age in days: 1 is the newest and stands first, 7 is the oldest.
  const items = [..."1234567"].map((id) => ({ id, peerName: `同学${id}`, createdAt: daysAgo(Number(id)) }))
  await open(<BadgesCardImpl />, { "GET /api/badges": { items } })
  // The oldest of the seven is dropped and the rest run from old to new. Taking the last six of
  // the list as it came would have lost the newest instead.
  expect(screen.getAllByText(/^同学/).map(({ props }) => props.children.at(-1))).toEqual([..."654321"])
})

// Each row changes one field of a theme that could be reported. An unknown author counts as
// possibly the member, so reporting isn't offered there.
test.each([
  ["another member's", {}, true],
  ["the member's own", { viewerIsAuthor: true }, false],
  ["of an unknown author", { viewerIsAuthor: undefined }, false],
  ["the service's", { isUserAuthored: false }, false],
])("a theme that is %s", async (_case, fields, isReportable) => {
  const authored = {
    isUserAuthored: true,
    viewerIsAuthor: false,
    ugcTargetType: "curator_theme",
    ugcTargetId: "t",
  }
  // The row's fields are spread last, so that they override the common ones, also where the value
  // is undefined.
  await open(<CuratorCardImpl />, {
    "GET /api/curator": { current: { theme: "主题", ...authored, ...fields } },
  })
  expect(screen.queryByText("举报") !== null).toBe(isReportable)
})
