import { readJson } from "../api/answerBody"
import { WordedError } from "../api/errors"
import { type UnansweredError, withinTime } from "../api/timedFetch"
import { isRecord } from "../json"
import type { Identity } from "./records"

const SIGN_IN_TIMEOUT_MS = 25_000
const SEND_CODE_TIMEOUT_MS = 15_000

const TIMEOUT_MESSAGE = "连接超时 · 请检查网络或开启代理"
const NETWORK_MESSAGE = "网络连接失败 · 请检查网络后重试"

export type PortalSignIn =
  | { method: "roster"; last4: string; name: string }
  | { method: "email-verify"; email: string; code: string }
  | { method: "phone"; phone: string; password: string }

const textOr = (value: unknown, fallback: string) => (typeof value === "string" ? value : fallback)

const post = (url: string, body: unknown, timeoutMs: number) =>
  withinTime(timeoutMs, async (signal) => {
    const response = await fetch(url, {
      method: "POST",
      headers: { "Content-Type": "application/json" },
      body: JSON.stringify(body),
      signal,
    })
    const reply = await readJson(response)
    return { response, reply: isRecord(reply) ? reply : {} }
  }).catch((error: UnansweredError) => {
    throw new WordedError(error.timedOut ? TIMEOUT_MESSAGE : NETWORK_MESSAGE)
  })

/** Asks the service for a session. The typed e-mail serves when the reply names none. */
export async function requestIdentity(url: string, body: unknown, typedEmail = ""): Promise<Identity> {
  const { response, reply } = await post(url, body, SIGN_IN_TIMEOUT_MS)
  if (!response.ok || reply.ok !== true)
    throw new WordedError(textOr(reply.msg, "") || `登录失败 (${response.status})`)
  const { token, userId } = reply
  if (typeof token !== "string" || typeof userId !== "string" || !token || !userId) {
    throw new WordedError("后端响应缺 token/userId")
  }
  const email = textOr(reply.email, "") || typedEmail
  return {
    token,
    user: { id: userId, name: textOr(reply.name, ""), email, school: textOr(reply.school, "") },
  }
}

export async function requestEmailCode(url: string, email: string): Promise<{ ok: true; msg: string }> {
  const { response, reply } = await post(url, { method: "email-send", email }, SEND_CODE_TIMEOUT_MS)
  if (!response.ok || reply.ok !== true) throw new WordedError(textOr(reply.msg, "") || "发送失败")
  return { ok: true, msg: textOr(reply.msg, "") }
}
