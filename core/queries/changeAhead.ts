import type { QueryClient } from "@tanstack/react-query"
import type { ServerQuery } from "./serverQuery"

/** For a write's `ahead`: shows a record as it will be, and returns what takes that back. */
export function changeAhead<Data>(
  cache: QueryClient,
  { queryKey }: ServerQuery<Data>,
  change: (before: Data | undefined) => Data | undefined,
): () => void {
  const record = { queryKey, exact: true }
  const before = cache.getQueryData<Data>(queryKey)
  const changed = change(before)
  // Nothing to show yet: the first read must go on.
  if (changed === undefined) return () => {}

  // A read under way would bring the record back as it was.
  void cache.cancelQueries(record)
  cache.setQueryData<Data>(queryKey, changed)
  const shown = cache.getQueryData<Data>(queryKey)
  return () => {
    if (before === undefined) return void cache.resetQueries(record)
    const wasChangedSince = cache.getQueryData<Data>(queryKey) !== shown
    cache.setQueryData<Data>(queryKey, before)
    // That has also undone what another write or a live event did meanwhile.
    if (wasChangedSince) void cache.invalidateQueries(record)
  }
}
