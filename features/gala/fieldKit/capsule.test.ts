/*
 * Pins the change of dates to midnight in Shanghai: the event's own day already counts as past,
 * and so does the anniversary's.
 */
import { galaCapsuleDelivery } from "./capsule"

test.each([
  ["2026-08-27T23:59+08:00", { date: "2026.08.28", deliverInDays: 1 }],
  ["2026-08-28T00:00+08:00", { date: "2027.08.28", deliverInDays: 365 }],
  ["2027-08-27T12:00+08:00", { date: "2027.08.28", deliverInDays: 1 }],
  ["2027-08-28T00:00+08:00", null],
])("a capsule sealed at %s comes back %j", (now, delivery) => {
  expect(galaCapsuleDelivery(Date.parse(now))).toEqual(delivery)
})
