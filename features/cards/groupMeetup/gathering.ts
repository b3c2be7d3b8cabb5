import { daysAfter, daysUntilWeekday, slashedDayOf } from "@/core/localTime"
import { isAbroad, shanghaiDate } from "@/core/shanghaiTime"

export const GATHERING_ICONS = { 咖啡局: "☕", 酒局: "🥃", 饭局: "🍽" } as const

export type Gathering = keyof typeof GATHERING_ICONS

/** "不喝酒的哈" asks for no drinks. */
export function gatheringOf(deed: string): Gathering {
  const wanted = deed.replace(/([不别]|不要|没法)[喝碰]?(酒|咖啡)/g, "")
  if (/咖啡|coffee/i.test(wanted)) return "咖啡局"
  return /酒|喝一杯|drinks?\b/i.test(wanted) ? "酒局" : "饭局"
}

/** What the curator's button asks for the gathering of the month. */
const MONTHS_GATHERING = /^帮我组织本月的主题局——.*?主题是「(.*)」，帮我拟/s

/** The theme that the curator's button names, which is "" until there is one. */
export const themeIn = (question: string): string | undefined =>
  MONTHS_GATHERING.exec(question)?.[1]?.replace(/^待定$/, "")

const FRIDAY = 5
const SLOTS = [
  { daysAfterFriday: 0, when: "周五 19:30" },
  { daysAfterFriday: 1, when: "周六 12:30" },
  { daysAfterFriday: 4, when: "周二 19:30" },
]

/** The time that was asked for, and others from the coming Friday on, by Beijing's calendar; on a Friday, from the next one. */
export function slotsAfter(now: number, askedFor?: string): string[] {
  const today = shanghaiDate(now)
  const daysToFriday = daysUntilWeekday(FRIDAY, today) || 7
  const usual = SLOTS.map(({ daysAfterFriday, when }) => {
    const day = daysAfter(today, daysToFriday + daysAfterFriday)
    return `${isAbroad(now) ? "北京时间 " : ""}${slashedDayOf(day)} ${when}`
  })
  return askedFor ? [...new Set([askedFor, ...usual])].slice(0, SLOTS.length) : usual
}
