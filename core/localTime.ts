// Days and clocks as the device's own calendar shows them. What is fixed to Shanghai's is in shanghaiTime.ts.

import { twoDigits } from "./numbers"
import { DAY_MS } from "./shanghaiTime"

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

const TEN_MONTHS_MS = 304 * DAY_MS

/** Whether a day without its year would be taken for one of this year's. */
export const isLongAgo = (moment: Moment, now: number): boolean =>
  now - new Date(moment).getTime() > TEN_MONTHS_MS

/** Names the year of a day that is long ago. */
const pastDayLabel =
  (write: (moment: Moment) => string, writeWithYear: (date: Date) => string) =>
  (moment: Moment, now: number): string =>
    (isLongAgo(moment, now) ? label(writeWithYear) : write)(moment)

/** "7/5", whatever the year: for a day that is near. What may be long ago takes `slashedPastDayOf`. */
export const slashedDayOf = label((date) => `${date.getMonth() + 1}/${date.getDate()}`)

/** "7/5", "2026/7/5" */
export const slashedPastDayOf = pastDayLabel(
  slashedDayOf,
  (date) => `${date.getFullYear()}/${slashedDayOf(date)}`,
)

/** "7月5日", whatever the year */
export const chineseDayOf = label((date) => `${date.getMonth() + 1}月${date.getDate()}日`)

/** "7月5日", "2026年7月5日" */
export const chinesePastDayOf = pastDayLabel(
  chineseDayOf,
  (date) => `${date.getFullYear()}年${chineseDayOf(date)}`,
)

/** "Jul 5", whatever the year */
export const englishDayOf = label((date) =>
  date.toLocaleDateString("en-US", { month: "short", day: "numeric" }),
)

/** "Jul 5", "Jul 5, 2026" */
export const englishPastDayOf = pastDayLabel(englishDayOf, (date) =>
  date.toLocaleDateString("en-US", { year: "numeric", month: "short", day: "numeric" }),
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
