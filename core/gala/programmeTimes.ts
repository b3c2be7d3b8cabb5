import { DAY_MS, HOUR_MS } from "../shanghaiTime"
import { GALA_AFTER_FROM, GALA_EVENT_AT } from "./clock"

/** The whole room reveals its cards. */
export const GALA_CARDS_AT = GALA_EVENT_AT + HOUR_MS / 2
export const GALA_AUCTION_AT = GALA_AFTER_FROM - HOUR_MS
/** From here on the evening's connections are badges and no longer change. */
export const GALA_SEAL_AT = GALA_AFTER_FROM + 4 * DAY_MS

/** One calendar year later, when the capsule opens; 29 February becomes 1 March. */
export function galaAnniversaryAt(at = GALA_EVENT_AT): number {
  const date = new Date(at)
  return date.setUTCFullYear(date.getUTCFullYear() + 1)
}
