/*
 * Checks the glow model without drawing anything: tiers, the cleaning of a sent candidate, the
 * texts of its card and the member's own archetypes. The story cases pass through
 * GlowCandidateSchema first, so they rest on the cleaning as well. The last test fills the persona
 * cache before it reads the archetypes back.
 */
import * as v from "valibot"
import { savePersonaSnapshot } from "@/core/persona/personaCache"
import { FALLBACK_STORIES } from "../stories/archetypeStories"
import { GlowCandidateSchema } from "./candidate"
import { describePoolCandidate } from "./candidateStory"
import { deriveMyArchetypes } from "./myArchetypes"
import { nextTier, tierFor } from "./tiers"

/**
 * The fields are spread last, so a case can replace the usual id and school.
 */
const read = (fields: object) => v.parse(GlowCandidateSchema, { id: "abc", school: "zu", ...fields })
const storyOf = (fields: object) => describePoolCandidate(read(fields))

// The 44 tests of the first case count as none because a baseline test is missing. 9 and 10 lie on
// either side of T2's threshold. After the last tier nextTier gives null, which the optional chain
// turns into undefined.
test.each([
  [44, 4, "T0", "T1"],
  [9, 5, "T1", "T2"],
  [10, 5, "T2", "T3"],
  [44, 5, "T5", undefined],
])("%i tests with %i of the baseline are tier %s, before %s", (done, baseline, id, nextId) => {
  const tier = tierFor(done, baseline)
  expect([tier.id, nextTier(tier)?.id]).toEqual([id, nextId])
})

// 2.5 rounds up to 3, -4 is raised to 0 and 900 is cut to 44. [7] counts as 0 although Number([7])
// would be 7. The unknown entries share one fallback title, which keeps the place of the first.
test.each([
  [{}, { archetypes: [], matchedCount: 0, dimCount: 0 }],
  [
    { matchedCount: 2.5, dimCount: "7" },
    { matchedCount: 3, dimCount: 7 },
  ],
  [
    { matchedCount: -4, dimCount: 900 },
    { matchedCount: 0, dimCount: 44 },
  ],
  [
    { matchedCount: "many", dimCount: [7], archetypes: "局长" },
    { matchedCount: 0, dimCount: 0, archetypes: [] },
  ],
  [{ archetypes: ["nokey", "局长", 7, "constructor", "局长"] }, { archetypes: ["画像片段", "局长"] }],
])("a candidate sent as %j is read as %j", (sent, cleaned) => {
  expect(read(sent)).toMatchObject(cleaned)
})

// The seeds of "abc", "abd" and "abe" are 294, 295 and 296, so the usual areas start at the first,
// second and third. For "abd" the repeated 边界感 is dropped. The emoji is one character when spread,
// but only its first code unit, 0xd83d, is counted.
test.each([
  [{}, { code: "zu · 38", focusLine: "决策方式 / 边界感 / 关系节奏", headline: FALLBACK_STORIES[4].signal }],
  [
    { id: "", school: null },
    { code: "同频 · 96", headline: FALLBACK_STORIES[1].signal },
  ],
  [
    { id: "abd", archetypes: ["自由人"] },
    { focusLine: "边界感 / 自由度 / 关系节奏", opener: "凭空多出一个月，你会怎么过？" },
  ],
  [{ id: "abe" }, { focusLine: "关系节奏 / 表达方式 / 能量管理" }],
  [{ id: "😀" }, { code: `zu · ${(0xd83d % 89) + 11}` }],
])("the portrait of %j has %j", (fields, story) => {
  expect(storyOf(fields)).toMatchObject(story)
})

test.each([
  [0, "待校准", /^画像还在校准/, /^待校准：/],
  [1, "可聊型", /^目前只露出关系组织这条线索/, /^可聊型：一个共同维度/],
  [2, "可聊型", /^目前只露出/, /^待校准：/],
  [3, "高同款", /^同频点集中在关系组织和社交节奏/, /^高同款：有几个/],
  [5, "强同款", /^你们最接近的是关系组织和社交节奏/, /^强同款：5 个关键维度/],
])("%i shared results read as %s", (matchedCount, label, reason, matchLine) => {
  expect(storyOf({ matchedCount, archetypes: ["局长"] })).toMatchObject({
    level: { label },
    reason: expect.stringMatching(reason),
    matchLine: expect.stringMatching(matchLine),
  })
})

// "unstored" has no snapshot and c holds no text, so both are passed over. Trimming makes a and b
// the same title, and 自由人 comes fourth.
test("the member's own archetypes are the first three distinct titles, and nobody else's", () => {
  const titles = { a: " 局长 ", b: "局长", c: 7, d: "死党", e: "慢热派", f: "自由人" }
  for (const [test, title] of Object.entries(titles)) savePersonaSnapshot("lin", test, { persona: { title } })
  const doneIds = ["unstored", ...Object.keys(titles)]
  expect(deriveMyArchetypes(doneIds, "lin")).toEqual(["局长", "死党", "慢热派"])
  expect(deriveMyArchetypes(doneIds, "xu")).toEqual([])
})
