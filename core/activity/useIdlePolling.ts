import { useSyncExternalStore } from "react"
import { type ActivitySnapshot, hasRecentNativeForegroundActivity, nativeUserActivity } from "./userActivity"

const IDLE_AFTER_MS = 300_000

/** Milliseconds between two polls, or false for none. */
export type PollingInterval = number | false

function nativePollingInterval({
  snapshot,
  now,
  activeMs,
  idleMs,
  idleAfterMs,
  enabled,
}: {
  snapshot: ActivitySnapshot
  now: number
  activeMs: number
  idleMs: PollingInterval
  idleAfterMs: number
  enabled: boolean
}): PollingInterval {
  if (!enabled || snapshot.appState !== "active") return false
  return hasRecentNativeForegroundActivity({ snapshot, now, idleAfterMs }) ? activeMs : idleMs
}

/** Calls back after every notification, and at the moment when the member becomes idle. */
function subscribeToIdleness(idleAfterMs: number, onChange: () => void): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined

  function awaitIdleness(): void {
    clearTimeout(timer)
    const snapshot = nativeUserActivity.getSnapshot()
    const now = Date.now()
    if (!hasRecentNativeForegroundActivity({ snapshot, now, idleAfterMs })) return
    // A touch in the meantime may not have notified anybody, so look at the record again then.
    timer = setTimeout(follow, idleAfterMs - (now - snapshot.lastActivityAt) + 1)
  }

  function follow(): void {
    awaitIdleness()
    onChange()
  }

  awaitIdleness()
  const unsubscribe = nativeUserActivity.subscribe(follow)
  return () => {
    unsubscribe()
    clearTimeout(timer)
  }
}

const subscribeToNothing = () => () => {}

/** How often a screen may refresh now: `activeMs` while the app is in use, `idleMs` after a while without a touch. */
export function useIdlePolling(
  activeMs: number,
  {
    enabled = true,
    idleMs = false,
    idleAfterMs = IDLE_AFTER_MS,
  }: { enabled?: boolean; idleMs?: PollingInterval; idleAfterMs?: number } = {},
): PollingInterval {
  const subscribe = (onChange: () => void) => subscribeToIdleness(idleAfterMs, onChange)
  return useSyncExternalStore(enabled ? subscribe : subscribeToNothing, () =>
    nativePollingInterval({
      snapshot: nativeUserActivity.getSnapshot(),
      now: Date.now(),
      activeMs,
      idleMs,
      idleAfterMs,
      enabled,
    }),
  )
}
