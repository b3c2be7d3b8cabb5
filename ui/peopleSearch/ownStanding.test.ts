/*
 * Checks which items `ownStanding` reports as missing, by their Chinese labels and in order, and
 * when a member counts as visible.
 */
import { ownStanding, type StandingFields } from "./ownStanding"

/**
 * Lacks one thing: its portrait is one point below the 80 that are needed. The cases override
 * single fields.
 */
const WHOLE: StandingFields = {
  name: "林舟",
  avatarUrl: "https://a.example/lin.png",
  company: "海图",
  role: "",
  bio: "在实验室教机械臂叠衣服",
  tags: ["a", "b", "c", "d", "e"],
  probeTags: ["e"],
  portraitPct: 79,
}

// The second bio has 8 characters with its spaces but 6 once trimmed, so it is too short. The
// third is long enough and fails by its beginning.
test.each<[string, Partial<StandingFields>, string[]]>([
  ["a portrait to finish", {}, ["画像 79%"]],
  [
    "a short bio, four tags and a wolf",
    { bio: " 教机械臂叠衣 ", tags: ["a", "b", "c", "d"], avatarUrl: "wolf:x" },
    ["写一句 bio", "标签 4/5", "真实头像", "画像 79%"],
  ],
  [
    "a bio that nobody wrote",
    { bio: "还没填写自我介绍，等等再来", portraitPct: 100, name: "lin@a.example" },
    ["填基础名片", "写一句 bio"],
  ],
])("%s keeps a member out of the list", (_case, fields, missing) => {
  const standing = ownStanding({ ...WHOLE, ...fields })
  expect(standing.isVisible).toBe(false)
  expect(standing.missing.map(({ label }) => label[0])).toEqual(missing)
})

// Bio, tags and picture may be missing without hiding anybody. Without a profile, the five items
// are all open.
test("a finished portrait and a card that tells something are enough", () => {
  expect(ownStanding({ ...WHOLE, portraitPct: 80, bio: "", avatarUrl: "", tags: [] }).isVisible).toBe(true)
  expect(ownStanding(undefined)).toMatchObject({ isVisible: false, portraitPct: 0, missing: { length: 5 } })
})
