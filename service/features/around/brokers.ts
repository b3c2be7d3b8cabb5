import { type Community, defineState } from "../../community"
import type { Member } from "../../members/member"
import { HOUR_MS } from "../../time"
import { visibleTo } from "../safety/blocks"

export const ONLINE_HOURS = 24

/** When each broker went online, by member id. */
export const brokersSince = defineState(() => new Map<string, number>())

/** The latest to go online first. */
export function brokersSeenBy(community: Community, viewer: Member): Member[] {
  const since = ({ id }: Member) => brokersSince(community).get(id) ?? 0
  return visibleTo(viewer, community)
    .filter((member) => community.clock.now() - since(member) < ONLINE_HOURS * HOUR_MS)
    .sort((one, other) => since(other) - since(one))
}
