/*
 * Checks that each label comes out the same from a `Date`, milliseconds or an ISO text, and that
 * past days gain their year once they lie far enough back.
 */
import {
  chineseDayOf,
  chinesePastDayOf,
  chineseWeekdayOf,
  clockOf,
  englishDayOf,
  englishPastDayOf,
  isoDayOf,
  slashedDayOf,
  slashedPastDayOf,
} from "./localTime"

/**
 * Built from local parts, so the expected labels hold in whatever time zone the tests run.
 */
const SUNDAY_MORNING = new Date(2026, 6, 5, 0, 5)

test.each([
  ["00:05", clockOf],
  ["2026-07-05", isoDayOf],
  ["7/5", slashedDayOf],
  ["7月5日", chineseDayOf],
  ["Jul 5", englishDayOf],
  ["周日", chineseWeekdayOf],
])("%s is written from any form of a time, and nothing from what is none", (expected, write) => {
  const forms = [SUNDAY_MORNING, SUNDAY_MORNING.getTime(), SUNDAY_MORNING.toISOString()]
  expect(forms.map(write)).toEqual([expected, expected, expected])
  expect(["", "soon", Number.NaN].map(write)).toEqual(["", "", ""])
})

test("a past day names its year once it is more than ten months ago", () => {
  // Nine months on is 8 April 2027, 277 days later; ten is 8 May, 307 days, just past the limit of
  // 304.
  const inMonths = (months: number) => new Date(2026, 6 + months, 8).getTime()
  const labels = [slashedPastDayOf, chinesePastDayOf, englishPastDayOf]
  expect(labels.map((write) => write(SUNDAY_MORNING, inMonths(9)))).toEqual(["7/5", "7月5日", "Jul 5"])
  expect(labels.map((write) => write(SUNDAY_MORNING, inMonths(10)))).toEqual([
    "2026/7/5",
    "2026年7月5日",
    "Jul 5, 2026",
  ])
})
