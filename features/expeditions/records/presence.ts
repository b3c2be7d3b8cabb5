import { isRecord } from "@/core/json"
import { isFiniteNumber } from "@/core/numbers"
import { isFresh, type LatLng } from "../rules/gates"
import { finiteNumber } from "../rules/numbers"

const DEFAULT_TTL_SEC = 120
const CLOCK_AHEAD_MS = 5_000

export type PresenceUpdate =
  | ({ sharing: true; accuracy: number | null; capturedAt: string } & LatLng)
  | { sharing: false; capturedAt: string }

/** `capturedAt` is the stamp by which the teammate counts as live. */
export type LiveTeammate = LatLng & { ref: string; capturedAt: string }

/** Those of a presence answer whose position has not lapsed, in the service's order. */
export function activePresenceTeammates(presence: unknown, now = Date.now()): LiveTeammate[] {
  if (!isRecord(presence) || !Array.isArray(presence.teammates)) return []
  const oldestMs = Math.max(1, finiteNumber(presence.ttlSec ?? DEFAULT_TTL_SEC, DEFAULT_TTL_SEC)) * 1000
  return presence.teammates.filter(isRecord).flatMap(({ ref, lat, lng, capturedAt, lastSeenAt }) => {
    const stamp = capturedAt || lastSeenAt
    if (!isFiniteNumber(lat) || !isFiniteNumber(lng) || typeof stamp !== "string") return []
    if (!isFresh(stamp, { oldestMs, aheadMs: CLOCK_AHEAD_MS }, now)) return []
    return [{ ref: typeof ref === "string" ? ref : "", lat, lng, capturedAt: stamp }]
  })
}
