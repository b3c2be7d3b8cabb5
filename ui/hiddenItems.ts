import { type QueryClient, queryOptions, skipToken, useQuery } from "@tanstack/react-query"
import type { ReportTargetType } from "@/core/ugc"

const NONE: readonly string[] = []

/** In the cache, since that is the member's own. The service isn't asked for it. */
const hiddenItems = queryOptions<readonly string[]>({
  queryKey: ["hidden-items"],
  queryFn: skipToken,
  meta: { keptOnDevice: true },
})

const nameOf = (type: ReportTargetType, id: string): string => `${type}:${id}`

/** Takes what the member has reported or taken back out of every list, also while the service goes on sending it. */
export function hideItem(cache: QueryClient, type: ReportTargetType, id: string): void {
  // With its `meta`, which `setQueryData` would leave out where no list has asked yet.
  cache.getQueryCache().build(cache, cache.defaultQueryOptions(hiddenItems))
  cache.setQueryData(hiddenItems.queryKey, (others = NONE) => [...new Set(others).add(nameOf(type, id))])
}

/** Returns what tells whether an entry has to be left out of a list. */
export function useIsHidden(): (type: ReportTargetType, id: string) => boolean {
  const { data = NONE } = useQuery(hiddenItems)
  return (type, id) => data.includes(nameOf(type, id))
}
