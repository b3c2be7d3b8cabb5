/*
 * Holds the table of lanes and cards from which the types, the key lists and the starting statuses
 * are derived, and boils the statuses down to what the section needs to know.
 */
import type { TodayWakeStatus } from "@/ui/useWakeCard"

/** The lanes and their cards, both in the order in which they stand. */
export const TODAY_WAKE_LANES = {
  answer: ["echo", "rescue", "receipt", "personalDeed"],
  advance: ["currentActions", "weeklyBottle", "berth"],
  signal: ["dailyProbe", "stance", "undertow"],
} as const

export type WakeLaneId = keyof typeof TODAY_WAKE_LANES
export type WakeCardKey = (typeof TODAY_WAKE_LANES)[WakeLaneId][number]
export type WakeStatuses = Readonly<Record<WakeCardKey, TodayWakeStatus>>

export const WAKE_LANE_IDS = Object.keys(TODAY_WAKE_LANES) as WakeLaneId[]

const CARD_KEYS = Object.values(TODAY_WAKE_LANES).flat()

/**
 * Cards start as "loading", so `allSettled` stays false until the last one has reported.
 */
export const EMPTY_TODAY_WAKE_STATUSES = Object.fromEntries(
  CARD_KEYS.map((key) => [key, "loading"]),
) as WakeStatuses

/**
 * With echo visible, berth failed and the rest empty, only the answer lane shows, and
 * `anyVisible`, `anyError` and `allSettled` are all true.
 */
export function summarizeTodayWake(statuses: WakeStatuses) {
  const has = (status: TodayWakeStatus, keys: readonly WakeCardKey[] = CARD_KEYS) =>
    keys.some((key) => statuses[key] === status)
  return {
    laneVisible: {
      answer: has("visible", TODAY_WAKE_LANES.answer),
      advance: has("visible", TODAY_WAKE_LANES.advance),
      signal: has("visible", TODAY_WAKE_LANES.signal),
    },
    anyVisible: has("visible"),
    anyError: has("error"),
    allSettled: !has("loading"),
  }
}
