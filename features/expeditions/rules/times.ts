/*
 * Turns the host's typed start into an ISO instant or a Chinese refusal, and turns instants and
 * spans into the short labels that screens show. Typed text is read as Shanghai time, and each
 * function that compares with the present takes `now`, so one caller can use one clock reading
 * throughout. The start labels build on each other, and the two span formatters share one rounding
 * step.
 */
import { chineseDayOf, chineseWeekdayOf, isoDayOf, typedTime } from "@/core/localTime"
import { twoDigits } from "@/core/numbers"
import { DAY_MS, MINUTE_MS, shanghaiClockOf, shanghaiDate, shanghaiInstant } from "@/core/shanghaiTime"

const EXPEDITION_MIN_SCHEDULE_LEAD_MS = MINUTE_MS
export const EXPEDITION_MAX_SCHEDULE_LEAD_MS = 90 * DAY_MS

/**
 * Checks only the shape: 2026-13-45 99:99 passes here and is left to the round trip through a real
 * instant below.
 */
const TYPED_START = /^(\d{4})-(\d{2})-(\d{2})[ T](\d{2}):(\d{2})$/

export type ParsedStart = { iso: string; error: null } | { iso: null; error: string }

/** A start that the host has typed, as the campuses' clocks show it. */
export function parseExpeditionStartAt(text: string, now = Date.now()): ParsedStart {
  const refused = (error: string) => ({ iso: null, error })
  const typed = typedTime(text)
  const parts = TYPED_START.exec(typed)?.slice(1).map(Number)
  if (!parts) return refused("请按 YYYY-MM-DD HH:mm 填写开局时间")

  // A match fills all five groups, so the zeros are never used.
  const [year = 0, month = 0, day = 0, hour, minute] = parts
  const start = shanghaiInstant(year, month, day, hour, minute)
  // `Date` carries 30 February over into March.
  const built = `${isoDayOf(shanghaiDate(start))} ${shanghaiClockOf(start)}`
  // The instant is written back as text and must equal what was typed. 2026-02-30 10:00 comes back
  // as 2026-03-02 10:00 and is refused. A typed "T" becomes a space first, or that accepted form
  // would never match.
  if (built !== typed.replace("T", " ")) return refused("开局时间不是有效日期")

  const lead = start - now
  // Both limits are themselves allowed: exactly one minute or exactly 90 days ahead passes.
  if (lead < EXPEDITION_MIN_SCHEDULE_LEAD_MS) return refused("开局时间至少需要比现在晚 1 分钟")
  if (lead > EXPEDITION_MAX_SCHEDULE_LEAD_MS) return refused("开局时间不能超过 90 天")
  return { iso: new Date(start).toISOString(), error: null }
}

export function whenLabel(startAt: string | null | undefined, now: number): string {
  // A missing or unreadable start parses to NaN, which the falsy test below turns into "待定".
  const start = Date.parse(startAt ?? "")
  if (!start) return "待定"
  if (start < now) return "已开局"
  // Each unit is rounded down: 119 minutes reads "1 小时后", 47 hours "1 天后", and 40 seconds "0 分钟后".
  const minutes = Math.floor((start - now) / MINUTE_MS)
  if (minutes < 60) return `${minutes} 分钟后`
  const hours = Math.floor(minutes / 60)
  return hours < 24 ? `${hours} 小时后` : `${Math.floor(hours / 24)} 天后`
}

/** The same with the day and hour of a start that is still ahead, for those who plan to come. */
export function startLabel(startAt: string, now: number): string {
  const when = whenLabel(startAt, now)
  // Negated rather than written as `<`, because a comparison with NaN is false: an unreadable
  // start also returns here, before it is formatted as a date.
  if (!(Date.parse(startAt) >= now)) return when
  const day = shanghaiDate(startAt)
  return `${when} · ${chineseDayOf(day)} ${chineseWeekdayOf(day)} ${shanghaiClockOf(startAt)}`
}

/** Rounds before it divides, so that the seconds never read 60. */
function inMinutes(exactSeconds: number, write: (minutes: number, seconds: string) => string): string {
  // 119.6 seconds become 120 and read as 2 minutes 00, not 1 minute 60.
  const seconds = Math.round(exactSeconds)
  return seconds < 60 ? `${seconds} 秒` : write(Math.floor(seconds / 60), twoDigits(seconds % 60))
}

/**
 * Takes milliseconds. Null, zero, negative and NaN all give the dash, while 300 ms is a real span
 * and reads "0 秒".
 */
export const fmtDuration = (ms: number | null | undefined): string =>
  ms && ms > 0 ? inMinutes(ms / 1000, (minutes, seconds) => `${minutes} 分 ${seconds} 秒`) : "—"

/**
 * Takes seconds, unlike `fmtDuration`. A countdown that has run out or is not finite reads "0 秒".
 */
export const fmtRemain = (remaining: number): string =>
  Number.isFinite(remaining) && remaining > 0
    ? inMinutes(remaining, (minutes, seconds) => `${minutes}:${seconds}`)
    : "0 秒"
