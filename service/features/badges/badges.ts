import { type Community, defineState } from "../../community"
import { newestFirst } from "../../records"
import { isBlockedBetween } from "../safety/blocks"

export type Badge = {
  /** Names what it was earned for, such as a meetup's plan, so that nothing earns two. */
  id: string
  kind: string
  memberIds: [string, string]
  place: string
  occasion: string
  createdAt: number
  /** Set where something private earned it: the other member must not learn that it exists. */
  onlyForId?: string
  /** Where it isn't earned at once. */
  countsFrom?: number
}

/** By id. */
export const badges = defineState(() => new Map<string, Badge>())

/** Gives two members a shared memory, from whichever feature. False when they have it already. */
export function awardBadge(community: Community, badge: Badge): boolean {
  if (badges(community).has(badge.id)) return false
  badges(community).set(badge.id, badge)
  return true
}

/** The newest first, each with its other holder; none that is shared across a block. */
export const badgesOf = (community: Community, memberId: string) =>
  [...badges(community).values()]
    .filter(({ memberIds }) => memberIds.includes(memberId) && !isBlockedBetween(community, ...memberIds))
    .filter(
      ({ onlyForId = memberId, countsFrom = 0 }) =>
        onlyForId === memberId && countsFrom <= community.clock.now(),
    )
    .sort(newestFirst)
    .flatMap(({ memberIds: [one, other], onlyForId, countsFrom, ...badge }) => {
      const peer = community.members.get(one === memberId ? other : one)
      return peer ? [{ ...badge, peer }] : []
    })
