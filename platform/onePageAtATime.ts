import type { OnePageAtATime } from "./types"

/** The phone has one page only. */
export const onePageAtATime: OnePageAtATime = (_name, work) => work()
