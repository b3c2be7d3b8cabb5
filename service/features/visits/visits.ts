import { randomUUID } from "node:crypto"
import { type Community, defineState } from "../../community"
import { isInShadow } from "../safety/shadow"

/** All the times that one member has looked at another's profile. */
export type Visit = {
  visitorId: string
  hostId: string
  /** What the host gets in place of a masked visitor's id. It is good for that host's wave and for nothing else. */
  standInId: string
  count: number
  lastAt: number
  isSeen: boolean
}

/** By visitor and host. */
export const visitLog = defineState(() => new Map<string, Visit>())

/** The ids of the members who neither leave visits nor receive any. */
export const optedOutOfVisits = defineState(() => new Set<string>())

export function recordVisit(
  community: Community,
  { visitorId, hostId, at = community.clock.now() }: { visitorId: string; hostId: string; at?: number },
): Visit | undefined {
  const hasOptedOut = [visitorId, hostId].some((id) => optedOutOfVisits(community).has(id))
  if (hasOptedOut || isInShadow(community, visitorId)) return undefined
  const key = `${visitorId} ${hostId}`
  const { standInId, count } = visitLog(community).get(key) ?? { standInId: randomUUID(), count: 0 }
  const visit = { visitorId, hostId, standInId, count: count + 1, lastAt: at, isSeen: false }
  visitLog(community).set(key, visit)
  return visit
}

/** The visit for which this host was given a stand-in id. */
export const visitBehind = (community: Community, hostId: string, standInId: string) =>
  [...visitLog(community).values()].find((visit) => visit.hostId === hostId && visit.standInId === standInId)
