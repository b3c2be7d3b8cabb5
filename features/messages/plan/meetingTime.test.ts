/*
 * Pins down how meeting times are offered, read and worded. Dates are compared as local
 * "2026-07-05T14:30" strings, and the current time is passed in, so the results don't hang on the
 * day the tests run.
 */
import { countdownText, fmtAgreed, fmtChosen, quickPicks, readCustomTime, toLocalDtStr } from "./meetingTime"

const HOUR = 3_600_000

// The 5th of July 2026 is a Sunday.
test.each([
  [
    "Monday evening, a minute early",
    "2026-07-06T18:59",
    ["2026-07-06T19:00", "2026-07-07T14:30", "2026-07-11T10:00", "2026-07-15T19:00"],
  ],
  [
    "Wednesday, at seven sharp",
    "2026-07-08T19:00",
    ["2026-07-08T19:00", "2026-07-09T14:30", "2026-07-11T10:00", "2026-07-15T19:00"],
  ],
  [
    "Thursday, too late for today",
    "2026-07-09T19:30",
    ["2026-07-10T19:00", "2026-07-10T14:30", "2026-07-11T10:00", "2026-07-22T19:00"],
  ],
  [
    "Saturday, over the end of a month",
    "2026-10-31T08:00",
    ["2026-10-31T19:00", "2026-11-01T14:30", "2026-11-07T10:00", "2026-11-11T19:00"],
  ],
])("quick times on %s", (_case, now, times) => {
  // Wednesday is the one after the next seven days begin: from Wednesday the 8th it's 0 + 7 days,
  // the 15th, and from Thursday the 9th 6 + 7, the 22nd. On a Saturday the weekend pick moves on a
  // full week, from October 31 to November 7.
  expect(quickPicks(new Date(now), "zh").map(({ date }) => toLocalDtStr(date))).toEqual(times)
})

test("tonight is called tomorrow once it's too late for tonight", () => {
  const firstLabel = (now: string, language: "zh" | "en") => quickPicks(new Date(now), language)[0]?.label
  expect(firstLabel("2026-07-06T18:59", "zh")).toBe("今晚 19:00")
  expect(firstLabel("2026-07-06T19:30", "zh")).toBe("明晚 19:00")
  expect(firstLabel("2026-07-06T19:30", "en")).toBe("Tomorrow 7 PM")
})

// Seconds are accepted only after a "T", and are dropped. "24:00" has the right shape but means
// midnight of the next day, so it no longer matches what was written and is refused.
test.each([
  ["2026-07-05 14:30", "2026-07-05T14:30"],
  [" 2026-07-05T14:30 ", "2026-07-05T14:30"],
  ["2026-07-05T14:30:59", "2026-07-05T14:30"],
  ["2028-02-29 00:00", "2028-02-29T00:00"],
  ["2026-02-30 14:30", null],
  ["2026-07-05 24:00", null],
  ["2026-07-05T14:60", null],
  ["2026-07-05 14:30:00", null],
  ["2026-07-05T14:30Z", null],
  ["2026/7/5 9：05", "2026-07-05T09:05"],
  ["2026-07-05", null],
  ["tomorrow", null],
  ["", null],
])("the written time %j", (text, time) => {
  // A refused text stays null here instead of being formatted, so null in the table means refused.
  const read = readCustomTime(text)
  expect(read && toLocalDtStr(read)).toBe(time)
})

// The year depends on the calendar, not on distance: January 5, 2027 is eight days off and shows
// it, while January 5, 2026 doesn't but is marked as over. The \s allows for the narrow no-break
// space that some locale data puts before PM.
test.each([
  ["2026-12-30T14:30", "12/30 周三 14:30", /^Wed, Dec 30, 2:30\sPM$/],
  ["2027-01-05T14:30", "2027/1/5 周二 14:30", /^Tue, Jan 5, 2027, 2:30\sPM$/],
  ["2026-01-05T14:30", "1/5 周一 14:30 · 这个时间已经过了", /^Mon, Jan 5, 2:30\sPM · already over$/],
])("the chosen time %s, at the turn of the year", (time, zh, en) => {
  const now = new Date("2026-12-28T10:00")
  expect(fmtChosen(new Date(time), now, "zh")).toBe(zh)
  expect(fmtChosen(new Date(time), now, "en")).toMatch(en)
})

test("an agreed time and the way to it, in both languages", () => {
  // Months count from 0, so 6 is July.
  const time = new Date(2026, 6, 5, 14, 5)
  const now = new Date(2026, 6, 1).getTime()
  expect(fmtAgreed(time.toISOString(), "zh", now)).toBe("7/5 周日 14:05")
  expect(fmtAgreed(time, "en", now)).toMatch(/^Sun, Jul 5, 2:05\sPM$/)
  expect(fmtAgreed(time, "zh", new Date(2027, 6, 1).getTime())).toBe("2026/7/5 周日 14:05")
  expect(fmtAgreed("soon", "zh", now)).toBe("")

  // Hours are rounded down: 25 leave one day and one hour, 1.5 count as one hour, and 0.5 leaves
  // none, which reads as "soon".
  expect([25, 1.5, 0.5].map((hours) => countdownText(hours * HOUR, "zh"))).toEqual([
    "还有 1 天 1 小时",
    "1 小时后",
    "快到了",
  ])
  expect([25, 1.5, 0.5].map((hours) => countdownText(hours * HOUR, "en"))).toEqual([
    "1d 1h away",
    "in 1 hour",
    "soon",
  ])
})
