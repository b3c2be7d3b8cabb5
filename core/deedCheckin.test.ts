/*
 * Checks which check-ins reach the name card, where a saved one lands in the list, and how its
 * date reads.
 */
import { type DeedCheckin, deedCheckinDateLabel, deedCheckinsForCard, upsertDeedCheckin } from "./deedCheckin"

const checkin = (deedId: string, fields: Partial<DeedCheckin> = {}): DeedCheckin => ({
  deedId,
  title: deedId,
  school: "BOTH",
  category: "daily",
  completedAt: "2026-04-03T12:00:00Z",
  note: "",
  ...fields,
})
const ids = (checkins: DeedCheckin[]) => checkins.map(({ deedId }) => deedId).join(" ")

// "anonymous" stays off despite its flag, and "named" gets on without one. "unknown" has a
// visibility that isn't recognised and no flag, so it counts as private. "third" qualifies but
// exceeds the limit of two.
test("the name card takes the first two named check-ins, and the visibility counts before the flag", () => {
  const checkins = [
    checkin("anonymous", { visibility: "anon", showOnCard: true }),
    checkin("bare"),
    checkin("unknown", { visibility: "public" }),
    checkin("flagged", { showOnCard: true }),
    checkin("private", { visibility: "private" }),
    checkin("named", { visibility: "named", showOnCard: false }),
    checkin("third", { visibility: "named" }),
  ]
  expect(ids(deedCheckinsForCard(checkins))).toBe("flagged named")
  expect(deedCheckinsForCard(undefined)).toEqual([])
})

test("a saved check-in replaces its deed's, at the place of its time and ahead of an equal one", () => {
  const list = [
    checkin("late", { completedAt: "2026-05-01T00:00:00Z" }),
    checkin("equal"),
    checkin("again", { completedAt: "2026-01-01T00:00:00Z" }),
  ]
  // The new "again" moves from January to the same instant as "equal". It goes in first and the
  // sort is stable, so it stays ahead.
  expect(ids(upsertDeedCheckin(list, checkin("again")))).toBe("late again equal")
  expect(ids(upsertDeedCheckin(undefined, checkin("first")))).toBe("first")
})

test("the date label is the local day, or nothing", () => {
  // Months count from 0, so 3 is April. Five past midnight local time can be the previous day in
  // UTC, which would expose a label taken from the ISO text.
  const time = new Date(2026, 3, 3, 0, 5)
  expect(deedCheckinDateLabel(time.toISOString(), time.getTime())).toBe("4月3日")
  expect(deedCheckinDateLabel("soon", time.getTime())).toBe("")
})
