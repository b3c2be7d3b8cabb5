import { daysAfter, daysUntilWeekday, slashedDayOf } from "@/core/localTime"
import { isAbroad, shanghaiDate } from "@/core/shanghaiTime"

export const GATHERING_ICONS = { 咖啡局: "☕", 酒局: "🥃", 饭局: "🍽" } as const

export type Gathering = keyof typeof GATHERING_ICONS

export function gatheringOf(question: string): Gathering {
  if (question.includes("咖啡")) return "咖啡局"
  return /酒|喝一杯/.test(question) ? "酒局" : "饭局"
}

const MONTHS_GATHERING = /^帮我组织本月的主题局——.*?主题是「(.*)」，帮我拟/s
const ORDERS = ["帮我组一桌，挑几个方向互补的人", "帮我组织一场这周的主题饭局"]

/**
 * What a table is about, as its guests read it too: the member's question, but not what a button has ordered from the
 * captain in their name.
 */
export function topicOf(question: string): string {
  const theme = MONTHS_GATHERING.exec(question)?.[1]
  if (theme) return theme === "待定" ? "" : theme
  return ORDERS.includes(question) ? "" : question
}

const FRIDAY = 5
const SLOTS = [
  { daysAfterFriday: 0, when: "周五 19:30" },
  { daysAfterFriday: 1, when: "周六 12:30" },
  { daysAfterFriday: 4, when: "周二 19:30" },
]

/** Three times from the coming Friday on, by Beijing's calendar; on a Friday, from the next one. */
export function slotsAfter(now: number): string[] {
  const today = shanghaiDate(now)
  const daysToFriday = daysUntilWeekday(FRIDAY, today) || 7
  return SLOTS.map(({ daysAfterFriday, when }) => {
    const day = daysAfter(today, daysToFriday + daysAfterFriday)
    return `${isAbroad(now) ? "北京时间 " : ""}${slashedDayOf(day)} ${when}`
  })
}
