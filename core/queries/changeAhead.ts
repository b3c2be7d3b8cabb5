import type { QueryClient } from "@tanstack/react-query"
import type { ServerQuery } from "./serverQuery"

/** For a write's `ahead`: shows a record as it will be, and returns what takes that back. */
export function changeAhead<Data>(
  cache: QueryClient,
  { queryKey }: ServerQuery<Data>,
  change: (before: Data | undefined) => Data | undefined,
): () => void {
  // A read under way would bring the record back as it was.
  cache.cancelQueries({ queryKey, exact: true })
  const before = cache.getQueryData<Data>(queryKey)
  cache.setQueryData<Data>(queryKey, change(before))
  return () => {
    if (before === undefined) cache.resetQueries({ queryKey, exact: true })
    else cache.setQueryData<Data>(queryKey, before)
  }
}
