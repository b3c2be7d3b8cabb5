import { createCommunity } from "../community"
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

test("a mask shows a family name only where a search finds at least three of that school by it", () => {
  const community = createCommunity()
  const join = (name: string, school: string) => {
    const member = { ...BLANK_MEMBER, id: name + school, name, school, email: "", memberNo: 1, joinedAt: 0 }
    community.members.set(member.id, member)
    return member
  }
  const one = join("艾青", "zu")
  for (const [name, school] of [
    ["艾草", "zu"],
    ["艾叶", "北大"],
  ] as const)
    join(name, school)
  expect(maskedName(community, one)).toBe("船**")
  join("艾米", "zu")
  expect(maskedName(community, one)).toBe("艾**")
})
