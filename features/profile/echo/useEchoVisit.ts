import { useQueryClient } from "@tanstack/react-query"
import { useEffect, useRef } from "react"
import { api } from "@/core/api/api"
import { echoDigestQuery } from "@/core/queries/echo"
import { track } from "@/core/telemetry/track"
import { refreshAll } from "@/ui/useWrite"

/** Marks the echo as seen, once, and only after it was read: a read behind the mark would find nothing new. */
export function useEchoVisit({ isRead }: { isRead: boolean }): void {
  const cache = useQueryClient()
  const isMarked = useRef(false)

  useEffect(() => {
    track("echo_view", {})
    return () => refreshAll(cache, [echoDigestQuery()])
  }, [cache])

  useEffect(() => {
    if (!isRead || isMarked.current) return
    isMarked.current = true
    // Without the mark, the touches are only shown as new once more.
    api("/api/echo", { method: "POST" }).catch(() => {})
  }, [isRead])
}
