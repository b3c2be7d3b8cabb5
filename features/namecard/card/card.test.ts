/*
 * Checks the name card without a screen, from raw records to drawn steps. `contentOf` builds what
 * is printed out of a few given fields, and the height and chip tests feed that result to
 * `cardHeight` and `cardSections`. Widths are estimated throughout, so the expected numbers don't
 * depend on a font.
 */
import * as v from "valibot"
import type { DeedCheckin } from "@/core/deedCheckin"
import { HighlightsSchema } from "@/core/highlights"
import type { Me } from "@/core/queries/me"
import { estimateTextWidth } from "@/features/posters/posterText"
import { type GroupStep, stepsOfKind } from "@/features/posters/scene"
import type { Language } from "@/ui/texts/pairs"
import { type CardContent, cardContent } from "./cardContent"
import { cardHeight } from "./cardMeasures"
import { cardSections } from "./cardSections"
import { wrapLines, wrapWords } from "./wrapLines"

/**
 * The base for each case: a row names only the fields that it's about, and these blanks fill in
 * the rest.
 */
const NOBODY: Me = {
  name: "",
  nickname: "",
  englishName: "",
  avatarUrl: "",
  school: "",
  grade: "",
  role: "",
  company: "",
  hometown: "",
  city: "",
  workCity: "",
  bio: "",
  probeTags: [],
  voyage: null,
  portraitDims: [],
  portraitDimKeys: {},
  glowCabinHidden: false,
  glowMatchingActive: false,
}
/**
 * Built from local date parts, so it's 3 April in whatever time zone the tests run.
 */
const DEED: DeedCheckin = {
  deedId: "walk",
  title: "夜走",
  school: "",
  category: "",
  note: "",
  completedAt: new Date(2026, 3, 3).toISOString(),
}

/**
 * `served` is the raw highlights answer. Leaving it out means that there are none, and the bio
 * speaks instead.
 */
type Given = Partial<Me> & { served?: object; checkins?: DeedCheckin[]; language?: Language }

/**
 * The clock is fixed at 1 June 2026, in the same year as the deed, so that day labels don't change
 * with the date of the run.
 */
const contentOf = ({ served, checkins = [], language = "zh", ...me }: Given) =>
  cardContent(
    { me: { ...NOBODY, ...me }, highlights: served && v.parse(HighlightsSchema, served), checkins },
    language,
    new Date(2026, 5, 1).getTime(),
  )

// In the first row the bio has six sentences; five are kept, one as the headline and four as
// points, so "六" is lost. The blank headline there counts as empty. Rows about repeats rely on the
// order of the steps in `cardContent`.
test.each<[string, Given, Partial<CardContent>]>([
  [
    "empty highlights give way to the bio",
    { bio: "一。二！三\n四；五?六", served: { headline: " " } },
    { headline: "一", points: ["二", "三", "四", "五"] },
  ],
  ["a bio not yet written says nothing", { bio: "还没填。以后再说" }, { headline: "", points: [] }],
  [
    "a bio's own name is skipped",
    { nickname: "阿舟", bio: "阿舟。开船的。也修船" },
    { headline: "开船的", points: ["也修船"] },
  ],
  [
    "lists may come as texts",
    { served: { headline: "· 钩子", points: "- 甲；乙\n", interests: '["• 丙", 7, null]' } },
    { headline: "钩子", points: ["甲", "乙"], interests: ["丙", "7"] },
  ],
  [
    "a tag that an answer has brought is printed for nobody",
    { tags: ["a", "b"], probeTags: ["a"] },
    { tags: ["b"] },
  ],
  ["six tags count", { tags: "[a b，c、d;e|f/g" }, { tags: ["[a", "b", "c", "d", "e", "f"] }],
  [
    "what other sections say is dropped",
    {
      school: "zu",
      grade: "2019",
      company: "海图",
      city: "北京、上海",
      served: { points: ["zu 2019", "在海图工作", "北京人", "上海base地", "doza生", "北京马拉松"] },
    },
    { points: ["doza生", "北京马拉松"] },
  ],
  [
    "the company leaves the headline",
    { company: "海图", served: { headline: "产品经理/海图、跑者" } },
    { headline: "产品经理，跑者" },
  ],
  [
    "a headline is never emptied",
    { company: "海图", served: { headline: "海图/海图科技" } },
    { headline: "海图" },
  ],
  [
    "a campus role moves to the school",
    { school: "zu", served: { points: ["P4 班长", "登过雪山"] } },
    { school: "zu · P4班长", points: ["登过雪山"] },
  ],
  [
    "a nickname is no role",
    { nickname: "班长", bio: "人称班长，其实是学生会副主席", served: { headline: "你好" } },
    { school: "学生会副主席" },
  ],
  [
    "of two texts the longer stays",
    {
      served: {
        headline: "十年军旅",
        points: ["军旅", "十年军旅，上尉退役", "跑步", "登过雪山", "每天跑步！", "雪山", "。"],
      },
    },
    { headline: "十年军旅，上尉退役", points: ["每天跑步！", "登过雪山"] },
  ],
  [
    "parallel items merge, and an interest repeats no point",
    {
      served: {
        points: ["半马 PB137"],
        interests: ["校篮球队主力", "AI 绘画", "半马PB137", "校篮球联赛冠军", "AI 作曲"],
      },
    },
    { interests: ["校篮球队主力 · 校篮球联赛冠军", "AI 绘画", "AI 作曲"] },
  ],
  [
    "a name is cut where it's too wide",
    { name: "一二三四五六七八九十甲", checkins: [DEED] },
    { name: "一二三四五六七八九…", deeds: ["4月3日 · 夜走"] },
  ],
  ["a Latin name is narrower", { name: "Daniel Okafor" }, { name: "Daniel Okafor" }],
  [
    "English",
    { language: "en", school: "北大", checkins: [DEED, { ...DEED, completedAt: "?" }] },
    { name: "Classmate", school: "DOD", deeds: ["Apr 3 · 夜走", "夜走"] },
  ],
])("content: %s", (_name, given, expected) => {
  // Fields that a row doesn't name go unchecked, but a list that it names must match in length and
  // order.
  expect(contentOf(given)).toMatchObject(expected)
})

