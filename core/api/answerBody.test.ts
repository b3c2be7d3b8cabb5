/*
 * Lets every request of a signed-in member meet an answer that breaks off, and checks that each
 * caller treats it as a lost connection in its own way: by an error, a queue or an outcome.
 */
import { brokenOffAnswer, fakeService, signInAs } from "@/testing/fakeService"
import { deleteAccount } from "../deletion/deleteAccount"
import { session } from "../session/session"
import { postOrQueue } from "../writes/postOrQueue"
import { api } from "./api"

describe("an answer that breaks off is a lost connection", () => {
  beforeEach(async () => {
    await signInAs("lin")
    fakeService.answer({ "*": brokenOffAnswer })
  })

  test("for a request", () =>
    expect(api("/api/inbox")).rejects.toMatchObject({ name: "ApiError", statusCode: 0, retryable: true }))

  // The promise resolves instead of rejecting, so the caller has to look at `queued`.
  test("for an invitation, which waits to be sent again", async () => {
    const invitation = { queueKey: "meetup", label: "约 林舟", path: "/api/meetup", body: {} } as const
    expect(await postOrQueue(invitation)).toMatchObject({ queued: true })
  })

  test("for a sign-in", () =>
    expect(session.signInRivuru({ method: "roster", last4: "1234", name: "林" })).rejects.toThrow(
      "网络连接失败 · 请检查网络后重试",
    ))

  // A broken answer doesn't tell whether the account is gone, hence an outcome of its own.
  test("for a deletion, which the service may have accepted", async () => {
    const lin = session.captureAccountDeletionIdentity()!
    expect(await deleteAccount(lin, new AbortController().signal)).toEqual({ outcome: "unreachable" })
  })
})
