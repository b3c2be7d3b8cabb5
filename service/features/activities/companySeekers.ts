/*
 * Lists for a viewer the others who seek company for an event, and sets the sample seekers. The
 * active intents tell who is seeking, while the roster functions supply the members and the entry
 * shown for each.
 */
import { ACTIVITY_ITEM_PREFIX } from "@/core/activityItemId"
import type { EventPeer } from "@/features/activities/detail/eventPeer"
import type { Community } from "../../community"
import { XU } from "../../members/ids"
import type { Member } from "../../members/member"
import { rosterEntry, rosterMembers } from "../messages/rosterEntry"
import { activateIntent, activeIntentsOfOthers } from "../relays/intents"
import { requireMarkableActivity } from "./activityMarks"

/** Who else has asked for company. A mark or a preview puts nobody here. */
export function eventPeers(community: Community, itemId: string, viewer: Member): Partial<EventPeer>[] {
  // As a set, the ids let a member with several intents for the item appear once. The order is
  // that of `rosterMembers`, not of the intents.
  const seeking = new Set(activeIntentsOfOthers(community, itemId, viewer.id).map(({ memberId }) => memberId))
  return rosterMembers(community, viewer)
    .filter(({ id }) => seeking.has(id))
    .map((member) => rosterEntry(community, member, viewer))
}

const SAMPLE_SEEKERS = {
  "repair-marks": ["u-ye-zhi-qiu", "u-ruan-qing"],
  "battery-afterlife": ["u-han-mu-yang"],
  "lake-birds": ["u-bai-ning", "u-he-xiao-man"],
  "failed-startups": ["u-zhou-yu", "u-shen-zhi-xia", "u-qin-lang"],
  "ferry-film": [XU, "u-liang-xu", "u-song-zhi-yao"],
  "hutong-doors": ["u-daniel-okafor"],
  "night-hack": ["u-shao-yi-ming", "u-gu-si-yuan"],
}

export function membersSeekCompany(community: Community) {
  for (const [id, memberIds] of Object.entries(SAMPLE_SEEKERS)) {
    // The intent ends with the event, since `expiresAt` is its `overAt`. An id that isn't among
    // the coming events throws and stops the step.
    const { itemId, title, expiresAt } = requireMarkableActivity(community, ACTIVITY_ITEM_PREFIX + id)
    for (const memberId of memberIds)
      activateIntent(community, {
        memberId,
        source: "tolva",
        itemId,
        title,
        goal: "go_together",
        endsAt: expiresAt,
      })
  }
}
