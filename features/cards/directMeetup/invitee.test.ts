import type { MemberCard } from "@/core/queries/members"
import { directMeetupTargetHint, findInvitee } from "./invitee"

test.each([
  ["约苏晚晴喝咖啡", "苏晚晴"],
  ["想约 王芳周五吃饭", "王芳"],
  ["约周屿聊一聊", "周屿"],
  ["约周屿吃午餐", "周屿"],
  ["约林见深周末去看展", "林见深"],
  ["约阿依古丽·买买提", "阿依古丽·买买提"],
  ["约王Tom，或者约李雷", "李雷"],
  ["约王Tom", ""],
  ["约明天的咖啡", ""],
  ["约一位做机器人的同学见面", ""],
])("the name after 约 in %s", (text, hint) => {
  expect(directMeetupTargetHint(text)).toBe(hint)
})

const names = ["王芳", "王芳去非", "王芳菲", "苏晚晴", "李雷", "李雷", "Mia Chen", ""]
const members = names.map((name, index) => ({ id: String(index), name }) as MemberCard)

test.each([
  ["约苏晚晴喝咖啡", "王芳和苏晚晴都合适", "苏晚晴", true],
  ["约王芳菲一起吃饭", "", "王芳菲", true],
  ["约王芳喝咖啡，聊聊苏晚晴的项目", "", "王芳", true],
  ["约 Mia Chen 吃饭", "", "Mia Chen", true],
  ["约苏晚晴吃午餐", "", "苏晚晴", true],
  ["约苏晚晴周末爬山", "", "苏晚晴", true],
  ["约王芳去喝咖啡", "", "王芳", true],
  ["约王芳去非喝咖啡", "", "王芳去非", true],
  ["约王芳的朋友吃饭", "", "王芳", false],
  ["约王芳这个人怎么样", "", "王芳", false],
  ["约王芳来不及了", "", "王芳", false],
  ["约王芳喝咖啡合适吗", "", "王芳", false],
  ["约王芳吃饭被拒了，苏晚晴呢", "", "王芳", false],
  ["约王芳喝咖啡去哪家好", "", "王芳", false],
  ["约王芳吃饭，她会来么", "", "王芳", false],
  ["约王芳吃饭她同意了", "", "王芳", false],
  ["约王芳喝咖啡，了解一下她的项目", "", "王芳", true],
  ["帮我约一个人喝咖啡", "王芳菲不错", "王芳菲", false],
  ["王芳给我发了邀请", "苏晚晴也发过", "王芳", false],
  ["约李雷喝咖啡", "", "李雷", false],
  ["约王芳芳喝咖啡", "", "王芳", false],
  ["约王芳，还是约苏晚晴", "", "苏晚晴", false],
  ["先别约王芳，也别发邀请", "", "王芳", false],
])("%s (reply: %s) is about %s; beyond doubt: %s", (query, aiContent, name, isCertain) => {
  expect(findInvitee(members, { query, aiContent })).toMatchObject({ member: { name }, isCertain })
})

test("a member whom lookup and directory both hold is no namesake, and no name means no card", () => {
  expect(findInvitee([...members, ...members], { query: "约王芳" })?.isCertain).toBe(true)
  expect(findInvitee(members, { query: "约赵六", aiContent: "没找到" })).toBeNull()
})
