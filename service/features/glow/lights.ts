import { type Community, defineState } from "../../community"

export type Light = { fromUserId: string; toUserId: string; createdAt: number }

/** By `lightKey`. */
export const lights = defineState(() => new Map<string, Light>())

const lightKey = (fromUserId: string, toUserId: string) => `${fromUserId} ${toUserId}`

export const hasLit = (community: Community, fromUserId: string, toUserId: string, among = lights) =>
  among(community).has(lightKey(fromUserId, toUserId))

/** A second light to the same member changes nothing. */
export function addLight(community: Community, fromUserId: string, toUserId: string, among = lights) {
  if (hasLit(community, fromUserId, toUserId, among)) return
  among(community).set(lightKey(fromUserId, toUserId), {
    fromUserId,
    toUserId,
    createdAt: community.clock.now(),
  })
}
