/*
 * Runs an idea through the four tones, a blank text and a number that has no tone, comparing exact
 * wording.
 */
import { reshapeIdea } from "./reshapeIdea"

test.each([
  [0, "先做小的。", "先做小的。"],
  [1, " 先做小的 ", "最近在琢磨一件事，想请教下 ——\n先做小的\n若有空,任何方向的反馈都欢迎。"],
  [2, "先做小的", "一个判断丢出来：先做小的\n不想要客气,就想听反对意见。"],
  [3, "先做小的？！", "先做小的？"],
  [3, "？！", "？"],
  [1, " \n ", ""],
  [9, " 先做小的", "先做小的"],
])("in tone %i, %j", (tone, text, reshaped) => {
  expect(reshapeIdea(text, tone)).toBe(reshaped)
})
