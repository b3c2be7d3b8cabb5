import { type QueryKey, type UseQueryOptions, useQuery } from "@tanstack/react-query"
import { useState } from "react"
import type { Read } from "./Loaded"

/**
 * A record to fill a form from. While it is being read anew, and if that fails, its cached copy counts as none: a save
 * would post the copy back over newer values. With `readsAnew` even a fresh copy waits for the service.
 */
export function useSettledRead<Data, Key extends QueryKey>(
  query: UseQueryOptions<Data, Error, Data, Key>,
  { readsAnew = false } = {},
): Read<Data> & { error: Error | null } {
  const { data, error, isSuccess, isError, isFetching, refetch } = useQuery({
    ...query,
    refetchOnMount: readsAnew ? "always" : true,
  })
  const [hasSettled, setHasSettled] = useState(false)
  if (!hasSettled && isSuccess && !isFetching) setHasSettled(true)
  return { data: hasSettled ? data : undefined, error, isError, isFetching, refetch }
}
