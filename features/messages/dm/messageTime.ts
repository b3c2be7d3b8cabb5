/*
 * Turns the time of a message into the words on its day divider, and tells whether two messages
 * share a day. Both work from the start of the local day, so midnight decides and not the hours
 * between. The caller passes the current time and the language in, and a time that can't be read
 * gives an empty label.
 */
import { chineseDayOf, chineseWeekdayOf, daysAfter, englishDayOf } from "@/core/localTime"
import { DAY_MS } from "@/core/shanghaiTime"
import { type Language, textsIn } from "@/ui/texts/pairs"

/**
 * Chinese first, English second. Entries that depend on the day are functions of it, so `dayLabel`
 * calls those and returns the others as they are.
 */
const DAYS = {
  today: ["今天", "Today"],
  yesterday: ["昨天", "Yesterday"],
  thisWeek: [chineseWeekdayOf, (time: Date) => time.toLocaleDateString("en-US", { weekday: "long" })],
  thisYear: [chineseDayOf, englishDayOf],
  otherYear: [
    (time: Date) => `${time.getFullYear()}年${chineseDayOf(time)}`,
    (time: Date) => time.toLocaleDateString("en-US", { year: "numeric", month: "short", day: "numeric" }),
  ],
} as const

/**
 * Moving by zero days serves to drop the time of day.
 */
const startOfDay = (time: Date) => daysAfter(time, 0).getTime()

export const sameDay = (one: string, other: string): boolean =>
  startOfDay(new Date(one)) === startOfDay(new Date(other))

/** The day of a message as its divider names it: by its distance, its weekday or its date. */
export function dayLabel(createdAt: string, language: Language, now: Date): string {
  // Across a clock change, 23 / 24 is about 0.96 and 25 / 24 about 1.04; both round to 1, which is
  // yesterday.
  const time = new Date(createdAt)
  if (Number.isNaN(time.getTime())) return ""
  // Rounded, since a day may last 23 or 25 hours.
  const daysAgo = Math.round((startOfDay(now) - startOfDay(time)) / DAY_MS)
  const t = textsIn(DAYS, language)
  if (daysAgo === 0) return t.today
  if (daysAgo === 1) return t.yesterday
  // Stops at 6, because a message from seven days ago would bear the name of today's weekday.
  if (daysAgo >= 2 && daysAgo <= 6) return t.thisWeek(time)
  // Days still to come land here too, as their distance is negative. December 20 seen on January 5
  // is 16 days back and carries its year.
  return time.getFullYear() === now.getFullYear() ? t.thisYear(time) : t.otherYear(time)
}
