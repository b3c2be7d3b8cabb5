import { DAY_MS, isAbroad, shanghaiCalendar } from "@/core/shanghaiTime"
import { useNow } from "@/ui/useNow"

const TIME_SLOTS = { mondayToThursday: "这周五下午或下周二晚", fridayToSunday: "周二晚或周四下午" }

/** Two times to meet that lie ahead, in words that still mean them a day later. */
export function offeredTimes(now: number): string {
  const { weekday } = shanghaiCalendar(now)
  const times = weekday >= 1 && weekday <= 4 ? TIME_SLOTS.mondayToThursday : TIME_SLOTS.fridayToSunday
  return isAbroad(now) ? `北京时间${times}` : times
}

export const useOfferedTimes = (): string => offeredTimes(useNow())

const WEEK = "(?:周|星期|礼拜)"
const WEEKDAY = "[一二三四五六日天末]"

/** A day, or a whole week, that is named by its distance. */
export const DAY_WORDS = `大?后天|[今明][天早晚]|(?:这|本|下下?)个?${WEEK}${WEEKDAY}?|${WEEK}${WEEKDAY}`
const EVERY_DAY_WORD = new RegExp(DAY_WORDS, "g")
export const MORE_THAN_A_DAY = /[周期拜末]$/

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

/** Whether the words mean another day once it is tomorrow. */
export const isSoonMisread = (words: string, today: number): boolean =>
  dayMeant(words, today) !== dayMeant(words, today + 1)

const dateOf = (dayNumber: number): string => {
  const { month, day } = shanghaiCalendar(dayNumber * DAY_MS)
  return `${month}月${day}日`
}

/** "明天（12月29日）下午三点": what a member wrote at `saidAt`, with the date behind a day that is soon misread. */
export function withDates(text: string, saidAt: number): string {
  const today = ownDayNumber(saidAt)
  return text.replace(EVERY_DAY_WORD, (words) =>
    isSoonMisread(words, today) && !MORE_THAN_A_DAY.test(words)
      ? `${words}（${dateOf(dayMeant(words, today))}）`
      : words,
  )
}
