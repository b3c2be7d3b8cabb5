/*
 * Checks over HTTP whom a search, an exact name and an idea lead to. Searches run as the default
 * member, while the ideas are Lin's, because closeness depends on who asks.
 */
import { LIN } from "../../members/ids"
import { runServiceForTests } from "../../runServiceForTests"

const { send, signedIn } = runServiceForTests()
const NEWCOMER = "u-he-xiao-man"

const namesOf = (people: { name: string }[]) => people.map(({ name }) => name)

async function search(text: string) {
  const path = `/api/search?q=${encodeURIComponent(text)}`
  return namesOf((await send("GET", path, undefined, await signedIn())).body.results)
}

test("a search finds who has all its words, wherever on the card they stand", async () => {
  // The second text has a full-width space and the third a double one; both separate words like a
  // single space. "2025 级" counts as one word, and "25级" is found inside "2025级".
  const found = await Promise.all(
    ["北大 创业", "创业　北大", "Mia  chen", "2025 级 北大", "北大 25级", "北大 帆船 围棋"].map(search),
  )
  const classmates = ["宋知遥", "邵一鸣"]
  // Sorted by name, because only who is found matters here, not the order.
  expect(found.map((names) => names.sort())).toEqual([
    ["邵一鸣"],
    ["邵一鸣"],
    ["Mia Chen"],
    classmates,
    classmates,
    [],
  ])
})

test("who has yet to write a card is found by nobody, but can be invited by name", async () => {
  const everybody = await search("")
  expect(everybody).toContain("许念安")
  expect(everybody).not.toContain("何小满")
  const path = `/api/members?exact=1&q=${encodeURIComponent("何小满")}`
  expect(namesOf((await send("GET", path, undefined, await signedIn())).body.items)).toEqual(["何小满"])

  // A role is enough to make the newcomer findable, and without words the newest member comes
  // first.
  await send("PATCH", "/api/me", { role: "大一新生" }, await signedIn(NEWCOMER))
  expect((await search(""))[0]).toBe("何小满")
})

test("an idea whose words point to few or to nobody goes to those closest to its author, never across a block", async () => {
  const token = await signedIn(LIN)
  const match = async (query?: string) => namesOf((await send("POST", "/api/match", { query }, token)).body)
  const closest = await match()
  expect(closest).toHaveLength(10)
  // Words that fit nobody give the same list as no words at all.
  expect(await match("找人聊 xx 业务重组 · 一杯咖啡可解")).toEqual(closest)
  // One member fits, so two of the closest fill the list up to three.
  for (const words of ["考研英语怎么复习", "想和老乡一起复习考研英语"])
    expect(await match(words)).toEqual(["白宁", ...closest.slice(0, 2)])

  // The closest member is blocked, who would otherwise be among those filling up the list.
  const [first] = (await send("POST", "/api/match", {}, token)).body
  await send("POST", "/api/block", { action: "block", targetUserId: first.id }, token)
  expect(await match("毕业论文怎么开题")).not.toContain(first.name)
})
