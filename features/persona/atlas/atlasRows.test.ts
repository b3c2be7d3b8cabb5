/*
 * Checks how cards get their state, how the wall is cut into rows and how a window's width becomes
 * columns. One set of cards serves the row tests.
 */
import { resultFromKey, TESTS } from "../personaTests"
import { atlasLayout } from "./atlasLayout"
import { atlasCards, atlasRows } from "./atlasRows"

/**
 * "dinner" has a result from both sources, "learn" from neither, and the key "gone" fits no result
 * of "love". "decide" is stored but not done, so it stays pending. "no-such-test" matches no test
 * and gets no card.
 */
const CARDS = atlasCards({
  doneIds: ["social", "dinner", "love", "learn", "no-such-test"],
  stored: new Map([
    ["dinner", resultFromKey("dinner", "局长")!],
    ["decide", resultFromKey("decide", "理性派")!],
  ]),
  remoteKeys: { social: "老将", dinner: "扫地僧", love: "gone" },
})

test("the device's result wins, the service's key stands in, and a finished test with neither is to be recovered", () => {
  const finished = CARDS.filter(({ state }) => state !== "pending")
  expect(finished.map(({ test, state, result }) => [test.id, result?.persona.title ?? state])).toEqual([
    ["social", "老将"],
    ["dinner", "局长"],
    ["learn", "recover"],
    ["love", "recover"],
  ])
})

test("the wall holds every test once", () => {
  const cells = atlasRows(CARDS, "all", 3).flatMap((row) => (row.kind === "profiles" ? row.cells : []))
  expect(cells.map(({ card }) => card.test.id).sort()).toEqual(TESTS.map(({ id }) => id).sort())
})

test("a filter drops the clusters that it empties, and never the captains", () => {
  // Captain rows are keyed by the index of their first cell, hence steps of three with three
  // columns.
  const captains = ["captain-heading", "captains:0", "captains:3", "captains:6"]
  const keysOf = (cards: typeof CARDS) => atlasRows(cards, "collected", 3).map(({ key }) => key)
  expect(keysOf(CARDS)).toEqual(["cluster:社交与关系", "profiles:社交与关系:0", ...captains])
  expect(keysOf(atlasCards({ doneIds: [], stored: new Map(), remoteKeys: {} }))).toEqual([
    "empty:collected",
    ...captains,
  ])
})

// At 620 the content is 620 - 32 = 588 wide, and (588 - 10) / 2 = 289. At 1200 it stops at 920,
// and (920 - 20) / 3 = 300. Width 0 counts as 390.
test.each([
  [0, 1, 358],
  [619, 1, 587],
  [620, 2, 289],
  [900, 3, 282],
  [1200, 3, 300],
])("a window %d wide has %d columns of %d", (width, columns, cardWidth) => {
  expect(atlasLayout(width)).toMatchObject({ columns, cardWidth })
})
