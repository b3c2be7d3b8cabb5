/*
 * Checks how much of a name, school or city is shown, in communities filled by hand to known
 * counts.
 */
import { createCommunity } from "../community"
import { namelessLabels } from "./crowd"
import { BLANK_MEMBER } from "./member"
import { maskedName, memberCard } from "./memberCard"

test.each([
  ["𠮷田", "𠮷"],
  ["leo van Dam", "LV"],
  ["Leo 𠮷田", "L𠮷"],
  ["", ""],
])("%j has the initials %j", (name, initials) => {
  const member = { ...BLANK_MEMBER, id: "u-1", name, email: "", memberNo: 1, joinedAt: 0 }
  expect(memberCard(member).initials).toBe(initials)
})

function emptyCommunity() {
  const community = createCommunity()
  community.members.clear()
  // The name is also the id, so names must differ.
  const join = (name: string, school: string, city = "北京") => {
    const member = { ...BLANK_MEMBER, id: name, name, school, city, email: "", memberNo: 1, joinedAt: 0 }
    community.members.set(member.id, member)
    return member
  }
  return { community, join }
}

test("a mask shows a family name only where a search finds at least three of that school by it", () => {
  const { community, join } = emptyCommunity()
  const one = join("艾青", "zu")
  for (const [name, school] of [
    ["艾草", "zu"],
    ["艾叶", "北大"],
  ] as const)
    join(name, school)
  // 艾叶 is of another school, which leaves two, one short.
  expect(maskedName(community, one)).toBe("船**")
  join("艾米", "zu")
  expect(maskedName(community, one)).toBe("艾**")
})

test("whoever is the only one of a school in their city isn't known by the others' city", () => {
  const { community, join } = emptyCommunity()
  const members = ["甲", "乙", "丙"].flatMap((name) => [join(name, "zu"), join(`${name}生`, "北大")])
  // Three of each school fall short of four, so all six get one fallback label.
  expect(namelessLabels(community, members)).toEqual(["一位船员"])
  members.push(join("丁", "zu", "上海"), join("丁生", "北大"))
  // With four each, schools are told. Only one of zu lives outside 北京, so zu goes without a city;
  // 北大 has nobody elsewhere and keeps it.
  expect(namelessLabels(community, members)).toEqual(["zu", "北大 · 北京"])
})
