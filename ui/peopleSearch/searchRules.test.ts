import type { SearchResult } from "@/core/queries/peopleSearch"
import { classYears, filterLocal, sortByTier } from "./searchRules"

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

test.each([
  ["舟", 5],
  ["船", undefined],
  ["ROBOT", 9],
  [" robot arms ", 4],
  ["rt", undefined],
  ["林舟 2021", 11],
  ["𠮷", undefined],
])("on the device, %j scores %s", (text, score) => {
  const found = filterLocal([person({ role: "Robots", tags: ["𠮸"] })], text)
  expect(found[0]?.matchScore).toBe(score)
})

test("the best match comes first, equal ones as in the directory; without a text everybody does", () => {
  const members = ["投入", "早期投资", "投资"].map((role) => person({ id: role, role }))
  expect(filterLocal(members, "投资人").map(({ id }) => id)).toEqual(["早期投资", "投资"])
  expect(filterLocal(members, "  ")).toEqual(members)
})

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
