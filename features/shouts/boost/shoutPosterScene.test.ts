/*
 * Builds whole poster scenes and checks the text steps in them, for the phone's painter, which
 * wraps by counting, and for the browser's, which wraps by measuring. The expected sizes and
 * positions follow from the panel's geometry, so a change to the panel, the type sizes or the gaps
 * shows up here.
 */
import { estimateTextWidth } from "@/features/posters/posterText"
import { type PosterTarget, stepsOfKind, VECTOR_TARGET } from "@/features/posters/scene"
import type { Language } from "@/ui/texts/pairs"
import type { BoostedShout } from "./boostedShout"
import { wrapNativePosterText } from "./countedBody"
import { shoutPosterScene } from "./shoutPosterScene"

/**
 * The estimate stands in for a canvas, which makes the measured widths predictable.
 */
const CANVAS: PosterTarget = { painter: "canvas", measure: estimateTextWidth }
/**
 * Still 4 May in UTC, so a serial line with 5 May shows that Shanghai's day is used.
 */
const NOW = Date.parse("2026-05-05T07:00:00+08:00")
const LONG_BODY = ["甲", "乙", "丙", "丁"].map((character) => character.repeat(50)).join("，")

function linesOf(fields: Partial<BoostedShout>, target: PosterTarget, language: Language = "zh") {
  const shout = { id: "3f2a9c1e-77", type: "coffee", body: "", ...fields }
  const { steps } = shoutPosterScene({ shout, link: "https://a.example", language, now: NOW }, target)
  const all = stepsOfKind(steps, "text").map((step) => ({
    ...step,
    text: typeof step.text === "string" ? step.text : step.text.map(({ text }) => text).join(""),
  }))
  // The first three texts and the last four are the poster's head and foot; what lies between is
  // the shout.
  return { all, body: all.slice(3, -4), title: all[1], serial: all.at(-3)?.text }
}

// An emoji is two UTF-16 units, so cutting by units would count wrongly or split one. 45 fill
// three lines exactly and need no "…".
test.each([
  [0, []],
  [15, [15]],
  [16, [15, 1]],
  [45, [15, 15, 15]],
])("%i characters are wrapped whole into %j", (count, lengths) => {
  const lines = wrapNativePosterText("😀".repeat(count), 15)
  expect(lines).toEqual(lengths.map((length) => "😀".repeat(length)))
})

test.each([VECTOR_TARGET, CANVAS])(
  "an English shout is cut between words for the $painter painter",
  (target) => {
    const body = "Looking for somebody who can explain thermodynamics to me"
    const words = linesOf({ body }, target).body.flatMap(({ text }) => text.match(/[A-Za-z]+/g))
    expect(words).toEqual(body.split(" "))
  },
)

// "constructor" is a name that plain objects inherit, and it must not be found as a title. "soon"
// can't be parsed, so today's day is taken.
test.each<[Partial<BoostedShout>, title: string, size: number, serial: string]>([
  [{ targetCampus: "both" }, "找人约杯咖啡 · zu · 北大", 18, "2026-05-05 · №3F2A9C"],
  [{ createdAt: "2026-01-02T01:00:00+08:00" }, "找人约杯咖啡", 23, "2026-01-02 · №3F2A9C"],
  [{ type: "constructor", targetCampus: "dod", createdAt: "soon" }, "北大", 23, "2026-05-05 · №3F2A9C"],
])("head and foot of %j", (fields, text, size, serial) => {
  expect(linesOf(fields, VECTOR_TARGET)).toMatchObject({ title: { text, size }, serial })
})

describe("on the phone", () => {
  test("a long shout gives six small lines, and only a row's own cut ends in an ellipsis", () => {
    const { body } = linesOf(
      { body: `${"甲".repeat(43)}，${"乙".repeat(45)}`, whenText: "今晚" },
      VECTOR_TARGET,
    )
    // The six lines use up the limit, so the row with the time is left out.
    expect(body.map(({ text, size }) => [text.at(-1), size])).toEqual(
      [..."甲甲…乙乙乙"].map((end) => [end, 11]),
    )
    // Six lines of 11 × 1.55 are 102.3 high, which leaves 4.85 above them: 304 + 4.85 + 11.
    expect(body[0]?.y).toBeCloseTo(319.85)
  })

  test("in English the rows have no labels, and no line leaves the poster or runs under the QR code", () => {
    const shout = { type: "find", targetCampus: "both", body: "位置 东门", whenText: "6 pm" }
    const { all, body } = linesOf(shout, VECTOR_TARGET, "en")
    expect(body.map(({ text }) => text)).toEqual(["◆ 东门", "◆ 6 pm"])
    for (const line of all)
      expect(estimateTextWidth(line.text, line)).toBeLessThan(line.anchor === "middle" ? 311 : 264 - line.x)
  })
})

describe("in the browser", () => {
  test("a short place and time share a line, and a long place does not", () => {
    const [place, time] = linesOf({ body: "地点：东门", whenText: "今晚" }, CANVAS).body
    expect(place).toMatchObject({ text: "地点：东门", x: 80, size: 16.5 })
    // Five characters of 16.5 plus 0.5 spacing, then the gap. Unspaced, the pair takes 82.5 + 82.5
    // + 26 = 191 of the 202 allowed.
    expect(time).toMatchObject({ text: "时间：今晚", x: 80 + 5 * 17 + 26, y: place?.y })

    // Ten characters make the place 165 wide, and the pair 273.5.
    const { body } = linesOf({ body: "地点：东门外的咖啡馆", whenText: "今晚" }, CANVAS)
    expect(body.map(({ x }) => x)).toEqual([80, 80])
  })

  // At 13.5 a line holds 14 characters, which leaves at least 22 for the third: 297 wide, where
  // 262.6 is the limit.
  test.each([
    ["one long clause takes a size at which it can be read", "甲".repeat(50), 12.5, false],
    ["more than the paper holds is cut", LONG_BODY, 10.75, true],
  ])("%s", (_, text, size, isCut) => {
    const { body } = linesOf({ body: text, whenText: "今晚" }, CANVAS)
    expect(body.at(-1)).toMatchObject({ text: "时间：今晚", size })
    expect(body.some((line) => line.text.endsWith("…"))).toBe(isCut)
    for (const line of body) {
      // The paper's lower edge: 304 + 112 + 2.
      expect(line.y).toBeLessThan(418)
      expect(line.text.length * size).toBeLessThan(202 * 1.3)
    }
  })
})
