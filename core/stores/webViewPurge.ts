import { createListeners } from "../listeners"
import { KEYS } from "./keys"
import { kv } from "./kv"

const { subscribe, tell } = createListeners()

/** After an account's deletion: whether the phone's web views still hold what its member did there. Only they can empty it. */
export const webViewPurge = {
  subscribe,
  isDue: (): boolean => kv.getString(KEYS.webViewPurge) === "1",
  begin(): void {
    kv.set(KEYS.webViewPurge, "1")
    tell()
  },
  end(): void {
    kv.delete(KEYS.webViewPurge)
    tell()
  },
}
