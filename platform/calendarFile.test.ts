/*
 * Checks the calendar file's text line by line: times, escaping, and the folding of long lines.
 */
import { calendarFileText } from "./calendarFile"

const start = new Date("2026-07-05T06:30:00.000Z")
/**
 * Its milliseconds must be gone from DTSTAMP.
 */
const writtenAt = new Date("2026-07-01T00:00:00.123Z")

const fileOf = (texts: { title: string; place: string; notes: string }) =>
  calendarFileText(
    { ...texts, start, end: new Date(start.getTime() + 3_600_000) },
    { uid: "event-1", writtenAt },
  )

test("a calendar file has its times in UTC and its texts escaped", () => {
  const file = fileOf({ title: "Tea; cake, \\o/", place: "Gate 3\r\nleft", notes: "" })
  // The empty string at the end shows that the last line, too, closes with a line break.
  expect(file.split("\r\n")).toEqual([
    "BEGIN:VCALENDAR",
    "VERSION:2.0",
    "PRODID:-//Calendar entry//EN",
    "BEGIN:VEVENT",
    "UID:event-1",
    "DTSTAMP:20260701T000000Z",
    "DTSTART:20260705T063000Z",
    "DTEND:20260705T073000Z",
    "SUMMARY:Tea\\; cake\\, \\\\o/",
    "LOCATION:Gate 3\\nleft",
    "DESCRIPTION:",
    "END:VEVENT",
    "END:VCALENDAR",
    "",
  ])
})

test("long lines are folded between whole characters, at 75 octets", () => {
  // After the 8 octets of "SUMMARY:", 22 characters of three octets reach 74, so the 23rd has to
  // open the next line.
  const title = `${"约".repeat(30)}☕️${"😀".repeat(40)}`
  const file = fileOf({ title, place: "x".repeat(66), notes: "x".repeat(200) })
  const lines = file.split("\r\n")
  expect(Math.max(...lines.map((line) => Buffer.byteLength(line)))).toBe(75)
  expect(file).not.toContain("\uFFFD")
  // 9 octets and 66 make exactly 75, which must not be folded.
  expect(lines).toContain(`LOCATION:${"x".repeat(66)}`)
  // Taking out each break with its blank gives the title back whole.
  expect(file.replaceAll("\r\n ", "")).toContain(`SUMMARY:${title}\r\nLOCATION`)
})
