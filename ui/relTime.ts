import { chinesePastDayOf, englishPastDayOf } from "@/core/localTime"
import type { Language } from "./texts/pairs"

const MINUTE = 60
const HOUR = 60 * MINUTE
const DAY = 24 * HOUR
const WEEK = 7 * DAY

const SECOND = { seconds: 1, zh: " 秒前", en: "s ago" }
const LONGER_UNITS = [
  { seconds: DAY, zh: " 天前", en: "d ago" },
  { seconds: HOUR, zh: " 小时前", en: "h ago" },
  { seconds: MINUTE, zh: " 分钟前", en: "m ago" },
]

const secondsSince = (then: number, now: number) => Math.max(0, Math.floor((now - then) / 1_000))

/** How long ago a moment was, in whole units. */
export function timeAgo(then: number, language: Language, now: number): string {
  const age = secondsSince(then, now)
  const unit = LONGER_UNITS.find(({ seconds }) => age >= seconds) ?? SECOND
  return Math.floor(age / unit.seconds) + unit[language]
}

/** How long ago an ISO time was; from a week on its date, which names the year once that is long ago. */
export function relTime(time: string, language: Language, now: number): string {
  const then = new Date(time)
  if (Number.isNaN(then.getTime())) return ""
  if (secondsSince(then.getTime(), now) < WEEK) return timeAgo(then.getTime(), language, now)
  return (language === "en" ? englishPastDayOf : chinesePastDayOf)(then, now)
}
