import { fnv1a } from "@/core/hashes"
import { isoDayOf } from "@/core/localTime"

/** What the day's order of the guests is drawn from. */
export const galaCodexHash = fnv1a

/** "2026-08-28", by the device's own calendar. */
export const galaDateKey = (instant: Date | number): string => isoDayOf(Number(instant) || 0)
