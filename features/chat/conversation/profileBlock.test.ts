/*
 * Checks how a reply is split into the words shown and the change to save: whole replies with a
 * block first, then one reply cut at growing lengths, then finished replies whose block is broken
 * or merely spoken of.
 */
import { readProfileBlock, wordsOf, wordsSoFar } from "./profileBlock"

test.each<[string, object | undefined]>([
  ['{"role":"PM","company":"","tags":[]}', { role: "PM" }],
  ['{"tags":["AI","早起"],\n"kind":"scout"}', { tags: ["AI", "早起"], kind: "scout" }],
  ['{"kind":"wizard"}', {}],
  ['{"role":"PM","kind":"null"}', { role: "PM" }],
  ['{"kind":"null"}', undefined],
  ['{"role":7,"tags":["AI",null]}', undefined],
  ["{}", undefined],
  ['["PM"]', undefined],
  ["null", undefined],
  ["{role: PM}", undefined],
])("%s", (block, change) => {
  // Two blocks stand here: the first gives the change, while both must vanish from the words.
  const reply = ` 记下了。\n<save_profile>${block}</save_profile>\n还有吗？<save_profile>{}</save_profile>`
  expect(readProfileBlock(reply)).toEqual(change && { shownText: "记下了。\n\n还有吗？", change })
})

test("a growing reply shows nothing of a block, wherever it stands", () => {
  const reply = '记下了 <3<save_profile>{"role":"a<b"}</save_profile>还有吗？'
  // The index ends one short of the length, so no prefix holds the final "？".
  const shown = new Set([...reply].map((_, end) => wordsSoFar(reply.slice(0, end))))
  expect([...shown].filter((words) => !"记下了 <3".startsWith(words))).toEqual([
    "记下了 <3还",
    "记下了 <3还有",
    "记下了 <3还有吗",
  ])
})

test.each([
  ['好。<save_profile>{"role":"PM', "好。"],
  ["我用 <save_profile> 来记。", "我用 <save_profile> 来记。"],
  [">_<", ">_<"],
  [" \n", ""],
])("the words of the whole reply %j", (reply, words) => expect(wordsOf(reply)).toBe(words))
