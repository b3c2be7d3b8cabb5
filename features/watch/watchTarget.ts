/**
 * Lists the kinds of item that can be watched, from which the types follow.
 */
export const WATCH_TARGET_TYPES = ["shout", "idea", "bounty", "undertow"] as const

export type WatchTargetType = (typeof WATCH_TARGET_TYPES)[number]

export type WatchTarget = { targetType: WatchTargetType; targetId: string }
