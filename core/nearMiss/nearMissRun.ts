import { KEYS } from "../stores/keys"
import { getOwnedPreference, removeOwnedPreference, setOwnedPreference } from "../stores/ownedPreference"
import { type OwnerUserId, validOwnerUserId } from "../stores/owner"
import { tellOfStored } from "../stores/useStored"

/** The pings of one member, from the wish for them to their end. */
export type NearMissRun = {
  readonly ownerUserId: string
  isCurrent(): boolean
  /** Calls back at the end. */
  onEnd(stop: () => void): void
}

let current: { run: NearMissRun; stops: Array<() => void> } | undefined

const isBoolean = (value: unknown): value is boolean => typeof value === "boolean"

export const isNearMissEnabled = (ownerUserId: OwnerUserId): boolean =>
  getOwnedPreference(KEYS.nearMissEnabled, ownerUserId, false, isBoolean)

export function setNearMissEnabled(ownerUserId: string, isOn: boolean): void {
  if (isOn) setOwnedPreference(KEYS.nearMissEnabled, ownerUserId, true)
  // Deletes the record in place of storing `false`: on a full device that fails, and the pings would go on.
  else removeOwnedPreference(KEYS.nearMissEnabled, ownerUserId)
  tellOfStored()
}

/** Ends the pings, whoever's they are. Their member's wish stays, so that they can go on later. */
export function pauseNearMiss(): void {
  const ended = current
  current = undefined
  for (const stop of ended?.stops ?? []) stop()
}

/** Ends the pings for good: whoever's they were has to switch them on anew, and so has the given member. */
export function stopNearMiss(ownerUserId?: OwnerUserId): void {
  const owners = new Set([current?.run.ownerUserId, ownerUserId])
  pauseNearMiss()
  for (const owner of owners) if (validOwnerUserId(owner)) setNearMissEnabled(owner, false)
}

/** Leaves nobody's pings running but those of the member who is signed in now. */
export function stopNearMissForAccountTransition(ownerUserId: string | null): void {
  if (current && current.run.ownerUserId !== ownerUserId) stopNearMiss()
}

export function clearNearMissPreferences(ownerUserId: string): void {
  if (current?.run.ownerUserId === ownerUserId) pauseNearMiss()
  removeOwnedPreference(KEYS.nearMissEnabled, ownerUserId)
  removeOwnedPreference(KEYS.nearMissDismissed, ownerUserId)
}

/** Takes the place of whatever run there was. */
export function beginNearMissRun(ownerUserId: string): NearMissRun {
  stopNearMissForAccountTransition(ownerUserId)
  pauseNearMiss()
  const stops: Array<() => void> = []
  const run: NearMissRun = {
    ownerUserId,
    isCurrent: () => current?.run === run,
    onEnd: (stop) => void stops.push(stop),
  }
  current = { run, stops }
  return run
}
