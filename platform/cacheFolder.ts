/*
 * Deletes the phone's cached files, or the folder of shared files alone.
 */
import { Paths } from "expo-file-system"
import { sharedFolder } from "./temporaryFile"
import type { CacheFolder } from "./types"

export const cacheFolder: CacheFolder = {
  clear: async () => {
    // The async callback turns a delete that throws into a rejection, so one stubborn entry
    // doesn't keep the rest from being deleted.
    const deletions = Paths.cache.list().map(async (entry) => entry.exists && entry.delete())
    const outcomes = await Promise.allSettled(deletions)
    if (outcomes.some(({ status }) => status === "rejected"))
      throw new Error("account_cache_purge_incomplete")
  },
  clearShared: async () => {
    const folder = sharedFolder()
    if (folder.exists) folder.delete()
  },
}
