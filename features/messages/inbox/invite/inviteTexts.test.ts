/*
 * Pins the wording of invitation phrases in both directions and the day limits of the aging note.
 */
import { inviteAgingLabel } from "./inviteAging"
import { meetupPhrase } from "./inviteTexts"

// Each row holds kind, kindLabel and message, then the phrase as received and as sent.
test.each([
  ["喝咖啡", "", "周五方便喝咖啡吗？", "同学 · 想约你喝咖啡", "约 同学 · 喝咖啡"],
  ["喝咖啡", "喝咖啡", "周六看电影，方便吗？", "同学 · 想约你见面", "约 同学 · 见面"],
  ["喝咖啡", "同频邀请", "", "同学 · 同频邀请", "同学 · 同频邀请"],
  ["", "", "", "同学 · 想约你见面", "约 同学 · 见面"],
])(
  "an invitation of kind %j, shown as %j, that says %j reads %j or %j",
  (kind, kindLabel, message, ...read) => {
    const phrase = (direction: "received" | "sent") =>
      meetupPhrase({ kind, kindLabel, message }, "同学", direction, "zh")
    expect([phrase("received"), phrase("sent")]).toEqual(read)
  },
)

const DAY = 86_400_000

// One millisecond under 7 days gives no note; exactly 30 days already gives the later wording.
test.each([
  [0, 7 * DAY - 1, undefined],
  [0, 7 * DAY, "等待回应 7 天"],
  [0, 30 * DAY - 1, "等待回应 29 天"],
  [0, 30 * DAY, "已过 30 天 · 对方可能不再等待"],
  [DAY, 0, undefined],
  [Number.NaN, 9 * DAY, undefined],
])("an invitation of %d that is open at %d says %j", (createdAt, now, label) => {
  expect(inviteAgingLabel(createdAt, now, "received")).toBe(label)
})
