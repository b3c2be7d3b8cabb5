/*
 * Runs messages through `readMessage` and `calledOff` together, against two invitations already
 * sent, and checks whose are called off, including texts that must call off none.
 */
import "./learnt"
import { calledOff } from "./calledOff"
import { readMessage } from "./readMessage"

/**
 * The last two have no invitation, so a message can name them as replacements.
 */
const members = ["周屿", "尹墨", "苏晚晴", "程牧远"].map((name) => ({ id: name, name }))
const sent = [
  { toName: "周屿", message: "周屿你好，周五（1月1日）晚上方便吃饭吗？" },
  { toName: "尹墨", message: "尹墨你好，周六（1月2日）下午喝咖啡，聊聊咨询，方便吗？" },
]
/**
 * Names come in the order of `sent`, whatever their order in the text; an empty string means none.
 */
const offIn = (text: string) =>
  calledOff(readMessage(text, 0, members), sent)
    .map(({ toName }) => toName)
    .join(" ")

test.each([
  ["尹墨那边先别约了，我再想想", "尹墨"],
  ["尹墨的不要了，周屿的留着", "尹墨"],
  ["咖啡那个取消", "尹墨"],
  ["不跟周屿吃了", "周屿"],
  ["不吃了不吃了，太冷了", "周屿 尹墨"],
  ["周屿说饭局能办了，不用麻烦他了", "周屿"],
  ["两个都撤回", "周屿 尹墨"],
  ["周屿和尹墨都来不了", "周屿 尹墨"],
  ["他们都来不了", "周屿 尹墨"],
  ["猫有人管了，跟尹墨说声不用了，谢谢他", "尹墨"],
  ["I can't go anymore", "周屿 尹墨"],
])("%s is for %s", (text, names) => {
  expect(offIn(text)).toBe(names)
})

test("what isn't about the invitations calls none of them off", () => {
  const others = [
    ...["不见不散", "周五的组会取消了，我可以早点到", "我的实习黄了", "我把会推了"],
    ...["算了原来那份就这样吧", "后悔没早点约他", "I forget names easily"],
    ...["羊肉不提了，一个字都别提", "谁说不约了！饭照吃，就是别写羊肉"],
    // They go on to something else, which is answered.
    ...[
      "地址不用发了，那句删掉",
      "周五不行了，周日吧",
      "算了，换苏晚晴吧",
      "取消周屿的，约程牧远周六喝咖啡",
      "算了，帮我找个懂法律的",
    ],
  ]
  // Comparing the filtered list shows, on failure, which texts called something off.
  expect(others.filter((text) => offIn(text) !== "")).toEqual([])
})
