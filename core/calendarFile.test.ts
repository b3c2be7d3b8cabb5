/*
 * Checks that the calendar file escapes its texts and keeps to the shortest duration.
 */
import { buildMeetupIcs } from "./calendarFile"

const start = new Date("2026-07-05T06:30:00.999Z")
/**
 * Splits at a lone CR as well, so a break that was left unescaped would show up as a line of its
 * own.
 */
const linesOf = (texts: { title: string; place: string; notes: string }) =>
  buildMeetupIcs({ ...texts, start, end: start }, "a,b").split(/\r\n|\r|\n/)

test("no text can start a line or a value of its own", () => {
  expect(linesOf({ title: "Tea; cake, \\o/", place: "Gate 3\rEND:VEVENT", notes: "a\r\nb\nc" })).toEqual(
    expect.arrayContaining([
      expect.stringMatching(/^UID:kq-meetup-a\\,b@/),
      "SUMMARY:Tea\\; cake\\, \\\\o/",
      "LOCATION:Gate 3\\nEND:VEVENT",
      "DESCRIPTION:a\\nb\\nc",
    ]),
  )
})

test("an event lasts a quarter of an hour at least, and may have no place", () => {
  // Start and end are the same instant, so the end moves from 06:30 to 06:45; the milliseconds are
  // cut off.
  const lines = linesOf({ title: "Tea", place: "", notes: "" })
  expect(lines.filter((line) => /^(DT|LOCATION)/.test(line))).toEqual([
    "DTSTAMP:20260705T063000Z",
    "DTSTART:20260705T063000Z",
    "DTEND:20260705T064500Z",
  ])
})
