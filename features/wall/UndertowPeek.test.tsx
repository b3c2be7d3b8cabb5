/*
 * Checks the peek at the wall on the chat's home: which posts it picks, which layout it uses at a
 * given width, where its buttons lead and what it reports to its host. The helpers render it with
 * a chosen answer and wait until the read has settled, so the tests can look at the screen
 * straight away.
 */
import { fireEvent, screen, waitFor } from "@testing-library/react-native"
import { type Answer, status } from "@/testing/fakeService"
import { renderScreen } from "@/testing/renderScreen"
import type { TodayWakeStatus } from "@/ui/useWakeCard"
import { UndertowPeek } from "./UndertowPeek"

/**
 * `reactionCount` is unknown so that a test can send a count of the wrong type.
 */
const post = (id: string, reactionCount: unknown, more = {}) => ({
  id,
  body: `帖${id}`,
  topic: "offer",
  reactionCount,
  ...more,
})

/**
 * The test renderer computes no layout, so the width has to be sent as an event.
 */
const setWidth = (width: number) =>
  fireEvent(screen.getByTestId("undertow-peek"), "layout", { nativeEvent: { layout: { width } } })

async function open(answer: Answer) {
  const statuses: TodayWakeStatus[] = []
  const app = await renderScreen(<UndertowPeek onStatusChange={(now) => statuses.push(now)} />, {
    answers: { "GET /api/undertow/posts*": answer },
  })
  // The first status is "loading" and the second the outcome. Waiting for both keeps the checks
  // from running while the read is open.
  await waitFor(() => expect(statuses).toHaveLength(2))
  return { app, statuses }
}

/**
 * The full-width colon in their names sets the specimens apart from the other buttons, such as the
 * one leading to the wall.
 */
const specimens = () => screen.getAllByRole("button", { name: /：/ })

test("shows the three posts with the most me-toos in either layout, and opens one", async () => {
  // "b" and "d" tie at 5 and keep the order of the answer, "c" follows with 2, and "a" falls out
  // as the fourth.
  const { app, statuses } = await open({ items: [post("a", 0), post("b", 5), post("c", 2), post("d", 5)] })
  const expected = [/A.*帖b5 人接住查看这句/, /B.*帖d5 人接住/, /C.*帖c2 人接住/]
  const expectSpecimens = () => {
    expect(specimens()).toHaveLength(3)
    for (const [index, words] of expected.entries()) expect(specimens()[index]).toHaveTextContent(words)
  }
  expect(statuses).toEqual(["loading", "visible"])
  // 979 and 980 lie on either side of the board's least width, so a shifted limit or a changed
  // comparison shows up.
  setWidth(979)
  expect(screen.queryByTestId("peek-board")).toBeNull()
  expectSpecimens()

  setWidth(980)
  expect(screen.getByTestId("peek-board")).toHaveTextContent(/只记录真实回应/)
  expectSpecimens()
  fireEvent.press(screen.getByRole("button", { name: "查看：帖d" }))
  expect(app.address()).toBe("/undertow/d")
})

test("before the first me-too it prints no number, and asks for one", async () => {
  // The count "3" is text and isn't taken as a number, so this post is drawn like the one with 0.
  // The second post shows "示例" from its author label where the first shows its topic.
  const { app } = await open({ items: [post("a", "3"), post("b", 0, { authorLabel: "示例 · 同学" })] })
  expect(specimens()[0]).toHaveTextContent(/帖aoffer接住这句 →/)
  expect(specimens()[1]).toHaveTextContent(/帖b示例接住这句 →/)
  fireEvent.press(screen.getByRole("button", { name: "去潮下接住一句" }))
  expect(app.address()).toBe("/undertow")
})

test.each([
  ["error", status(403)],
  ["empty", { items: [] }],
])("tells its host of %s, and draws nothing", async (outcome, answer) => {
  const { statuses } = await open(answer)
  expect(statuses).toEqual(["loading", outcome])
  expect(screen.queryByText(/暗流标本/)).toBeNull()
})
