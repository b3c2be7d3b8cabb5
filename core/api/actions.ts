import { isRecord } from "../json"
import { type HeldIdentity, holdIdentity } from "../session/session"
import { api } from "./api"
import { API_NETWORK, ApiError, presentableServerText } from "./errors"

/** A network's sign-in page, for one: it comes with status 200 in place of every answer, until somebody signs in there. */
const isPage = (answer: unknown): boolean => typeof answer === "string" && answer.trimStart().startsWith("<")

/**
 * Throws for an answer of `ok: false`, with the service's words where they are fit to be shown, and as for a lost connection
 * where a page has come in place of the answer.
 */
export function assertDone(answer: unknown): unknown {
  if (isPage(answer)) throw new ApiError(API_NETWORK, 0, true)
  if (!isRecord(answer) || answer.ok !== false) return answer
  const words = [answer.reason, answer.msg].map(presentableServerText).find(Boolean)
  throw new ApiError(words ?? "", 200, false, JSON.stringify(answer))
}

/** What the service says about a write that it has taken, if that is fit to be shown. */
export const messageOf = (answer: unknown): string | undefined =>
  isRecord(answer) ? presentableServerText(answer.message) : undefined

/** `identity`: who pressed, for a request that follows a wait, or it could go out for another member. */
const action =
  (method: string, usualBody?: object) =>
  async (path: string, body = usualBody, identity: HeldIdentity = holdIdentity()): Promise<unknown> =>
    assertDone(await api(path, { method, body: body && JSON.stringify(body), identity }))

export const postAction = action("POST", {})
export const patchAction = action("PATCH", {})
export const putAction = action("PUT", {})
export const deleteAction = action("DELETE")
