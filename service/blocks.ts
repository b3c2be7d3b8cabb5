import type { Community } from "./community"
import type { Member } from "./members/member"

export const blockKey = (byId: string, blockedId: string) => `${byId} ${blockedId}`

/** A block parts the two for both, whoever set it. */
export const areParted = ({ blocks }: Community, one: string, other: string) =>
  blocks.has(blockKey(one, other)) || blocks.has(blockKey(other, one))

/** Everybody whom the member may come across. */
export const visibleTo = (viewer: Member, community: Community): Member[] =>
  [...community.members.values()].filter(({ id }) => !areParted(community, viewer.id, id))
