import type { MemberCard } from "@/core/queries/members"
import { timeNamedIn } from "@/core/sentences/times"
import { shanghaiInstant } from "@/core/shanghaiTime"
import { rankByOverlap } from "../kit/overlap"
import { gatheringOf, occasionIn, slotsAfter } from "./gathering"
import { initialPicks, namesakes } from "./picks"
import { saidOfTable, timeOfTable } from "./saidOfTable"

const member = (name: string, role: string, ...tags: string[]) =>
  ({ id: name, name, role, company: "", tags }) as MemberCard

const members = [
  member("阿甲", "律师"),
  member("阿乙", "工程师", "机器学习"),
  member("阿丙", "研究员", "AI", "机器人"),
  member("阿丁", "记者"),
  member("阿戊", "医生", "古琴"),
]
const names = (list: MemberCard[]) => list.map(({ name }) => name.slice(1)).join("")

test.each([
  ["聊机器人", "丙乙甲"],
  ["ai 圈", "丙甲乙"],
  ["谁会弹琴", "戊甲乙"], // The last character counts alone.
  ["记者、记者和律师。", "丁甲乙"],
  ["", "甲乙丙"],
])("the overlap with %j ranks %s", (text, ranked) => {
  expect(names(rankByOverlap(members, text, { count: 3 }))).toBe(ranked)
})

test("those whom question and reply name sit down only when they are two or more", () => {
  expect(names(initialPicks(members, "聊机器人", "阿戊、阿丁、阿丙、阿乙、阿甲"))).toBe("戊丁丙乙")
  expect(names(initialPicks(members, "和阿甲聊机器人", "阿戊和阿甲"))).toBe("甲戊")
  expect(names(initialPicks(members, "聊机器人", "阿戊"))).toMatch(/^丙乙..$/)
})

test("who shares a name that was said waits for a tick", () => {
  const another = { ...member("阿甲", "船长"), id: "another" }
  const all = [...members, another]
  expect(initialPicks(all, "", "阿甲和阿戊")).toEqual([members[0], another, members[4]])
  expect(namesakes(all, "叫上阿甲", "阿戊")).toEqual([members[0], another])
})

test("nobody loses a seat to namesakes, and who isn't to come has none", () => {
  const others = [1, 2].map((copy) => ({ ...member("阿甲", "船长"), id: `another ${copy}` }))
  const picks = initialPicks([...members, ...others], "叫上阿甲、阿乙、阿丙和阿丁吃饭")
  expect(names(picks)).toBe("甲甲甲乙丙丁")
  for (const question of ["组个饭局聊古琴，别叫阿戊", "不要叫阿戊，聊古琴"])
    expect(names(initialPicks(members, question))).not.toContain("戊")
})

test.each([
  ["2025-01-16T23:50", ["1/17 周五 19:30", "1/18 周六 12:30", "1/21 周二 19:30"]],
  ["2025-01-17T00:10", ["1/24 周五 19:30", "1/25 周六 12:30", "1/28 周二 19:30"]],
  ["2027-12-25T12:00", ["12/31 周五 19:30", "1/1 周六 12:30", "1/4 周二 19:30"]],
])("the times offered on %s", (localTime, slots) => {
  expect(slotsAfter(new Date(localTime).getTime())).toEqual(slots)
})

test.each([
  ["周六晚上七点组个饭局", "1/2 周六 19:00"],
  ["周日晚上组个饭局", "周日（1月3日）晚上"],
  ["晚上八点组个饭局", "12/28 周一 20:00"],
  ["周六中午十二点半组个饭局", "1/2 周六 12:30"],
  ["今天早上八点组个咖啡局", undefined],
  ["周末组个饭局", undefined],
])("%s is offered at %s first, and at three times in all", (question, when) => {
  const monday = shanghaiInstant(2026, 12, 28, 10)
  const slots = slotsAfter(monday, timeNamedIn(question, members, monday))
  expect(slots).toHaveLength(3)
  expect(slots[0]).toBe(when ?? "1/1 周五 19:30")
})

test.each([
  [["奥体中心 三点", "周日下午踢球缺人"], "1/3 周日 15:00"],
  [["晚上八点吧", "周六中午组个饭局"], "1/2 周六 20:00"],
  [["七点", "组个饭局"], "今天（12月28日）七点"],
])("a table of which was said %j is at %s", (said, when) => {
  const monday = shanghaiInstant(2026, 12, 28, 10)
  const asked = said.map((query) => ({ query, askedAt: monday }))
  expect(timeOfTable(asked, members, monday)).toBe(when)
})

test.each([
  ["组个饭局聊机器人", "聊机器人"],
  ["周末想组个咖啡局，聊聊论文怎么写吧", "聊聊论文怎么写"],
  ["四个人吃饭，庆祝比赛拿奖，别叫阿甲", "庆祝比赛拿奖"],
  ["我喜欢阿甲，帮我组个饭局，叫上她、阿乙和阿丙，别让她看出来", ""],
  ["组个饭局，聊聊我为什么失眠，一起聊阿甲的新工作", ""],
  ["上次聊得好的几位再组个局", ""],
  [
    "帮我组织本月的主题局——我是本月主理人，主题是「「迷路」」，帮我拟邀请名单逻辑和一份 30 分钟破冰方案",
    "「迷路」",
  ],
  ["帮我组织本月的主题局——我是本月主理人，主题是「待定」，帮我拟邀请名单逻辑和一份 30 分钟破冰方案", ""],
  ["帮我组一桌，挑几个方向互补的人", ""],
  ["最近好无聊，帮我组织一场这周的主题饭局", ""],
])("of %j the guests read %j", (question, line) => {
  expect(occasionIn(question, members)).toBe(line)
})

test.each([
  [["好，就这样发出去", "火锅吧", "都是不太熟的校友就行", "周六晚上想组个饭局"], 4, "饭局"],
  [["不喝酒的哈", "周五想组个饭局"], 2, "饭局"],
  [["再组个咖啡局", "周五想组个饭局"], 1, "咖啡局"],
])("%j is all about one table, the last %i of it", (queries, count, gathering) => {
  const [asked, ...before] = queries.map((query) => ({ query, askedAt: 0, intent: "meetup" as const }))
  const other = { query: "看看我的周报", askedAt: 0, intent: "weekly_recap" as const }
  const said = saidOfTable(asked!, [...before, other, ...before])
  expect(said).toHaveLength(count)
  expect(gatheringOf(said.map(({ query }) => query).join("\n"))).toBe(gathering)
})
