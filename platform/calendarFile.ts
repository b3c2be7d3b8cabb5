import type { CalendarEvent } from "./types"

const LINE_MAX_OCTETS = 75

/** "20260705T063000Z" */
const utcTime = (time: Date) => time.toISOString().replace(/[-:]|\.\d+/g, "")

const escaped = (text: string) => text.replace(/[\\;,]/g, "\\$&").replace(/\r\n?|\n/g, "\\n")

function octetsOf(character: string): number {
  const code = character.codePointAt(0) ?? 0
  if (code < 0x80) return 1
  if (code < 0x800) return 2
  return code < 0x10000 ? 3 : 4
}

/** A long line goes on in the next one, after a blank; no character is split. */
function folded(line: string): string {
  let text = ""
  let octets = 0
  for (const character of line) {
    const size = octetsOf(character)
    if (octets + size > LINE_MAX_OCTETS) {
      text += "\r\n "
      octets = 1
    }
    text += character
    octets += size
  }
  return text
}

/** The event as a file that every calendar program reads (RFC 5545). */
export function calendarFileText(
  { title, start, end, place, notes }: CalendarEvent,
  { uid, writtenAt }: { uid: string; writtenAt: Date },
): string {
  const lines = [
    "BEGIN:VCALENDAR",
    "VERSION:2.0",
    "PRODID:-//Calendar entry//EN",
    "BEGIN:VEVENT",
    `UID:${uid}`,
    `DTSTAMP:${utcTime(writtenAt)}`,
    `DTSTART:${utcTime(start)}`,
    `DTEND:${utcTime(end)}`,
    `SUMMARY:${escaped(title)}`,
    `LOCATION:${escaped(place)}`,
    `DESCRIPTION:${escaped(notes)}`,
    "END:VEVENT",
    "END:VCALENDAR",
  ]
  return lines.map((line) => `${folded(line)}\r\n`).join("")
}
