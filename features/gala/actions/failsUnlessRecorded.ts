import type { QueryClient } from "@tanstack/react-query"
import { galaMeQuery, reloadGalaMe } from "../page/useMemberRecords"
import type { GalaMe } from "../records/me"

/**
 * Only the answer to a write may be lost, and whoever is then told to try again would repeat or undo it. So it fails
 * only where the member's record, read anew, doesn't show its outcome, which then stands in for the answer. Unlike
 * `sendOrFind` it reads after a refusal too, which often means that the page's record is outdated.
 */
export async function sentOrRecorded<Answer>(
  write: Promise<Answer>,
  cache: QueryClient,
  find: (me: GalaMe) => Answer | undefined,
): Promise<Answer> {
  try {
    return await write
  } catch (error) {
    await reloadGalaMe(cache)
    const me = cache.getQueryData(galaMeQuery().queryKey)
    const found = me && find(me)
    if (found === undefined) throw error
    return found
  }
}

/** The same for a write whose answer tells nothing. */
export async function failsUnlessRecorded(
  write: Promise<unknown>,
  cache: QueryClient,
  isRecorded: (me: GalaMe) => boolean,
): Promise<void> {
  await sentOrRecorded<unknown>(write, cache, (me) => isRecorded(me) || undefined)
}
