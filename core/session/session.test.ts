/*
 * Runs the app's one session against a fake service, to pin down when held work goes stale and how
 * often a link's invite code is spent. Both tests share that session, so the order of the steps
 * within each matters.
 */
import { fakeService } from "@/testing/fakeService"
import { capturePendingInviteFromUrl } from "../stores/pendingInvites"
import { holdIdentity, session } from "./session"

const signIn = () => session.signIn({ email: "lin@school.example", code: "1234" })

test("work holds the identity it began under, and no other", async () => {
  fakeService.answer({ "POST /api/invite/redeem": { ok: true, token: "same", userId: "lin" } })
  await session.start()
  const visitor = holdIdentity()
  await session.signOut()
  // Nobody was signed in, so signing out leaves the identity number as it was.
  expect(visitor.isCurrent()).toBe(true)

  await signIn()
  const member = holdIdentity()
  expect([visitor.isCurrent(), member.isCurrent(), member.userId]).toEqual([false, true, "lin"])

  // The reply brings the same token and member again; only the identity number tells the two
  // sign-ins apart.
  await signIn()
  expect(member.isCurrent()).toBe(false)

  await session.signOut()
  // Nobody is signed in, as at the start, yet the number doesn't go back.
  expect(visitor.isCurrent()).toBe(false)
})

test("the invite code of a link is redeemed once, for whoever signs in without one", async () => {
  fakeService.answer({ "POST *": { ok: true, token: "token", userId: "lin", email: "lin@school.example" } })
  await capturePendingInviteFromUrl("https://siltpath.example/chat?invite=abc-1")
  const portal = { method: "phone", phone: "1", password: "2" } as const
  const form = { email: "lin@school.example", code: "1234" }
  await session.signIn(form)
  await session.signInRivuru(portal)
  await session.signInRivuru(portal)
  // Signing in doesn't wait for the redeeming, so a timer's turn lets that request go out.
  await new Promise((resolve) => setTimeout(resolve))
  expect(fakeService.bodies()).toEqual([form, portal, expect.anything(), expect.anything()])
  expect(fakeService.bodies()).toContainEqual({ email: "lin@school.example", code: "ABC1" })
  // The form itself posts to this path, still without a token; the portal's first sign-in redeems
  // the link's code with its new one.
  expect(fakeService.requests("POST /api/invite/redeem").map(({ token }) => token)).toEqual([null, "token"])
})
