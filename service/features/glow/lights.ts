import { type Community, defineState } from "../../community"

export type Light = { fromUserId: string; toUserId: string; createdAt: number }

/** By `lightKey`. */
export const lights = defineState(() => new Map<string, Light>())

const lightKey = (fromUserId: string, toUserId: string) => `${fromUserId} ${toUserId}`

export const hasLit = (community: Community, fromUserId: string, toUserId: string) =>
  lights(community).has(lightKey(fromUserId, toUserId))

/** A second light to the same member changes nothing. */
export function addLight(community: Community, fromUserId: string, toUserId: string) {
  if (hasLit(community, fromUserId, toUserId)) return
  lights(community).set(lightKey(fromUserId, toUserId), {
    fromUserId,
    toUserId,
    createdAt: community.clock.now(),
  })
}