test("lines break at their width and end in an ellipsis; drawn ones keep words and closing marks", () => {
  const wide = (count: number) => "字".repeat(count)
  // 290 / 12.5 gives 23.2 units, so 23 Chinese characters fill a line. Of 60, the second line
  // keeps 22 and spends its last place on the ellipsis.
  expect(wrapLines(wide(60), 290, 12.5, 2)).toEqual([wide(23), `${wide(22)}…`])
  expect(wrapLines(wide(40), 290, 12.5, 2)).toEqual([wide(23), wide(17)])
  // A Latin letter counts a little over half a unit, which lets 42 of them into the same width.
  expect(wrapLines("a".repeat(50), 290, 12.5, 2)).toEqual(["a".repeat(42), "a".repeat(8)])
  expect(wrapWords("folding laundry 一二三，四", 60, 10)).toEqual(["folding", "laundry 一", "二三，四"])
  // Three characters would fit, but then the comma would begin the next line, so "三" moves down
  // with it.
  expect(wrapWords("一二三，四", 30, 10)).toEqual(["一二", "三，四"])
})

/**
 * Fills five sections: highlights from the bio, school, direction, tags and places. Four take 42
 * units and the tags 49, 217 in all; less the last gap of 22 and on top of 252, that makes 447.
 */
const PLAIN: Given = { school: "zu", role: "研究生", city: "北京", tags: ["帆船"], bio: "开船的" }

test.each<[string, Given, number]>([
  ["nothing", {}, 252],
  ["a headline of two lines with a point", { served: { headline: "字".repeat(22), points: ["甲"] } }, 336],
  [
    "a deed and an interest of two lines",
    { checkins: [DEED], served: { interests: ["字".repeat(24)] } },
    368,
  ],
  ["every short section", PLAIN, 447],
])("a card with %s has its height, and room for its last line", (_name, given, height) => {
  const content = contentOf(given)
  expect(cardHeight(content)).toBe(height)
  // `cardSections` promises only some step; the cast says that it's a clipped group, whose
  // children are the rows.
  const { clip, steps } = cardSections(content, height, "zh", estimateTextWidth) as GroupStep & {
    clip: { height: number }
  }
  // A text's `y` counts from its own row, so the row's origin is added to compare it with the
  // clip.
  const lineMiddles = stepsOfKind(steps, "group").flatMap((row) =>
    stepsOfKind(row.steps, "text").map(({ y }) => y + (row.origin?.[1] ?? 0)),
  )
  // The 8 stands for roughly half a line below its middle. The 0 keeps `Math.max` finite for a
  // card without lines: 8 is still less than the 10 units of room there.
  expect(Math.max(0, ...lineMiddles) + 8).toBeLessThan(clip.height)
})

test("four chips share one line, the longest cut, and a mark tells of more", () => {
  const content = contentOf({
    tags: ["一个长得放不下的很长很长很长的标签", "帆船", "机器人", "早起", "第五个"],
  })
  const texts = stepsOfKind([cardSections(content, cardHeight(content), "zh", estimateTextWidth)], "text")
  expect(texts.map(({ text }) => text)).toEqual([
    "系统识别标签",
    expect.stringMatching(/^一个长得.*…$/),
    "帆船",
    "机器人",
    "早起",
    "等",
  ])
  // The inner width is 304 and the closing mark takes 10, so it may begin at 294 at the latest.
  expect(texts.at(-1)?.x).toBeLessThanOrEqual(294)
})
