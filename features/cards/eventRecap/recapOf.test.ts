/*
 * Checks recapOf against a table of small note collections, from the service, the device or both.
 * Two helpers write the same note in either shape, and time is counted in hours back from a fixed
 * now.
 */
import type { MemberCard } from "@/core/queries/members"
import { HOUR_MS } from "@/core/shanghaiTime"
import { recapOf } from "./recapOf"

/**
 * A fixed moment keeps the edge of the window exact: a note of 71 hours ago is in, one of 73 is
 * out.
 */
const now = Date.parse("2026-05-04T12:00:00Z")
const lu = { id: "lu", name: "陆一帆" } as MemberCard
const zhou = { id: "zhou", name: "周屿" } as MemberCard

const kept = (mid: string, hoursAgo: number, text = "聊了", tags: string[] = []) => ({
  mid,
  text,
  tags,
  t: now - hoursAgo * HOUR_MS,
})

/**
 * The same note as the service would give it. Since the time comes from the same sum, sent("lu",
 * 5) and kept("lu", 5) agree to the millisecond and count as one note.
 */
function sent(...note: Parameters<typeof kept>) {
  const { mid, t, ...words } = kept(...note)
  return { aboutUserId: mid, createdAt: new Date(t).toISOString(), ...words }
}

test.each([
  ["only the last 72 hours", [sent("lu", 73), sent("zhou", 71)], [], { noteCount: 1, attendees: [zhou] }],
  [
    "the device's notes, but not a copy",
    [sent("lu", 5)],
    [kept("lu", 5), kept("zhou", 2), kept("lu", 9)],
    { noteCount: 3, attendees: [zhou, lu], at: now - 2 * HOUR_MS, isLocalOnly: false },
  ],
  ["the device's notes alone", [], [kept("lu", 1)], { isLocalOnly: true }],
  [
    "a stranger as a note, not a guest",
    [sent("gone", 1)],
    [],
    { noteCount: 1, attendees: [], keySource: undefined },
  ],
  [
    "the newer of two longest notes",
    [sent("lu", 9, "旧的一句"), sent("zhou", 3, "新的一句"), sent("lu", 1, "短")],
    [],
    { keySentence: "新的一句", keySource: "周屿" },
  ],
  ["no sentence from tags alone", [sent("lu", 1, "#有料 ".repeat(20))], [], { keySentence: "" }],
  [
    "52 characters of a long note",
    [sent("lu", 1, "长".repeat(80))],
    [],
    { keySentence: `${"长".repeat(52)}…` },
  ],
  [
    "a cut mark where tags made it long",
    [sent("lu", 1, `好 ${"#有料 ".repeat(20)}`)],
    [],
    { keySentence: "好…" },
  ],
  [
    "the three most frequent tags, the newer first among equals",
    [sent("lu", 9, "", ["#旧", "#常"]), sent("zhou", 1, "", ["#甲", "#乙", "#常"])],
    [],
    { topics: ["#常", "#甲", "#乙"] },
  ],
])("a recap takes %s", (_case, fromService, onDevice, recap) => {
  // Compares just the fields a row names, but a list among them must match in length and order.
  expect(recapOf({ fromService, onDevice, members: [lu, zhou], now })).toMatchObject(recap)
})
