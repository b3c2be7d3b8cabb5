import { createHash } from "node:crypto"
import { type Community, defineState } from "../../community"
import type { Member } from "../../members/member"
import { findConversation } from "../messages/conversations"
import { invitationsOf } from "../messages/invitations"
import { visibleTo } from "../safety/blocks"

/** The captain picks nobody until a scene has asked for it: a quiet home names no other member. */
const captain = defineState(() => ({ isPicking: false }))

export function startPicking(community: Community) {
  captain(community).isPicking = true
}

const yearOf = ({ grade }: Member) => /^(19|20)\d\d/.exec(grade)?.[0]

/** What two members truly have in common, the most telling first. */
function overlapsOf(one: Member, other: Member): string[] {
  const year = yearOf(one)
  const sameCards = Object.entries(one.portraitDimKeys).filter(
    ([test, result]) => other.portraitDimKeys[test] === result,
  ).length
  return [
    ...one.tags.filter((tag) => other.tags.includes(tag)).map((tag) => `都在关注「${tag}」`),
    sameCards > 0 && `${sameCards} 张人格卡跟你同款`,
    one.company && one.company === other.company && `同在 ${one.company}`,
    year && year === yearOf(other) && `同是 ${year} 级`,
    one.school && one.school === other.school && `同是${one.school}校友`,
  ].flatMap((overlap) => overlap || [])
}

/** Those who overlap with the member and have no conversation with them yet, in an order that each round shuffles. */
export function strangersFor(community: Community, member: Member, round: number) {
  if (!captain(community).isPicking) return []
  const lotOf = ({ id }: Member) => createHash("sha1").update(`${round} ${member.id} ${id}`).digest("hex")
  // Whoever has invited the member has said hello already.
  const inviters = invitationsOf(community, member.id).map(({ fromUserId }) => fromUserId)
  return visibleTo(member, community)
    .filter(({ id, name }) => name && id !== member.id && !findConversation(community, [member.id, id]))
    .filter(({ id }) => !inviters.includes(id))
    .map((peer) => ({ peer, overlaps: overlapsOf(member, peer), lot: lotOf(peer) }))
    .filter(({ overlaps }) => overlaps.length > 0)
    .sort((one, other) => one.lot.localeCompare(other.lot))
}
