import { DAY_MS, isAbroad, shanghaiCalendar, shanghaiDayNumber } from "@/core/shanghaiTime"
import { useNow } from "@/ui/useNow"

const TIME_SLOTS = { mondayToThursday: "这周五下午或下周二晚", fridayToSunday: "周二晚或周四下午" }

/** Two times to meet that lie ahead, with their dates. */
export function offeredTimes(now: number): string {
  const { weekday } = shanghaiCalendar(now)
  const times = weekday >= 1 && weekday <= 4 ? TIME_SLOTS.mondayToThursday : TIME_SLOTS.fridayToSunday
  return (isAbroad(now) ? "北京时间" : "") + withDates(times, shanghaiDayNumber(now))
}

export const useOfferedTimes = (): string => offeredTimes(useNow())

export const NUMBER = "[\\d一二三四五六七八九十两]{1,3}"
export const DATES = `${NUMBER}月${NUMBER}[日号]?|${NUMBER}[日号]|\\d\\d?[./]\\d\\d?`

const WEEK = "(?:周|星期|礼拜)"
const WEEKDAY = "[一二三四五六日天末]"

/** A day, or a whole week, that is named by its distance. */
export const DAY_WORDS = `大?后天|[今明][天早晚]|(?:这|本|下下?)个?${WEEK}${WEEKDAY}?|${WEEK}${WEEKDAY}`
export const MORE_THAN_A_DAY = /[周期拜末]$/

/** With what tells that they need no date: one beside them, or "上" and "每" before them. */
const EVERY_DAY_WORD = new RegExp(
  `((?:${DATES})[\\s（(]*|[上每几两]个?)?(${DAY_WORDS})([\\s（(]*(?:${DATES}))?`,
  "g",
)

/** Whole days since 1 January 1970; it steps at the device's midnight, by which a member means "明天". */
export function ownDayNumber(time: number): number {
  const date = new Date(time)
  return Date.UTC(date.getFullYear(), date.getMonth(), date.getDate()) / DAY_MS
}

/** The day, as `ownDayNumber` counts, that such words mean on `today`; of a week or weekend, the last. */
export function dayMeant(words: string, today: number): number {
  const daysAhead = "今明后大".indexOf(words.charAt(0))
  if (daysAhead >= 0) return today + daysAhead
  const place = "一二三四五六".indexOf(words.slice(-1))
  // Day 0 was a Thursday.
  const inThisWeek = today - ((today + 3) % 7) + (place < 0 ? 6 : place)
  if (/^[这本]/.test(words)) return inThisWeek
  const weeksAhead = words.lastIndexOf("下") + 1
  return inThisWeek + 7 * (weeksAhead || Number(inThisWeek < today))
}

const calendarOf = (dayNumber: number) => shanghaiCalendar(dayNumber * DAY_MS)

/** "1月6日"; of a week or weekend "1月4日至10日". */
function datesOf(words: string, today: number): string {
  const last = dayMeant(words, today)
  const { month, day } = calendarOf(last)
  const date = `${month}月${day}日`
  if (!MORE_THAN_A_DAY.test(words)) return date
  const first = calendarOf(last - (words.endsWith("末") ? 1 : 6))
  return `${first.month}月${first.day}日至${first.month === month ? `${day}日` : date}`
}

/** Between "下周三" and a "周四" of the same week. */
const JOINS = /^[^，,。；;]{0,10}(?:[到至和或、~～—/-]|或者|还是)\s*$/

/**
 * "下周三（1月6日）下午三点": what a member wrote on `today`, with the dates that it means. Whoever reads it days later
 * would take the words for another day.
 */
export function withDates(text: string, today: number): string {
  let weeksAhead = ""
  let end = 0
  return text.replace(EVERY_DAY_WORD, (all, before, words, after, offset) => {
    const isJoined = /^[周星礼]/.test(words) && JOINS.test(text.slice(end, offset))
    const meant = isJoined ? weeksAhead + words : words
    weeksAhead = /^下*/.exec(meant)?.[0] ?? ""
    end = offset + all.length
    return before || after ? all : `${words}（${datesOf(meant, today)}）`
  })
}
