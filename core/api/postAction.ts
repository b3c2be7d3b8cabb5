import { isRecord } from "../json"
import { api } from "./api"
import { ApiError, presentableServerText } from "./errors"

/**
 * Has the service do something. A refusal fails whatever its status; `message` then holds the service's own words, or
 * nothing when it gave none for the member.
 */
export async function postAction(path: string, body: object = {}): Promise<unknown> {
  const answer = await api(path, { method: "POST", body: JSON.stringify(body) })
  if (!isRecord(answer) || answer.ok !== false) return answer
  const words = [answer.reason, answer.msg].map(presentableServerText).find(Boolean)
  throw new ApiError(words ?? "", 200, false, JSON.stringify(answer))
}
