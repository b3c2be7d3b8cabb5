import { type QueryFunction, type QueryKey, useQuery } from "@tanstack/react-query"
import { useId } from "react"

/**
 * Reads once for the life of a view, or at its own retry: a kept copy could be yesterday's, and a later read would take a
 * half-made choice away.
 */
export const useReadOnce = <Data>(key: QueryKey, read: QueryFunction<Data>) =>
  useQuery({ queryKey: [...key, useId()], queryFn: read, retry: false, staleTime: "static", gcTime: 0 })
