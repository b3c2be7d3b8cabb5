import { kv } from "./kv"

const KEY = "kq_glow_cabin_hidden"

/** Whether the mutual-signal card of the chat's home has been put away on this device. */
export const isGlowCabinHidden = (): boolean => kv.getString(KEY) === "1"

export const setGlowCabinHidden = (hidden: boolean): void => (hidden ? kv.set(KEY, "1") : kv.delete(KEY))
