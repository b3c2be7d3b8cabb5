import { openFastStore } from "@/platform/fastStore"
import { parseJson } from "../json"
import { validOwnerUserId } from "../stores/owner"

const CACHE_KEY = "rq-cache"
const OWNER_KEY = "rq-cache-owner-v1"

const store = openFastStore("siltpath-query-cache")

/** Makes room on a full device for what members write. The owner's name stays, for a later copy. */
export const dropQueryCacheCopy = (): void => store.delete(CACHE_KEY)

/** The device's copy of the server-state cache. */
export const queryCachePersister = {
  persistClient(cache: unknown): void {
    try {
      store.set(CACHE_KEY, JSON.stringify(cache))
    } catch {
      dropQueryCacheCopy()
    }
  },

  /** The copy as it was parsed; the caller checks its shape. */
  restoreClient(): unknown {
    return parseJson(store.getString(CACHE_KEY))
  },

  removeClient(): void {
    store.delete(CACHE_KEY)
    store.delete(OWNER_KEY)
  },
}

/** The member whose data the copy holds. Nothing is saved or restored under any other name. */
export function persistedQueryCacheOwner(): string | null {
  const owner = store.getString(OWNER_KEY)
  return validOwnerUserId(owner) ? owner : null
}

export function setPersistedQueryCacheOwner(owner: string | null): void {
  if (owner) store.set(OWNER_KEY, owner)
  else store.delete(OWNER_KEY)
}
