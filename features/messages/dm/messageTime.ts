import type { Language } from "@/ui/texts/pairs"

const DAY_MS = 86_400_000

export const WEEKDAY_ZH = ["周日", "周一", "周二", "周三", "周四", "周五", "周六"] as const

const startOfDay = (time: Date) => new Date(time.getFullYear(), time.getMonth(), time.getDate()).getTime()

const twoDigits = (value: number) => String(value).padStart(2, "0")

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
  const isEnglish = language === "en"
  if (daysAgo === 0) return isEnglish ? "Today" : "今天"
  if (daysAgo === 1) return isEnglish ? "Yesterday" : "昨天"
  if (daysAgo >= 2 && daysAgo <= 6) {
    return isEnglish
      ? time.toLocaleDateString("en-US", { weekday: "long" })
      : (WEEKDAY_ZH[time.getDay()] ?? "")
  }
  const isThisYear = time.getFullYear() === now.getFullYear()
  if (isEnglish) {
    const year = isThisYear ? undefined : "numeric"
    return time.toLocaleDateString("en-US", { year, month: "short", day: "numeric" })
  }
  return `${isThisYear ? "" : `${time.getFullYear()}年`}${time.getMonth() + 1}月${time.getDate()}日`
}
