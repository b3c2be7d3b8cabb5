import { readProfileBlock } from "./profileBlock"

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
  const reply = ` 记下了。\n<save_profile>${block}</save_profile>\n还有吗？<save_profile>{}</save_profile>`
  expect(readProfileBlock(reply)).toEqual(change && { shownText: "记下了。\n\n还有吗？", change })
})
