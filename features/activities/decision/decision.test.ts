/*
 * Checks the decision texts table by table: exact times, efforts, radii, category labels and whole
 * decision records. Exact times are formatted in a child Node process set to Los Angeles time,
 * while the other tests call the functions in Jest's own process. Decision records are compared in
 * Chinese only, and just on the fields that a row names.
 */
import { execFileSync } from "node:child_process"
import { activityCategoryLabel, activityRadius } from "./activityLabels"
import { formatActivityEffort } from "./activityTimes"
import { activityDecisionInfo, type DecisionInput } from "./decisionRecord"

/**
 * This is Saturday 19:00 in Shanghai and 04:00 of the same day in Los Angeles, so the row below
 * that gives 04:00 without an offset means the same instant.
 */
const START = "2026-03-14T11:00:00Z"

/**
 * A row holds start, end, Chinese text and English text, the same shape that the child process
 * prints. No result is written as null, because JSON turns an undefined array element into null.
 */
const EXACT_TIMES = [
  [START, "2026-03-14T13:00:00Z", "2026年3月14日 周六 19:00—21:00", "Sat, 3/14/2026 19:00—21:00"],
  [
    START,
    "2026-03-15T03:00:00Z",
    "2026年3月14日 周六 19:00 → 3月15日 周日 11:00",
    "Sat, 3/14/2026 19:00 → Sun, 3/15 11:00",
  ],
  [
    "2026-12-31T12:00:00Z",
    "2026-12-31T17:00:00Z",
    "2026年12月31日 周四 20:00 → 2027年1月1日 周五 01:00",
    "Thu, 12/31/2026 20:00 → Fri, 1/1/2027 01:00",
  ],
  [START, "", "2026年3月14日 周六 19:00", "Sat, 3/14/2026 19:00"],
  [START, START, "2026年3月14日 周六 19:00", "Sat, 3/14/2026 19:00"],
  [
    "2026-03-13T16:30:00Z",
    "2026-03-14T10:00+08:00",
    "2026年3月14日 周六 00:30—10:00",
    "Sat, 3/14/2026 00:30—10:00",
  ],
  // Without an offset it is the device's own time; a date alone is midnight in Greenwich.
  ["2026-03-14T04:00", "", "2026年3月14日 周六 19:00", "Sat, 3/14/2026 19:00"],
  [" 2026-03-14 ", "", "2026年3月14日 周六 08:00", "Sat, 3/14/2026 08:00"],
  ["TBD 1", "", null, null],
  ["2026-02-30", "", null, null],
  ["2026-03-14T25:00:00Z", "", null, null],
]

test("a device in Los Angeles shows the times of Shanghai", () => {
  // In a process of its own: Jest can't change the time zone once it runs.
  const script = `
    const { formatActivityExactTime: format } = require("./features/activities/decision/activityTimes.ts")
    const rows = ${JSON.stringify(EXACT_TIMES)}
    console.log(JSON.stringify(rows.map(([start, end]) => [start, end, format(start, end, "zh"), format(start, end, "en")])))`
  // The script's relative path resolves from the working directory, so the tests must run from the
  // directory that holds features. The tsx/cjs hook lets require load TypeScript, and a script
  // that exits with an error makes execFileSync throw, which fails the test.
  const shown = execFileSync(process.execPath, ["--require", "tsx/cjs", "--eval", script], {
    env: { ...process.env, TZ: "America/Los_Angeles" },
  })
  expect(JSON.parse(String(shown))).toEqual(EXACT_TIMES)
})

// The rows sit on both sides of the changes of unit at 60 and 1,440 minutes; 1.5 shows that a part
// of a minute counts as a whole one.
test.each([
  [1.5, "2 分钟", "2 min"],
  [59, "59 分钟", "59 min"],
  [60, "1 小时", "1 hr"],
  [1_439, "23 小时 59 分", "23 hr 59 min"],
  [1_440, "1 天", "1 day"],
  [1_441, "2 天", "2 days"],
])("%d minutes take %s", (minutes, zh, en) => {
  const end = new Date(Date.parse(START) + minutes * 60_000).toISOString()
  expect(formatActivityEffort(START, end, "zh")).toBe(`按来源预留 ${zh}`)
  expect(formatActivityEffort(START, end, "en")).toBe(`Allow ${en} per source`)
})

