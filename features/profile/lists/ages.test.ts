/*
 * Checks both ages around the steps between their units, against a fixed `NOW`.
 */
import { blockAge, signalAge } from "./ages"

const NOW = Date.parse("2027-03-01T09:00:00Z")
const DAY = 24 * 60

// A block's year is 12 months of 30 days, so 360 days read `1 年前`, where a signal still counts 12
// months.
test.each([
  [-5, "刚刚", "今天"],
  [59, "59 分钟前", "今天"],
  [60, "1 小时前", "今天"],
  [29 * DAY, "29 天前", "29 天前"],
  [30 * DAY, "1 个月前", "1 个月前"],
  [359 * DAY, "11 个月前", "11 个月前"],
  [360 * DAY, "12 个月前", "1 年前"],
])("%i minutes ago, a signal reads %s and a block %s", (minutes, signal, block) => {
  const time = new Date(NOW - minutes * 60_000).toISOString()
  expect([signalAge(time, NOW), blockAge(time, NOW)]).toEqual([signal, block])
})

test("what is no time has no age", () => {
  expect([signalAge("soon", NOW), blockAge("", NOW)]).toEqual(["", ""])
})
