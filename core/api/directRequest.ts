import { isRecord } from "@/core/json"
import { readJson } from "./answerBody"
import { WordedError } from "./errors"
import { apiBase } from "./origin"
import { sendingMs, withinTime } from "./timedFetch"

const TIME_LIMIT_MS = 25_000
/** For a request that carries a photo, and whose answer waits for the photo's review. */
export const PHOTO_TIME_LIMIT_MS = 60_000

type DirectRequest = {
  method?: "GET" | "POST"
  headers?: Record<string, string>
  body?: unknown
  timeLimitMs?: number
  /** What the member reads when no answer came in time, whatever the reason. */
  unreachableText?: string
}

/** Sends a request once, without the session's token. A refusal is returned like any other answer. */
export function requestDirectly(path: string, request: DirectRequest) {
  const { method = "POST", headers, timeLimitMs = TIME_LIMIT_MS, unreachableText } = request
  const body = request.body === undefined ? undefined : JSON.stringify(request.body)
  return withinTime(timeLimitMs + sendingMs(body ?? ""), async (signal) => {
    const response = await fetch(apiBase() + path, {
      method,
      headers: { "Content-Type": "application/json", ...headers },
      body,
      credentials: "omit",
      signal,
    })
    const reply = await readJson(response)
    return { response, reply: isRecord(reply) ? reply : {} }
  }).catch(() => {
    throw new WordedError(unreachableText)
  })
}
