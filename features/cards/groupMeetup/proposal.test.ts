/*
 * Tests the functions that put a group meetup together: who sits at the table at first and after a
 * further message, which times are offered, and what theme and kind of gathering a request names.
 * The table tests share five members and read a table as a string of short names, so an
 * expectation such as 丁戊甲 checks the order as well as the people. The import is there only for
 * what loading that module does.
 */
import "@/core/plan/learnt"
import type { MemberCard } from "@/core/queries/members"
import { timeNamedIn } from "@/core/sentences/times"
import { shanghaiInstant } from "@/core/shanghaiTime"
import { rankByOverlap } from "../kit/overlap"
import { gatheringOf, slotsAfter, themeIn } from "./gathering"
import { initialPicks, namesakes, picksAfter } from "./picks"

/**
 * The id is the name, so a second member of the same name needs an id of its own, as the twins
 * below have.
 */
const member = (name: string, role: string, ...tags: string[]) =>
  ({ id: name, name, role, company: "", tags }) as MemberCard

/**
 * Members who score the same keep this order when no jitter is passed: "ai 圈" puts 丙 first for the
 * tag AI, then 甲 and 乙 as they stand here.
 */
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

/**
 * One guest to a row, the shape for a name that fits a single member; a row of several means that
 * they share a name.
 */
const rows = (...guests: MemberCard[]) => guests.map((guest) => [guest])

test("those who were agreed on have a seat, and others fill the table only where one is alone", () => {
  const [a, b, c, d, e] = members as [MemberCard, MemberCard, MemberCard, MemberCard, MemberCard]
  // Five rows for four seats: the table is cut in the order of agreement, so 甲 drops out and the
  // topic plays no part.
  expect(names(initialPicks(members, "聊机器人", rows(e, d, c, b, a)))).toBe("戊丁丙乙")
  // One guest is fewer than LEAST_GUESTS, so the pool fills up behind 戊. 丙 and 乙 fit the topic; 甲
  // and 丁 tie, and the jitter decides between them, which is why the pattern leaves the last seat
  // open.
  expect(names(initialPicks(members, "聊机器人", rows(e)))).toMatch(/^戊丙乙.$/)
  // The tag 古琴 would rank 戊 first for this topic, so only the refusal can keep 戊 out, whether it
  // comes before or after the topic.
  for (const question of ["组个饭局聊古琴，别叫阿戊", "不要叫阿戊，聊古琴"])
    expect(names(initialPicks(members, question, []))).not.toContain("戊")
})

test.each([
  ["改周六", "甲乙丙", "丁戊甲"],
  ["别叫阿甲", "乙丙", "丁戊"],
  ["别叫阿丁", "甲乙丙", "戊甲"],
  ["阿乙也叫上", "甲乙丙", "丁戊甲乙"],
  ["就阿乙和阿丙", "乙丙", undefined],
])(
  "after others were drawn in place of 甲乙丙, %j leaves %s agreed on, and %s at the table",
  (query, agreed, left) => {
    // Filtering gives directory order whatever the order of `which`: "丁戊甲" in one call would come
    // out as 甲丁戊, so the picks take two calls.
    const named = (which: string) => members.filter(({ name }) => which.includes(name.slice(1)))
    const picks = [...named("丁戊"), ...named("甲")]
    // Without `agreed`, picksAfter returns undefined at once and no row would reach the rules on
    // who stays.
    const above = { picks, untickedIds: [], agreed: rows(...named("甲乙丙")) }
    const held = picksAfter(above, { members, query, guests: rows(...named(agreed)) })
    expect(held && names(held)).toBe(left)
  },
)

test("who shares a name that was said waits for a tick, and takes nobody's seat", () => {
  const twins = [members[0]!, { ...member("阿甲", "船长"), id: "another" }]
  // Four rows for five people. The seats are counted in rows, so both twins are listed and 丁 still
  // has a place.
  const guests = [twins, ...rows(...members.slice(1, 4))]
  expect(names(initialPicks(members, "", guests))).toBe("甲甲乙丙丁")
  expect(namesakes(guests)).toEqual(twins)
})

// The first two rows lie on either side of midnight: late on Thursday the next day's Friday is
// still offered, and twenty minutes later the first Friday is a week off. The third runs over the
// end of a year.
test.each([
  ["2025-01-16T23:50", ["1/17 周五 19:30", "1/18 周六 12:30", "1/21 周二 19:30"]],
  ["2025-01-17T00:10", ["1/24 周五 19:30", "1/25 周六 12:30", "1/28 周二 19:30"]],
  ["2027-12-25T12:00", ["12/31 周五 19:30", "1/1 周六 12:30", "1/4 周二 19:30"]],
])("the times offered on %s", (localTime, slots) => {
  expect(slotsAfter(new Date(localTime).getTime())).toEqual(slots)
})

// A time without a day means today, as with 晚上八点; a day without an hour stays in words. An hour
// that has passed by ten, or a bare weekend, names no time, and the usual slots stand.
test.each([
  ["周六晚上七点组个饭局", "1/2 周六 19:00"],
  ["周日晚上组个饭局", "周日（1月3日）晚上"],
  ["晚上八点组个饭局", "12/28 周一 20:00"],
  ["周六中午十二点半组个饭局", "1/2 周六 12:30"],
  ["元旦中午十二点组个饭局", "1/1 周五 12:00"],
  ["31号跨年夜八点凑一桌", "12/31 周四 20:00"],
  ["今天早上八点组个咖啡局", undefined],
  ["周末组个饭局", undefined],
])("%s is offered at %s first, and at three times in all", (question, when) => {
  const monday = shanghaiInstant(2026, 12, 28, 10)
  const slots = slotsAfter(monday, timeNamedIn(question, members, monday))
  // A named time takes one of the three places and doesn't add a fourth.
  expect(slots).toHaveLength(3)
  expect(slots[0]).toBe(when ?? "1/1 周五 19:30")
})

test.each([
  [
    "帮我组织本月的主题局——我是本月主理人，主题是「「迷路」」，帮我拟邀请名单逻辑和一份 30 分钟破冰方案",
    "「迷路」",
  ],
  ["帮我组织本月的主题局——我是本月主理人，主题是「待定」，帮我拟邀请名单逻辑和一份 30 分钟破冰方案", ""],
  ["帮我组一桌，挑几个方向互补的人", undefined],
])("the theme of %j is %j", (question, theme) => {
  expect(themeIn(question)).toBe(theme)
})

// In the last row 喝酒 is negated, so the meal decides.
test.each([
  ["喝咖啡", "咖啡局"],
  ["喝一杯", "酒局"],
  ["不喝酒，吃火锅", "饭局"],
])("%s is a %s", (deed, gathering) => {
  expect(gatheringOf(deed)).toBe(gathering)
})
