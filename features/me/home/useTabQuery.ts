import { type QueryKey, type UseQueryOptions, useQuery } from "@tanstack/react-query"
import { useIsFocused } from "@/ui/navigation"

/** A tab stays mounted behind other screens. This reads a stale record anew whenever the member comes back to it. */
export function useTabQuery<Data, Key extends QueryKey>(query: UseQueryOptions<Data, Error, Data, Key>) {
  // `useQuery` tells only of the fields that were looked at: a section that mounts later would miss an early failure.
  const { data, dataUpdatedAt, isError, isFetching, refetch } = useQuery({
    ...query,
    subscribed: useIsFocused(),
  })
  return { data, dataUpdatedAt, isError, isFetching, refetch }
}
