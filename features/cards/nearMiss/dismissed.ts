import * as v from "valibot"
import { KEYS } from "@/core/stores/keys"
import { getOwnedPreference, setOwnedPreference } from "@/core/stores/ownedPreference"
import { tellOfStored, useStored } from "@/core/stores/useStored"

const isIdList = (value: unknown): value is string[] => v.is(v.array(v.string()), value)

const dismissedBy = (memberId: string) => getOwnedPreference(KEYS.nearMissDismissed, memberId, [], isIdList)

/** For good, and on this device alone: the service is not told. */
export function dismissNearMiss(memberId: string, otherId: string): void {
  setOwnedPreference(KEYS.nearMissDismissed, memberId, [...new Set([...dismissedBy(memberId), otherId])])
  tellOfStored()
}

/** The ids of those whom the member doesn't want to be shown again. */
export const useDismissed = (memberId: string): string[] => useStored(() => dismissedBy(memberId))
