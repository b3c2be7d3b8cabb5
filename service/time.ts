/*
 * Turns timestamps in milliseconds into the dates and day labels of the campuses, by splitting a
 * time into its Shanghai calendar fields and building the result from those.
 */
import { WEEKDAY_ZH } from "@/core/localTime"
import {
  DAY_MS,
  HOUR_MS,
  MINUTE_MS,
  shanghaiCalendar,
  shanghaiClockOf,
  shanghaiInstant,
} from "@/core/shanghaiTime"

export { DAY_MS, HOUR_MS, MINUTE_MS, shanghaiClockOf as campusClockOf }
export const WEEK_MS = 7 * DAY_MS

/**
 * Written in UTC, unlike the labels below; an invalid time such as NaN throws a RangeError.
 */
export const isoTime = (time: number) => new Date(time).toISOString()

/** When the day of this time began on the campuses. */
export function campusMidnight(time: number): number {
  const { year, month, day } = shanghaiCalendar(time)
  return shanghaiInstant(year, month, day)
}

/** "周日" */
export const campusWeekdayOf = (time: number): string => WEEKDAY_ZH[shanghaiCalendar(time).weekday] ?? ""

/** "7月5日 周日" */
export function campusDayOf(time: number): string {
  const { month, day } = shanghaiCalendar(time)
  return `${month}月${day}日 ${campusWeekdayOf(time)}`
}
