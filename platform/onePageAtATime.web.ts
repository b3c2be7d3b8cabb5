import type { OnePageAtATime } from "./types"

/** What another page has just written to the browser's storage reaches this one a moment later. */
const STORAGE_DELAY_MS = 100

/** Browsers offer no locks to pages without a secure origin. */
const locks: LockManager | undefined = navigator.locks

export const onePageAtATime: OnePageAtATime = async (name, work) => {
  if (!locks) return work()
  return locks.request(name, async () => {
    await new Promise((resolve) => setTimeout(resolve, STORAGE_DELAY_MS))
    return work()
  })
}
