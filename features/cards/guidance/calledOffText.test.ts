/*
 * Checks the Chinese message that calls off an invitation against what the member said; where
 * there are two messages, the later one comes first.
 */
import "@/core/plan/learnt"
import { calledOffText } from "./calledOffText"

test.each([
  [["帮我客气地回掉"], "晚晴你好，之前约的周五晚上火锅先取消了，抱歉。"],
  [["不用借了，帮我跟她说一声谢谢"], "晚晴你好，之前约的周五晚上火锅先取消了，谢谢。"],
  [["帮我跟她说我发烧了"], "晚晴你好，之前约的周五晚上火锅先取消了，抱歉，我发烧了。"],
  [["就照我说的写", "那就发一句：投影仪修好了，不用借啦，谢谢"], "晚晴你好，投影仪修好了，不用借啦，谢谢。"],
  [
    ["太生硬了，说清楚是周五的火锅，不好意思", "跟他们说一声不吃了"],
    "晚晴你好，之前约的周五晚上火锅先取消了，抱歉。",
  ],
])("below %j they read %s", (said, message) => {
  expect(calledOffText("晚晴", said, { language: "zh", what: "周五晚上火锅" })).toBe(message)
})
