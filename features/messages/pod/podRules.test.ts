/*
 * Checks the rules behind a pod's texts by calling them directly, with no screen and no service:
 * the life line, the shared persona cards and the recruitment label. The tests share no state, and
 * where a rule needs the time, it is passed in.
 */
import { podCommonSummary, resolvePodCommon } from "./podCommon"
import { podLifeCopy } from "./podLife"
import { recruitmentLabel } from "./podTexts"

// Active and fading days are measured against 7 and dormant ones against 21, so 7 dormant days
// give 1/3, and 12 fading days are capped at 1. The string "5" is no finite number and counts as
// not given.
test.each([
  ["active", 5, "5 天没动静就会转入休眠", 5 / 7, false],
  ["fading", 3.7, "还有 3 天转入休眠", 3 / 7, true],
  ["fading", 0, "随时转入休眠", 0, true],
  ["fading", 12, "还有 12 天转入休眠", 1, true],
  ["dormant", 7, "还有 7 天沉进航迹", 1 / 3, true],
  ["dormant", -1, "随时会沉进航迹", 0, true],
  ["dormant", "5", "这个舱正在变冷", null, true],
  ["archived", 9, "这个舱已经沉进航迹", 0, false],
])("a pod that is %s with %p days left reads %s", (stage, daysLeft, text, ratio, urgent) => {
  expect(podLifeCopy({ stage, daysLeft })).toMatchObject({ text, ratio, urgent })
})

test.each([undefined, { daysLeft: 3 }, { stage: "active" }, { stage: "fading", daysLeft: Number.NaN }])(
  "the life %p has no text",
  (life) => expect(podLifeCopy(life)).toBeNull(),
)

test("shared cards keep their order, take the title of their own test, and drop what has none", () => {
  const cards = resolvePodCommon([
    { dim: " decide ", key: "果断派", count: 2.9 },
    { dim: "hustle", key: "zen", count: -3 },
    { dim: "social", key: "no-such-key", count: 2 },
    { dim: 7, key: "拓荒者" },
    null,
    { dim: "constructor", key: "新来的", count: "2" },
    { dim: "body", key: "zen", count: 4 },
  ])
  // Both "zen" entries stay, since the title depends on the test as well. "constructor" must not
  // find an inherited property, so it is its own label.
  expect(cards).toMatchObject([
    { dim: "decide", label: "决策人格", title: "果断派", count: 2, art: expect.anything() },
    { label: "卷王光谱", title: "湖边散仙", count: 0 },
    { label: "constructor", title: "新来的", count: 0, art: undefined },
    { title: "枸杞散人", count: 4 },
  ])
  expect(podCommonSummary(cards)).toBe("果断派 · 湖边散仙 · 新来的")
  expect(resolvePodCommon({ length: 1 })).toEqual([])
})

// An empty date parses to NaN, which is never later than now.
test.each([
  ["open", "2026-07-02", 5, "招募中"],
  ["open", "2026-06-30", 3, "已满员"],
  ["open", "", 5, "已结束招募"],
  ["claimed", "2026-07-02", 0, "已结束招募"],
])(
  "three in a recruit that is %s until %p with %i seats: %s",
  (recruitStatus, expiresAt, maxMembers, label) => {
    const meetup = {
      recruitStatus,
      createdAt: "",
      expiresAt,
      maxMembers,
      venueId: "",
      whenText: "",
      body: "",
    }
    expect(recruitmentLabel(meetup, 3, Date.parse("2026-07-01"))).toBe(label)
  },
)
