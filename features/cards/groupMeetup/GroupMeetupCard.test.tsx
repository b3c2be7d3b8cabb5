/*
 * Drives the group table card through whole conversations against a fake service and a fake clock.
 * Each message gets a card with its own memory, linked to the one before, so the tests can see
 * what carries over to the next card and what a new plan drops. The helpers share one mounted
 * Chat: open has to run before a talk asks anything, since rendering Chat is what sets show.
 * Sending and taking back are then checked through the labels on screen and the requests the
 * service received.
 */
import "@/core/plan/learnt"
import { act, fireEvent, screen, within } from "@testing-library/react-native"
import { type ReactElement, useState } from "react"
import { DAY_MS } from "@/core/shanghaiTime"
import { fakeService, lostConnection } from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import type { AskedBefore } from "../askedBefore"
import { type CardMemory, CardMemoryContext, createCardMemory } from "../cardMemory"
import { GroupMeetupCardImpl } from "./GroupMeetupCard"

const MEMBERS = { items: ["周屿", "秦朗", "许念安"].map((name) => ({ id: name, name })) }
/**
 * The guests at the table come from the names in this reply.
 */
const REPLY = "这一桌：周屿、秦朗、许念安"
/**
 * Months count from zero, so this is 28 December 2026. The usual slots are then 1/1, 1/2 and 1/5,
 * across the turn of the year.
 */
const MONDAY = new Date(2026, 11, 28, 10).getTime()

test("what was pressed and written on a table's card holds on the next, with what is said since", async () => {
  jest.useFakeTimers({ now: MONDAY })
  // Times one millisecond apart give each turn its own id.
  const asked = ["周末组个局打桌游", "好的", "周日晚上七点吧", "写上新手也能玩"].map(
    (query, at) => ({ query, askedAt: MONDAY + at, intent: "meetup", reply: REPLY }) as const,
  )
  let above: ReturnType<typeof createCardMemory> | undefined
  const seen: string[][] = []
  for (const [at, { query, askedAt }] of asked.entries()) {
    // Earlier turns go in newest first, and the previous memory is passed along so that the card
    // can look up its choices.
    above = createCardMemory(String(askedAt), asked.slice(0, at).reverse(), above)
    await renderScreen(
      <CardMemoryContext value={above}>
        <GroupMeetupCardImpl query={query} aiContent={REPLY} />
      </CardMemoryContext>,
      { answers: { "/api/members": MEMBERS, "/api/portrait-pct": {}, "/api/inbox": {} } },
    )
    await pass(100)
    const line = () => screen.getByLabelText(/收到邀请的人会看到/)
    if (at === 0) {
      fireEvent.press(screen.getByText("1/5 周二 19:30"))
      fireEvent.changeText(line(), "桌游，管饱")
    }
    // The caption reads like "3/3 人已选 · 1/5 周二 19:30", so the second part is the chosen slot.
    const [, slot = ""] = screen.getByText(/人已选/).props.children.split(" · ")
    seen.push([slot, line().props.value])
  }
  // The tapped Tuesday survives "好的" but gives way when Sunday at seven is named, while the
  // written occasion stays and is later added to.
  expect(seen).toEqual([
    ["1/5 周二 19:30", "桌游，管饱"],
    ["1/5 周二 19:30", "桌游，管饱"],
    ["1/3 周日 19:00", "桌游，管饱"],
    ["1/3 周日 19:00", "桌游，管饱，新手也能玩"],
  ])
})

const TABLE = { "POST /api/meetup/group": { id: "0", delivered: 3 }, "/api/portrait-pct": {} }
/**
 * More names than the reply mentions, so that drawing again has others to offer.
 */
const NAMES = ["周屿", "秦朗", "许念安", "程牧远", "乔安然", "叶知秋", "苏晚晴", "江予白"]
const DIRECTORY = { items: NAMES.map((name) => ({ id: name, name })) }

