import { hasRecentNativeForegroundActivity, nativeUserActivity } from "../activity/userActivity"
import { canonicalTelemetryScreen, dwellBucket } from "./screens"
import { events, resumeTrackOutbox, track } from "./track"

const REPORTED_SECONDS = 15
const IDLE_AFTER_MS = 30_000
const LONGEST_STAY_SECONDS = 86_400

let hasViewedAny = false

/**
 * Reports how long a screen is in use: while the app is in front and touched now and then. Returns what stops it.
 * Wakes only for the next report, and when the member becomes idle.
 */
export function beginScreenStay(path: string): () => void {
  const screen = canonicalTelemetryScreen(path)
  let totalSeconds = 0
  let unreportedSeconds = 0
  /** From when on the present stretch of use still has to be counted. */
  let countedUntil: number | undefined
  let idleAt = 0
  let timer: ReturnType<typeof setTimeout> | undefined

  function count(): void {
    if (countedUntil === undefined) return
    const seconds = Math.max(0, Math.floor((Math.min(Date.now(), idleAt) - countedUntil) / 1_000))
    countedUntil += seconds * 1_000
    totalSeconds += seconds
    unreportedSeconds += seconds
    for (; unreportedSeconds >= REPORTED_SECONDS; unreportedSeconds -= REPORTED_SECONDS) {
      track(events.screenActive, { screen, activeSeconds: REPORTED_SECONDS })
    }
  }

  function wake(): void {
    count()
    const now = Date.now()
    if (countedUntil === undefined || now >= idleAt) return
    const reportAt = countedUntil + (REPORTED_SECONDS - unreportedSeconds) * 1_000
    timer = setTimeout(wake, Math.max(1, Math.min(reportAt, idleAt) - now))
  }

  function follow(): void {
    clearTimeout(timer)
    count()
    const snapshot = nativeUserActivity.getSnapshot()
    const now = Date.now()
    const isInUse = hasRecentNativeForegroundActivity({ snapshot, now, idleAfterMs: IDLE_AFTER_MS })
    countedUntil = isInUse ? now : undefined
    idleAt = snapshot.lastActivityAt + IDLE_AFTER_MS
    wake()
  }

  resumeTrackOutbox()
  track(events.screenView, { screen, entrySource: hasViewedAny ? "internal" : "direct" })
  hasViewedAny = true
  const stopFollowing = nativeUserActivity.subscribe(follow)
  follow()

  return () => {
    stopFollowing()
    clearTimeout(timer)
    count()
    if (unreportedSeconds > 0) track(events.screenActive, { screen, activeSeconds: unreportedSeconds })
    track(events.screenExit, {
      screen,
      activeSeconds: Math.min(totalSeconds, LONGEST_STAY_SECONDS),
      activeBucket: dwellBucket(totalSeconds),
      exitType: "route_change",
    })
  }
}
