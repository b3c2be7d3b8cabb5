import { type Community, defineState } from "../../community"
import type { Member } from "../../members/member"
import { isInShadow } from "./shadow"

export type Block = {
  byUserId: string
  blockedUserId: string
  createdAt: number
  /** All that its maker knows of a member who was anonymous to them. */
  standInId?: string
}

/** By `blockKey`. */
export const blocks = defineState(() => new Map<string, Block>())

/** One block for each id under which a member was blocked: merged, they would tell that the ids are one person. */
export const blockKey = (byUserId: string, knownAs: string) => `${byUserId} ${knownAs}`

/** Whether either has blocked the other: a block hides both ways. */
export const isBlockedBetween = (community: Community, one: string, other: string) =>
  [...blocks(community).values()].some(
    ({ byUserId, blockedUserId }) =>
      (byUserId === one && blockedUserId === other) || (byUserId === other && blockedUserId === one),
  )

/** The members whom the viewer may come across, the viewer included. */
export const visibleTo = (viewer: Member, community: Community): Member[] =>
  [...community.members.values()].filter(
    ({ id }) =>
      id === viewer.id || !(isBlockedBetween(community, viewer.id, id) || isInShadow(community, id)),
  )

/** Without what involves a member whom the viewer may not see. */
export const withoutBlockedPeers = <Entry extends { peerId?: string }>(
  community: Community,
  viewer: Member,
  entries: Entry[],
) => entries.filter(({ peerId }) => !peerId || !isBlockedBetween(community, viewer.id, peerId))
