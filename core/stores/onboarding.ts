/*
 * Keeps one flag, under a store name of its own; until it has been written, the answer is false.
 */
import { openFastStore } from "@/platform/fastStore"

const ONBOARDED_KEY = "onboarded"

const store = openFastStore("siltpath-onboarding")

export const isOnboarded = (): boolean => store.getBoolean(ONBOARDED_KEY) ?? false
export const markOnboarded = (): void => store.set(ONBOARDED_KEY, true)
export const clearOnboardingForAccountDeletion = (): void => store.clearAll()
