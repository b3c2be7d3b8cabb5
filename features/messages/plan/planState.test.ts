/*
 * Checks which state a conversation's plan is in, and which time and place count as its meetup.
 * Small builders fill in an empty origin, so a case names only the fields that matter to it. The
 * clock is a fixed instant in UTC, which keeps the results the same in any time zone.
 */
import type { DmOrigin } from "../dm/thread"
import { meetupOf, planStateOf } from "./planState"

const NOW = Date.parse("2026-07-05T06:30:00Z")
const SOON = "2026-07-05T07:00:00.000Z"
/**
 * Exactly NOW, not earlier, so the cases that use it also prove that a meetup counts as past from
 * its very minute.
 */
const GONE = "2026-07-05T06:30:00.000Z"

const origin = (fields: Partial<DmOrigin>): DmOrigin => ({
  kind: "",
  message: "",
  returnUrl: null,
  relayCaseId: null,
  relayUnlinked: false,
  planStatus: null,
  planMeetingAt: null,
  planMeetingLocation: null,
  planVersion: null,
  canConfirm: false,
  agreedAt: null,
  agreedLocation: null,
  planUgcTargetId: null,
  planViewerIsAuthor: null,
  ...fields,
})

/**
 * The case id is what makes an origin a relay, where a time counts as agreed only with a confirmed
 * status.
 */
const relay = (fields: Partial<DmOrigin>) => origin({ relayCaseId: "case", ...fields })
const review = { sentiment: "great", notes: "" }

// The order of precedence shows in the mixed cases: unlinked beats a review, a review beats a past
// time, and an open proposal stays "proposed" even after its time. Outside a relay the status is
// ignored and agreedAt decides.
test.each([
  ["no occasion", null, null, "none"],
  ["nothing agreed", origin({}), null, "none"],
  ["agreed for later", origin({ agreedAt: SOON }), null, "agreed-future"],
  ["the agreed minute has come", origin({ agreedAt: GONE }), null, "agreed-past"],
  ["an unreadable time", origin({ agreedAt: "soon" }), null, "none"],
  ["reviewed", origin({ agreedAt: GONE }), review, "reviewed"],
  [
    "an unlinked request, even with a review",
    relay({ relayUnlinked: true, agreedAt: GONE }),
    review,
    "unlinked",
  ],
  [
    "a proposal whose time has passed",
    relay({ planStatus: "proposed", planMeetingAt: GONE }),
    null,
    "proposed",
  ],
  ["a confirmed proposal", relay({ planStatus: "confirmed", planMeetingAt: SOON }), null, "agreed-future"],
  ["an agreed time that nobody confirmed", relay({ agreedAt: SOON }), null, "none"],
  [
    "a proposal's status outside a relay",
    origin({ planStatus: "proposed", agreedAt: SOON }),
    null,
    "agreed-future",
  ],
])("%s", (_case, itsOrigin, myReview, state) => {
  expect(planStateOf({ origin: itsOrigin, myReview }, NOW)).toBe(state)
})

// The proposal's own time and place are just the fallback: where agreedAt and agreedLocation are
// given too, they win.
test("a confirmed proposal stands for what the service doesn't repeat", () => {
  const proposal = { planStatus: "confirmed", planMeetingAt: SOON, planMeetingLocation: "食堂" }
  expect(meetupOf(relay(proposal))).toEqual({ time: SOON, place: "食堂" })
  expect(meetupOf(relay({ ...proposal, agreedAt: GONE, agreedLocation: "图书馆" }))).toEqual({
    time: GONE,
    place: "图书馆",
  })
})
