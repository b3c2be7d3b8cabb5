import type { OnePageAtATime } from "./types"

/** Browsers offer no locks to pages without a secure origin. */
const locks: LockManager | undefined = navigator.locks

export const onePageAtATime: OnePageAtATime = (name, work) =>
  locks ? locks.request(name, () => work()) : work()
