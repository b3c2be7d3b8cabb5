/*
 * Pins the gala's phases, programme times, links and sign-in choice at their limits. The clock's
 * functions take the instant as an argument, so no test has to fake the time.
 */
import { galaDaysLeft, galaEntryVisible, galaPhaseLocal, galaPhaseMax } from "./clock"
import { GALA_WEB_URL, galaAuthTabFor, galaEntryUrl, galaHostRehearsalUrl } from "./entry"
import { GALA_AUCTION_AT, GALA_CARDS_AT, GALA_SEAL_AT, galaAnniversaryAt } from "./programmeTimes"

/**
 * The fixed offset keeps the results independent of the machine's time zone.
 */
const inShanghai = (time: string) => Date.parse(`${time}+08:00`)

// Most limits are tried a millisecond before and exactly on time. Days are counted by the
// calendar: 16 September is 3 + 16 = 19 days after 28 August.
test.each([
  ["08-20T23:59:59.999", "before", false, 8],
  ["08-21T00:00", "before", true, 7],
  ["08-27T23:59:59.999", "before", true, 1],
  ["08-28T00:00", "before", true, 0],
  ["08-28T16:59:59.999", "before", true, 0],
  ["08-28T17:00", "live", true, 0],
  ["08-28T21:29:59.999", "live", true, 0],
  ["08-28T21:30", "after", true, 0],
  ["08-29T00:00", "after", true, -1],
  ["09-15T23:59:59.999", "after", true, -18],
  ["09-16T00:00", "after", false, -19],
])("at %s in Shanghai: phase %s, entry shown %s, %i days left", (time, ...expected) => {
  const now = inShanghai(`2026-${time}`)
  expect([galaPhaseLocal(now), galaEntryVisible(now), galaDaysLeft(now)]).toEqual(expected)
})

test.each([
  ["after", "live", "after"],
  ["live", "live", "live"],
  ["before", "after", "after"],
  ["closed", "before", "before"],
  [null, "live", "live"],
] as const)("the service's %s and the clock's %s make %s", (first, second, later) => {
  // "before" loses to "after" because only phases from the clock's onwards are searched; "closed"
  // is found nowhere, so the clock's stands.
  expect(galaPhaseMax(first, second)).toBe(later)
})

test("the programme follows from the evening's start and end", () => {
  expect([GALA_CARDS_AT, GALA_AUCTION_AT, GALA_SEAL_AT, galaAnniversaryAt()]).toEqual(
    ["2026-08-28T19:30", "2026-08-28T20:30", "2026-09-01T21:30", "2027-08-28T19:00"].map(inShanghai),
  )
  // 2029 has no 29 February, so the date rolls over to 1 March.
  expect(galaAnniversaryAt(Date.parse("2028-02-29T12:00Z"))).toBe(Date.parse("2029-03-01T12:00Z"))
})

test("an entry keeps only a focus that the app itself leads to", () => {
  expect(galaEntryUrl("followups")).toBe("/gala?focus=followups")
  expect(galaEntryUrl("bottle", { relative: false })).toBe(`${GALA_WEB_URL}?focus=bottle`)
  for (const focus of [undefined, "live-systems", { nativeEvent: {} }])
    expect(galaEntryUrl(focus)).toBe("/gala")
})

// Setting a parameter replaces its first occurrence in place and drops its repeats, so host=0 and
// host=2 become one host=1. A new parameter goes to the end.
test.each([
  ["?focus=bottle&hostPass=x&lang=en", "?focus=live-systems&lang=en&host=1"],
  ["?adminPass=a&host=0&adminPass=b&galaAdmin=c&host=2#wall", "?host=1&focus=live-systems#wall"],
])("the rehearsal address made of %s carries no pass", (given, made) => {
  expect(galaHostRehearsalUrl(`/web/gala${given}`)).toBe(GALA_WEB_URL + made)
})

test("only the new students' classes sign in by the roster", () => {
  for (const label of [" 3班 ", "G班"]) expect(galaAuthTabFor(label)).toBe("roster")
  // The pattern takes one character before 班, and the G only as a capital.
  for (const label of ["6班", "g班", "13班", "师兄师姐", undefined]) expect(galaAuthTabFor(label)).toBe("edu")
})
