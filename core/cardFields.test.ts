/*
 * Checks how the text of a tag field becomes a list of tags, and how a grade is split into year
 * and programme.
 */
import { joinGrade, parseTags, splitGrade, tagsOfField } from "./cardFields"

const numbered = (count: number) => Array.from({ length: count }, (_, index) => `t${index}`)

test.each([
  ["AI, 创业，早起、AI  长期主义", ["AI", "创业", "早起", "长期主义"]],
  [numbered(25).join(" "), numbered(20)],
  [`${"长".repeat(39)}🐺${"长".repeat(9)}`, ["长".repeat(39)]],
  [" ，", []],
])("the tags of %j", (text, tags) => expect(parseTags(text)).toEqual(tags))

test("a tag keeps its blank until the field is edited", () => {
  const stored = ["product design", "AI"]
  // The text equals the stored tags joined by blanks, so they aren't split anew.
  expect(tagsOfField("product design AI", stored)).toEqual(stored)
  expect(tagsOfField("product design AI 帆船", stored)).toEqual(["product", "design", "AI", "帆船"])
})

test.each([
  ["2019 · 硕士", "2019", "硕士"],
  ["2019 · MBA · 交换", "2019", "MBA · 交换"],
  ["1998", "1998", ""],
  ["MBA", "", "MBA"],
  ["2100 · MBA", "", "2100 · MBA"],
])("the grade %j parts and joins again", (grade, year, program) => {
  // "2100" is no class year, so that grade stays whole as programme.
  expect(splitGrade(grade)).toEqual({ year, program })
  expect(joinGrade(year, program)).toBe(grade)
})
