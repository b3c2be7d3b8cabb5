/*
 * Checks the wording of day dividers in both languages and the test for two times falling on one
 * day. Times are built from local parts, so the results hold in whichever time zone the tests run.
 */
import { dayLabel, sameDay } from "./messageTime"

/**
 * Takes the month from 1 to 12, unlike `Date`, and noon unless told otherwise.
 */
const at = (year: number, month: number, day: number, hours = 12, minutes = 0) =>
  new Date(year, month - 1, day, hours, minutes).toISOString()

/**
 * Month 6 is July here, since `Date` counts months from 0.
 */
const NOW = new Date(2026, 6, 5, 0, 20) // A Sunday, just after midnight.

// The 4th at 23:50 is only half an hour back, yet yesterday. June 29 is six days back and still a
// weekday; June 28 is seven and gets its date, as does tomorrow, July 6.
test.each([
  [at(2026, 7, 5, 0, 10), "今天", "Today"],
  [at(2026, 7, 4, 23, 50), "昨天", "Yesterday"],
  [at(2026, 6, 29), "周一", "Monday"],
  [at(2026, 6, 28), "6月28日", "Jun 28"],
  [at(2025, 7, 5), "2025年7月5日", "Jul 5, 2025"],
  [at(2026, 7, 6), "7月6日", "Jul 6"],
  ["soon", "", ""],
])("the divider of %s reads %s, %s", (time, zh, en) => {
  expect([dayLabel(time, "zh", NOW), dayLabel(time, "en", NOW)]).toEqual([zh, en])
})

test("midnight parts two messages", () => {
  expect(sameDay(at(2026, 7, 4, 23, 50), at(2026, 7, 5, 0, 10))).toBe(false)
  expect(sameDay(at(2026, 7, 5, 0, 10), at(2026, 7, 5, 23, 59))).toBe(true)
})
