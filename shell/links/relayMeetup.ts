/*
 * Words the invitation that a member sends to a person, by the relay that led there. The route's
 * parameters are first read into an attribution; the presentation then tries a shared activity, a
 * shared course, an expired relay and a plain coffee, in this order. Whatever trace of a relay
 * can't be used ends as expired, so it never turns into an invitation for coffee.
 */
import { slashedDayOf } from "@/core/localTime"
import { shanghaiClockOf, shanghaiDate } from "@/core/shanghaiTime"
import { UUID_RE } from "@/core/telemetry/journey"
import type { MeetupKind } from "@/core/writes/meetupInvite"
import { cleanLine, firstText, type Parameters } from "./address"
import { isRelayItem, isTolvaActivity, isVexoCourseRelay, vexoGoalOf } from "./relayItems"

/**
 * Counted after cleaning: "你好呀！" has 4 units and gives way to the standard sentence, "你好，喝咖啡吗" has
 * 7 and is sent as it is.
 */
const OPENER_MIN_LENGTH = 5

/** The relay that led a member to a person. */
export type RelayAttribution = { relayIntentId?: string; itemId?: string }

/**
 * A parameter that is there but holds no text becomes "" and not undefined. It still counts as a
 * trace of a relay, so an empty `itemId` leads to the expired case.
 */
export const relayMeetupAttribution = ({ relayIntentId, itemId }: Parameters): RelayAttribution => ({
  ...(relayIntentId !== undefined && { relayIntentId: firstText(relayIntentId) }),
  ...(itemId !== undefined && { itemId: firstText(itemId) }),
})

const relayMeetupHasAttribution = ({ relayIntentId, itemId }: RelayAttribution): boolean =>
  relayIntentId !== undefined || itemId !== undefined

/**
 * Both ids are needed. A missing one is read as "" and fails.
 */
const relayMeetupAttributionIsComplete = ({ relayIntentId = "", itemId = "" }: RelayAttribution): boolean =>
  UUID_RE.test(relayIntentId) && /^(?:vexo|tolva|brinn):/.test(itemId) && isRelayItem(itemId)

/** "12/31 18:30"; empty for what is no time. */
const relayStartsAtLabel = (time = ""): string =>
  `${slashedDayOf(shanghaiDate(time))} ${shanghaiClockOf(time)}`.trim()

/** How the invitation of a person is worded and named. Without a message it can't be sent: its relay has expired. */
export type RelayMeetupPresentation =
  | { kind: MeetupKind; message: string; queueLabel: string; primaryLabel: string; draftSeed: string }
  | { kind: "接力已失效"; primaryLabel: "接力已失效"; message?: undefined }

const EXPIRED: RelayMeetupPresentation = { kind: "接力已失效", primaryLabel: "接力已失效" }

/**
 * Looked up by the goal itself, so a goal added to `VexoGoal` needs its words here too.
 */
const COURSE_WORDS = {
  study_together: {
    primaryLabel: "📚 发同修邀请",
    message: (course: string) => `我也在关注${course}，想邀请你一起学习、上课或做学习搭子。`,
    draft: "同修邀请",
  },
  ask_course_experience: {
    primaryLabel: "📖 发课程互助邀请",
    message: (course: string) => `我正在了解${course}，想请教一次真实修课经验。`,
    draft: "修课经验请教",
  },
  offer_course_experience: {
    primaryLabel: "📖 发课程互助邀请",
    message: (course: string) => `我修过${course}，看到你正在了解这门课，愿意分享一次真实经验。`,
    draft: "课程经验分享邀请",
  },
}

export function relayMeetupPresentation(meetup: {
  name?: string
  opener?: string
  attribution: RelayAttribution
  itemTitle?: string
  itemStartsAt?: string
  relayGoal?: string
}): RelayMeetupPresentation {
  const { attribution } = meetup
  const { itemId = "" } = attribution
  const name = cleanLine(meetup.name ?? "", 60) || "同学"
  const title = cleanLine(meetup.itemTitle ?? "", 120)
  const isComplete = relayMeetupAttributionIsComplete(attribution)

  if (isComplete && isTolvaActivity(itemId)) {
    const activity = title ? `「${title}」` : "这场活动"
    const start = relayStartsAtLabel(meetup.itemStartsAt)
    return {
      kind: "活动同行",
      message: `${name}你好，我也计划参加${activity}${start && `（${start}）`}，想邀请你一起去。`,
      queueLabel: `约 ${name} · 活动同行`,
      primaryLabel: "🎟 发同行邀请",
      draftSeed: `帮我给 ${name} 起草一段围绕${activity}的同行邀请`,
    }
  }

  // Only a missing goal stands for `study_together`. An unknown one such as "go_together" gives
  // undefined, and the relay counts as expired.
  const goal = vexoGoalOf(meetup.relayGoal ?? "study_together")
  if (isComplete && goal && isVexoCourseRelay("vexo", itemId, goal)) {
    const course = title ? `《${title}》` : "这门课"
    const { primaryLabel, message, draft } = COURSE_WORDS[goal]
    return {
      kind: "课程互助",
      message: `${name}你好，${message(course)}`,
      queueLabel: `约 ${name} · 课程互助`,
      primaryLabel,
      draftSeed: `帮我给 ${name} 起草一段围绕${course}的${draft}`,
    }
  }

  // Has to come after the two cases above, since their relays have an attribution too. A complete
  // id without a wording of its own, such as "brinn:community:1", also ends here.
  if (relayMeetupHasAttribution(attribution)) return EXPIRED
  const opener = cleanLine(meetup.opener ?? "", 1_000)
  return {
    kind: "喝咖啡",
    message: opener.length >= OPENER_MIN_LENGTH ? opener : `${name}你好，想约你喝杯咖啡聊聊。`,
    queueLabel: `约 ${name} · 喝咖啡`,
    primaryLabel: "☕ 直接约咖啡",
    draftSeed: `帮我给 ${name} 写一段约咖啡的开场白`,
  }
}
