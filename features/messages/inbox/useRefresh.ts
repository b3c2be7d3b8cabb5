/*
 * Marks the queries behind the open segment as stale and holds a flag up until they have settled.
 * The "match" and "pod" segments add a query of their own to the shared ones.
 */
import { useState } from "react"
import { channelMatchesQuery } from "@/core/queries/channelMatches"
import { inboxQuery } from "@/core/queries/inbox"
import { podListQuery } from "@/core/queries/pods"
import { queryClient } from "@/shell/queryClient"
import type { Segment } from "./place"

const ALWAYS = [inboxQuery().queryKey, ["memos"]]
const BY_SEGMENT: Record<Segment, ReadonlyArray<readonly string[]>> = {
  meet: ALWAYS,
  match: [...ALWAYS, channelMatchesQuery().queryKey],
  pod: [...ALWAYS, podListQuery().queryKey],
  sys: ALWAYS,
}

/** Asks the service anew for what the open segment shows. */
export function useRefresh(segment: Segment) {
  const [isRefreshing, setIsRefreshing] = useState(false)

  async function refresh(): Promise<void> {
    setIsRefreshing(true)
    // allSettled doesn't reject when a query fails, so the flag comes down either way.
    await Promise.allSettled(
      BY_SEGMENT[segment].map((queryKey) => queryClient.invalidateQueries({ queryKey })),
    )
    setIsRefreshing(false)
  }

  return { isRefreshing, refresh }
}
