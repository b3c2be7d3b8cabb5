/*
 * Covers the reading of a free bio by its cue words, the words and excerpts drawn from such texts,
 * and the three-line form in which a bio is written. Composing and reading have to agree, since a
 * bio is stored as plain text and its fields are found again by cue alone.
 */
import { parseTriLineBio } from "./bioFields"
import { galaCodexExcerpt } from "./excerpt"
import { galaCodexTokens, galaSharedToken, galaWordOverlap } from "./tokens"
import {
  composeTriLineBio,
  fitsTriLines,
  galaBioTemplate,
  readTriLineBio,
  strayCue,
  triLineBioCompleteness,
} from "./triLineBio"

// A cue counts only at the start or after a separator, so 最近在做 behind 我 opens no field. Empty
// pieces go before the first value wins, which lets the second 在做 fill the field. `toStrictEqual`
// also refuses a key that is present but undefined.
test.each([
  ["在做：AI 产品｜想找：投资人｜可聊：出海", { doing: "AI 产品", seeking: "投资人", canTalk: "出海" }],
  ["我最近在做增长", {}],
  ["最近在做增长 - 求助：招人。", { doing: "增长", seeking: "招人" }],
  ["Seeking: people doing AI", { seeking: "people", doing: "AI" }],
  ["Ask me anything: 创业", { askMe: "创业" }],
  ["Ask me about 创业", { canTalk: "创业" }],
  ["ask me: 创业", { canTalk: "创业" }],
  ["在做：｜在做：增长", { doing: "增长" }],
  ["在做：A。在做：B", { doing: "A" }],
  ["问我：", {}],
  [" \n ", {}],
])("the fields of %j", (bio, fields) => {
  expect(parseTriLineBio(bio)).toStrictEqual({ raw: bio.trim(), ...fields })
})

// Chinese runs yield overlapping pieces, shorter ones first; 学习 is left out by itself yet stays
// inside longer pieces. Latin words come before Chinese ones, and a repeated word counts once.
test.each([
  ["机器学习", ["机器", "器学", "机器学", "器学习", "机器学习"]],
  ["我在做的项目", []],
  ["SaaS and AI+", ["saas", "ai+"]],
  ["做了十一年编辑", ["编辑"]],
  ["拍过一部电影", ["拍过", "电影"]],
  ["零部件", ["零部", "部件", "零部件"]],
  ["为什么不想加班", ["加班"]],
  ["What makes a harbour", ["makes", "harbour"]],
  ["出海，3dmax 增长 a 出海", ["dmax", "出海", "增长"]],
])("the words of %j", (text, tokens) => {
  expect([...galaCodexTokens(text)]).toEqual(tokens)
})

// First means in sorting order, not in the text: 产品 wins although 增长 stands before it on both
// sides.
test("the shared word is the longest, then the first, and spans no two texts", () => {
  expect(galaWordOverlap("增长 growth", "Growth 增长")).toBe("growth")
  expect(galaWordOverlap("增长 产品", "增长 产品")).toBe("产品")
  expect(galaSharedToken(["出", "海"], ["出海"])).toBeNull()
})

const words = (length: number) => "字".repeat(length)

// The ellipsis comes on top of the limit: 40 + 1 + 31 makes 72, and then the mark. A pause after
// 41 characters takes the cut, one after 40 does not. The wave needs two UTF-16 units and only one
// is left, so it goes whole.
test.each([
  ["a late pause is the cut", `${words(41)}，${words(58)}`, 72, `${words(41)}…`],
  ["an early one is not", `${words(40)}，${words(59)}`, 72, `${words(40)}，${words(31)}…`],
  ["a mark at the end goes", `${words(71)}、${words(9)}`, 72, `${words(71)}…`],
  ["a text of exactly the limit stays", words(72), 72, words(72)],
  ["a document's marks go", "[1] 结论 ◆◆ 细节 [2026]", 72, "结论 细节 [2026]"],
  ["no character is halved", "一二🌊三", 3, "一二…"],
  ["no room gives nothing", "结论", 0, ""],
])("in an excerpt, %s", (_, text, limit, excerpt) => {
  expect(galaCodexExcerpt(text, limit)).toBe(excerpt)
})

describe("a bio in three lines", () => {
  // Lines follow a fixed order, whatever the order of the keys, and a cue typed into the value is
  // not doubled.
  test.each([
    [{ doing: " 在做：  AI  产品 " }, "在做：AI 产品"],
    [{ canTalk: "ASK ME ANYTHING: 出海\n帆船", doing: "增长" }, "在做：增长\n可聊：出海 帆船"],
    [{ seeking: words(70) }, `想找：${words(60)}`],
    [{ doing: "  ", seeking: "想找：" }, ""],
  ])("is written from %j", (fields, bio) => {
    expect(composeTriLineBio(fields, "zh")).toBe(bio)
  })

  // Four fields are filled but completeness stops at 3, and a template of bare cues scores 0.
  test.each(["zh", "en"] as const)("reads back as it was written in %s", (language) => {
    const fields = { doing: "robots", seeking: "工厂", canTalk: "sailing", askMe: "Why towels?" }
    expect(readTriLineBio(composeTriLineBio(fields, language))).toEqual(fields)
    expect(triLineBioCompleteness(composeTriLineBio(fields, language))).toBe(3)
    expect(triLineBioCompleteness(galaBioTemplate(language))).toBe(0)
  })

  // The line's own cue at its start is not stray, nor is one in mid-phrase, as after 我.
  test.each([
    ["doing", "做 AI 产品，在找投资人", "在找"],
    ["askMe", "半马 / 想认识跑友", "想认识"],
    ["canTalk", "冷启动、擅长讲故事", "擅长"],
    ["doing", "在做：我最近在做的增长", undefined],
    ["askMe", "问我：帆船", undefined],
    ["seeking", "", undefined],
  ] as const)("of which the line %s: %s is read on as another at %s", (field, content, cue) => {
    expect(strayCue(field, content, "zh")).toBe(cue)
  })

  // False wherever the three-line form would lose something: text before the first cue, a second
  // value for a field, or more than 60 characters.
  test.each([
    ["", true],
    ["在做：增长｜问我：为什么", true],
    ["做了十一年古籍编辑。", false],
    ["做了十一年古籍编辑。想找：读书的人", false],
    ["在做：A。在做：B", false],
    [`在做：${words(61)}`, false],
  ])("can hold all of %j: %s", (bio, fits) => {
    expect(fitsTriLines(bio)).toBe(fits)
  })
})
