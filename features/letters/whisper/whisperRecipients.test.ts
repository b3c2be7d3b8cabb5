/*
 * Checks who may be offered as a recipient and in what order a search returns them, on small
 * directories built in memory.
 */
import type { MemberCard } from "@/core/queries/members"
import { canBeWhisperedTo, searchRecipients } from "./whisperRecipients"

const BLANK = { initials: "", avatarUrl: "", school: "", grade: "", company: "", role: "", tags: [] }
const member = (id: string, more = {}): MemberCard => ({ ...BLANK, id, name: "同学", ...more })

test("sample entries and nameless members are never offered", () => {
  // Digits alone after the "m" mark a sample, so "m12" goes and "m12a" stays. The third entry
  // falls out for its empty name.
  const directory = [member("m12"), member("m12a"), member("u-1", { name: "" })]
  expect(directory.filter(canBeWhisperedTo)).toEqual([member("m12a")])
})

test("among many whose names hold it, an exact name comes first, and a job tells its bearers apart", () => {
  // Twelve longer names fill the whole result limit and stand first in the directory. Without the
  // sorting, both exact names would be cut off.
  const longer = Array.from({ length: 12 }, (_, index) => member(`u-${index}`, { name: "王伟明" }))
  const engineer = member("u-a", { name: "王伟", role: "工程师" })
  const lawyer = member("u-b", { name: "王伟", company: "海淀", role: "律师" })
  const directory = [...longer, engineer, lawyer]
  // The two exact names tie, and a stable sort leaves them in directory order.
  expect(searchRecipients(directory, "王伟").slice(0, 3)).toEqual([engineer, lawyer, longer[0]])
  for (const search of ["王伟 律师", "律师　王伟"])
    expect(searchRecipients(directory, search)).toEqual([lawyer])
})

// Blank input gives the 8 suggestions; a name shared by 30 members is cut to 12; " AI " finds the
// tag "Ai" despite spaces and case.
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
