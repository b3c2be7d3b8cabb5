/*
 * Pins down the local search rules: how a text is scored, how matches are ordered and capped, who
 * is listed at all, and how class years are read.
 */
import type { SearchResult } from "@/core/queries/peopleSearch"
import { classYears, filterLocal, localMembers, sortByTier } from "./searchRules"

const person = (fields: Partial<SearchResult>): SearchResult => ({
  id: "u-1",
  name: "林舟",
  school: "zu",
  grade: "2021 · 本科",
  company: "",
  role: "",
  avatarUrl: "",
  tags: [],
  ...fields,
})

// "ROBOT" scores 4 neighbouring pairs plus 5 for the whole text, 9 in all; " robot arms " is
// trimmed and finds just the 4 pairs of "robot". A single character has no pairs, so it scores 5
// or isn't found.
test.each([
  ["舟", 5],
  ["船", undefined],
  ["ROBOT", 9],
  [" robot arms ", 4],
  ["rt", undefined],
  ["林舟 2021", 11],
  ["𠮷", undefined],
])("on the device, %j scores %s", (text, score) => {
  const found = filterLocal(localMembers([person({ role: "Robots", tags: ["𠮸"] })]), text)
  expect(found[0]?.matchScore).toBe(score)
})

test("the best match comes first, equal ones as in the directory; without a text everybody does", () => {
  // 投资人 splits into 投资 and 资人. Two roles contain the first pair and score 1 each, so they keep
  // their order; 投入 contains neither.
  const members = ["投入", "早期投资", "投资"].map((role) => person({ id: role, role }))
  expect(filterLocal(localMembers(members), "投资人").map(({ id }) => id)).toEqual(["早期投资", "投资"])
  expect(filterLocal(localMembers(members), "  ")).toEqual(members)
})

test("of a crowd of matches the best sixty are listed, of those whom the filters let through", () => {
  const crowd = Array.from({ length: 200 }, (_, place) =>
    person({
      id: `u-${place}`,
      role: place === 199 ? "投资人" : "投资",
      school: place < 100 ? "zu" : "北大",
    }),
  )
  // 100 people pass the school filter. The last scores 2 + 5 = 7 and the others 1, so it leads,
  // followed by the first of the rest.
  const found = filterLocal(localMembers(crowd), "投资人", { school: "北大" })
  expect(found).toHaveLength(60)
  expect(found.slice(0, 2).map(({ id }) => id)).toEqual(["u-199", "u-100"])
  expect(filterLocal(localMembers(crowd), "")).toHaveLength(200)
})

// "m12" has the form of a made-up member's id, but "m12a" doesn't. The school must match exactly,
// the class just by its beginning.
test("only those to be shown are listed, thin profiles apart", () => {
  const people = [
    person({ id: "thin", tier: "B" }),
    person({ id: "full", tier: "A" }),
    person({ id: "m12" }),
    person({ id: "m12a" }),
    person({ id: "hidden", tier: "C" }),
    person({ id: "nameless", name: " " }),
    person({ id: "long school", school: "zu大学" }),
    person({ id: "other year", grade: "2020" }),
  ]
  const { full, thin } = sortByTier(people, { school: "zu", year: "2021" })
  expect(full.map(({ id }) => id)).toEqual(["full", "m12a"])
  expect(thin.map(({ id }) => id)).toEqual(["thin"])
})

test("years are read from the beginning of a class, the latest first", () => {
  expect(classYears(["2019", "2021 · 硕士", "级2024", "2021级", "202", ""])).toEqual(["2021", "2019"])
})
