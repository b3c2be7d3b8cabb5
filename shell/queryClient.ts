import { QueryClient } from "@tanstack/react-query"
import { session } from "@/core/session/session"

const DAY_MS = 86_400_000

/** The one server-state cache. Requests are always tried: a write made offline must reach its own queue. */
export const queryClient = new QueryClient({
  defaultOptions: {
    queries: {
      retry: 1,
      staleTime: 30_000,
      gcTime: DAY_MS,
      networkMode: "always",
      refetchOnWindowFocus: true,
      refetchOnReconnect: true,
    },
    mutations: { networkMode: "always" },
  },
})

let { identityNumber } = session.getSnapshot()

// Before any screen hears of the change, so that none can draw the former member's data for the next one.
session.subscribe(() => {
  const next = session.getSnapshot().identityNumber
  if (next === identityNumber) return
  identityNumber = next
  queryClient.clear()
})
