/*
 * Pins the edges of the crew's calculations: the thresholds of the tiers, the change of day in
 * Shanghai, and the share of an empty or overfull class.
 */
import { checkinShare } from "./checkinShare"
import { galaMilestoneNext, galaMilestones } from "./milestones"
import { galaTodayAboard } from "./todayAboard"

// 29.9 leaves 1 to go only if the fraction is dropped first, and -5 leaves 30 only if it counts as
// zero.
test.each([
  [-5, 0, 30],
  [29.9, 0, 1],
  [30, 1, 30],
  [149, 3, 1],
  [150, 4, undefined],
])("%d lit names reach %d tiers", (lit, reached, remaining) => {
  expect(galaMilestones(lit).filter((tier) => tier.reached)).toHaveLength(reached)
  expect(galaMilestoneNext(lit)?.remaining).toBe(remaining)
})

const shanghai = (time: string) => `2026-08-${time}+08:00`
/**
 * "b" stands before "a" with the same time, so the order "a", "b" proves that ids break ties.
 */
const tickets = [
  { id: "late", lit: true, litAt: shanghai("24T23:59") },
  { id: "b", lit: true, litAt: shanghai("25T00:01") },
  { id: "a", lit: true, litAt: shanghai("25T00:01") },
  { id: "newest", lit: true, litAt: shanghai("25T00:03") },
  { id: "unbound", lit: false, litAt: shanghai("25T00:02") },
  { id: "undated", lit: true, litAt: null },
  { id: "garbled", lit: true, litAt: "soon" },
]

// At 00:05 "late" is only six minutes old, yet it belongs to the day before and is left out.
test.each([
  ["25T00:05", "today", ["newest", "a", "b"]],
  ["26T00:00", "yesterday", ["newest", "a", "b"]],
  ["27T00:00", undefined, undefined],
])("who is newly aboard on August %s in Shanghai", (time, day, ids) => {
  const aboard = galaTodayAboard(tickets, Date.parse(shanghai(time)))
  expect([aboard?.day, aboard?.people.map(({ id }) => id)]).toEqual([day, ids])
})

test("an empty class has no share, and none is more than full", () => {
  expect(checkinShare({ lit: 0, total: 0 })).toMatchObject({ percent: 0, waiting: 0 })
  expect(checkinShare({ lit: 12, total: 10 })).toMatchObject({ lit: 10, percent: 100, waiting: 0 })
})
