import { QueryClientProvider } from "@tanstack/react-query"
import { type ReactNode, useSyncExternalStore } from "react"
import { session } from "@/core/session/session"
import { queryClient } from "./queryClient"

const getQueryClient = () => queryClient

/**
 * Shows nothing before the session is known. Everything below is built afresh for each identity, on a server-state
 * cache that holds nothing of the one before.
 */
export function IdentityGuard({ children }: { children: ReactNode }) {
  const { isLoaded, identityNumber } = useSyncExternalStore(session.subscribe, session.getSnapshot)
  const client = useSyncExternalStore(session.subscribe, getQueryClient)
  if (!isLoaded) return null
  return (
    <QueryClientProvider key={identityNumber} client={client}>
      {children}
    </QueryClientProvider>
  )
}
