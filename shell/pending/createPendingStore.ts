import { isRecord, parseJson, readRecord } from "@/core/json"
import { finiteFigure } from "@/core/queries/recordFields"
import { kv } from "@/core/stores/kv"

export type PendingStore<Entry extends object> = {
  put(entry: Entry, now?: number): void
  /** What `take` would give, left where it is. */
  peek(now?: number): Entry | null
  /** Gives the entry out once. One that is too old, or no longer in order, is gone as well. */
  take(now?: number): Entry | null
  clear(): void
}

/** Keeps one request of a visitor on the device until somebody has signed in. */
export function createPendingStore<Entry extends object>(settings: {
  key: string
  /** Checks a stored entry by the rules that it was captured by. */
  read: (record: Record<string, unknown>) => Entry | null | undefined
  /** The field that holds the time of writing. */
  timeField: "capturedAt" | "storedAt"
  maxAgeMs: number
  /** How far ahead of the clock an entry may be dated. */
  maxAheadMs: number
}): PendingStore<Entry> {
  const { key, read, timeField, maxAgeMs, maxAheadMs } = settings
  const peek = (now = Date.now()) => {
    const record = parseJson(kv.getString(key))
    if (!isRecord(record)) return null
    const writtenAt = readRecord(finiteFigure, record[timeField])
    if (writtenAt === undefined || writtenAt < now - maxAgeMs || writtenAt > now + maxAheadMs) return null
    return read(record) ?? null
  }
  return {
    put: (entry, now = Date.now()) => kv.setOrThrow(key, JSON.stringify({ ...entry, [timeField]: now })),
    peek,
    take(now) {
      const entry = peek(now)
      kv.delete(key)
      return entry
    },
    clear: () => kv.delete(key),
  }
}

export const HALF_HOUR_MS = 1_800_000
