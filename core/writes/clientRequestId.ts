import { randomness } from "@/platform/randomness"
import { fnv1a } from "../hashes"

export type RememberedRequest = {
  readonly key: string
  readonly id: string
  /** When it was first made, in milliseconds. */
  readonly at: number
}

/** Requests whose write has not arrived, as far as the app knows, each under a name of its own. */
export type RememberedRequests = Map<string, RememberedRequest>

/**
 * Tells what a write says from anything else. No more than a hash of it: it may be kept over a reload, and a campus visit
 * holds ID numbers. The separator keeps differently split parts apart.
 */
export const requestKeyFrom = (parts: readonly string[]): string => String(fnv1a(parts.join("\0")))

/** The request remembered under the name while the write stays the same, else a new one in its place. */
export function rememberRequest(
  requests: RememberedRequests,
  name: string,
  parts: readonly string[],
  lastsMs = Number.POSITIVE_INFINITY,
): RememberedRequest {
  const key = requestKeyFrom(parts)
  const remembered = requests.get(name)
  const at = Date.now()
  const isSame = remembered?.key === key && at - remembered.at < lastsMs
  const request = isSame ? remembered : { key, id: randomness.randomUUID(), at }
  requests.set(name, request)
  return request
}
