import { useQueryClient } from "@tanstack/react-query"
import { useEffect, useState } from "react"
import { useAuth } from "@/core/session/InviteAuthProvider"
import { fleetApplicationQuery } from "../parts/fleetRequests"
import type { FleetApplication } from "./fleetApplication"

type OpeningRead =
  | { status: "loading" }
  | { status: "failed"; error: unknown }
  | { status: "loaded"; application: FleetApplication | null }

const LOADING: OpeningRead = { status: "loading" }

/**
 * The application as the service has it when the screen opens. It does not follow the cache: an outdated copy would
 * be saved over a newer draft, and a refetch would replace what the member is typing.
 */
export function useOpeningRead() {
  const cache = useQueryClient()
  const { user } = useAuth()
  const userId = user?.id
  const [held, setHeld] = useState<{ userId?: string; read: OpeningRead }>({ read: LOADING })
  const read = held.userId === userId ? held.read : LOADING
  const isDue = read.status === "loading"

  useEffect(() => {
    if (!isDue) return
    let isCurrent = true
    const settle = (outcome: OpeningRead) => isCurrent && setHeld({ userId, read: outcome })
    cache.query({ ...fleetApplicationQuery(userId), staleTime: 0, retry: false }).then(
      (application) => settle({ status: "loaded", application }),
      (error) => settle({ status: "failed", error }),
    )
    return () => {
      isCurrent = false
    }
  }, [cache, userId, isDue])

  return { read, reload: () => setHeld({ userId, read: LOADING }) }
}
