/*
 * Pins the poster's words and geometry: how a post breaks into lines, which texts the model picks,
 * and where the scene puts the boxes that depend on them. The expected positions are exact pixels
 * that follow from the poster's tables, so a changed size, spacing or clearance there moves them.
 * Canvas widths are measured with estimateTextWidth, so no drawing surface has to be set up.
 */
import { estimateTextWidth } from "@/features/posters/posterText"
import { type PosterTarget, stepsOfKind, VECTOR_TARGET } from "@/features/posters/scene"
import { buildUndertowPosterModel, type UndertowPosterInput, undertowIssueNumber } from "./posterModel"
import { undertowPosterScene } from "./posterScene"
import { layoutQuote } from "./quoteLayout"

const CANVAS: PosterTarget = { painter: "canvas", measure: estimateTextWidth }
const sea = (count: number) => "海".repeat(count)
const modelOf = (input: Partial<UndertowPosterInput>) =>
  buildUndertowPosterModel({
    postId: "abc",
    kind: "ask",
    topic: "offer",
    body: "",
    reactionCount: 0,
    ...input,
  })

// A line holds 820 / size units, and there are four lines at most. Sixty characters are too many
// for 4 × 13 at size 61 and 4 × 14 at 55, but fit 4 × 16 at 49. A hundred exceed even 4 × 19 at
// 43, so the last line gives one place to the ellipsis.
test.each([
  ["a blank post", " \n ", 61, ["潮下这句话，", "正在等一个人接住。"]],
  ["60 characters", sea(60), 49, [sea(16), sea(16), sea(16), sea(12)]],
  ["100 characters", sea(100), 43, [sea(19), sea(19), sea(19), `${sea(18)}…`]],
  ["a comma in fourth place", `${sea(3)}，${sea(12)}`, 61, [`${sea(3)}，${sea(9)}`, sea(3)]],
  ["a comma in fifth place", `${sea(4)}，${sea(12)}`, 61, [`${sea(4)}，`, sea(12)]],
  ["a comma just past the line's end", `${sea(13)}，${sea(3)}`, 61, [sea(12), `海，${sea(3)}`]],
  ["two marks across the line's end", `${sea(12)}？！${sea(3)}`, 61, [sea(11), `海？！${sea(3)}`]],
  [
    "Latin text",
    "Is it worth it?\n\nNobody here will tell me honestly",
    61,
    ["Is it worth it?", "Nobody here will tell me", "honestly"],
  ],
  ["emoji", "🌊".repeat(14), 61, ["🌊".repeat(13), "🌊"]],
  ["an ellipsis of its own", "算了…", 43, ["算了…"]],
])("the quote of %s", (_, body, size, lines) => {
  const quote = layoutQuote(body)
  expect([quote.size, quote.lines.map(({ text }) => text)]).toEqual([size, lines])
})

test("a post keeps its issue number", () => {
  expect(["", "abc"].map(undertowIssueNumber)).toEqual(["117", "801"])
})

// The topic "constructor" is a property that plain objects inherit, so its row shows that just the
// table's own keys count.
test.each([
  [{ reactionCount: 2.7 }, { socialProof: "2 个清北同学说「我也是」" }],
  [{ reactionCount: -1 }, { socialProof: "也许你会是第一个说「我也是」的人" }],
  [{ reactionCount: Number.NaN }, { socialProof: "也许你会是第一个说「我也是」的人" }],
  [{ topic: "constructor" }, { topicLabel: "constructor", headline: "UNDERTOW", note: "说真话。" }],
  [
    { topic: "", kind: "riddle" },
    { topicLabel: "潮下", prompt: "你也有话想说吗？" },
  ],
])("%j gives %j", (input, model) => expect(modelOf(input)).toMatchObject(model))

// Twenty characters fill two lines, 432 + 84 = 516; 516 + 32 is less than 610, the box's highest
// place, so the box stays there. Sixty at size 49 have a line height of 68, so the fourth baseline
// is 432 + 3 × 68 = 636 and the box begins at 668.
test.each([
  [20, 516, 610],
  [39, 600, 632],
  [52, 684, 716],
  [60, 636, 668],
  [100, 609, 641],
])("%d characters end at y %d, and the box with its words begins at %d", (length, lastBaseline, y) => {
  const model = modelOf({ body: sea(length) })
  const { steps } = undertowPosterScene(model, VECTOR_TARGET)
  const lineOf = (words: string) => stepsOfKind(steps, "text").find(({ text }) => text === words)
  expect(model.quote.lines.at(-1)?.baseline).toBe(lastBaseline)
  expect(stepsOfKind(steps, "rect").at(-1)?.y).toBe(y)
  expect([lineOf(model.socialProof)?.y, lineOf(model.prompt)?.y]).toEqual([y + 34, y + 34])
})

// The hundred characters also run beneath the bar, but at size 43 their tops are low enough to
// leave it in its usual place.
test.each([
  [9, 341],
  [13, 325],
  [100, 341],
])("with %d characters the red bar begins at y %d, clear of the first line", (length, y) => {
  const { steps } = undertowPosterScene(modelOf({ body: sea(length) }), CANVAS)
  expect(stepsOfKind(steps, "rect").find(({ x }) => x === 690)?.y).toBe(y)
})

test.each([
  [3, 326],
  [0, 404],
])("with %d me-toos the box is %d wide, and holds its line", (reactionCount, width) => {
  const { steps } = undertowPosterScene(modelOf({ reactionCount }), CANVAS)
  expect(stepsOfKind(steps, "rect").at(-1)?.width).toBe(width)
})
