/*
 * Keeps one push registration for the whole browser under three keys (endpoint, upload time,
 * owner), and under a fourth the list of members who switched notices off. Reading a registration
 * checks the owner, so what one member left behind gives null for another. Saving one takes its
 * owner off the list. Errors thrown by the storage end here as false or undefined, so callers get
 * a result to act on.
 */
import { parseJson } from "../json"
import { KEYS } from "../stores/keys"
import { kv } from "../stores/kv"
import type { PushRegistration } from "./pushRegistrations"

// What this browser remembers of its push registration. On the phone all of it stays empty.

const ENDPOINT_KEY = `${KEYS.pushToken}_webpush`
const UPLOADED_AT_KEY = `${KEYS.pushToken}_webpush_ts`
const OWNER_KEY = `${KEYS.pushToken}_webpush_owner`
const DISABLED_OWNERS_KEY = `${KEYS.pushToken}_webpush_disabled_owners_v1`

const MAX_DISABLED_OWNERS = 16

const isTextOf = (min: number, max: number) => (value: unknown) =>
  typeof value === "string" && value.length >= min && value.length <= max

const isOwner = isTextOf(1, 256)
const isEndpoint = isTextOf(10, 4_096)

/** A browser may refuse its storage at any time. */
function attempt(access: () => void): boolean {
  try {
    access()
    return true
  } catch {
    return false
  }
}

/**
 * A missing key and a refused read both give undefined.
 */
function read(key: string): string | undefined {
  let text: string | undefined
  attempt(() => {
    text = kv.getString(key)
  })
  return text
}

export function cachedWebPushUpload(ownerUserId: string): { endpoint: string; uploadedAt: number } | null {
  const endpoint = read(ENDPOINT_KEY)
  if (!endpoint || !isEndpoint(endpoint) || !isOwner(ownerUserId) || read(OWNER_KEY) !== ownerUserId)
    return null
  // A missing time becomes NaN and then 0, which makes the upload look long expired, so the next
  // sync sends the endpoint again.
  const uploadedAt = Number(read(UPLOADED_AT_KEY))
  return { endpoint, uploadedAt: Number.isFinite(uploadedAt) ? uploadedAt : 0 }
}

export function cachedWebPushRegistrations(ownerUserId: string): PushRegistration[] {
  const upload = cachedWebPushUpload(ownerUserId)
  return upload ? [{ token: upload.endpoint, vendor: "webpush" }] : []
}

export function saveWebPushRegistration(
  ownerUserId: string,
  endpoint: string,
  uploadedAt = Date.now(),
): boolean {
  if (!isOwner(ownerUserId) || !isEndpoint(endpoint)) return false
  const isSaved = attempt(() => {
    kv.setOrThrow(ENDPOINT_KEY, endpoint)
    kv.setOrThrow(UPLOADED_AT_KEY, String(uploadedAt))
    kv.setOrThrow(OWNER_KEY, ownerUserId)
  })
  // A write that stops halfway could leave a new endpoint beside an earlier owner, so a failure
  // drops all three keys.
  if (isSaved) clearWebPushDisabled(ownerUserId)
  else clearCachedWebPushRegistration()
  return isSaved
}

/** Forgets the registration, unless it is another member's or another endpoint's than the given ones. */
export function clearCachedWebPushRegistration(ownerUserId?: string, endpoint?: string): boolean {
  if (ownerUserId !== undefined && read(OWNER_KEY) !== ownerUserId) return false
  if (endpoint !== undefined && read(ENDPOINT_KEY) !== endpoint) return false
  // Each key has its own attempt, and map runs through all three before the results are judged:
  // one refusal doesn't keep the others from being deleted.
  const deletions = [ENDPOINT_KEY, UPLOADED_AT_KEY, OWNER_KEY].map((key) => attempt(() => kv.delete(key)))
  return deletions.every(Boolean)
}

function disabledOwners(): string[] {
  const owners = parseJson(read(DISABLED_OWNERS_KEY))
  return Array.isArray(owners) ? owners.filter(isOwner).slice(-MAX_DISABLED_OWNERS) : []
}

const saveDisabledOwners = (owners: readonly string[]) =>
  attempt(() => {
    // New owners join at the end, so the cut drops the oldest: 16 stored plus one new make 17, and
    // the first goes.
    const kept = [...new Set(owners)].filter(isOwner).slice(-MAX_DISABLED_OWNERS)
    if (kept.length > 0) kv.setOrThrow(DISABLED_OWNERS_KEY, JSON.stringify(kept))
    else kv.delete(DISABLED_OWNERS_KEY)
  })

/** Remembers on this device that the member wants no notices in the browser. */
export const markWebPushDisabled = (ownerUserId: string): boolean =>
  isOwner(ownerUserId) && saveDisabledOwners([...disabledOwners(), ownerUserId])

export const webPushDisabledLocally = (ownerUserId: string): boolean => disabledOwners().includes(ownerUserId)

const clearWebPushDisabled = (ownerUserId: string): void =>
  void saveDisabledOwners(disabledOwners().filter((owner) => owner !== ownerUserId))

/** @public No screen calls this yet. */
export function clearAllWebPushLocalState(): void {
  clearCachedWebPushRegistration()
  saveDisabledOwners([])
}
