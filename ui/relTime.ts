import type { Language } from "./texts/pairs"

const MINUTE = 60
const HOUR = 60 * MINUTE
const DAY = 24 * HOUR
const WEEK = 7 * DAY

const UNITS = [
  { below: MINUTE, seconds: 1, zh: " 秒前", en: "s ago" },
  { below: HOUR, seconds: MINUTE, zh: " 分钟前", en: "m ago" },
  { below: DAY, seconds: HOUR, zh: " 小时前", en: "h ago" },
  { below: WEEK, seconds: DAY, zh: " 天前", en: "d ago" },
] as const

/** How long ago an ISO time was, in whole units; from a week on, its date. */
export function relTime(time: string, language: Language, now = Date.now()): string {
  const then = new Date(time)
  if (Number.isNaN(then.getTime())) return ""
  const seconds = Math.max(0, Math.floor((now - then.getTime()) / 1_000))
  const unit = UNITS.find(({ below }) => seconds < below)
  if (unit) return Math.floor(seconds / unit.seconds) + unit[language]
  return then.toLocaleDateString(language === "en" ? "en-US" : "zh-CN", { month: "short", day: "numeric" })
}
