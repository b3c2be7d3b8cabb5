import { parseJson } from "../json"
import { kv } from "./kv"
import { isOwnedStoredRow, type OwnedRow, type OwnerUserId, validOwnerUserId } from "./owner"

/** The stored value as it was parsed, or the fallback; the caller checks its shape. */
function get(key: string, fallback: unknown): unknown {
  const value = parseJson(kv.getString(key))
  return value === undefined ? fallback : value
}

const set = (key: string, value: unknown): void => kv.set(key, JSON.stringify(value))
const setOrThrow = (key: string, value: unknown): void => kv.setOrThrow(key, JSON.stringify(value))

/** The rows of every member; whatever belongs to nobody is removed from the store. */
function readRows(key: string): OwnedRow[] {
  const stored = get(key, [])
  if (!Array.isArray(stored)) {
    kv.delete(key)
    return []
  }
  const rows = stored.filter(isOwnedStoredRow)
  if (rows.length !== stored.length) set(key, rows)
  return rows
}

function getOwnedList(key: string, ownerUserId: OwnerUserId): OwnedRow[] {
  if (!validOwnerUserId(ownerUserId)) return []
  return readRows(key).filter((row) => row.ownerUserId === ownerUserId)
}

/** Replaces the member's items and leaves those of other members alone; throws where the store refuses them. */
function setOwnedList(key: string, ownerUserId: OwnerUserId, items: readonly object[]): void {
  if (!validOwnerUserId(ownerUserId)) throw new Error("owned_storage_requires_authenticated_owner")
  const others = readRows(key).filter((row) => row.ownerUserId !== ownerUserId)
  setOrThrow(key, [...others, ...items.map((item) => ({ ...item, ownerUserId }))])
}

const appendOwned = (key: string, ownerUserId: OwnerUserId, item: object): void =>
  setOwnedList(key, ownerUserId, [...getOwnedList(key, ownerUserId), item])

/** JSON values in the app's key-value store, and `set` and `setOrThrow` as there. */
export const storage = {
  get,
  set,
  setOrThrow,
  remove: kv.delete,
  clearAll: kv.clearAll,
  getOwnedList,
  setOwnedList,
  appendOwned,
}
