/*
 * Pins the size of each read group and the answer for unlisted kinds, so adding or moving a kind
 * means changing the counts here.
 */
import { ALL_NOTIFICATION_KINDS, GROUP_A_DM_LINKED_KINDS, readGroupOf } from "./notificationKinds"

test("each kind has one read group, and what this build doesn't know is informational", () => {
  const sizes: Record<string, number> = {}
  for (const kind of ALL_NOTIFICATION_KINDS) sizes[readGroupOf(kind)] = (sizes[readGroupOf(kind)] ?? 0) + 1
  expect(sizes).toEqual({ A: 11, A2: 2, B: 2, B2: 2, C: 39 })
  // Every plain object inherits "constructor"; only the own-key check makes it "C".
  expect(
    ["touch", "deed_reported", "deed_confirmed", "sent_tomorrow", "constructor"].map(readGroupOf),
  ).toEqual(["A2", "A", "C", "C", "C"])
  expect(GROUP_A_DM_LINKED_KINDS.at(-1)).toBe("deed_reported")
})
