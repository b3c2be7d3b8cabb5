import { useQueryClient } from "@tanstack/react-query"
import { useState } from "react"
import { allRefreshed, type Refreshed } from "./useWrite"

export type Refresh = { isRefreshing: boolean; onRefresh: () => void }

/** The member's own request to read again: a pull on the phone, a button in the browser. */
export function useRefresh(queries: readonly Refreshed[]): Refresh {
  const cache = useQueryClient()
  const [isRefreshing, setIsRefreshing] = useState(false)
  async function onRefresh(): Promise<void> {
    setIsRefreshing(true)
    await allRefreshed(cache, queries)
    setIsRefreshing(false)
  }
  return { isRefreshing, onRefresh }
}
