/*
 * Keeps one preference per key for up to eight members, as a single record whose entries run from
 * the oldest write to the latest. Reading, writing and removing all start from `readEntries`,
 * which mends or deletes a damaged record before handing its entries on. An invalid owner id gets
 * the fallback on reading, an error on writing, and no effect on removing.
 */
import { isRecord } from "../json"
import { isOwnedStoredRow, type OwnerUserId, validOwnerUserId } from "./owner"
import { storage } from "./storage"

type Entry = { ownerUserId: string; value: unknown }

/** The members who wrote last keep their value. */
const MAX_OWNERS = 8

const recordOf = (entries: readonly Entry[]) => ({ v: 1, entries })

function readEntries(key: string): Entry[] {
  const record = storage.get(key, null)
  if (record === null) return []
  if (!isRecord(record) || record.v !== 1 || !Array.isArray(record.entries)) {
    storage.remove(key)
    return []
  }
  const byOwner = new Map<string, Entry>()
  for (const entry of record.entries) {
    if (byOwner.size === MAX_OWNERS) break
    if (!isOwnedStoredRow(entry) || !Object.hasOwn(entry, "value") || byOwner.has(entry.ownerUserId)) continue
    byOwner.set(entry.ownerUserId, { ownerUserId: entry.ownerUserId, value: entry.value })
  }
  const entries = [...byOwner.values()]
  // Fewer entries than stored means that some were dropped. The mended record goes through the
  // `set` that doesn't throw, so a full store can't make a read fail here.
  if (entries.length !== record.entries.length) storage.set(key, recordOf(entries))
  return entries
}

/** The member's own value; one that `isValid` refuses is removed. */
export function getOwnedPreference<Value>(
  key: string,
  ownerUserId: OwnerUserId,
  fallback: Value,
  isValid: (value: unknown) => value is Value,
): Value {
  if (!validOwnerUserId(ownerUserId)) return fallback
  const entries = readEntries(key)
  const own = entries.find((entry) => entry.ownerUserId === ownerUserId)
  if (!own) return fallback
  if (isValid(own.value)) return own.value
  storage.set(key, recordOf(entries.filter((entry) => entry !== own)))
  return fallback
}

/** Throws where the store refuses it, as removing does: most of these are switches, and the member reads how they stand. */
export function setOwnedPreference(key: string, ownerUserId: OwnerUserId, value: unknown): void {
  if (!validOwnerUserId(ownerUserId)) throw new Error("owned_preference_requires_authenticated_owner")
  const others = readEntries(key).filter((entry) => entry.ownerUserId !== ownerUserId)
  // The writer goes to the end and the front is cut: with a to h stored, a write by i drops a.
  storage.setOrThrow(key, recordOf([...others, { ownerUserId, value }].slice(-MAX_OWNERS)))
}

export function removeOwnedPreference(key: string, ownerUserId: OwnerUserId): void {
  if (!validOwnerUserId(ownerUserId)) return
  const entries = readEntries(key)
  const others = entries.filter((entry) => entry.ownerUserId !== ownerUserId)
  if (others.length === entries.length) return
  if (others.length > 0) storage.setOrThrow(key, recordOf(others))
  else storage.remove(key)
}
