import { useEffect, useEffectEvent } from "react"
import type { PollingInterval } from "@/core/activity/useIdlePolling"

const isPageHidden = () => globalThis.document?.hidden === true

type PollingOptions = {
  /** Polls at once too, whenever the timer starts. */
  atOnce?: boolean
}

/** Calls `poll` at an interval, but not while the page is hidden. A tick does not wait for the one before. */
export function usePolling(
  poll: () => unknown,
  everyMs: PollingInterval,
  { atOnce = false }: PollingOptions = {},
): void {
  const pollNow = useEffectEvent(poll)
  useEffect(() => {
    if (everyMs === false) return
    if (atOnce) pollNow()
    const timer = setInterval(() => {
      if (!isPageHidden()) pollNow()
    }, everyMs)
    return () => clearInterval(timer)
  }, [everyMs, atOnce])
}
