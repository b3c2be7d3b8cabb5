import { type Community, defineState } from "../../community"
import { newestFirst } from "../../records"
import { isBlockedBetween } from "../safety/blocks"

export type Badge = {
  /** Names what it was earned for, such as a meetup, so that nothing earns two. */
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

/** By id; one that is for a member alone by id and member. */
export const badges = defineState(() => new Map<string, Badge>())

/** Gives two members a shared memory, from whichever feature. False when they have it already. */
export function awardBadge(community: Community, badge: Badge): boolean {
  const kept = badges(community)
  const { id, memberIds, onlyForId } = badge
  const ownKey = (memberId: string) => `${id} ${memberId}`
  const key = onlyForId ? ownKey(onlyForId) : id
  if (kept.has(id) || kept.has(key)) return false
  kept.set(key, badge)
  // Whoever had it for themselves alone has it together with the other now.
  if (!onlyForId) for (const memberId of memberIds) kept.delete(ownKey(memberId))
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
