import type { CacheFolder } from "./types"

/** A page has none. */
export const cacheFolder: CacheFolder = { clear: async () => {}, clearShared: async () => {} }
