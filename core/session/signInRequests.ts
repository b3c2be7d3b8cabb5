/*
 * Turns the service's replies to sign-in and code requests into an identity or a message, and each
 * failure into a `WordedError` that can be shown. Both requests go through `post`, which words the
 * failures of the connection; the callers then judge status and content.
 */
import { readJson } from "../api/answerBody"
import { WordedError } from "../api/errors"
import { type UnansweredError, withinTime } from "../api/timedFetch"
import { isRecord } from "../json"
import type { Identity } from "./records"

const SIGN_IN_TIMEOUT_MS = 25_000
const SEND_CODE_TIMEOUT_MS = 15_000

const TIMED_OUT = [
  "连接超时 · 请检查网络或开启代理",
  "The connection timed out · check your network or turn on a proxy",
] as const
const UNREACHABLE = [
  "网络连接失败 · 请检查网络后重试",
  "No connection · check your network and try again",
] as const

export type PortalSignIn =
  | { method: "roster"; last4: string; name: string }
  | { method: "email-verify"; email: string; code: string }
  | { method: "phone"; phone: string; password: string }

const textOr = (value: unknown, fallback: string) => (typeof value === "string" ? value : fallback)

/** In the service's words, or else in these. */
const refusal = (message: unknown, own: readonly [chinese: string, english: string]) =>
  typeof message === "string" && message ? new WordedError(message) : new WordedError(...own)

/**
 * The time limit covers reading the body too, so a reply that stalls halfway still ends as timed
 * out.
 */
const post = (url: string, body: unknown, timeoutMs: number) =>
  withinTime(timeoutMs, async (signal) => {
    const response = await fetch(url, {
      method: "POST",
      headers: { "Content-Type": "application/json" },
      body: JSON.stringify(body),
      signal,
    })
    const reply = await readJson(response)
    // A reply that is no JSON object becomes {}, so it lacks `ok: true` and the callers refuse it
    // in their own words.
    return { response, reply: isRecord(reply) ? reply : {} }
  }).catch(({ timedOut }: UnansweredError) => {
    const [chinese, english] = timedOut ? TIMED_OUT : UNREACHABLE
    throw new WordedError(chinese, english)
  })

/** Asks the service for a session. The typed e-mail serves when the reply names none. */
export async function requestIdentity(url: string, body: unknown, typedEmail = ""): Promise<Identity> {
  const { response, reply } = await post(url, body, SIGN_IN_TIMEOUT_MS)
  // Either sign is enough to refuse: status 200 with `ok: false` fails, and so does status 500
  // with `ok: true`.
  if (!response.ok || reply.ok !== true)
    throw refusal(reply.msg, [`登录失败 (${response.status})`, `Signing in failed (${response.status})`])
  const { token, userId } = reply
  // Empty strings are refused as well, since readAuthUser and readSignedIn would not accept a
  // record with an empty id.
  if (typeof token !== "string" || typeof userId !== "string" || !token || !userId) {
    throw new WordedError("后端响应缺 token/userId")
  }
  // `||` rather than `??`: an empty e-mail in the reply also gives way to the typed one. Without
  // either, as in a sign-in by phone, it stays "".
  const email = textOr(reply.email, "") || typedEmail
  return {
    token,
    user: { id: userId, name: textOr(reply.name, ""), email, school: textOr(reply.school, "") },
  }
}

export async function requestEmailCode(url: string, email: string): Promise<{ ok: true; msg: string }> {
  const { response, reply } = await post(url, { method: "email-send", email }, SEND_CODE_TIMEOUT_MS)
  if (!response.ok || reply.ok !== true) throw refusal(reply.msg, ["发送失败", "Sending failed"])
  return { ok: true, msg: textOr(reply.msg, "") }
}
