import { type QueryKey, type UseQueryOptions, useQuery } from "@tanstack/react-query"
import { useIsFocused } from "@/ui/navigation"

/** A tab stays mounted behind other screens. This reads a stale record anew whenever the member comes back to it. */
export const useTabQuery = <Data, Key extends QueryKey>(query: UseQueryOptions<Data, Error, Data, Key>) =>
  useQuery({ ...query, subscribed: useIsFocused() })