/** A talk about tables, a card below each message; a day may pass between two. */
function tableTalk() {
  const above: AskedBefore[] = []
  let memory: CardMemory | undefined
  return async function ask(query: string, reply = REPLY) {
    const askedAt = Date.now()
    // The list is copied before this turn is added to it, so a card sees what came before it and
    // not itself.
    memory = createCardMemory(String(askedAt), [...above], memory)
    above.unshift({ query, askedAt, intent: "meetup", reply })
    const card = memory
    await act(async () =>
      show(
        <CardMemoryContext key={askedAt} value={card}>
          <GroupMeetupCardImpl query={query} aiContent={reply} />
        </CardMemoryContext>,
      ),
    )
    await pass(100)
  }
}

/**
 * Set while Chat renders. Calling it swaps the card without mounting the screen again.
 */
let show: (card: ReactElement) => void
function Chat() {
  const [card, set] = useState<ReactElement>()
  show = set
  return card
}

const open = (outgoing: object[] = []) =>
  renderScreen(<Chat />, { answers: { ...TABLE, "/api/members": DIRECTORY, "/api/inbox": { outgoing } } })

const press = async (label: string | RegExp) => {
  fireEvent.press(screen.getByText(label))
  await pass(100)
}
const occasion = () => screen.getByLabelText(/收到邀请的人会看到/).props.value
/**
 * Reads names from the ticked rows by taking the text of two or three Chinese characters, which
 * the fixture names fit.
 */
const ticked = () =>
  screen
    .getAllByRole("checkbox", { checked: true })
    .map((row) => within(row).getByText(/^\p{Script=Han}{2,3}$/u).props.children)

/**
 * The day in the message matters: read from MONDAY it is 2 January of the next year, so the table
 * still lies ahead.
 */
const listed = (name: string, sentAt: number) => ({
  id: `of ${name}`,
  toUserId: name,
  toName: name,
  kind: "饭局",
  message: "1/2 周六 12:30 有个饭局，想请你来。",
  status: "pending",
  createdAt: new Date(sentAt).toJSON(),
})

/** And a minute goes by, so that it can't be taken back. */
async function send(): Promise<void> {
  // The inbox answer has to be in place before the press, so that a refresh after sending finds
  // these invitations. Waiting 61 seconds then matters to the next card, which says it replaces a
  // table only when that can no longer be taken back.
  const outgoing = ticked().map((name) => listed(name, Date.now()))
  fakeService.answer({ "GET /api/inbox": { outgoing } })
  await press("发起拼桌")
  await pass(61_000)
}

test("only a table of the same plan, whose day lies ahead, is replaced by the next", async () => {
  jest.useFakeTimers({ now: MONDAY })
  // An invitation from twenty days earlier belongs to no turn of this talk, so the first card must
  // not mention a previous table.
  await open([listed("周屿", MONDAY - 20 * DAY_MS)])
  const ask = tableTalk()
  await ask("周六中午十二点半组个饭局")
  expect(occasion()).toBe("")
  expect(screen.queryByText(/上一桌/)).toBeNull()
  await send()
  await ask("改周日")
  expect(occasion()).toBe("上一桌改了，以这次为准")
  // A further gathering is a plan of its own, so the label returns to the plain one for sending.
  await ask("下周三再组个火锅局")
  expect(occasion()).not.toContain("上一桌改了")
  expect(screen.getByText("发起拼桌")).toBeTruthy()
})

test("a table that has arrived isn't sent anew where only its answer was lost", async () => {
  jest.useFakeTimers({ now: MONDAY })
  // These carry no turn of the talk but went out within the last hour, which is how the card
  // recognises them.
  await open(["周屿", "秦朗", "许念安"].map((name) => listed(name, MONDAY)))
  await tableTalk()("周六中午十二点半组个饭局")
  expect(screen.getByText(/已经收到你上一桌的邀请/)).toBeTruthy()
})

test("what was written and unticked for a table holds where it is changed, and not for another", async () => {
  jest.useFakeTimers({ now: MONDAY })
  await open()
  const ask = tableTalk()
  await ask("周六中午十二点半组个饭局")
  fireEvent.changeText(screen.getByLabelText(/收到邀请的人会看到/), "给老王过生日")
  await press("秦朗")
  await send()
  await ask("改周日")
  // Both the written line and the missing guest come through a change of day.
  expect([occasion(), ticked()]).toEqual(["上一桌改了，以这次为准 · 给老王过生日", ["周屿", "许念安"]])
  await ask("跟大家说一声在五道口")
  expect(occasion()).toBe("上一桌改了，以这次为准 · 给老王过生日，五道口")
  // Saying what the line should be replaces the written text, where the message before it only
  // added a place.
  await ask("由头写成老王生日火锅")
  expect(occasion()).toBe("上一桌改了，以这次为准 · 老王生日火锅")
  await ask("再组个饭局")
  expect(occasion()).toBe("")
})

