import { meantToCallOff } from "./calledOff"

const sent = [
  { toName: "周屿", message: "周屿你好，周五（1月1日）晚上方便吃饭吗？" },
  { toName: "尹墨", message: "尹墨你好，周六（1月2日）下午喝咖啡，聊聊咨询，方便吗？" },
]

test.each([
  ["尹墨那边先别约了，我再想想", "尹墨"],
  ["尹墨的不要了，周屿的留着", "尹墨"],
  ["咖啡那个取消", "尹墨"],
  ["不跟周屿吃了", "周屿"],
  ["cancel the one to Yin Mo", "尹墨"],
  ["两个都撤回", "周屿 尹墨"],
  ["I can't go anymore", "周屿 尹墨"],
])("%s is for %s", (text, names) => {
  const reply = text.includes("Yin Mo") ? "All right, not **尹墨** then." : ""
  expect(
    meantToCallOff(sent, text, reply)
      .map(({ toName }) => toName)
      .join(" "),
  ).toBe(names)
})
