import { openFastStore } from "@/platform/fastStore"
import type { FastStore } from "@/platform/types"
import { dropQueryCacheCopy } from "../queryCache/queryCacheStore"

const store = openFastStore("siltpath")

/**
 * The app's key-value store, for plain texts; JSON values go through `storage`. In a full browser the copy of what the
 * service holds anyway makes way for them.
 */
export const kv: FastStore = {
  ...store,
  set(key, value) {
    try {
      store.set(key, value)
    } catch {
      dropQueryCacheCopy()
      store.set(key, value)
    }
  },
}
