import { type Community, defineState } from "../../community"
import type { Member } from "../../members/member"
import { isInShadow } from "./shadow"
import type { Place, StandIn } from "./standIns"

export type Block = {
  byUserId: string
  blockedUserId: string
  createdAt: number
  /** All that its maker knows of a member who was anonymous to them; none where they knew the name. */
  standIn?: StandIn
}

/** By `blockKey`. */
export const blocks = defineState(() => new Map<string, Block>())

/**
 * One block by name, and one for each place where the member was anonymous: merged, they would tell that the two are
 * one person.
 */
export const blockKey = (byUserId: string, blockedUserId: string, place?: Place) =>
  `${byUserId} ${blockedUserId} ${place ?? ""}`

/** A block holds where its maker knew the other: anywhere else, what it takes away would tell who that is. */
const holdsIn = (place: Place | undefined, { standIn }: Block) =>
  standIn?.place === place ||
  // Whoever answers there meets the author by name.
  (place === "channel" && !standIn)

/** Whether the one has blocked the other by name or, with a place, under what they go by there. */
export const hasBlocked = (community: Community, one: string, other: string, place?: Place) =>
  [...blocks(community).values()].some(
    (block) => block.byUserId === one && block.blockedUserId === other && holdsIn(place, block),
  )

/** Whether either has: a block hides both ways. */
export const isBlockedBetween = (community: Community, one: string, other: string, place?: Place) =>
  hasBlocked(community, one, other, place) || hasBlocked(community, other, one, place)

/** The members whom the viewer may come across by name, the viewer included. */
export const visibleTo = (viewer: Member, community: Community): Member[] =>
  outOfShadow(viewer, community).filter(({ id }) => !isBlockedBetween(community, viewer.id, id))

/** The same with those across a block, for masked names and a letter's way: a change with a block would tell of it. */
export const outOfShadow = (viewer: Member, community: Community): Member[] =>
  [...community.members.values()].filter(({ id }) => id === viewer.id || !isInShadow(community, id))

/** Without what involves a member whom the viewer may not see. */
export const withoutBlockedPeers = <Entry extends { peerId?: string }>(
  community: Community,
  viewer: Member,
  entries: Entry[],
) => entries.filter(({ peerId }) => !peerId || !isBlockedBetween(community, viewer.id, peerId))
