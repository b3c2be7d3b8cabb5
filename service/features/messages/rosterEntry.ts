import type { Community } from "../../community"
import type { Member } from "../../members/member"
import { maskedName, schoolOfNameless } from "../../members/memberCard"
import { isBlockedBetween, outOfShadow } from "../safety/blocks"
import { findConversation } from "./conversations"

/**
 * The others who may stand on a roster. A block takes away only those whom it names: it would tell who a masked one is. So
 * would the order of the members' own numbers, by named neighbours.
 */
export const rosterMembers = (community: Community, viewer: Member): Member[] =>
  outOfShadow(viewer, community)
    .filter(
      ({ id }) =>
        id !== viewer.id &&
        !(isBlockedBetween(community, viewer.id, id) && findConversation(community, [viewer.id, id])),
    )
    .sort((one, other) => maskedName(one).localeCompare(maskedName(other)))

/** A member on a roster: masked, without id and member number, until they and the viewer have a conversation. */
export function rosterEntry(community: Community, member: Member, viewer: Member) {
  const { id, name, memberNo, school, grade, role } = member
  if (!findConversation(community, [viewer.id, id]))
    return { identity: schoolOfNameless(member), name: maskedName(member), connected: false }
  const identity = [school, grade].filter(Boolean).join(" · ")
  return { identity, name, memberNo, subtitle: role, connected: true, userId: id }
}
