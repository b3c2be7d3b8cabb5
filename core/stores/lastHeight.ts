/*
 * Keeps the last known height under each key in the age-limited cache, together with the id of the
 * member who saw it, and gives it back for thirty days to that member alone.
 */
import { isRecord } from "../json"
import { DAY_MS } from "../shanghaiTime"
import { cacheGet, cacheSet } from "./ageLimitedCache"
import type { COPY_KEYS } from "./keys"

const LASTS_MS = 30 * DAY_MS

type HeightKey = Extract<(typeof COPY_KEYS)[keyof typeof COPY_KEYS], `${string}:height`>

/** How high something stood the last time that this member saw it whole. */
export function lastHeightOf(key: HeightKey, userId: string | undefined): number | undefined {
  const kept = cacheGet(key, LASTS_MS)
  return isRecord(kept) && kept.userId === userId && typeof kept.height === "number" ? kept.height : undefined
}

export const keepHeight = (key: HeightKey, userId: string, height: number): void =>
  cacheSet(key, { userId, height })