// The place matters for the bands 京津 and 京 only. In 京津 Tianjin is looked for first, so a place
// that names both cities counts as Tianjin.
test.each([
  [" zu ", "天津", "zu校内"],
  ["北京校外", "海淀", "北京市内／校外"],
  ["京津", "北京出发去天津", "天津／跨城"],
  ["京津", "798", "北京／校外"],
  ["京津", undefined, "京津／校外"],
  ["京", "五道口", "北京／校外"],
  ["京", "天津", undefined],
  ["沪", "北京", undefined],
])("the band %j at %j has the radius %j", (school, location, radius) => {
  expect(activityRadius(school, location, "zh")).toBe(radius)
})

// Case and outer spaces don't matter for a match, and the label then comes from the list. An
// unlisted category reads the same in both languages.
test.each([
  ["LECTURE", "讲座", "Lecture"],
  [" 影展 ", "影展", "Film"],
  ["Workshop", "Workshop", "Workshop"],
  [undefined, "", ""],
])("the category %j reads %j and %j", (category, zh, en) => {
  expect([activityCategoryLabel(category, "zh"), activityCategoryLabel(category, "en")]).toEqual([zh, en])
})

/**
 * The record is expected to hold this address trimmed, in lower case and with a closing slash.
 */
const url = " HTTPS://Events.example "
const prompt = (value: string) => ({ value, needsCheck: true })
/**
 * The text goes into the pattern unescaped, so it must hold no characters that are special in
 * regular expressions.
 */
const beginning = (text: string) => expect.stringMatching(`^${text}`)

// In the third row the end is a bare date, so it means midnight UTC, eleven hours before START. It
// is dropped, and the effort becomes a prompt.
test.each<[string, Partial<DecisionInput>, object]>([
  [
    "no web address and nothing else",
    { url: "javascript:alert(1)", location: " " },
    {
      time: prompt("请先核对"),
      transit: prompt("请先核对"),
      entry: prompt("请先核对"),
      source: prompt("请先核对"),
      sourceActionLabel: undefined,
      freshness: undefined,
      firstStep: beginning("先向主办方"),
      boundary: beginning("缺少可核对来源"),
    },
  ],
  [
    "a source, a place and a rough time",
    { url, location: "礼堂", when: "明天下午", sourceObservedAt: START },
    {
      time: { value: "明天下午 · 具体时间以来源为准", needsCheck: false },
      transit: prompt("出发前用地图核对路线与通行"),
      entry: prompt("打开原始来源核对报名、票务与准入"),
      sourceUrl: "https://events.example/",
      sourceActionLabel: "查看准入/报名",
      freshness: { short: "采集 2026年3月14日 19:00" },
      firstStep: beginning("打开原始来源，确认"),
      boundary: beginning("目录只提供"),
    },
  ],
  [
    "an end before its start, and both dates of its source",
    {
      startsAt: START,
      endsAt: "2026-03-14",
      sourceUpdatedAt: "2026-03-10T00:30:00Z",
      sourceObservedAt: START,
    },
    { effort: prompt("结束时间未提供 · 时长请核对"), freshness: { full: "来源更新于 2026年3月10日 08:30" } },
  ],
  [
    "an entry guide, in the past",
    { url, entryGuide: "凭卡入场", scope: "past" },
    {
      sourceActionLabel: "查看原始来源",
      firstStep: beginning("按“报名”"),
      boundary: beginning("这是往期回顾"),
    },
  ],
])("an activity with %s", (_name, activity, decision) => {
  // A row's own scope replaces "now" because it is spread later. Fields that a row leaves out
  // aren't compared, but one it lists as undefined must be undefined in the result.
  expect(activityDecisionInfo({ scope: "now", ...activity }, "zh")).toMatchObject(decision)
})
