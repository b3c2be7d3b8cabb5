// China keeps UTC+8 all year, so these are plain sums, whatever zone the device is in.

import { twoDigits } from "./numbers"

export const MINUTE_MS = 60_000
export const HOUR_MS = 60 * MINUTE_MS
export const DAY_MS = 24 * HOUR_MS
const OFFSET_MS = 8 * HOUR_MS

/** The instant at which Shanghai's clocks show this time. January is month 1. */
export const shanghaiInstant = (year: number, month: number, day: number, hour = 0, minute = 0): number =>
  Date.UTC(year, month - 1, day, hour, minute) - OFFSET_MS

/** Whole days since 1 January 1970; it steps at Shanghai's midnight. */
export const shanghaiDayNumber = (instant: number): number => Math.floor((instant + OFFSET_MS) / DAY_MS)

/** What Shanghai's calendars and clocks show at an instant. January is month 1, Sunday is weekday 0. */
export function shanghaiCalendar(instant: number) {
  const shifted = new Date(instant + OFFSET_MS)
  return {
    year: shifted.getUTCFullYear(),
    month: shifted.getUTCMonth() + 1,
    day: shifted.getUTCDate(),
    weekday: shifted.getUTCDay(),
    hour: shifted.getUTCHours(),
    minute: shifted.getUTCMinutes(),
  }
}

type Moment = Date | number | string

const calendarOf = (moment: Moment) => shanghaiCalendar(new Date(moment).getTime())

/** Whether the device's clock shows another hour at that time than Shanghai's. */
export const isAbroad = (moment: Moment): boolean =>
  new Date(moment).getTimezoneOffset() * MINUTE_MS !== -OFFSET_MS

/** "09:05" */
export function shanghaiClockOf(moment: Moment): string {
  const { hour, minute } = calendarOf(moment)
  return Number.isNaN(hour) ? "" : `${twoDigits(hour)}:${twoDigits(minute)}`
}

/** Shanghai's day as noon of the same day on the device's calendar, for the labels in localTime.ts. */
export function shanghaiDate(moment: Moment): Date {
  const { year, month, day } = calendarOf(moment)
  return new Date(year, month - 1, day, 12)
}
