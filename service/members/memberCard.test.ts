import { BLANK_MEMBER } from "./member"
import { memberCard } from "./memberCard"

test.each([
  ["𠮷田", "𠮷"],
  ["leo van Dam", "LV"],
  ["Leo 𠮷田", "L𠮷"],
  ["", ""],
])("%j has the initials %j", (name, initials) => {
  const member = { ...BLANK_MEMBER, id: "u-1", name, email: "", memberNo: 1, joinedAt: 0 }
  expect(memberCard(member).initials).toBe(initials)
})
