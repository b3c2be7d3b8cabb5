import { aiMentioned, exactMemberQuery, type MemberCard, membersQuery } from "./members"

const named = (name: string) => ({ name }) as MemberCard

test("a long search text is cut and shares its answer with every text that begins alike", () => {
  expect(membersQuery("   ").queryKey).toEqual(["members"])
  expect(membersQuery(` ${"x".repeat(100)}`).queryKey).toEqual(["members", "x".repeat(80)])
  expect(exactMemberQuery("x".repeat(25)).queryKey).toEqual(["members", "exact", "x".repeat(20)])
})

const NAMES = ["王伟", "林舟", "", " ", "明", "许念安", "王伟明", "王伟", "Ann", "Élodie Martin"]

test.each([
  ["可以找 许念安 和林舟聊聊", "许念安 林舟"],
  ["给王伟明写一条", "王伟明"],
  ["王伟明和王伟都行", "王伟明 王伟 王伟"],
  ["王伟明天有空，王伟明周末也有空", "王伟 王伟 王伟明"],
  ["明天问问 Anna、Élodie Martin 和小明", "Élodie Martin"],
  [undefined, ""],
])("%j names %s, in this order", (text, who) => {
  const found = aiMentioned(NAMES.map(named), text)
  expect(found.map(({ name }) => name).join(" ")).toBe(who)
})
