import { onlineManager } from "@tanstack/react-query"
import { FreshQueryClient } from "@/core/queryCache/FreshQueryClient"
import { keepQueryCache } from "@/core/queryCache/keepQueryCache"
import {
  persistedQueryCacheOwner,
  queryCachePersister,
  setPersistedQueryCacheOwner,
} from "@/core/queryCache/queryCacheStore"
import { session } from "@/core/session/session"
import { DAY_MS } from "@/core/shanghaiTime"
import { cacheDelete, OWN_PROFILE_COPY } from "@/core/stores/ageLimitedCache"
import { watchReachability } from "@/platform/reachability"

/** Requests are always tried: a write made offline must reach its own queue. */
const createQueryClient = () =>
  new FreshQueryClient({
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

/** Empties the device's copy of the cache, unless it is this member's own. */
function claimPersistedCache(userId: string | null): void {
  if (userId !== null && persistedQueryCacheOwner() === userId) return
  cacheDelete(OWN_PROFILE_COPY)
  try {
    queryCachePersister.removeClient()
    setPersistedQueryCacheOwner(userId)
  } catch {
    // Without this member's name the copy is neither read nor written, and goes at the next change.
  }
}

/**
 * The server-state cache of who is signed in. Each identity gets one of its own: what a component writes after its
 * member has left ends in the former one, which nobody reads. Importers always see the present one, so code outside
 * components asks whether its member is still there, as after every wait.
 */
export let queryClient = createQueryClient()
let identityNumber: number | undefined
let stopKeeping = () => {}

// Before any screen hears of the change, so that none can draw the former member's data for the next one.
function followIdentity(): void {
  const { isLoaded, identity, identityNumber: next } = session.getSnapshot()
  if (!isLoaded || next === identityNumber) return
  identityNumber = next
  stopKeeping()
  queryClient.setDefaultOptions({ queries: { gcTime: 0 } })
  queryClient.clear()

  const userId = identity?.user.id ?? null
  claimPersistedCache(userId)
  queryClient = createQueryClient()
  stopKeeping = userId === null ? () => {} : keepQueryCache(queryClient, userId)
}

const keyNames = (key: unknown, userId: string): boolean =>
  key === userId || (Array.isArray(key) && key.some((part) => keyNames(part, userId)))

/** Takes a deleted member out of the cache of whoever is signed in by now. */
export function forgetQueriesAbout(userId: string): void {
  queryClient.removeQueries({ predicate: ({ queryKey }) => keyNames(queryKey, userId) })
}

session.subscribe(followIdentity)
followIdentity()
onlineManager.setEventListener(watchReachability)
