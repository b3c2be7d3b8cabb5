import { KEYS } from "@/core/stores/keys"
import { kv } from "@/core/stores/kv"

const COUNT_KEY = KEYS.webPushDismissals
const LAST_AT_KEY = KEYS.webPushDismissedAt

function readNumber(key: string): number {
  const value = Number(kv.getString(key))
  return Number.isFinite(value) ? value : 0
}

/** How often the offer was turned down in this browser, and when last. */
export const readDismissals = () => ({
  dismissCount: readNumber(COUNT_KEY),
  lastDismissAt: readNumber(LAST_AT_KEY),
})

export function countDismissal(): void {
  kv.set(COUNT_KEY, String(readNumber(COUNT_KEY) + 1))
  kv.set(LAST_AT_KEY, String(Date.now()))
}
