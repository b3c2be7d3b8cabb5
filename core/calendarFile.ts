import type { CalendarEvent } from "@/platform/types"
import { settings } from "./settings"

const SHORTEST_MS = 15 * 60_000

/** "20260705T063000Z" */
const utcTime = (instant: number) => new Date(instant).toISOString().replace(/[-:]|\.\d+/g, "")

/** A lone CR is a line break too: left in, it would start a line of the file. */
const escaped = (text: string) => text.replace(/[\\;,]/g, "\\$&").replace(/\r\n?|\n/g, "\\n")

/**
 * The event as an iCalendar file with a reminder an hour before. One event and key always give the same bytes, so a
 * calendar that gets the file twice keeps one entry.
 */
export function buildMeetupIcs({ title, start, end, place, notes }: CalendarEvent, uidKey: string): string {
  const from = start.getTime()
  const lines = [
    "BEGIN:VCALENDAR",
    "VERSION:2.0",
    "PRODID:-//SilTPath//meetup//CN",
    "CALSCALE:GREGORIAN",
    "METHOD:PUBLISH",
    "BEGIN:VEVENT",
    `UID:kq-meetup-${escaped(uidKey)}@${new URL(settings.webOrigin).hostname}`,
    `DTSTAMP:${utcTime(from)}`,
    `DTSTART:${utcTime(from)}`,
    `DTEND:${utcTime(Math.max(end.getTime(), from + SHORTEST_MS))}`,
    `SUMMARY:${escaped(title)}`,
    `DESCRIPTION:${escaped(notes)}`,
    ...(place ? [`LOCATION:${escaped(place)}`] : []),
    "BEGIN:VALARM",
    "TRIGGER:-PT1H",
    "ACTION:DISPLAY",
    `DESCRIPTION:${escaped(title)}`,
    "END:VALARM",
    "END:VEVENT",
    "END:VCALENDAR",
  ]
  return lines.map((line) => `${line}\r\n`).join("")
}
