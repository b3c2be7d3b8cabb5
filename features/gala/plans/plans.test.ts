/*
 * Checks the next action, the progress steps and the calendar output against fixed expectations. A
 * table row changes a few fields of a default progress, so the rows spell out which condition wins
 * when several hold. For the before and after desks, action and steps come from one progress
 * object, so a row fails if the two drift apart.
 */
import { GALA_WEB_URL } from "@/core/gala/entry"
import { settings } from "@/core/settings"
import { buildGalaEventIcs, galaEventWindowLabel } from "./galaCalendar"
import {
  afterAction,
  afterSteps,
  beforeAction,
  beforeSteps,
  currentStepOf,
  galaLiveStage,
  liveAction,
} from "./journeys"

/**
 * The explicit offset gives the same instants on a machine in any time zone: 19:00 here is 11:00
 * UTC.
 */
const at = (time: string) => Date.parse(`2026-08-28T${time}+08:00`)

// The last column is the index from currentStepOf, -1 when no step is left.
test.each([
  [{ hasTicket: false }, "findTicket", 0],
  [{ hasProfile: false, mutualCount: 1 }, "writeBio", 0],
  [{}, "chooseRoute", 1],
  [{ signalCount: 2 }, "checkReply", 2],
  [{ mutualCount: 1 }, "makePlan", 3],
  [{ mutualCount: 1, actionCount: 1 }, "openConstellation", -1],
])("before the night, %j leads to %s", (change, text, step) => {
  const progress = {
    hasTicket: true,
    hasProfile: true,
    signalCount: 0,
    mutualCount: 0,
    actionCount: 0,
    ...change,
  }
  expect([beforeAction(progress).text, currentStepOf(beforeSteps(progress))]).toEqual([text, step])
})

// The times sit at the edges of the stages: a millisecond before 19:00 is still "doors", and 20:29
// is "petals" where 20:30 is "auction".
test.each([
  ["18:59:59.999", { mutualCount: 0 }, "doors", "findPerson"],
  ["19:00", {}, "cards", "recordPetals"],
  ["19:30", { edgeCount: 1 }, "petals", "keepRecording"],
  ["20:29", {}, "petals", "recordPetals"],
  ["20:30", { mutualCount: 0 }, "auction", "openAuction"],
  ["23:00", { hasTicket: false }, "auction", "findTicket"],
])("the live desk at %s with %j", (time, change, stage, text) => {
  const progress = { now: at(time), hasTicket: true, mutualCount: 1, edgeCount: 0, ...change }
  expect([galaLiveStage(progress.now), liveAction(progress).text]).toEqual([stage, text])
})

const untouched = { mutual: true, followUp: null, secretary: null }
/**
 * The extra fields are spread last, so a row can replace a default such as convId or direction.
 */
const coffee = (status: string, more = {}) => ({
  ...untouched,
  followUp: { status, direction: "out", convId: "c1", meetupId: "m1", outcome: null, ...more },
})
const chosen = {
  ...untouched,
  secretary: { status: "chosen", direction: "out", chosenSlot: null, convId: null, meetupId: null },
}

// The last column counts the steps that are done and is not an index. An accepted but one-sided
// petal scores 1, as only the connections step looks at edges that are not mutual.
test.each([
  ["no ticket", { hasTicket: false, edges: [] }, { text: "findTicket" }, 0],
  [
    "an accepted coffee before waiting petals",
    { edges: [coffee("accept")], pendingBackCount: 2 },
    { place: { id: "c1", meetupId: "m1" } },
    3,
  ],
  [
    "accepted without a thread",
    { edges: [coffee("accept", { convId: null })] },
    { text: "reviewConnections" },
    3,
  ],
  ["a one-sided petal", { edges: [{ ...coffee("accept"), mutual: false }] }, { text: "completePetals" }, 1],
  [
    "somebody waiting to be ticked",
    { edges: [untouched], pendingBackCount: 1 },
    { text: "completePetals" },
    2,
  ],
  ["untouched before waiting", { edges: [chosen, untouched] }, { text: "startCoffee" }, 3],
  ["a chosen slot", { edges: [chosen] }, { text: "openInbox" }, 3],
  [
    "somebody who waits for an answer, before all else",
    { edges: [untouched, coffee("accept"), coffee("pending", { direction: "in" })], pendingBackCount: 1 },
    { text: "answer" },
    3,
  ],
  ["an unanswered coffee", { edges: [coffee("pending")] }, { text: "openInbox" }, 3],
  [
    "a meeting that took place",
    { edges: [coffee("accept", { outcome: "met" })] },
    { text: "reviewOutcome" },
    4,
  ],
])("the after desk with %s", (_, change, action, done) => {
  const progress = { hasTicket: true, pendingBackCount: 0, ...change }
  // Compares only the fields that a row names, so the row for an accepted coffee checks the place
  // and not the text.
  expect(afterAction(progress)).toMatchObject(action)
  expect(afterSteps(progress).filter((step) => step.done)).toHaveLength(done)
})

test("the evening's calendar file, byte for byte, and its label", () => {
  // The closing empty string stands for the final line break. DTSTAMP is the event's start; a
  // stamp taken from the time of the run could not match a fixed list. In the description, the
  // double backslash expects a literal backslash and n.
  expect(buildGalaEventIcs().split("\r\n")).toEqual([
    "BEGIN:VCALENDAR",
    "VERSION:2.0",
    "PRODID:-//SilTPath//meetup//CN",
    "CALSCALE:GREGORIAN",
    "METHOD:PUBLISH",
    "BEGIN:VEVENT",
    `UID:kq-meetup-zur-mba-gala-20260828@${new URL(settings.webOrigin).hostname}`,
    "DTSTAMP:20260828T110000Z",
    "DTSTART:20260828T110000Z",
    "DTEND:20260828T133000Z",
    "SUMMARY:8·28 南北团圆会 · SilTPath.|漾",
    `DESCRIPTION:活动专场：${GALA_WEB_URL}\\n准确地点请以活动群通知为准。`,
    "LOCATION:北京",
    "BEGIN:VALARM",
    "TRIGGER:-PT1H",
    "ACTION:DISPLAY",
    "DESCRIPTION:8·28 南北团圆会 · SilTPath.|漾",
    "END:VALARM",
    "END:VEVENT",
    "END:VCALENDAR",
    "",
  ])
  expect(galaEventWindowLabel("en")).toBe("Aug 28 · 19:00–21:30 · Beijing")
  expect(galaEventWindowLabel("zh")).toBe("8月28日 · 19:00–21:30 · 北京")
})
