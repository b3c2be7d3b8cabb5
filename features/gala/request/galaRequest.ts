import * as v from "valibot"
import { readJson } from "@/core/api/answerBody"
import { presentableServerText } from "@/core/api/errors"
import { REQUEST_TIMEOUT_MS } from "@/core/api/fetchWithRetry"
import { apiBase } from "@/core/api/origin"
import { withinTime } from "@/core/api/timedFetch"
import { isRecord } from "@/core/json"
import { holdIdentity } from "@/core/session/session"

/** For what a member waits for with nothing else to do: the wall, lighting a name, a greeting. */
export const GALA_TIME_LIMIT_MS = 15_000

/** An answer outside 200 to 299, or a refusal. Its message is never shown. */
export class HttpError extends Error {
  override readonly name = "HttpError"

  constructor(readonly status: number) {
    super(`http ${status}`)
  }
}

/** A header holds ASCII only, and the passes are Chinese. */
const galaPassHeader = (pass: string): string => encodeURIComponent(pass)

export type GalaRequest = {
  /** POST with a body, else GET. */
  method?: "GET" | "POST" | "PATCH" | "DELETE"
  body?: object
  /** The event's pass. */
  pass?: string
  hostPass?: string
  headers?: Record<string, string>
  timeLimitMs?: number
}

export type GalaAnswer = {
  /** False also for `{ ok: false }` with status 200. */
  ok: boolean
  status: number
  headers: Headers
  /** Undefined where it is no JSON record. */
  body: Record<string, unknown> | undefined
  /** The service's `msg`, if it is fit to be shown. */
  msg: string | undefined
}

/**
 * Asks once, for a member with their cookie. Not through `api`: a wrong pass answers 401, which there signs the member
 * out. A refusal is an answer like any other; only a request without one fails, with `UnansweredError`.
 */
export function galaRequest(path: string, request: GalaRequest = {}): Promise<GalaAnswer> {
  const { body, method = body ? "POST" : "GET", pass, hostPass, timeLimitMs = REQUEST_TIMEOUT_MS } = request
  const headers: Record<string, string> = {
    [method === "GET" ? "accept" : "content-type"]: "application/json",
    ...request.headers,
  }
  if (pass !== undefined) headers["x-gala-pass"] = galaPassHeader(pass)
  if (hostPass !== undefined) headers["x-gala-admin"] = galaPassHeader(hostPass.trim())

  return withinTime(timeLimitMs, async (signal) => {
    const response = await fetch(apiBase() + path, {
      method,
      headers,
      body: body && JSON.stringify(body),
      // A cookie can outlive a sign-out made offline; with it a visitor would read and write as the former member.
      credentials: holdIdentity().userId ? "include" : "omit",
      signal,
    })
    const json = await readJson(response)
    const record = isRecord(json) ? json : undefined
    return {
      ok: response.ok && record?.ok !== false,
      status: response.status,
      headers: response.headers,
      body: record,
      msg: presentableServerText(record?.msg),
    }
  })
}

/** Reads a record. A refusal and a body that does not fit are thrown, for `wallErrorCopy`. */
export async function galaRead<Output>(
  path: string,
  schema: v.GenericSchema<unknown, Output>,
  request?: GalaRequest,
): Promise<Output> {
  const { ok, status, body } = await galaRequest(path, request)
  if (!ok) throw new HttpError(status)
  return v.parse(schema, body)
}
