/*
 * Pins down which notice leads to a conversation and how its quiet time is worded. All times are
 * counted back from a fixed NOW, so the limits can be tested exactly.
 */
import type { DmConversation } from "@/core/queries/dmList"
import type { InboxNotice } from "@/core/queries/inbox"
import { DAY_MS } from "@/core/shanghaiTime"
import { driftingTalk, quietSince } from "./driftingTalk"

const NOW = Date.parse("2027-03-20T04:00:00Z")
const ago = (days: number) => new Date(NOW - days * DAY_MS).toISOString()

/**
 * The casts here and below allow fixtures that hold just the fields these functions depend on.
 */
const notice = (convId: string, days: number, rest = {}) =>
  ({ kind: "drift_rescue", createdAt: ago(days), payload: { convId }, ...rest }) as unknown as InboxNotice

/**
 * "went-on" has a message from half a day ago, newer than its notice of one day ago, which makes
 * that notice out of date.
 */
const TALKS = [
  { id: "waiting", lastMsgAt: ago(10) },
  { id: "also-waiting", lastMsgAt: ago(10) },
  { id: "answered", lastMsgAt: ago(10), lastMsgFromMe: true },
  { id: "went-on", lastMsgAt: ago(0.5) },
] as DmConversation[]

// The limit of a week is inclusive: 7 days passes, and 7.001, about a minute and a half more,
// doesn't. The last case shows that a notice that has lapsed doesn't block an older one.
test.each([
  ["the newest", [notice("waiting", 3), notice("also-waiting", 1)], "also-waiting"],
  ["one of exactly a week ago", [notice("waiting", 7)], "waiting"],
  ["none that is older or read", [notice("waiting", 7.001), notice("waiting", 1, { read: true })], undefined],
  ["none that is answered or gone", [notice("answered", 1), notice("gone", 1)], undefined],
  ["an older one where the talk went on", [notice("went-on", 1), notice("waiting", 5)], "waiting"],
])("of the notices it takes %s", (_name, notices, id) =>
  expect(driftingTalk(notices, TALKS, NOW)?.id).toBe(id),
)

test("any quiet time under two days reads as yesterday", () => {
  expect([0.1, 1.9, 5.5].map((days) => quietSince(ago(days), NOW))).toEqual(["昨天", "昨天", "5 天前"])
})
