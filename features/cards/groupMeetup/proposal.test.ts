import type { MemberCard } from "@/core/queries/members"
import { BRIEFING_KIND_ACTIONS } from "../briefing/briefingContents"
import { rankByOverlap } from "../kit/overlap"
import { slotsAfter, topicOf } from "./gathering"
import { initialPicks, namesakes } from "./picks"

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

test("guests read what the table is about, and nothing that a button has asked the captain", () => {
  const month = (theme: string) =>
    `帮我组织本月的主题局——我是本月主理人，主题是「${theme}」，帮我拟邀请名单逻辑和一份 30 分钟破冰方案`
  expect([month("「迷路」"), month("待定"), "组个饭局聊机器人"].map(topicOf)).toEqual([
    "「迷路」",
    "",
    "组个饭局聊机器人",
  ])
  expect(BRIEFING_KIND_ACTIONS.curator.map(({ seed }) => topicOf(seed))).toEqual(["", ""])
})

test.each([
  ["2025-01-16T23:50", ["1/17 周五 19:30", "1/18 周六 12:30", "1/21 周二 19:30"]],
  ["2025-01-17T00:10", ["1/24 周五 19:30", "1/25 周六 12:30", "1/28 周二 19:30"]],
  ["2027-12-25T12:00", ["12/31 周五 19:30", "1/1 周六 12:30", "1/4 周二 19:30"]],
])("the times offered on %s", (localTime, slots) => {
  expect(slotsAfter(new Date(localTime).getTime())).toEqual(slots)
})
