/*
 * Brings together the tests recorded on the device and the member's data from the service, and
 * lets `resolveGlowReadiness` judge from both. The query's own state is handed back as well, so
 * that a screen can show loading or ask again.
 */
import { useQuery } from "@tanstack/react-query"
import { useEffect, useState } from "react"
import { readPersonaTestsDone } from "@/core/persona/personaCache"
import { glowReadinessQuery } from "@/core/queries/me"
import { useUser } from "@/core/session/InviteAuthProvider"
import { useIsFocused } from "@/ui/navigation"
import { type GlowRemoteState, resolveGlowReadiness } from "./glowBaseline"

const REMOTE_STATES: Record<"pending" | "error" | "success", GlowRemoteState> = {
  pending: "loading",
  error: "error",
  success: "success",
}

/** The tests finished on this device or known to the service; both are read anew whenever the screen comes back. */
export function useGlowReadiness({ staleTime = 0 } = {}) {
  const memberId = useUser().user?.id ?? null
  const { data: me, status, isFetching, refetch } = useQuery({ ...glowReadinessQuery(memberId), staleTime })
  // The initializer runs on the first render only; a member who signs in later is picked up by the
  // effect.
  const [localDims, setLocalDims] = useState(() => (memberId ? readPersonaTestsDone(memberId) : []))

  const isFocused = useIsFocused()
  useEffect(() => {
    if (!isFocused || !memberId) return
    setLocalDims(readPersonaTestsDone(memberId))
    // Joins a fetch already under way instead of cancelling and restarting it.
    void refetch({ cancelRefetch: false })
  }, [isFocused, memberId, refetch])

  // The member is checked first, so that a visitor isn't taken for a member whose data is still
  // loading.
  const remoteState = memberId ? REMOTE_STATES[status] : "signed-out"
  const readiness = resolveGlowReadiness({ remoteState, remoteDims: me?.portraitDims, localDims })
  return { readiness, memberId, me, remoteState, isFetching, refetch }
}
