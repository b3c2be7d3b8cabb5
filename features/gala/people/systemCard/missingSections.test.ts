/*
 * Alters a full profile by a few fields at a time and checks which sections then count as missing,
 * and in which order.
 */
import * as v from "valibot"
import { ProfileSchema } from "@/core/queries/ownProfile"
import { galaSystemProfileMissing } from "./missingSections"

/**
 * Has a role but no company, so emptying the role alone leaves the company section missing.
 */
const FULL = {
  name: "林舟",
  avatarUrl: "em:🐺",
  school: "zu",
  grade: "2021",
  role: "工程师",
  tags: ["机器人"],
  bio: "在做机械臂",
}

test.each([
  [{}, []],
  [{ role: "", company: "云帆" }, []],
  [{ name: "lin@example.com", bio: " \n" }, ["basics", "bio"]],
  [{ school: "—", tags: [] }, ["school", "tags"]],
  [{ avatarUrl: "", grade: "", role: "" }, ["avatar", "school", "company"]],
])("a full card with %j lacks %j", (change, sections) => {
  const missing = galaSystemProfileMissing(v.parse(ProfileSchema, { ...FULL, ...change }))
  expect(missing.map(({ section }) => section)).toEqual(sections)
})
