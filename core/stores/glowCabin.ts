import { KEYS } from "./keys"
import { kv } from "./kv"

const KEY = KEYS.glowCabinHidden

/** Whether the mutual-signal card of the chat's home has been put away on this device. */
export const isGlowCabinHidden = (): boolean => kv.getString(KEY) === "1"

/** A full store forgets it, and the service is told all the same. */
export const setGlowCabinHidden = (hidden: boolean): void => (hidden ? kv.set(KEY, "1") : kv.delete(KEY))
