import { isRecord } from "../json"
import { api } from "./api"
import { ApiError, presentableServerText } from "./errors"

/** Fails for a refusal, whatever its status, with the service's own words or none when it gave none for the member. */
function assertDone(answer: unknown): unknown {
  if (!isRecord(answer) || answer.ok !== false) return answer
  const words = [answer.reason, answer.msg].map(presentableServerText).find(Boolean)
  throw new ApiError(words ?? "", 200, false, JSON.stringify(answer))
}

/** Has the service do something. */
export const postAction = async (path: string, body: object = {}): Promise<unknown> =>
  assertDone(await api(path, { method: "POST", body: JSON.stringify(body) }))

/** Has the service take something back. */
export const deleteAction = async (path: string): Promise<unknown> =>
  assertDone(await api(path, { method: "DELETE" }))
