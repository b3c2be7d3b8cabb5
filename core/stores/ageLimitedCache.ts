import { openFastStore } from "@/platform/fastStore"
import { isRecord, parseJson } from "../json"
import { COPY_KEYS } from "./keys"
import { unlessRefused } from "./unlessRefused"

const store = openFastStore("siltpath-cache")

/** The key of the signed-in member's profile; it is deleted when another member signs in. */
export const OWN_PROFILE_COPY = COPY_KEYS.ownProfile

/** A full store keeps no copy, and what was to be copied is shown all the same. */
export const cacheSet = (key: string, value: unknown): void =>
  unlessRefused(() => store.set(key, JSON.stringify({ v: value, t: Date.now() })))

/** The cached value as it was parsed, or null once it is older than `maxAgeMs`. */
export function cacheGet(key: string, maxAgeMs: number): unknown {
  const record = parseJson(store.getString(key))
  if (!isRecord(record) || typeof record.t !== "number") return null
  return Date.now() - record.t > maxAgeMs ? null : (record.v ?? null)
}

export const cacheDelete = (key: string): void => store.delete(key)
export const cacheClearAll = (): void => store.clearAll()
