import { useQuery, useQueryClient } from "@tanstack/react-query"
import { useEffect } from "react"
import { onNearMissPing } from "@/core/nearMiss/nearMiss"
import { nearMissQuery } from "./nearMissQuery"

/** Read anew after every ping: the first one arrives only after the list was first asked for. */
export function useNearMisses(memberId: string) {
  const cache = useQueryClient()
  useEffect(() => {
    const { queryKey } = nearMissQuery(memberId)
    return onNearMissPing(async () => {
      // A first read that is still under way would be joined, not repeated.
      await cache.cancelQueries({ queryKey })
      await cache.invalidateQueries({ queryKey })
    })
  }, [cache, memberId])
  return useQuery(nearMissQuery(memberId))
}
