/*
 * Checks which side sideSpokenOf reads from sample questions, including some that name both sides
 * and some too bare to tell.
 */
import { sideSpokenOf } from "./sideSpokenOf"

test.each([
  [
    "mentee",
    [
      "想找一位跨届的前辈",
      "有没有学长愿意带带我",
      "请师兄师姐指导一下",
      "谁能当 mentor",
      "我想给自己找个 mentor",
      "我是新生，想找学长带带",
      "有没有前辈给新生讲讲",
      "I'm looking for a mentor",
      "I want to be a mentee",
    ],
  ],
  [
    "mentor",
    [
      "我能给跨届的同学讲讲求职",
      "我想当 mentor",
      "我是学长，想带学弟",
      "想找学弟学妹做跨届交流",
      "有没有学弟学妹需要指导",
      "找 mentee",
      "Looking for mentees",
      "I want to be a mentor",
    ],
  ],
  [undefined, ["", "渡", "跨届", "mentor"]],
])("the side of the ferry: %s", (side, questions) => {
  // Each result is paired with its question, so a failing diff shows which sentence was misread.
  expect(questions.map((question) => [question, sideSpokenOf(question)])).toEqual(
    questions.map((question) => [question, side]),
  )
})
