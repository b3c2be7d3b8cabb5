import { requestDirectly } from "@/core/api/directRequest"
import { presentableServerText, WordedError } from "@/core/api/errors"
import { holdIdentity } from "@/core/session/session"

export const SAVE_FAILED = "设置失败，请稍后再试"

/** Direct, so that the password is never repeated, queued or cached. */
function requestCredentials(method: "GET" | "POST", body?: object) {
  const { token } = holdIdentity()
  return requestDirectly("/api/me/credentials", {
    method,
    headers: token ? { Authorization: `Bearer ${token}` } : undefined,
    body,
    unreachableText: "网络异常，请检查网络后重试",
  })
}

const phoneIn = ({ phone }: Record<string, unknown>) => (typeof phone === "string" ? phone : "")

/** Empty when no number is bound. */
export const readBoundPhone = async (): Promise<string> => phoneIn((await requestCredentials("GET")).reply)

/** Answers the number that is bound from now on. */
export async function saveCredentials(credentials: { phone: string; password: string }): Promise<string> {
  const { reply } = await requestCredentials("POST", credentials)
  if (reply.ok !== true) throw new WordedError(presentableServerText(reply.msg) || SAVE_FAILED)
  return phoneIn(reply)
}
