import { onlineManager } from "@tanstack/react-query"
import { holdIdentity } from "../session/session"
import { mayHaveArrived } from "./writeFailures"

/**
 * For a write that the member must not be told to repeat once it has arrived. Where only its answer may be missing,
 * `find` looks for the write's outcome, and its result stands in for the answer. The member waits meanwhile, so its
 * queries have `retry: false`.
 */
export async function sendOrFind<Answer>(
  send: () => Promise<Answer>,
  find: () => Promise<Answer | undefined>,
): Promise<Answer> {
  const identity = holdIdentity()
  try {
    return await send()
  } catch (error) {
    // Offline `find` can't ask, and some screens drop a record that they fail to read anew.
    if (!mayHaveArrived(error) || !identity.isCurrent() || !onlineManager.isOnline()) throw error
    const found = await find().catch(() => undefined)
    if (found === undefined) throw error
    return found
  }
}
