/*
 * Checks how the poster's highlight sentences become text lines: where they break, when they end
 * in "…" and at which height they land. The lines are read back from the steps that
 * `highlightSteps` returns, so both painters can be held to the same expectations.
 */
import { estimateTextWidth } from "@/features/posters/posterText"
import { type PosterTarget, stepsOfKind, VECTOR_TARGET } from "@/features/posters/scene"
import { highlightSteps } from "./posterHighlights"

const CANVAS: PosterTarget = { painter: "canvas", measure: estimateTextWidth }

/**
 * The vector painter keeps the dash and the words as runs of one step, so the last run is the
 * sentence. The canvas painter makes the dash a step of its own, which is filtered out.
 */
const linesOf = (sentences: string[], target: PosterTarget) =>
  stepsOfKind(highlightSteps(sentences, "#8a3d55", target), "text")
    .map(({ text, y }) => ({ y, text: typeof text === "string" ? text : text.at(-1)?.text }))
    .filter(({ text }) => text !== "—")

test.each([VECTOR_TARGET, CANVAS])(
  "the longest highlights end above the counts on the $painter painter",
  (target) => {
    const lines = linesOf(Array(4).fill("航".repeat(200)), target)
    expect(lines.map(({ text }) => text?.endsWith("…"))).toEqual([false, true, false, true, false, true])
    // Six lines would reach 27 × 5 = 135 below the first on vector and 24 × 5 + 7 × 2 = 134 on
    // canvas. Both are squeezed into the 116 between 780 and 896.
    expect([lines[0]?.y, lines.at(-1)?.y]).toEqual([780, 896])
  },
)

test("no Latin word is cut in two", () => {
  // The 22 characters before the space, the space and "Weimin" make up the 29 that fit, so the
  // whole word has to move down.
  const sentence = "你和林舟一起完成了三次校园定向越野，最后停在 Weiming Lake 旁边"
  expect(linesOf([sentence], VECTOR_TARGET).map(({ text }) => text)).toEqual([
    "你和林舟一起完成了三次校园定向越野，最后停在",
    "Weiming Lake 旁边",
  ])
})

test("lines that have room keep their distance, and are cut by whole characters", () => {
  // The blank sentence uses up one of the three entries but yields no line. The last line stands
  // 81 below the first, within the 116 of room, so the steps of 27 stay as they are.
  expect(linesOf([" ", "🌊".repeat(58), "航".repeat(59)], VECTOR_TARGET)).toEqual([
    { y: 780, text: "🌊".repeat(29) },
    { y: 807, text: "🌊".repeat(29) },
    { y: 834, text: "航".repeat(29) },
    { y: 861, text: `${"航".repeat(28)}…` },
  ])
})
