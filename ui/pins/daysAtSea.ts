import { DAY_MS } from "@/core/shanghaiTime"

/** Whole periods of 24 hours since the member joined; undefined without a readable date. */
export function daysAtSea(joinedAt: string | number | null | undefined, now: number): number | undefined {
  const time = joinedAt ? new Date(joinedAt).getTime() : Number.NaN
  return Number.isNaN(time) ? undefined : Math.max(0, Math.floor((now - time) / DAY_MS))
}
