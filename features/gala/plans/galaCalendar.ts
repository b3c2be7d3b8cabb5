/*
 * Builds the gala's calendar file and a one-line label of its date and hours. Both take their
 * start from GALA_EVENT_AT and their end from GALA_AFTER_FROM, so the saved entry and the label
 * stay in step.
 */
import { buildMeetupIcs } from "@/core/calendarFile"
import { GALA_AFTER_FROM, GALA_EVENT_AT } from "@/core/gala/clock"
import { GALA_WEB_URL } from "@/core/gala/entry"
import { GALA_EVENT_ID } from "@/core/gala/eventId"
import { shanghaiCalendar } from "@/core/shanghaiTime"
import type { CalendarEvent } from "@/platform/types"
import { BRAND } from "@/shell/links/brand"
import type { Language } from "@/ui/texts/pairs"
import { galaPreviewTime } from "./galaTimes"

export const GALA_CALENDAR_FILENAME = "siltpath-gala-2026-08-28.ics"

const MONTHS = ["Jan", "Feb", "Mar", "Apr", "May", "Jun", "Jul", "Aug", "Sep", "Oct", "Nov", "Dec"]

export const GALA_CALENDAR_EVENT: CalendarEvent = {
  title: `8·28 南北团圆会 · ${BRAND}`,
  start: new Date(GALA_EVENT_AT),
  end: new Date(GALA_AFTER_FROM),
  place: "北京",
  notes: `活动专场：${GALA_WEB_URL}\n准确地点请以活动群通知为准。`,
}

export const buildGalaEventIcs = (): string => buildMeetupIcs(GALA_CALENDAR_EVENT, GALA_EVENT_ID)

export function galaEventWindowLabel(language: Language): string {
  const { month, day } = shanghaiCalendar(GALA_EVENT_AT)
  const hours = `${galaPreviewTime(GALA_EVENT_AT)}–${galaPreviewTime(GALA_AFTER_FROM)}`
  // Months count from 1, so August is 8 and reads MONTHS[7], "Aug". A language other than "en"
  // gets the Chinese form, which prints the month number as it is.
  return language === "en"
    ? `${MONTHS[month - 1]} ${day} · ${hours} · Beijing`
    : `${month}月${day}日 · ${hours} · 北京`
}
