import { enqueuePushRegistration } from "../push/pushQueue"
import { session } from "../session/session"
import { api } from "./api"

type Answer = number | "lost" | "silence"

let startedAt: number
let sent: { path: string; afterMs: number; token: string | null }[]

/** Answers request after request; the last answer stands for all later ones. */
function serve(answers: Answer[], body = "{}", contentType = "application/json; charset=utf-8"): void {
  startedAt = Date.now()
  sent = []
  globalThis.fetch = async (url, init) => {
    const answer = answers[Math.min(sent.length, answers.length - 1)]
    const token = new Headers(init?.headers).get("Authorization")
    sent.push({ path: String(url).replace(/^.*(?=\/api\/)/, ""), afterMs: Date.now() - startedAt, token })
    if (answer === "silence") return new Promise<never>(() => {})
    if (answer === "lost") throw new TypeError("Network request failed")
    return new Response(answer === 204 ? null : body, {
      status: answer,
      headers: { "Content-Type": contentType },
    })
  }
}

async function signIn(token: string): Promise<void> {
  serve([200], JSON.stringify({ ok: true, token, userId: "lin" }))
  await session.signIn({ email: "lin@school.example", code: "1234" })
}

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

describe("a request", () => {
  const unavailable = { message: "服务暂时不可用，请稍后再试", retryable: true, body: "{}" }
  const lost = { message: "网络连接不稳定，请稍后再试", statusCode: 0, retryable: true, body: undefined }
  const late = { message: "请求超时，请稍后再试", statusCode: 0, retryable: false, body: undefined }
  const repeatable = { method: "post", body: '{"clientRequestId":"a"}' }

  test.each<[string, RequestInit, Answer[], { sentAfterMs: number[]; failure?: object }]>([
    ["is repeated until it succeeds", {}, [503, 503, 200], { sentAfterMs: [0, 500, 1_500] }],
    [
      "is repeated twice at most",
      { method: "PUT" },
      [503],
      { sentAfterMs: [0, 500, 1_500], failure: unavailable },
    ],
    [
      "outlives a lost connection",
      { method: "DELETE" },
      ["lost", "lost", 200],
      { sentAfterMs: [0, 500, 1_500] },
    ],
    ["tells of a connection that stays lost", {}, ["lost"], { sentAfterMs: [0, 500, 1_500], failure: lost }],
    [
      "is sent once when it would write twice",
      { method: "POST", body: "{}" },
      [502],
      { sentAfterMs: [0], failure: unavailable },
    ],
    ["is repeated when the service would recognise it", repeatable, [502, 200], { sentAfterMs: [0, 500] }],
    [
      "is not repeated when refused",
      {},
      [404],
      { sentAfterMs: [0], failure: { statusCode: 404, retryable: false } },
    ],
    ["is not repeated after 30 s of silence", {}, ["silence"], { sentAfterMs: [0], failure: late }],
  ])("%s", async (_name, init, answers, { sentAfterMs, failure }) => {
    serve(answers)
    const outcome = api("/api/inbox", init).catch((error) => error)
    await jest.advanceTimersByTimeAsync(30_000)
    if (failure) expect(await outcome).toMatchObject({ name: "ApiError", ...failure })
    else expect(await outcome).toEqual({})
    expect(sent.map(({ afterMs }) => afterMs)).toEqual(sentAfterMs)
  })

  test("answers with text when it gets no JSON", async () => {
    serve([200], "pong", "text/plain")
    expect(await api("/api/ping")).toBe("pong")
    serve([204], "", "text/plain")
    expect(await api("/api/ping")).toBe("")
  })
})

describe("a 401", () => {
  test("ends the session that the request was sent under", async () => {
    await signIn("first")
    serve([401])
    await expect(api("/api/inbox")).rejects.toMatchObject({ statusCode: 401 })
    expect(sent[0]).toMatchObject({ path: "/api/inbox", token: "Bearer first" })
    expect(await session.getToken()).toBeNull()
  })

  test("does not wait for itself inside the push queue", async () => {
    await signIn("first")
    serve([401])
    const registration = enqueuePushRegistration(() => api("/api/push-token", { method: "POST" }))
    await expect(registration).rejects.toMatchObject({ statusCode: 401 })
    await enqueuePushRegistration(() => {})
    expect(await session.getToken()).toBeNull()
  })

  test("leaves the next session alone", async () => {
    await signIn("first")
    let answerLate = (_response: Response) => {}
    globalThis.fetch = () =>
      new Promise((resolve) => {
        answerLate = resolve
      })
    const request = api("/api/inbox")
    await jest.advanceTimersByTimeAsync(0)
    await signIn("second")
    answerLate(new Response("", { status: 401 }))
    await expect(request).rejects.toMatchObject({ statusCode: 401 })
    expect(await session.getToken()).toBe("second")
  })
})
