// Days and clocks as the device's own calendar shows them. What is fixed to Shanghai's is in shanghaiTime.ts.

import { twoDigits } from "./numbers"

/** A date, milliseconds or an ISO time. */
type Moment = Date | number | string

/** Every label is empty for what is no time. */
const label =
  (write: (date: Date) => string) =>
  (moment: Moment): string => {
    const date = new Date(moment)
    return Number.isNaN(date.getTime()) ? "" : write(date)
  }

/** Sunday first, as `Date` counts. */
export const WEEKDAY_ZH = ["周日", "周一", "周二", "周三", "周四", "周五", "周六"] as const

/** "09:05" */
export const clockOf = label((date) => `${twoDigits(date.getHours())}:${twoDigits(date.getMinutes())}`)

/** "2026-07-05" */
export const isoDayOf = label(
  (date) => `${date.getFullYear()}-${twoDigits(date.getMonth() + 1)}-${twoDigits(date.getDate())}`,
)

/** "2026-07" */
export const fmtYM = label((date) => `${date.getFullYear()}-${twoDigits(date.getMonth() + 1)}`)

/** "7/5" */
export const slashedDayOf = label((date) => `${date.getMonth() + 1}/${date.getDate()}`)

/** "7月5日" */
export const chineseDayOf = label((date) => `${date.getMonth() + 1}月${date.getDate()}日`)

/** "Jul 5" */
export const englishDayOf = label((date) =>
  date.toLocaleDateString("en-US", { month: "short", day: "numeric" }),
)

/** "周日" */
export const chineseWeekdayOf = label((date) => WEEKDAY_ZH[date.getDay()] ?? "")

/** A time of day, some days after the day of `from`. */
export const daysAfter = (from: Date, days: number, hours = 0, minutes = 0): Date =>
  new Date(from.getFullYear(), from.getMonth(), from.getDate() + days, hours, minutes)

/**
 * A time as typed, in the form "2026-07-05 14:30": a Chinese keyboard writes "14：30", and many write slashes and no
 * leading zeros.
 */
export const typedTime = (text: string): string =>
  text
    .normalize("NFKC")
    .trim()
    .replace(/\s+/g, " ")
    .replaceAll("/", "-")
    .replace(/\d+/g, (digits) => digits.padStart(2, "0"))

/** 0 on that weekday itself. Sunday is weekday 0. */
export const daysUntilWeekday = (weekday: number, from: Date): number => (weekday - from.getDay() + 7) % 7
