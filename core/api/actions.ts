import { isRecord } from "../json"
import { type HeldIdentity, holdIdentity } from "../session/session"
import { api } from "./api"
import { ApiError, presentableServerText } from "./errors"

/** Fails for a refusal, whatever its status, with the service's own words or none when it gave none for the member. */
export function assertDone(answer: unknown): unknown {
  if (!isRecord(answer) || answer.ok !== false) return answer
  const words = [answer.reason, answer.msg].map(presentableServerText).find(Boolean)
  throw new ApiError(words ?? "", 200, false, JSON.stringify(answer))
}

/** What the service says about a write that it has taken, if that is fit to be shown. */
export const messageOf = (answer: unknown): string | undefined =>
  isRecord(answer) ? presentableServerText(answer.message) : undefined

/** A request that follows a wait names the identity under which the work began, so that it can't go out for another. */
const action =
  (method: string, usualBody?: object) =>
  async (path: string, body = usualBody, identity: HeldIdentity = holdIdentity()): Promise<unknown> =>
    assertDone(await api(path, { method, body: body && JSON.stringify(body), identity }))

export const postAction = action("POST", {})
export const patchAction = action("PATCH", {})
export const putAction = action("PUT", {})
export const deleteAction = action("DELETE")
