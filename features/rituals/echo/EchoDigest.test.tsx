/*
 * Renders EchoDigest against a faked reply to GET /api/echo, then checks the rows on screen and
 * the last status reported. Each case pairs a reply, built by overriding parts of SILENT or ALL,
 * with the texts expected in order.
 */
import { screen } from "@testing-library/react-native"
import { pass, renderScreen } from "@/testing/renderScreen"
import { EchoDigest } from "./EchoDigest"

const SILENT = { hasAny: true, touches: { items: [] }, visitors: {}, echoes: {} }
const SEEN = { name: "周屿", kindLabel: "戳了你" }
const UNSEEN = { name: "苏晚晴", kindLabel: "向你请教", anchor: "帆船", unseen: true }
/**
 * All four kinds of signal are unseen here, yet the first case expects three lines: the resonance
 * line comes last and is cut.
 */
const ALL = {
  ...SILENT,
  touches: { unseen: 3, items: [SEEN, UNSEEN] },
  watches: { unseen: 1, items: [{ snippet: "求借雨伞", delta: 2, route: "/channel" }] },
  visitors: { unseen: 4 },
  echoes: { unseen: 5, post: { snippet: "睡不着" } },
}

test.each([
  [ALL, ["苏晚晴 向你请教（因为你的「帆船」） 等 3 人", "⚓ 求借雨伞多了 2 条回应", "4 人看过你的画像"]],
  [
    { ...SILENT, touches: { unseen: 1, items: [SEEN] }, echoes: ALL.echoes },
    ["周屿 戳了你", "你的潮下帖多了 5 共鸣「睡不着…」"],
  ],
  [{ ...SILENT, touches: { unseen: 2, items: [] }, echoes: { unseen: 1 } }, ["你的潮下帖多了 1 共鸣"]],
  [{ ...ALL, hasAny: false }, []],
  [{ ...ALL, visitors: undefined }, []],
])("sums up echo %# in its lines", async (echo, lines) => {
  const onStatusChange = jest.fn()
  await renderScreen(<EchoDigest onStatusChange={onStatusChange} onProbeWatchPress={() => {}} />, {
    answers: { "GET /api/echo": echo },
  })
  await pass(50)
  // The first button on the card is not a digest line, so it is dropped before the rows are
  // counted.
  const shown = screen.queryAllByRole("button").slice(1)
  expect(shown).toHaveLength(lines.length)
  for (const [index, line] of lines.entries()) expect(shown[index]).toHaveTextContent(line)
  expect(onStatusChange).toHaveBeenLastCalledWith(lines.length ? "visible" : "empty")
})
