import type { Community } from "../../community"
import type { Member } from "../../members/member"
import { findConversation } from "./conversations"

/** A member on a roster: masked, without id and member number, until they and the viewer have a conversation. */
export function rosterEntry(community: Community, member: Member, viewer: Member) {
  const { id, name, memberNo, school, grade, role } = member
  const identity = [school, grade].filter(Boolean).join(" · ")
  return findConversation(community, [viewer.id, id])
    ? { identity, name, memberNo, subtitle: role, connected: true, userId: id }
    : { identity, name: `${[...name][0] ?? ""}**`, connected: false }
}
