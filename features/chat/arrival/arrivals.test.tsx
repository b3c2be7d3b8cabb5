/*
 * Drives the whole chat screen against a fake service to check what members bring along from
 * outside. Route parameters are set on a chat that is already mounted, then the tests look at
 * receipts, at the addresses their actions lead to and at the bodies sent to the chat endpoint.
 * The last test covers an unsent question that outlives a visit.
 */
import { act, fireEvent, screen } from "@testing-library/react-native"
import { Linking } from "react-native"
import { fakeService, silence } from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { Visits } from "@/testing/Visits"
import { setRouteParams, useRouteParams } from "@/ui/navigation"
import { ChatScreen } from "../ChatScreen"

const ITEM = `brinn:community:${"a".repeat(24)}`
const COMPOSER = /想找懂跨境电商/

const Chat = () => <ChatScreen {...useRouteParams("seed", "autoSend", "requestId")} />

/**
 * The chat is rendered first and gets its parameters only afterwards, so arrivals have to be
 * noticed on a later render, not just at mount.
 */
async function arriveWith(params: Record<string, string>) {
  const app = await renderScreen(<Chat />, {
    answers: { "POST /api/chat": () => new Response('0:"好的"\n'), "GET /api/*": silence },
  })
  await pass(0)
  act(() => setRouteParams(params))
  await pass(100)
  return app
}

async function ask(text: string) {
  fireEvent.changeText(screen.getByPlaceholderText(COMPOSER), text)
  fireEvent.press(screen.getByLabelText("发送"))
  await pass(100)
}

test("a relay is asked unseen in place of its seed, and travels with every question until a new chat", async () => {
  // The spy answers in place of the platform, so pressing the way back opens nothing and the
  // address can be checked.
  const openURL = jest.spyOn(Linking, "openURL").mockResolvedValue(true)
  await arriveWith({
    relaySource: "brinn",
    relayItem: ITEM,
    relayGoal: "contact_community",
    relayLabel: "徒步社",
    relayPath: "/clubs.html",
    seed: "别问这个",
    autoSend: "1",
  })
  await ask("还有呢")
  fireEvent.press(screen.getByLabelText("返回 Brinn 坞"))
  expect(openURL).toHaveBeenCalledWith("https://brinn.example/clubs.html")

  fireEvent.press(screen.getByLabelText(/新对话/))
  await ask("换个话题")
  expect(screen.queryByText("徒步社")).toBeNull()
  const relay = { source: "brinn", itemId: ITEM, goal: "contact_community", label: "徒步社" }
  const sent = fakeService.bodies("/api/chat")
  // Three requests are expected. The first goes out by itself, carrying the relay but no message
  // text, so the seed was not asked. The second carries the relay beside the typed question, and
  // the third, after a new chat, has no relay left.
  expect(sent.map(({ contextRelay, messages }) => [contextRelay, messages.at(-1)?.content])).toEqual([
    [relay, undefined],
    [relay, "还有呢"],
    [undefined, "换个话题"],
  ])
})

// The second case has an empty id: the receipt still appears, but its action leads to the course
// list instead of a course page.
test.each([
  ["c-7", '/course-detail?data={"id":"c-7","name":"博弈论"}&from=courses&relayFrom=vexo'],
  ["", "/courses?from=vexo"],
])("a course task with the id '%s' leads back to %s", async (courseId, address) => {
  const app = await arriveWith({
    courseTask: "alumni",
    courseId,
    courseName: "博弈论",
    courseRelayFrom: "vexo",
  })
  expect(screen.getByText("找修过这门课的人 · 《博弈论》")).toBeTruthy()
  fireEvent.press(screen.getByLabelText("返回课程详情"))
  expect(app.address()).toContain(address)
})

// Nothing is sent here; the text must come back in the field from what was kept when the chat was
// left.
test("half a question waits for the next visit", async () => {
  await renderScreen(<Visits to={Chat} />, { answers: { "GET /api/*": silence } })
  await pass(100)
  fireEvent.changeText(screen.getByPlaceholderText(COMPOSER), "想找人一起")
  fireEvent.press(screen.getByText("再来"))
  await pass(100)
  expect(screen.getByPlaceholderText(COMPOSER).props.value).toBe("想找人一起")
})
