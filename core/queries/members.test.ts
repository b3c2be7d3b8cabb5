import { aiMentioned, exactMemberQuery, type MemberCard, membersQuery } from "./members"

const named = (name: string) => ({ name }) as MemberCard

test("a long search text is cut and shares its answer with every text that begins alike", () => {
  expect(membersQuery("   ").queryKey).toEqual(["members"])
  expect(membersQuery(` ${"x".repeat(100)}`).queryKey).toEqual(["members", "x".repeat(80)])
  expect(exactMemberQuery("x".repeat(25)).queryKey).toEqual(["members", "exact", "x".repeat(20)])
})

test("the members named in a text, in the directory's order and never a nameless one", () => {
  const members = [named("林舟"), named(""), named("许念安"), named(" ")]
  expect(aiMentioned(members, "可以找 许念安 和林舟聊聊")).toEqual([members[0], members[2]])
  expect(aiMentioned(members, undefined)).toEqual([])
})
