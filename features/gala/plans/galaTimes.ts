/*
 * Turns instants into the short date and time texts of the gala screens. The fields are read
 * through shanghaiCalendar and not in the device's time zone, and the longer forms join the
 * shorter ones, so a change to those shows in both.
 */
import { GALA_AFTER_FROM, GALA_LIVE_FROM } from "@/core/gala/clock"
import { twoDigits } from "@/core/numbers"
import { shanghaiCalendar } from "@/core/shanghaiTime"

export const PHASE_OPENS_AT = { live: GALA_LIVE_FROM, after: GALA_AFTER_FROM }

/** "9:05" in Shanghai, as all of these are. */
export function galaPreviewTime(instant: number): string {
  const { hour, minute } = shanghaiCalendar(instant)
  return `${hour}:${twoDigits(minute)}`
}

/** "9/1" */
export function galaPreviewDate(instant: number): string {
  const { month, day } = shanghaiCalendar(instant)
  return `${month}/${day}`
}

/** "2027/8/28" */
export const galaPreviewYMD = (instant: number): string =>
  `${shanghaiCalendar(instant).year}/${galaPreviewDate(instant)}`

/** "8/28 17:00" */
export const galaShanghaiClock = (instant: number): string =>
  `${galaPreviewDate(instant)} ${galaPreviewTime(instant)}`
