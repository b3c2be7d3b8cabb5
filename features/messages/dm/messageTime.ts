import { type Language, textsIn } from "@/ui/texts/pairs"

const DAY_MS = 86_400_000

export const WEEKDAY_ZH = ["周日", "周一", "周二", "周三", "周四", "周五", "周六"] as const

const monthAndDay = (time: Date) => `${time.getMonth() + 1}月${time.getDate()}日`

const DAYS = {
  today: ["今天", "Today"],
  yesterday: ["昨天", "Yesterday"],
  thisWeek: [
    (time: Date) => WEEKDAY_ZH[time.getDay()] ?? "",
    (time: Date) => time.toLocaleDateString("en-US", { weekday: "long" }),
  ],
  thisYear: [
    monthAndDay,
    (time: Date) => time.toLocaleDateString("en-US", { month: "short", day: "numeric" }),
  ],
  otherYear: [
    (time: Date) => `${time.getFullYear()}年${monthAndDay(time)}`,
    (time: Date) => time.toLocaleDateString("en-US", { year: "numeric", month: "short", day: "numeric" }),
  ],
} as const

const startOfDay = (time: Date) => new Date(time.getFullYear(), time.getMonth(), time.getDate()).getTime()

export const twoDigits = (value: number) => String(value).padStart(2, "0")

/** "09:05", in local time. */
export function clockOf(createdAt: string): string {
  const time = new Date(createdAt)
  return Number.isNaN(time.getTime()) ? "" : `${twoDigits(time.getHours())}:${twoDigits(time.getMinutes())}`
}

export const sameDay = (one: string, other: string): boolean =>
  startOfDay(new Date(one)) === startOfDay(new Date(other))

/** The day of a message as its divider names it: by its distance, its weekday or its date. */
export function dayLabel(createdAt: string, language: Language, now = new Date()): string {
  const time = new Date(createdAt)
  if (Number.isNaN(time.getTime())) return ""
  // Rounded, since a day may last 23 or 25 hours.
  const daysAgo = Math.round((startOfDay(now) - startOfDay(time)) / DAY_MS)
  const t = textsIn(DAYS, language)
  if (daysAgo === 0) return t.today
  if (daysAgo === 1) return t.yesterday
  if (daysAgo >= 2 && daysAgo <= 6) return t.thisWeek(time)
  return time.getFullYear() === now.getFullYear() ? t.thisYear(time) : t.otherYear(time)
}
