/*
 * Expects query keys to hold the trimmed, shortened text: 100 letters become 80, 25 become 20, and
 * blanks add nothing.
 */
import { exactMemberQuery, membersQuery } from "./members"

test("a long search text is cut and shares its answer with every text that begins alike", () => {
  expect(membersQuery("   ").queryKey).toEqual(["members"])
  expect(membersQuery(` ${"x".repeat(100)}`).queryKey).toEqual(["members", "x".repeat(80)])
  expect(exactMemberQuery("x".repeat(25)).queryKey).toEqual(["members", "exact", "x".repeat(20)])
})
