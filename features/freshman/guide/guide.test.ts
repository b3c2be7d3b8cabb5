/*
 * Checks the wording of the guide's tips and the reading of a section from JSON, with the real
 * sections as input for the good case and broken data for the rest.
 */
import { ONBOARDING_SCHOOLS } from "./schools"
import { readGuideSection } from "./section"

const SECTIONS = ONBOARDING_SCHOOLS.flatMap(({ sections }) => sections)
const NOTHING = { key: "", icon: "", title: "", sub: "", groups: [] }

test("every tip is one short line of its own, and names no number to call or page to open", () => {
  const tips = SECTIONS.flatMap(({ groups }) => groups.flatMap(({ items }) => items))
  // The pattern spans the whole tip and `.` matches no line break, so a tip of two lines fails as
  // well as one of 10 or 45 characters.
  expect(tips.filter((tip) => !/^.{11,44}$/u.test(tip) || /\d{5}|@|https?:/.test(tip))).toEqual([])
  expect(new Set(tips).size).toBe(tips.length)
})

test("every section arrives whole on its page", () => {
  expect(SECTIONS.map((section) => readGuideSection(JSON.stringify(section)))).toEqual(SECTIONS)
})

test.each([undefined, "{", "null", "[1]", '{"title":{"a":1},"note":7,"groups":"x"}'])(
  "%s is an empty section",
  (data) => {
    // `toEqual` passes over keys that are undefined, so the result's `note: undefined` still
    // matches `NOTHING`.
    expect(readGuideSection(data)).toEqual(NOTHING)
  },
)

test("of a link's groups only the texts are kept", () => {
  // The group with `h: {}` goes because neither heading nor items are left of it, while the last
  // one keeps its heading although its items are no list.
  const groups = [null, "x", { h: {} }, { h: "住", items: ["早订", { a: 1 }, 3] }, { h: "行", items: "x" }]
  expect(readGuideSection(JSON.stringify({ groups })).groups).toEqual([
    { h: "住", items: ["早订"] },
    { h: "行", items: [] },
  ])
})
