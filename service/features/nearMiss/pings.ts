import { randomUUID } from "node:crypto"
import { type Community, defineState, deleteWhere } from "../../community"
import { DAY_MS } from "../../time"

const KEPT_FOR_MS = 30 * DAY_MS

/** Roughly where a member was. The position itself is never kept. */
export type Ping = { memberId: string; cell: string; at: number }

const pings = defineState(() => new Map<string, Ping>())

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
