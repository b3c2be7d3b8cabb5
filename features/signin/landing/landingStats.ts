/*
 * Fetches three counts for the landing page and raises each to a fixed minimum. The hook keeps the
 * reply as an unchecked value and validates it on each render, so the caller gets usable numbers
 * from the first render on, whether the request is pending, has failed or brought odd data.
 */
import { useEffect, useState } from "react"
import { readJson } from "@/core/api/answerBody"
import { apiBase } from "@/core/api/origin"
import { isRecord } from "@/core/json"

export type LandingStats = { active: number; meetups: number; bottles: number }

/** The lowest counts that the landing shows, and those that it shows before the service has answered. */
const LANDING_STATS_FLOOR: LandingStats = { active: 347, meetups: 86, bottles: 124 }

const TIME_LIMIT_MS = 3_500

const validCount = (value: unknown) =>
  typeof value === "number" && Number.isSafeInteger(value) && value >= 0 ? value : 0

/**
 * Works on each count by itself, so one bad field doesn't discard the others. With a floor of 347,
 * an `active` of 512 stays 512, while 40, -1 or "512" gives 347.
 */
function landingStatsWithFloor(stats: unknown, floor: LandingStats): LandingStats {
  const floored = (name: keyof LandingStats) =>
    Math.max(validCount(isRecord(stats) && stats[name]), floor[name])
  return { active: floored("active"), meetups: floored("meetups"), bottles: floored("bottles") }
}

async function readStats(signal: AbortSignal): Promise<unknown> {
  const response = await fetch(`${apiBase()}/api/landing`, {
    headers: { accept: "application/json" },
    signal,
  })
  const reply = await readJson(response)
  // A reply without a `peek` list counts as no answer, even if it has stats.
  return response.ok && isRecord(reply) && Array.isArray(reply.peek) ? reply.stats : undefined
}

/** Asks once for each showing, as nobody in particular. Whatever goes wrong leaves the floors. */
export function useLandingStats(): LandingStats {
  const [stats, setStats] = useState<unknown>()

  useEffect(() => {
    const request = new AbortController()
    const timer = setTimeout(() => request.abort(), TIME_LIMIT_MS)
    // The check for an abort keeps a late answer from setting state after the time limit or after
    // unmounting.
    void readStats(request.signal)
      .then((read) => request.signal.aborted || setStats(read))
      .catch(() => {})
      .finally(() => clearTimeout(timer))
    return () => {
      clearTimeout(timer)
      request.abort()
    }
  }, [])

  return landingStatsWithFloor(stats, LANDING_STATS_FLOOR)
}
