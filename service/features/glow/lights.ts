import { type Community, defineState } from "../../community"

export type Light = {
  fromUserId: string
  toUserId: string
  createdAt: number
  /** It has met one from the other side, and the two know each other since. */
  hasMet?: boolean
}

/** By `lightKey`. */
export const lights = defineState(() => new Map<string, Light>())

const lightKey = (fromUserId: string, toUserId: string) => `${fromUserId} ${toUserId}`

export const findLight = (community: Community, fromUserId: string, toUserId: string, among = lights) =>
  among(community).get(lightKey(fromUserId, toUserId))

export const hasLit = (community: Community, fromUserId: string, toUserId: string) =>
  !!findLight(community, fromUserId, toUserId)

/** A second light to the same member is the first one. */
export function addLight(community: Community, fromUserId: string, toUserId: string, among = lights): Light {
  const known = findLight(community, fromUserId, toUserId, among)
  if (known) return known
  const light = { fromUserId, toUserId, createdAt: community.clock.now() }
  among(community).set(lightKey(fromUserId, toUserId), light)
  return light
}
