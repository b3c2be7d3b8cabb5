import { useQuery } from "@tanstack/react-query"
import { act, fireEvent, screen } from "@testing-library/react-native"
import * as v from "valibot"
import { serverQuery } from "@/core/queries/serverQuery"
import { type Answers, fakeService, heldAnswer, inTurn, silence, status } from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { Text } from "@/ui/Text"
import { useWakeCard, type WakeCardProps } from "@/ui/useWakeCard"
import { WakeSection } from "./WakeSection"

function Card({ name, onStatusChange }: WakeCardProps & { name: string }) {
  const schema = v.object({ words: v.string() })
  const read = useQuery(serverQuery({ key: [name], path: `/api/${name}`, schema, retry: false }))
  const words = read.data?.words
  // This hook must run before the throw below, as hooks have to be called in the same order on
  // each render.
  const isVisible = useWakeCard(read, { hasContent: Boolean(words), onStatusChange })
  if (words === "poison") throw new Error("A record that the card can't draw")
  return isVisible ? <Text>{words}</Text> : null
}

/**
 * The wildcard answer serves the paths that a test does not name. The client is returned so that a
 * test can refetch behind the section's back.
 */
async function open(answers: Answers) {
  const { queryClient } = await renderScreen(
    <WakeSection renderCard={(name, props) => <Card name={name} {...props} />} />,
    {
      answers: { ...answers, "GET /api/*": { words: "" } },
    },
  )
  await pass(100)
  return queryClient
}

/**
 * Signal is known by its subtitle, since its Chinese step and title are the same word and the
 * query throws on two matches. The other lanes have titles that differ from their steps.
 */
const SIGNS = {
  loading: "正在加载今天的回应与行动…",
  empty: "今天没有悬着的回合",
  error: "部分内容加载失败",
  route: "TODAY’S ROUTE · 今天只走一条线",
  answer: "先接住",
  advance: "再推进",
  signal: "用一次回答、站队或共鸣，让下一次匹配更准",
}
/**
 * Gives the names in the order of SIGNS, not of the screen, so expected lists must keep that
 * order: "error" comes before "route".
 */
const shown = () => Object.entries(SIGNS).flatMap(([name, text]) => (screen.queryByText(text) ? name : []))

// In the first case a card has failed, yet the notice waits while another is still loading and
// nothing is visible. In the fourth, one visible card is enough to end the loading message.
test.each<[string[], Answers]>([
  [["loading"], { "/api/echo": silence, "/api/berth": status(403) }],
  [["empty"], {}],
  [["error"], { "/api/berth": { nonsense: true } }],
  [["route", "signal"], { "/api/stance": { words: "卡" }, "/api/echo": silence }],
  [
    ["error", "route", "answer", "advance"],
    { "/api/echo": { words: "卡" }, "/api/berth": { words: "卡" }, "/api/stance": status(403) },
  ],
])("shows %j", async (expected, answers) => {
  await open(answers)
  expect(shown()).toEqual(expected)
})

test("a card that throws costs that card alone", async () => {
  jest.spyOn(console, "warn").mockImplementation(() => {})
  jest.spyOn(console, "error").mockImplementation(() => {})
  await open({ "/api/echo": { words: "poison" }, "/api/berth": { words: "船位" } })
  expect(shown()).toEqual(["error", "route", "advance"])
  jest.restoreAllMocks()
})

// The first row fails with nothing cached. The second succeeds with no words and then fails on a
// refetch, so the query holds both data and an error.
test.each([
  ["at first", [status(403)]],
  ["over older data", [{ words: "" }, status(403)]],
])("the retry reads what has failed %s, and judges afresh", async (_, before) => {
  // Held back so that the state between the press and the answer can be checked.
  const second = heldAnswer()
  const cache = await open({ "/api/berth": inTurn(...before, second) })
  if (before.length > 1) {
    act(() => void cache.refetchQueries({ queryKey: ["berth"] }))
    await pass(100)
  }
  fireEvent.press(screen.getByRole("button", { name: "重试 →" }))
  await pass(100)
  // The error notice must be gone while the retry runs, even where the query still has its older
  // data.
  expect(shown()).toEqual(["loading"])

  second.release({ words: "船位" })
  await pass(100)
  expect(shown()).toEqual(["route", "advance"])
  expect(screen.getByText("船位")).toBeVisible()
  // Echo had already answered, so the retry must not ask for it again.
  expect(fakeService.paths("/api/echo")).toHaveLength(1)
})
