/*
 * Checks which year a question means. The times carry no zone and are read as local, like the
 * years taken from them, so the rows hold in any time zone.
 */
import { snapshotYear } from "./snapshotYear"

test.each([
  ["2026-12-31T23:59", "年度快照", 2026],
  ["2027-01-01T00:00", "年度快照", 2026],
  ["2027-02-01T00:00", "年度快照", 2027],
  ["2027-01-05T12:00", "今年的年度快照", 2027],
  ["2027-01-05T12:00", "给我看看去年的年度快照", 2026],
  ["2027-09-05T12:00", "My year review of last year", 2026],
  ["2027-09-05T12:00", "2025年度快照", 2025],
  ["2027-09-05T12:00", "看看 25 年的圈子年报", 2025],
  ["2027-09-05T12:00", "看看以前年度快照", 2027],
])("asked on %s, %s is of %d", (time, question, year) => {
  expect(snapshotYear(question, new Date(time).getTime())).toBe(year)
})
