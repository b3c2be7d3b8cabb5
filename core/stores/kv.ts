import { openFastStore } from "@/platform/fastStore"
import type { FastStore } from "@/platform/types"
import { dropQueryCacheCopy } from "../queryCache/queryCacheStore"
import { unlessRefused } from "./unlessRefused"

const store = openFastStore("siltpath")

type KeyValueStore = FastStore & {
  /** For whoever tells the member that it was kept, or gives up another copy for it. */
  setOrThrow: FastStore["set"]
}

/**
 * The app's key-value store, for plain texts; JSON values go through `storage`. In a full browser the copy of what the
 * service holds anyway makes way for them. What is refused all the same is lost without a word.
 */
export const kv: KeyValueStore = {
  ...store,
  set: (key, value) => unlessRefused(() => kv.setOrThrow(key, value)),
  setOrThrow(key, value) {
    try {
      store.set(key, value)
    } catch {
      dropQueryCacheCopy()
      store.set(key, value)
    }
  },
}
