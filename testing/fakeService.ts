import { parseJson } from "@/core/json"
import { session } from "@/core/session/session"

export type SentRequest = {
  method: string
  /** As it was sent, so still encoded. */
  path: string
  query: Record<string, string>
  headers: Headers
  /** The bearer token; `signInAs("lin")` gives "token of lin". */
  token: string | null
  /** Parsed where it is JSON. */
  // biome-ignore lint/suspicious/noExplicitAny: a test reads the fields that it expects, and fails without them.
  body: any
  signal: AbortSignal | undefined
  at: number
}

type Reply = Response | Record<string, unknown> | unknown[]

/** A record that is sent as JSON with status 200, a `Response` for one use, or a function that gives an answer. */
export type Answer = Reply | ((request: SentRequest) => Answer | Promise<Answer>)

/** By route: "GET /api/inbox", or "/api/inbox" for any method. A `*` at the end matches any rest. */
export type Answers = Record<string, Answer>

/** What the app sends whatever it is doing. Every gate is closed until a test opens it. */
const STANDING_ANSWERS: Answers = {
  "POST /api/track": { ok: true },
  "POST /api/auth/logout": { ok: true },
  "GET /api/capabilities": {},
  "GET /api/inbox": {},
}
const SIGN_IN_CODE = "the code of signInAs"

let routes = Object.entries(STANDING_ANSWERS)
let sent: SentRequest[] = []
let unanswered: string[] = []

function matches(route: string, { method, path }: SentRequest): boolean {
  const asked = route.includes(" ") ? `${method} ${path}` : path
  return route.endsWith("*") ? asked.startsWith(route.slice(0, -1)) : asked === route
}

function readRequest(url: string, { method = "GET", body, signal, ...init }: RequestInit): SentRequest {
  const { pathname, searchParams } = new URL(url, "https://service.example")
  const headers = new Headers(init.headers)
  return {
    method: method.toUpperCase(),
    path: pathname,
    query: Object.fromEntries(searchParams),
    headers,
    token: headers.get("Authorization")?.replace("Bearer ", "") ?? null,
    body: typeof body === "string" ? (parseJson(body) ?? body) : body,
    signal: signal ?? undefined,
    at: Date.now(),
  }
}

async function respond(answer: Answer, request: SentRequest): Promise<Response> {
  if (typeof answer === "function") return respond(await answer(request), request)
  return answer instanceof Response ? answer : Response.json(answer)
}

globalThis.fetch = async (url, init = {}) => {
  const request = readRequest(String(url), init)
  // The phone's fetch gives its aborts no name of their own either.
  if (request.signal?.aborted) throw new Error("fetch failed: The operation was aborted.")
  if (request.body?.code === SIGN_IN_CODE) {
    const [userId] = request.body.email.split("@")
    return Response.json({ ok: true, token: `token of ${userId}`, userId })
  }
  sent.push(request)
  const [, answer] = routes.find(([route]) => matches(route, request)) ?? []
  if (!answer) unanswered.push(`${request.method} ${request.path}`)
  return respond(answer ?? status(404), request)
}

/** Stands in for the network in every test that imports it. Each test begins without answers and requests. */
export const fakeService = {
  /** The first route that matches answers; these go before all that were given earlier. */
  answer(answers: Answers): void {
    routes = [...Object.entries(answers), ...routes]
  },
  /** Oldest first. */
  requests: (route = "*") => sent.filter((request) => matches(route, request)),
  bodies: (route = "*") => fakeService.requests(route).map(({ body }) => body),
  paths: (route = "*") => fakeService.requests(route).map(({ path }) => path),
  forgetRequests(): void {
    sent = []
  },
}

afterEach(() => {
  const missed = unanswered
  routes = Object.entries(STANDING_ANSWERS)
  sent = []
  unanswered = []
  if (missed.length > 0)
    throw new Error(`The fake service has no answer for ${[...new Set(missed)].join(", ")}`)
})

/** Signs a member in through the real session; the request is not recorded. */
export const signInAs = (userId: string) =>
  session.signIn({ email: `${userId}@school.example`, code: SIGN_IN_CODE })

export const status =
  (code: number, body: unknown = {}): Answer =>
  () =>
    Response.json(body, { status: code })

export const lostConnection: Answer = () => Promise.reject(new TypeError("Network request failed"))

/** A connection that is lost within the answer: the phone's fetch gives the half that has come, and says nothing. */
export const brokenOffAnswer: Answer = () =>
  new Response('{"ok":true,"id":"a', { headers: { "Content-Type": "application/json" } })

/** Never answers, and fails once the request is aborted. */
export const silence: Answer = ({ signal }) =>
  new Promise((_resolve, reject) => signal?.addEventListener("abort", () => reject(new Error("Canceled"))))

/** One answer a request; the last one stands for all later requests. */
export function inTurn(...answers: Answer[]): Answer {
  const left = [...answers]
  return () => (left.length > 1 ? left.shift() : left[0]) ?? {}
}

/** An answer that keeps its requests waiting. `release` answers one of them: the newest, or the one with that index. */
export function heldAnswer() {
  const waiting: Array<(answer: Answer) => void> = []
  const hold = () => new Promise<Answer>((resolve) => waiting.push(resolve))
  return Object.assign(hold, { release: (answer: Answer, index = -1) => waiting.at(index)?.(answer) })
}
