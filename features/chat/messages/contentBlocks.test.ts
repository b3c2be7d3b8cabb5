/*
 * Checks how a reply's lines become text and event blocks, in order, or null when no event is
 * announced. Each row gives a name, the lines of the reply and the expected blocks; the helpers
 * build those blocks in the parser's own shape.
 */
import { parseContentBlocks } from "./contentBlocks"

const text = (content: string) => ({ type: "text", content })
const event = (num: string, title: string, ...bullets: string[]) => ({ type: "event", num, title, bullets })

// The number stays a string, so "01" keeps its zero, and words after a header's closing marks are
// dropped. A bullet loses one hyphen, which turns "--warm" into "-warm", and needs something after
// it: a lone "-" ends the event, so "- cold" below it is text too.
test.each<[string, string[], unknown]>([
  ["an empty reply", [""], null],
  ["a reply without events", ["**Tea** by the lake", '1. "Tea"'], null],
  ["curly quotation marks", ["**1. “Tea”**", "- 时间：周五"], null],
  [
    "texts around events",
    [
      "",
      "Two this week:",
      "",
      '**01."Tea by the lake"** tonight',
      "- 时间：周五",
      "",
      "- 地点：湖边",
      '  **2. "Demo"**  ',
      "",
      "  Which one?",
      "",
      "Tell me. ",
    ],
    [
      text("Two this week:"),
      event("01", "Tea by the lake", "时间：周五", "地点：湖边"),
      event("2", "Demo"),
      text("Which one?\n\nTell me."),
    ],
  ],
  ["a header amid a sentence", ['How about **1. "Tea"** then? '], [text('How about **1. "Tea"** then?')]],
  [
    "a lone hyphen, which ends the event",
    ['**1. "Tea"**', "--warm", "-", "- cold"],
    [event("1", "Tea", "-warm"), text("-\n- cold")],
  ],
  ["Windows line ends", ['**1. "Tea"**\r', "- warm\r", "Bye\r"], [event("1", "Tea", "warm"), text("Bye")]],
])("%s", (_name, lines, blocks) => {
  expect(parseContentBlocks(lines.join("\n"))).toEqual(blocks)
})
