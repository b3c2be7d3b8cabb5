import { createListeners } from "../listeners"

const NOTIFY_THROTTLE_MS = 1_000

/** When the app was last used, and whether it is in the foreground ("active"). */
export type ActivitySnapshot = {
  readonly appState: string
  readonly lastActivityAt: number
}

export function createNativeUserActivityRegistry({
  now = () => Date.now(),
  notifyThrottleMs = NOTIFY_THROTTLE_MS,
  initialAppState = "unknown",
} = {}) {
  const { subscribe, tell } = createListeners<[ActivitySnapshot]>()
  let snapshot: ActivitySnapshot = { appState: initialAppState, lastActivityAt: now() }
  let lastNotifiedAt = Number.NEGATIVE_INFINITY

  function notify(at: number): void {
    lastNotifiedAt = at
    tell(snapshot)
  }

  /** Coming to the foreground counts as activity. False when the state is unchanged. */
  function setAppState(appState: string, at = now()): boolean {
    if (appState === snapshot.appState) return false
    const time = Number.isFinite(at) ? at : snapshot.lastActivityAt
    snapshot = { appState, lastActivityAt: appState === "active" ? time : snapshot.lastActivityAt }
    notify(time)
    return true
  }

  /** Touches come many a second, so they wake the listeners only now and then. False in the background. */
  function markActivity(at = now()): boolean {
    if (snapshot.appState !== "active") return false
    const time = Number.isFinite(at) ? at : snapshot.lastActivityAt
    snapshot = { ...snapshot, lastActivityAt: time }
    const isThrottled = time >= lastNotifiedAt && time - lastNotifiedAt < notifyThrottleMs
    if (!isThrottled) notify(time)
    return true
  }

  return {
    getSnapshot: () => snapshot,
    subscribe,
    setAppState,
    markActivity,
  }
}

/** The app's one record of use. */
export const nativeUserActivity = createNativeUserActivityRegistry()

export function hasRecentNativeForegroundActivity({
  snapshot,
  now,
  idleAfterMs,
}: {
  snapshot: ActivitySnapshot
  now: number
  idleAfterMs: number
}): boolean {
  const idleForMs = now - snapshot.lastActivityAt
  return snapshot.appState === "active" && idleForMs >= 0 && idleForMs <= Math.max(0, idleAfterMs)
}
