/*
 * Runs the real tests with chosen answers and checks which result comes out, then goes the other
 * way, from a stored result key back to persona, tags and title. Answers are the options' tags, in
 * the order of the questions. The remaining cases cover how two families match and which test an
 * address opens. Names such as "constructor" and "toString" appear as input because a lookup in a
 * plain object would find them on its prototype.
 */
import { archetypeTitleFromKey, personaFromKey, representativeTags, TESTS, testById } from "./personaTests"
import { testFromParams } from "./runner/testFromParams"
import { compat, matchWithInviter } from "./scoring/compat"
import { type PersonaTest, resultKeyOf } from "./scoring/persona"

const build = (id: string, answers: string[]) => testById(id)!.build(answers)

/**
 * Builds every combination of one tag per question: five questions with four options make 4 × 4 ×
 * 4 × 4 × 4 = 1024 ways. The start value holds one empty way; from an empty list nothing would
 * grow.
 */
const everyWayThrough = ({ probes }: PersonaTest) =>
  probes.reduce<string[][]>(
    (ways, { opts }) => ways.flatMap((way) => opts.map(({ tag }) => [...way, tag])),
    [[]],
  )

test("every result of every test can be reached, and comes back from its key", () => {
  for (const personaTest of TESTS) {
    const personas = everyWayThrough(personaTest).map((answers) => personaTest.build(answers))
    const reached = new Map(personas.map((persona) => [resultKeyOf(persona), persona]))
    expect([...reached.keys()].sort()).toEqual([...personaTest.resultKeys].sort())
    for (const [key, persona] of reached) {
      // The social portrait depends on answers that the key doesn't hold, so from the key it comes
      // back empty.
      const desc = personaTest.id === "social" ? "" : persona.desc
      expect(personaFromKey(personaTest.id, key)).toEqual({ ...persona, desc })
    }
  }
})

// The numbers are option positions, one per question. 3, 3, 1, 1, 0 gives the fourth and the
// second archetype two votes each, and the earlier wins: "02 / 04". Without votes the first is
// elected.
test.each([
  [[3, 3, 3, 0, 0], "04 / 04"],
  [[3, 3, 1, 1, 0], "02 / 04"],
  [[2, 0, 3, 2, 1], "03 / 04"],
  [[], "01 / 04"],
])("the options %j elect archetype %s: most votes, then the earlier", (options, serial) => {
  const { probes } = testById("hustle")!
  const answers = options.map((option, step) => probes[step]!.opts[option]!.tag)
  // The extra answer is no tag of the test and must not count as a vote.
  expect(build("hustle", [...answers, "constructor"]).serial).toBe(serial)
})

test.each([
  ["dinner", ["暖场", "主导"], "气氛组"],
  ["dinner", ["低调", "连接"], "气氛组"],
  ["dinner", ["捧场", "连接"], "捧场王"],
  ["dinner", ["观察", "主导"], "局长"],
  ["dinner", ["捧场", "观察"], "扫地僧"],
  ["decide", ["拖延", "冒险", "复盘", "沉淀"], "果断派"],
  ["decide", ["拖延", "稳健", "复盘", "果断"], "果断派"],
  ["decide", ["拖延", "稳健", "复盘", "纠结"], "理性派"],
  ["decide", ["分析", "冒险", "复盘", "果断"], "理性派"],
  ["social", [], "攻坚者"],
])("%s answered %j gives %s", (id, answers, title) => {
  expect(build(id, answers).title).toBe(title)
})

test("the social test's second and fourth answers change only the portrait", () => {
  const { desc, ...persona } = build("social", ["高密度社交", "审慎", "研究型", "家庭锚"])
  const { desc: otherDesc, ...other } = build("social", ["高密度社交", "开放", "研究型", "情感锚"])
  // `desc` was taken out of both, so the comparison covers all other fields.
  expect(persona).toMatchObject({ title: "织网者", serial: "01 / 16", fam: "connect", rarity: 8 })
  expect(other).toEqual(persona)
  expect(otherDesc).not.toBe(desc)
})

test("a key gives typical tags, and a title only within its own test", () => {
  expect(representativeTags("social", "织网者")).toEqual(["高密度社交", "研究型"])
  expect(representativeTags("dinner", "扫地僧")).toEqual(["观察", "观察", "信息猎人", "专家"])
  const secondOptions = testById("hustle")!.probes.map(({ opts }) => opts[1]!.tag)
  // Option two of each question votes for "zen"; of those five tags the first four are kept.
  expect(representativeTags("hustle", "zen")).toEqual(secondOptions.slice(0, 4))

  expect(personaFromKey("hustle", personaFromKey("hustle", "zen")!.title)).toBeNull()
  expect(personaFromKey("dinner", "constructor")).toBeNull()
  expect(personaFromKey("mbti", "zen")).toBeNull()
  // Both hustle and body have a "zen", and without a test the later one's title wins. Text with
  // Chinese in it is taken as a title and only trimmed.
  expect(["zen", " 老将 ", "constructor", null].map(archetypeTitleFromKey)).toEqual([
    personaFromKey("body", "zen")!.title,
    "老将",
    "",
    "",
  ])
})

test("two families go together alike in either order, and an unknown one has a word too", () => {
  expect(compat("drive", "connect")).toEqual(compat("connect", "drive"))
  const veteran = personaFromKey("social", "老将")!
  expect(matchWithInviter(veteran, { family: "connect" })).toMatchObject({ score: 81, fromTitle: "连接型" })
  expect(matchWithInviter(veteran, { family: "toString" })).toMatchObject({ score: 78, fromTitle: "TA" })
})

// Numbers are places counted from zero, and digits before other characters still count. With 44
// tests the last place is 43, so "44" falls back to the first test, as do unknown names and an
// address with `cp` set to "deep".
test.each([
  [{ test: "5" }, "anchor"],
  [{ test: "3abc" }, "hustle"],
  [{ test: "love" }, "love"],
  [{ test: "44" }, "social"],
  [{ test: "-1" }, "social"],
  [{ test: "mbti" }, "social"],
  [{ test: "love", cp: "deep" }, "social"],
])("the address %j means the test %s", (params, id) => {
  expect(testFromParams(params).id).toBe(id)
})
