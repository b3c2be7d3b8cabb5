import { useEffect, useRef } from "react"
import { api } from "@/core/api/api"
import { useAuth } from "@/core/session/InviteAuthProvider"
import { onForeground } from "./onReturn"

const MIN_PAUSE_MS = 60_000
const PERIOD_MS = 300_000
/** Keeps the phones of a whole school from pinging in step. */
const MAX_JITTER_MS = 60_000

/** Tells the service now and then that the member has the app open. */
function useOnlinePing(enabled = true): void {
  const lastPingAt = useRef(0)
  useEffect(() => {
    if (!enabled) return
    const ping = () => {
      const now = Date.now()
      if (now - lastPingAt.current < MIN_PAUSE_MS) return
      lastPingAt.current = now
      api("/api/online", { method: "POST" }).catch(() => {})
    }
    ping()
    const timer = setInterval(ping, PERIOD_MS + Math.floor(Math.random() * MAX_JITTER_MS))
    const stopWatching = onForeground(ping)
    return () => {
      clearInterval(timer)
      stopWatching()
    }
  }, [enabled])
}

export function OnlinePing() {
  useOnlinePing(useAuth().isSignedIn)
  return null
}
