/*
 * Runs `api` against a fake service under fake timers and checks when requests go out, what they
 * fail with and what a 401 does to the session. `serve` lines up the answers, each test starts a
 * request and moves the clock, then compares the outcome, the recorded requests or the stored
 * token. The clock has to be moved by hand, since the pauses between attempts and the time limit
 * are timers that don't run by themselves here.
 */
import {
  type Answer,
  fakeService,
  heldAnswer,
  inTurn,
  lostConnection,
  signInAs,
  silence,
  status,
} from "@/testing/fakeService"
import { enqueuePushRegistration } from "../push/pushQueue"
import { session } from "../session/session"
import { api } from "./api"

/** Answers request after request; the last answer stands for all later ones. */
const serve = (...answers: Answer[]) => fakeService.answer({ "*": inTurn(...answers) })

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

describe("a request", () => {
  const unavailable = { message: "服务暂时不可用，请稍后再试", retryable: true, body: "{}" }
  const lost = { message: "网络连接不稳定，请稍后再试", statusCode: 0, retryable: true, body: undefined }
  // Unlike a lost connection, a time-out isn't retryable: the member has already waited the full
  // 30 s.
  const late = { message: "请求超时，请稍后再试", statusCode: 0, retryable: false, body: undefined }
  // Lower case on purpose: the method is compared in upper case, so this still counts as a POST,
  // and only the `clientRequestId` in its body earns it repetitions.
  const repeatable = { method: "post", body: '{"clientRequestId":"a"}' }

  test.each<[string, RequestInit, Answer[], { sentAfterMs: number[]; failure?: object }]>([
    ["is repeated until it succeeds", {}, [status(503), status(503), {}], { sentAfterMs: [0, 500, 1_500] }],
    [
      "is repeated twice at most",
      { method: "PUT" },
      [status(503)],
      { sentAfterMs: [0, 500, 1_500], failure: unavailable },
    ],
    [
      "outlives a lost connection",
      { method: "DELETE" },
      [lostConnection, lostConnection, {}],
      { sentAfterMs: [0, 500, 1_500] },
    ],
    [
      "tells of a connection that stays lost",
      {},
      [lostConnection],
      { sentAfterMs: [0, 500, 1_500], failure: lost },
    ],
    [
      "is sent once when it would write twice",
      { method: "POST", body: "{}" },
      [status(502)],
      { sentAfterMs: [0], failure: unavailable },
    ],
    [
      "is repeated when the service would recognise it",
      repeatable,
      [status(502), {}],
      { sentAfterMs: [0, 500] },
    ],
    [
      "is not repeated when refused",
      {},
      [status(404)],
      { sentAfterMs: [0], failure: { statusCode: 404, retryable: false } },
    ],
    ["is not repeated after 30 s of silence", {}, [silence], { sentAfterMs: [0], failure: late }],
  ])("%s", async (_name, init, answers, { sentAfterMs, failure }) => {
    serve(...answers)
    const startedAt = Date.now()
    // The failure is caught at once and kept as a value, so that a rejection during the clock's
    // advance isn't reported as unhandled.
    const outcome = api("/api/inbox", init).catch((error) => error)
    // Long enough for both pauses (500 ms, then 1,000 ms more, hence 1,500) and just enough for
    // the time limit of a silent service to pass.
    await jest.advanceTimersByTimeAsync(30_000)
    if (failure) expect(await outcome).toMatchObject({ name: "ApiError", ...failure })
    else expect(await outcome).toEqual({})
    expect(fakeService.requests().map(({ at }) => at - startedAt)).toEqual(sentAfterMs)
  })

  test("answers with text when it gets no JSON", async () => {
    serve(new Response("pong"))
    expect(await api("/api/ping")).toBe("pong")
    // A 204 has neither a body nor a content type, so it reads as empty text and not as a
    // broken-off answer.
    serve(new Response(null, { status: 204 }))
    expect(await api("/api/ping")).toBe("")
  })
})

describe("a 401", () => {
  test("ends the session that the request was sent under", async () => {
    await signInAs("lin")
    serve(status(401))
    await expect(api("/api/inbox")).rejects.toMatchObject({ statusCode: 401 })
    expect(fakeService.requests()[0]).toMatchObject({ path: "/api/inbox", token: "token of lin" })
    expect(await session.getToken()).toBeNull()
  })

  test("does not wait for itself inside the push queue", async () => {
    await signInAs("lin")
    serve(status(401))
    // The request runs as a job of the queue that the sign-out waits for. If `api` awaited the
    // sign-out on this path, each would wait for the other and the test would hang.
    const registration = enqueuePushRegistration(() => api("/api/push-token", { method: "POST" }))
    await expect(registration).rejects.toMatchObject({ statusCode: 401 })
    // The request hasn't waited for the sign-out, so an empty job is queued and awaited before the
    // token is read.
    await enqueuePushRegistration(() => {})
    expect(await session.getToken()).toBeNull()
  })

  test("leaves the next session alone", async () => {
    await signInAs("lin")
    const late = heldAnswer()
    serve(late)
    const request = api("/api/inbox")
    // Lets the request read its token and go out while lin is still signed in; otherwise mei's
    // sign-in could come first.
    await jest.advanceTimersByTimeAsync(0)
    await signInAs("mei")
    late.release(status(401))
    // The caller still gets the 401. The sign-out is asked for with lin's token, which is no
    // longer the current one, so mei stays signed in.
    await expect(request).rejects.toMatchObject({ statusCode: 401 })
    expect(await session.getToken()).toBe("token of mei")
  })
})
