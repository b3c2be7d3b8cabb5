import type { Community } from "../../community"
import type { Member } from "../../members/member"
import { maskedName, schoolsOfNameless } from "../../members/memberCard"
import { isBlockedBetween, outOfShadow } from "../safety/blocks"
import { idForViewer } from "../safety/standIns"
import { findConversation } from "./conversations"

/**
 * The others who may stand on a roster. A block takes away only those whom it names: it would tell who a masked one is. So
 * would named neighbours, in the order of the members' own numbers or names.
 */
export const rosterMembers = (community: Community, viewer: Member): Member[] =>
  outOfShadow(viewer, community)
    .filter(
      ({ id }) =>
        id !== viewer.id &&
        !(isBlockedBetween(community, viewer.id, id) && findConversation(community, [viewer.id, id])),
    )
    .map((member) => ({ member, place: idForViewer("roster", viewer.id, member.id) }))
    .sort((one, other) => one.place.localeCompare(other.place))
    .map(({ member }) => member)

/** A member on a roster: masked, without id and member number, until they and the viewer have a conversation. */
export function rosterEntry(community: Community, member: Member, viewer: Member) {
  const { id, name, memberNo, school, grade, role } = member
  if (!findConversation(community, [viewer.id, id]))
    return {
      identity: schoolsOfNameless(community)(member),
      name: maskedName(community, member),
      connected: false,
    }
  const identity = [school, grade].filter(Boolean).join(" · ")
  return { identity, name, memberNo, subtitle: role, connected: true, userId: id }
}