test("a table that was changed by hand is the same after a reload", async () => {
  jest.useFakeTimers({ now: MONDAY })
  await open()
  const load = async (time: number) => {
    // The same id on each load, with no memory above, stands for reopening the same card. The new
    // key forces a fresh mount, so what is kept must come from storage under that id.
    const memory = createCardMemory(String(MONDAY))
    const card = <GroupMeetupCardImpl query="周末组个饭局" aiContent={REPLY} />
    await act(async () =>
      show(
        <CardMemoryContext key={time} value={memory}>
          {card}
        </CardMemoryContext>,
      ),
    )
    await pass(100)
  }
  await load(1)
  await press("秦朗")
  await load(2)
  expect(ticked()).toEqual(["周屿", "许念安"])
  await press("换一批")
  const drawn = ticked()
  await load(3)
  expect(ticked()).toEqual(drawn)
})

test("others who were drawn stay at the table until the talk is about people", async () => {
  jest.useFakeTimers({ now: MONDAY })
  await open()
  const ask = tableTalk()
  await ask("周末组个饭局")
  await press("换一批")
  const drawn = ticked()
  // One more than the three in the reply, so keeping them can't be mistaken for reading the reply
  // again.
  expect(drawn).toHaveLength(4)
  await ask("改周日")
  expect(ticked()).toEqual(drawn)
  // The reply names nobody, so the remaining guests must come from the drawn table, less the one
  // refused.
  await ask(`别叫${drawn[0]}`, "好，不叫了")
  expect(ticked()).toEqual(drawn.slice(1))
})

test("a table is taken back also where the service's list comes late, and lacks who wasn't reached", async () => {
  jest.useFakeTimers({ now: MONDAY })
  await open()
  // With the list unreachable, the card has no invitation ids to retract by.
  fakeService.answer({ "GET /api/inbox": lostConnection, "DELETE /api/meetup/*": {} })
  await tableTalk()("周六中午十二点半组个饭局")
  await press("发起拼桌")
  await press(/^撤回/)
  await pass(10_000)
  // The first attempt must leave the card as sent rather than pretend that it was undone.
  expect(screen.getByText(/已送达/)).toBeTruthy()
  // Two of the three guests are listed, so two retractions are expected and the third guest must
  // not block them.
  fakeService.answer({
    "GET /api/inbox": { outgoing: ["周屿", "秦朗"].map((name) => listed(name, Date.now())) },
  })
  await press(/^撤回/)
  expect(
    fakeService
      .requests("DELETE /api/meetup/*")
      .map(({ path }) => decodeURIComponent(path))
      .sort(),
  ).toEqual(["/api/meetup/of 周屿/retract", "/api/meetup/of 秦朗/retract"])
  expect(screen.getByText("发起拼桌")).toBeTruthy()
})

test("a table is taken back whole where an earlier list has named all who were reached", async () => {
  jest.useFakeTimers({ now: MONDAY })
  await open()
  const outgoing = ["周屿", "秦朗"].map((name) => listed(name, MONDAY))
  await tableTalk()("周六中午十二点半组个饭局")
  fakeService.answer({ "GET /api/inbox": { outgoing }, "DELETE /api/meetup/*": {} })
  await press("发起拼桌")
  // Gives the list time to arrive before an empty one takes its place; the ids it held must still
  // serve for both retractions.
  await pass(1_000)
  fakeService.answer({ "GET /api/inbox": { outgoing: [] } })
  await press(/^撤回/)
  expect(fakeService.requests("DELETE /api/meetup/*")).toHaveLength(2)
  expect(screen.queryByText(/撤回失败/)).toBeNull()
  expect(screen.getByText("发起拼桌")).toBeTruthy()
})
