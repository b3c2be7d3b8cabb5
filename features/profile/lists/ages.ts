import { DAY_MS, MINUTE_MS } from "@/core/shanghaiTime"

const MONTH_DAYS = 30

/** Whole units since an ISO time; NaN for what is no time. */
const unitsSince = (time: string, now: number, unitMs: number) =>
  Math.floor((now - Date.parse(time)) / unitMs)

/** How long ago a touch or a visit was, to the minute. */
export function signalAge(time: string, now: number): string {
  const minutes = unitsSince(time, now, MINUTE_MS)
  if (Number.isNaN(minutes)) return ""
  if (minutes < 1) return "刚刚"
  if (minutes < 60) return `${minutes} 分钟前`
  const days = unitsSince(time, now, DAY_MS)
  if (days < 1) return `${Math.floor(minutes / 60)} 小时前`
  return days < MONTH_DAYS ? `${days} 天前` : `${Math.floor(days / MONTH_DAYS)} 个月前`
}

/** How long ago a block was made, to the day. */
export function blockAge(time: string, now: number): string {
  const days = unitsSince(time, now, DAY_MS)
  if (days < 1) return "今天"
  const years = Math.floor(days / (12 * MONTH_DAYS))
  return years >= 1 ? `${years} 年前` : signalAge(time, now)
}
