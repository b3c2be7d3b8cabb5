import { isRecord, parseJson } from "@/core/json"
import { KEYS } from "@/core/stores/keys"
import { kv } from "@/core/stores/kv"
import { type OwnerUserId, validOwnerUserId } from "@/core/stores/owner"
import { unlessRefused } from "@/core/stores/unlessRefused"

export const GLOW_MATCHING_PREFERENCE_KEY = KEYS.glowMatching

/** Names no account, so it speaks for nobody and is only ever deleted. */
export const LEGACY_GLOW_MATCHING_ACTIVE_KEY = KEYS.formerGlowMatching

const MAX_OWNERS = 12

/** By member id, in the order of first storing. A damaged record is removed. */
function readChoices(): Map<string, boolean> {
  unlessRefused(() => kv.delete(LEGACY_GLOW_MATCHING_ACTIVE_KEY))
  const text = unlessRefused(() => kv.getString(GLOW_MATCHING_PREFERENCE_KEY))
  if (!text) return new Map()
  const envelope = parseJson(text)
  if (!isRecord(envelope) || envelope.version !== 2 || !isRecord(envelope.byOwner)) {
    unlessRefused(() => kv.delete(GLOW_MATCHING_PREFERENCE_KEY))
    return new Map()
  }
  const choices = Object.entries(envelope.byOwner).filter(
    (entry): entry is [string, boolean] => validOwnerUserId(entry[0]) && typeof entry[1] === "boolean",
  )
  return new Map(choices.slice(-MAX_OWNERS))
}

/** The last choice that the service confirmed on this device, or null. A hint only: the service holds the state. */
export const readGlowMatchingPreferenceState = (ownerId: OwnerUserId): boolean | null =>
  validOwnerUserId(ownerId) ? (readChoices().get(ownerId) ?? null) : null

export const readGlowMatchingPreference = (ownerId: OwnerUserId): boolean =>
  readGlowMatchingPreferenceState(ownerId) === true

/** False when the choice could not be stored. */
export function writeGlowMatchingPreference(ownerId: OwnerUserId, active: boolean): boolean {
  if (!validOwnerUserId(ownerId)) return false
  const byOwner = Object.fromEntries([...readChoices().set(ownerId, active)].slice(-MAX_OWNERS))
  try {
    kv.setOrThrow(GLOW_MATCHING_PREFERENCE_KEY, JSON.stringify({ version: 2, byOwner }))
    return true
  } catch {
    return false
  }
}
