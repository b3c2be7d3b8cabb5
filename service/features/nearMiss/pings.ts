import { randomUUID } from "node:crypto"
import { type Community, defineState, deleteWhere } from "../../community"
import { DAY_MS, MINUTE_MS } from "../../time"

const KEPT_FOR_MS = 30 * DAY_MS
/** The app sends one every five minutes, and one may be quicker on its way than the one before. */
const BETWEEN_PINGS_MS = 4.5 * MINUTE_MS

/** Roughly where a member was. The position itself is never kept. */
export type Ping = { memberId: string; cell: string; at: number }

const pings = defineState(() => new Map<string, Ping>())

/** When each member's last ping counted. It outlasts the clearing of their history. */
const lastPingAt = defineState(() => new Map<string, number>())

/** A ping that came too soon is dropped: somebody could look into cell after cell, and learn who is where. */
export function countPing(community: Community, ping: Ping): void {
  const last = lastPingAt(community).get(ping.memberId)
  if (last !== undefined && Math.abs(ping.at - last) < BETWEEN_PINGS_MS) return
  lastPingAt(community).set(ping.memberId, ping.at)
  addPing(community, ping)
}

export const forgetLastPing = (community: Community, memberId: string) =>
  void lastPingAt(community).delete(memberId)

export const addPing = (community: Community, ping: Ping) => void pings(community).set(randomUUID(), ping)

/** Everybody's of the last 30 days, the newest first; older ones are deleted. */
export function recentPings(community: Community): Ping[] {
  deleteWhere(pings(community), ({ at }) => at < community.clock.now() - KEPT_FOR_MS)
  return [...pings(community).values()].reverse().sort((one, other) => other.at - one.at)
}

export const pingsOf = (community: Community, memberId: string) =>
  recentPings(community).filter((ping) => ping.memberId === memberId)

export const clearPings = (community: Community, memberId: string) =>
  deleteWhere(pings(community), (ping) => ping.memberId === memberId)
