/*
 * Checks which redemptions of an invite code count, and where short links lead a visitor.
 * Redeeming gives the same answer whether it counted or not, so the result has to be read from
 * `usedCount`.
 */
import { LIN, XU } from "../../members/ids"
import { runServiceForTests } from "../../runServiceForTests"

const { send, signedIn } = runServiceForTests()

const inviteOf = async (memberId: string) =>
  (await send("GET", "/api/me/invite-code", undefined, await signedIn(memberId))).body

test("a member's code counts each member once, never its owner or a stranger, and signs nobody in", async () => {
  const members: { id: string; email: string }[] = (await send("GET", "/__service/members")).body
  const email = members.find(({ id }) => id === "u-he-xiao-man")?.email
  const { code } = await inviteOf(LIN)
  expect(code).toMatch(/^[A-Z0-9]{6}$/)

  const [lin, xu] = [await signedIn(), await signedIn(XU)]
  // An address alone names nobody: whoever redeems a code for it would learn whose it is.
  for (const token of [xu, xu, lin, undefined])
    expect((await send("POST", "/api/invite/redeem", { email, code }, token)).body).toEqual({ ok: true })
  const later = await inviteOf("u-zhou-yu")
  // Xu has already redeemed Lin's code, so this later one changes nothing and its owner's count
  // stays at 0.
  await send("POST", "/api/invite/redeem", { email, code: later.code }, xu)

  // Four attempts count as one: Xu's second is a repeat, Lin owns the code, and the last has no
  // member behind it.
  expect(await inviteOf(LIN)).toEqual({ code, ownerId: LIN, usedCount: 1 })
  expect((await inviteOf("u-zhou-yu")).usedCount).toBe(0)
})

// `constructor` exists on every plain object, so a careless lookup by kind would find something.
// The encoded slashes and dots would lead to another path if they were decoded into the address.
test.each([
  ["card/social?invite=AB12&u=u-1&autoSend=1", 302, "/web/profile-burst?test=social&invite=AB12&u=u-1"],
  ["shout/s-7?invite=AB12&u=u-1", 302, "/web/shout-view?id=s-7&invite=AB12"],
  ["constructor/social", 404, undefined],
  ["referral/a%2F..%2Fb", 404, undefined],
])("the short link %s answers a visitor with %i", async (link, status, page) => {
  const answer = await send("GET", `/api/s/${link}`)
  expect([answer.status, answer.headers.location]).toEqual([status, page])
})
