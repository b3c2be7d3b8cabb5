import { holdIdentity, session } from "./session"

const signIn = () => session.signIn({ email: "lin@school.example", code: "1234" })

test("work holds the identity it began under, and no other", async () => {
  globalThis.fetch = async () => new Response(JSON.stringify({ ok: true, token: "same", userId: "lin" }))
  await session.start()
  const visitor = holdIdentity()
  await session.signOut()
  expect(visitor.isCurrent()).toBe(true)

  await signIn()
  const member = holdIdentity()
  expect([visitor.isCurrent(), member.isCurrent(), member.userId]).toEqual([false, true, "lin"])

  await signIn()
  expect(member.isCurrent()).toBe(false)

  await session.signOut()
  expect(visitor.isCurrent()).toBe(false)
})
