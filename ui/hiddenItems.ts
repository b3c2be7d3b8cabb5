import { type QueryClient, queryOptions, skipToken, useQuery } from "@tanstack/react-query"
import { useState } from "react"
import type { ReportTargetType } from "@/core/ugc"

const NONE: readonly string[] = []

/** In the cache, since that is the member's own. The service isn't asked for it. */
const hiddenItems = queryOptions<readonly string[]>({
  queryKey: ["hidden-items"],
  queryFn: skipToken,
  meta: { keptOnDevice: "at once" },
})

const nameOf = (type: ReportTargetType, id: string): string => `${type}:${id}`
const nameForVisit = (name: string): string => `${name} for this visit`

/**
 * Takes what the member has reported or taken back out of every list, also while the service goes on sending it. What is
 * hidden `forThisVisit` comes back once the member opens the list again.
 */
export function hideItem(
  cache: QueryClient,
  type: ReportTargetType,
  id: string,
  { forThisVisit = false }: { forThisVisit?: boolean } = {},
): void {
  // With its `meta`, which `setQueryData` would leave out where no list has asked yet.
  cache.getQueryCache().build(cache, cache.defaultQueryOptions(hiddenItems))
  const name = nameOf(type, id)
  cache.setQueryData(hiddenItems.queryKey, (others = NONE) => [
    ...others,
    forThisVisit ? nameForVisit(name) : name,
  ])
}

/**
 * Returns what tells whether an entry has to be left out of a list. One in which the member `hasPart`, such as a game that
 * they have joined, is left out for this visit only: the list is their way back to it.
 */
export function useIsHidden(): (type: ReportTargetType, id: string, hasPart?: boolean) => boolean {
  const { data = NONE } = useQuery(hiddenItems)
  const [before] = useState(data)
  const since = data.slice(before.length)
  return (type, id, hasPart = false) => {
    const name = nameOf(type, id)
    return (hasPart ? since : data).includes(name) || since.includes(nameForVisit(name))
  }
}
