import { isFiniteNumber } from "@/core/numbers"
import { KEYS } from "@/core/stores/keys"
import { getOwnedPreference, removeOwnedPreference, setOwnedPreference } from "@/core/stores/ownedPreference"
import { unlessRefused } from "@/core/stores/unlessRefused"
import { tellOfStored, useStored } from "@/core/stores/useStored"

// The service knows whether a member is in shadow. The device keeps the end, for the count of days.

const shadowTimestamp = (value: unknown): value is number => isFiniteNumber(value) && value >= 0

/** 0 where no end is known. */
export const useShadowEnd = (memberId: string | undefined): number =>
  useStored(() => getOwnedPreference(KEYS.shadowUntil, memberId, 0, shadowTimestamp))

/** Without `until`, the stored end stays. */
export function mirrorShadow(memberId: string, { isOn, until }: { isOn: boolean; until?: number }): void {
  if (isOn) {
    // A full device only loses the count: the service has switched all the same.
    unlessRefused(() => {
      setOwnedPreference(KEYS.shadow, memberId, true)
      if (until) setOwnedPreference(KEYS.shadowUntil, memberId, until)
    })
  } else {
    removeOwnedPreference(KEYS.shadow, memberId)
    removeOwnedPreference(KEYS.shadowUntil, memberId)
  }
  tellOfStored()
}
