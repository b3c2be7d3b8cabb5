import "@/core/plan/learnt"
import { fireEvent, screen } from "@testing-library/react-native"
import { pass, renderScreen } from "@/testing/renderScreen"
import { CardMemoryContext, createCardMemory } from "../cardMemory"
import { GroupMeetupCardImpl } from "./GroupMeetupCard"

const MEMBERS = { items: ["周屿", "秦朗", "许念安"].map((name) => ({ id: name, name })) }
const REPLY = "这一桌：周屿、秦朗、许念安"
const MONDAY = new Date(2026, 11, 28, 10).getTime()

test("what was pressed and written on a table's card holds on the next, until something else is said", async () => {
  jest.useFakeTimers({ now: MONDAY })
  const asked = ["周末组个局打桌游", "好的", "周日晚上七点吧", "写上新手也能玩"].map(
    (query, at) => ({ query, askedAt: MONDAY + at, intent: "meetup", reply: REPLY }) as const,
  )
  let above: ReturnType<typeof createCardMemory> | undefined
  const seen: string[][] = []
  for (const [at, { query, askedAt }] of asked.entries()) {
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
    const [, slot = ""] = screen.getByText(/人已选/).props.children.split(" · ")
    seen.push([slot, line().props.value])
  }
  expect(seen).toEqual([
    ["1/5 周二 19:30", "桌游，管饱"],
    ["1/5 周二 19:30", "桌游，管饱"],
    ["1/3 周日 19:00", "桌游，管饱"],
    ["1/3 周日 19:00", "打桌游，新手也能玩"],
  ])
})
