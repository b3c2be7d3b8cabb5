/*
 * Pins down the parts of the invitation that can be checked without rendering: the proposed times,
 * the wording of both messages and the text for a failed write. Expected values are written out in
 * full, so a change of wording or order has to be made here too.
 */
import { ApiError } from "@/core/api/errors"
import type { PartnerInviteContext, PartnerScene } from "@/shell/pending/partnerInvite"
import { buildPartnerInviteMessage, buildPartnerRecruitMessage } from "./partnerMessages"
import { partnerTimeSlots } from "./partnerTimeSlots"
import { partnerFailureText } from "./partnerWrites"

// The rows cover the edges of the slot rules. On Friday May 8 the food scene proposes Saturday
// 12:00 twice, so Sunday 18:30 fills the gap. On Saturday May 9 music skips to May 16, as today
// does not count as the next Saturday. For study, 19:00 is still offered at 17:59:59 but moves a
// day at 18:00, when exactly one hour is left.
test.each<[string, PartnerScene, string]>([
  ["2026-05-08T10:00", "food", "5月9日 周六 12:00; 5月9日 周六 18:30; 5月10日 周日 18:30"],
  ["2026-05-09T10:00", "music", "5月10日 周日 19:00; 5月16日 周六 15:00; 5月11日 周一 19:00"],
  ["2026-05-09T10:00", "boardgame", "5月10日 周日 19:00; 5月16日 周六 14:00; 5月10日 周日 14:00"],
  ["2026-05-04T17:59:59", "study", "5月4日 周一 19:00; 5月5日 周二 14:00; 5月9日 周六 10:00"],
  ["2026-05-04T18:00", "study", "5月5日 周二 19:00; 5月5日 周二 14:00; 5月9日 周六 10:00"],
  ["2026-04-30T20:00", "study", "5月1日 周五 19:00; 5月1日 周五 14:00; 5月2日 周六 10:00"],
  ["2026-12-31T09:00", "walk", "1月1日 周五 18:00; 1月2日 周六 16:00; 1月3日 周日 10:00"],
  ["2026-05-10T09:00", "sport", "5月11日 周一 19:00; 5月16日 周六 10:00; 5月17日 周日 16:00"],
])("the times offered at %s for %s", (now, scene, labels) => {
  // The offset fixes the instant to Shanghai time, so the result does not depend on the zone of
  // the machine. Comparing arrays also checks the order.
  expect(partnerTimeSlots(scene, new Date(`${now}+08:00`)).map(({ label }) => label)).toEqual(
    labels.split("; "),
  )
})

const timeLabel = "5月9日 周六 14:00"
const GAME: PartnerInviteContext = {
  scene: "boardgame",
  campus: "DOD",
  place: "新太阳学生中心 B104",
  detail: "轻策略桌游",
  bookingState: "needs_booking",
}
/**
 * Has neither detail nor booking state, so it shows that those lines drop out without leaving
 * blank ones.
 */
const STUDY: PartnerInviteContext = { scene: "study", campus: "ZUR", place: "北馆" }

test.each([
  [
    "an invitation with everything",
    buildPartnerInviteMessage({ peerName: "许念安", context: GAME, timeLabel, note: " 新手\n也欢迎 " }),
    [
      "许念安你好，我想约一个棋牌桌游搭子：燕园校区 · 《新太阳学生中心 B104》，5月9日 周六 14:00。",
      "这次想一起开一桌，轻策略桌游。",
      "场地暂待预约；接受后一起确认人数并完成预约。",
      "新手 也欢迎。",
      "如果你也方便，接受后我们在私信里确认细节。",
    ],
  ],
  [
    "a bare invitation",
    buildPartnerInviteMessage({ peerName: " ", context: STUDY, timeLabel, note: " " }),
    [
      "同学你好，我想约一个学搭子：北京本部 · 《北馆》，5月9日 周六 14:00。",
      "这次想一起自习。",
      "如果你也方便，接受后我们在私信里确认细节。",
    ],
  ],
  [
    "a group's recruit, whose note is cut",
    buildPartnerRecruitMessage({ context: GAME, timeLabel, note: "来".repeat(71) }),
    [
      "【棋牌桌游搭子 · 燕园校区】新太阳学生中心 B104",
      "时间：5月9日 周六 14:00",
      "这次想一起开一桌：轻策略桌游",
      "场地暂待预约；接受后一起确认人数并完成预约。",
      `补充：${"来".repeat(70)}`,
      "想参加可以直接接住；点击即实名加入私聊群，满 5 人自动停止招募。",
    ],
  ],
  [
    "a bare recruit",
    buildPartnerRecruitMessage({ context: STUDY, timeLabel }),
    [
      "【学搭子 · 北京本部】北馆",
      "时间：5月9日 周六 14:00",
      "这次想一起自习。",
      "想参加可以直接接住；接住后我们在私信确认细节。",
    ],
  ],
])("the lines of %s", (_name, text, lines) => {
  // Splitting at line breaks proves that the note's own break was turned into a space; otherwise
  // it would add a line.
  expect(text.split("\n")).toEqual(lines)
})

test("the longest recruit fits the 400 characters of a shout", () => {
  // Longer than the cuts for place (100), detail (110) and note (70), so each of them reaches its
  // full length.
  const long = "长".repeat(200)
  const context = {
    ...GAME,
    campus: "DOD_CHANGPING",
    place: long,
    detail: long,
    bookingState: "booked",
  } as const
  expect(
    buildPartnerRecruitMessage({ context, timeLabel: "12月30日 周三 19:00", note: long }).length,
  ).toBeLessThanOrEqual(400)
})

// The rows follow the order of the lookup: a known code, a readable server text, then the status,
// then the general sentence. The database message shows that an unsuitable server text is passed
// over in favour of the one for 404.
test.each([
  [400, '{"error":"cannot_meet_self"}', "不能邀请自己，换一位同学吧。"],
  [409, '{"error":"idempotency_conflict"}', "这次邀请内容发生了变化，请重新选择后再发。"],
  [404, '{"error":"对方暂停了邀约"}', "对方暂停了邀约"],
  [404, '{"error":"postgres: no such row"}', "这位同学暂时不能接收邀请，换一位试试。"],
  [429, "<html>", "邀请发得有点快，稍后再试。"],
  [401, '{"msg":"请先登录"}', "登录已失效，请重新登录后再发。"],
  [500, '{"error":"at save (/var/app.js)"}', "邀请没有送达，请检查网络后重试。"],
  [0, undefined, "邀请没有送达，请检查网络后重试。"],
])("a failure with %i and %s reads %s", (status, body, text) => {
  expect(partnerFailureText(new ApiError("", status, false, body))).toBe(text)
})
