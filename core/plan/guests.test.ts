/*
 * Checks who sits at a table of three after a message, and whom 他 stands for. Each message in the
 * table goes through withGuestNames, which puts names in place of "最后一个" and the like, and then
 * through guestsAfter.
 */
import "./learnt"
import { guestsAfter, withGuestNames } from "./guests"

const members = ["林舟", "许念安", "叶知秋", "周屿", "阮青", "方既明"].map((name, id) => ({
  id: `${id}`,
  name,
}))
/**
 * One guest to a row; 周屿, 阮青 and 方既明 are members who aren't seated yet.
 */
const seated = members.slice(0, 3).map((one) => [one])

test.each([
  ["林舟去掉", "许念安 叶知秋"],
  ["林舟太忙了别叫了，换阮青吧", "许念安 叶知秋 阮青"],
  ["把许念安换成周屿", "林舟 叶知秋 周屿"],
  ["阮青一定要叫", "林舟 许念安 叶知秋 阮青"],
  ["阮青呢？怎么没看到", "林舟 许念安 叶知秋 阮青"],
  ["许念安呢？", "林舟 许念安 叶知秋"],
  ["林舟谁加的？我没叫他", "许念安 叶知秋"],
  ["叶知秋和许念安吵架了，别叫叶知秋", "林舟 许念安"],
  ["许念安是我太太的同事，不合适，去掉", "林舟 叶知秋"],
  ["周屿怎么样？", "林舟 许念安 叶知秋"],
  ["许念安也不用", "林舟 叶知秋"],
  ["许念安出差了，来不了", "林舟 叶知秋"],
  ["叶知秋我上周刚见过，这次不叫", "林舟 许念安"],
  ["周屿说他想来", "林舟 许念安 叶知秋 周屿"],
  ["许念安认识周屿吗", "林舟 许念安 叶知秋"],
  ["我昨天刚见过周屿，改周日吧", "林舟 许念安 叶知秋"],
  ["最后一个换成周屿", "林舟 许念安 周屿"],
  ["我跟许念安闹翻了，换成周屿", "林舟 叶知秋 周屿"],
  ["用周屿换许念安", "林舟 叶知秋 周屿"],
  ["周屿说他也想参加，带上他", "林舟 许念安 叶知秋 周屿"],
  ["就叶知秋和周屿吧", "叶知秋 周屿"],
  ["林舟 周屿叫回来，其他人都不要", "林舟 周屿"],
  ["我室友说周屿也想看，把他也叫上吧", "林舟 许念安 叶知秋 周屿"],
  ["许念安是寿星，不能请她！换成阮青", "林舟 叶知秋 阮青"],
])("after %j, at the table sit %s", (text, names) => {
  const guests = guestsAfter(seated, withGuestNames(text, seated), members)
  // The order counts as well: whoever is new comes last.
  expect(guests.map(([one]) => one?.name).join(" ")).toBe(names)
})

test("whom the talk has just been about is meant by 他", () => {
  const [, , , zhou] = members
  expect(withGuestNames("那叫上他", seated, zhou)).toBe("那叫上周屿")
})
