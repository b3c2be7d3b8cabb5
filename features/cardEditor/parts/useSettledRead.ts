import { useQuery } from "@tanstack/react-query"
import { useState } from "react"
import type { ServerQuery } from "@/core/queries/serverQuery"
import type { Read } from "@/ui/Loaded"

/**
 * A record to fill a form from. While it is being read anew, and if that fails, its cached copy counts as none: a save
 * would post the copy back over newer values. With `readsAnew` even a fresh copy waits for the service.
 */
export function useSettledRead<Data>(query: ServerQuery<Data>, { readsAnew = false } = {}): Read<Data> {
  const { data, isSuccess, isError, isFetching, refetch } = useQuery({
    ...query,
    refetchOnMount: readsAnew ? "always" : true,
  })
  const [hasSettled, setHasSettled] = useState(false)
  if (!hasSettled && isSuccess && !isFetching) setHasSettled(true)
  return { data: hasSettled ? data : undefined, isError, isFetching, refetch }
}
