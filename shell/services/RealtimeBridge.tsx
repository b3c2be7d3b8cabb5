import { type QueryClient, type QueryKey, useQueryClient } from "@tanstack/react-query"
import type Pusher from "pusher-js"
import { useEffect } from "react"
import { apiBase } from "@/core/api/origin"
import { holdIdentity } from "@/core/session/session"
import { loadRealtimeClient } from "@/platform/realtimeClient"
import { onReturn } from "./onReturn"
import { keysRefreshedBy, REALTIME_KEYS } from "./realtimeEvents"
import { fetchRealtimeConfig, type RealtimeConfig, realtimeHost } from "./realtimeSettings"

/** Leaves the processor and the network to the first screen. */
const START_DELAY_MS = 1_000

type Listener = { userId: string; token: string; queryClient: QueryClient }

function subscribe(
  Client: typeof Pusher,
  { key, cluster }: RealtimeConfig,
  { userId, token, queryClient }: Listener,
): Pusher {
  const client = new Client(key, {
    cluster,
    ...realtimeHost(),
    // The client's other ways to connect fetch foreign scripts.
    enabledTransports: ["ws", "wss"],
    channelAuthorization: {
      endpoint: `${apiBase()}/api/pusher/auth`,
      transport: "ajax",
      headers: { Authorization: `Bearer ${token}` },
    },
  })
  const refresh = (keys: readonly QueryKey[]) => {
    for (const queryKey of keys) void queryClient.invalidateQueries({ queryKey })
  }
  client
    .subscribe(`private-user-${userId}`)
    .bind_global((event: string, data: unknown) => refresh(keysRefreshedBy(event, data)))
    // What happened before, or while the connection was lost, has sent no event here.
    .bind("pusher:subscription_succeeded", () => refresh(REALTIME_KEYS))
  return client
}

/** Undefined where the service offers no realtime. Fails without a network. */
async function fetchParts() {
  const config = await fetchRealtimeConfig()
  return config && { config, Client: await loadRealtimeClient() }
}

/** Follows the member's channel, and returns what unsubscribes. A start that failed offline is tried again later. */
function followChannel(listener: Listener): () => void {
  let isStopped = false
  let isDue = true
  let client: Pusher | undefined

  async function connect(): Promise<void> {
    if (!isDue) return
    isDue = false
    const parts = await fetchParts().catch(() => {
      isDue = true
    })
    if (!parts || isStopped) return
    try {
      client = subscribe(parts.Client, parts.config, listener)
    } catch (error) {
      console.warn("[realtime] pusher init failed:", error)
    }
  }

  const start = setTimeout(connect, START_DELAY_MS)
  const stopWatching = onReturn(connect)
  return () => {
    isStopped = true
    clearTimeout(start)
    stopWatching()
    try {
      client?.disconnect()
    } catch {
      // The member leaves all the same.
    }
  }
}

/** Refreshes lists and conversations as soon as the service tells of a change. */
export function RealtimeBridge() {
  const queryClient = useQueryClient()
  useEffect(() => {
    const { userId, token } = holdIdentity()
    return userId && token ? followChannel({ userId, token, queryClient }) : undefined
  }, [queryClient])
  return null
}
