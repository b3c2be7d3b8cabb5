import type { MemberCard } from "@/core/queries/members"
import { canBeWhisperedTo, searchRecipients } from "./whisperRecipients"

const BLANK = { initials: "", avatarUrl: "", school: "", grade: "", company: "", role: "", tags: [] }
const member = (id: string, more = {}): MemberCard => ({ ...BLANK, id, name: "同学", ...more })

test("sample entries and nameless members are never offered", () => {
  const directory = [member("m12"), member("m12a"), member("u-1", { name: "" })]
  expect(directory.filter(canBeWhisperedTo)).toEqual([member("m12a")])
})

test.each([
  ["  ", 8],
  ["同学", 12],
  [" AI ", 1],
  ["没有的词", 0],
])("a search for %j shows %d", (search, count) => {
  const directory = [
    ...Array.from({ length: 30 }, (_, index) => member(`u-${index}`)),
    member("u-x", { tags: ["Ai"] }),
  ]
  expect(searchRecipients(directory, search)).toHaveLength(count)
})
