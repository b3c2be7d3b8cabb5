import type { RelayGoal } from "@/features/relay/protocol/contracts"
import type { RelayCandidate } from "@/features/relay/protocol/relayResult"
import type { Community } from "../../community"
import { otherEndOf } from "../../records"
import { invitationsOf } from "../messages/invitations"
import { isBlockedBetween } from "../safety/blocks"
import { isInShadow } from "../safety/shadow"
import { activeIntentsOfOthers, searchedItemOf } from "./intents"

/** The goals that answer each goal, and what is said of a member who has one of them. */
const COUNTERPARTS: Record<RelayGoal, { goals: RelayGoal[]; reason: string }> = {
  go_together: { goals: ["go_together"], reason: "也想去这场活动，正在找同行" },
  study_together: { goals: ["study_together"], reason: "也在为这门课找学习搭子" },
  ask_course_experience: {
    goals: ["offer_course_experience"],
    reason: "修过这门课，愿意分享经验",
  },
  offer_course_experience: {
    goals: ["ask_course_experience"],
    reason: "正在了解这门课，想请教修过的人",
  },
  need_community_intro: { goals: ["offer_community_intro"], reason: "在这个社群里，愿意引荐" },
  ask_community_fit: { goals: ["offer_community_intro"], reason: "了解这个社群，愿意答疑" },
  offer_community_intro: {
    goals: ["need_community_intro", "ask_community_fit"],
    reason: "想了解这个社群",
  },
}

/**
 * The others' active intents for the item that answer the goal, but for whom the member meets for it already. To be counted:
 * hidden members are among them.
 */
export function countedIntents(community: Community, memberId: string, itemId: string, goal: RelayGoal) {
  const agreed = invitationsOf(community, memberId)
    .filter((one) => one.status === "accept" && searchedItemOf(community, one) === itemId)
    .map((one) => otherEndOf(one, memberId))
  return activeIntentsOfOthers(community, itemId, memberId).filter(
    (intent) => COUNTERPARTS[goal].goals.includes(intent.goal) && !agreed.includes(intent.memberId),
  )
}

/** Those that may be shown with their members: none from across a block or out of the shadow. */
export const matchingIntents = (...search: Parameters<typeof countedIntents>) => {
  const [community, viewerId] = search
  return countedIntents(...search).filter(
    ({ memberId }) => !isInShadow(community, memberId) && !isBlockedBetween(community, viewerId, memberId),
  )
}

export function matchingMembers(
  community: Community,
  memberId: string,
  itemId: string,
  goal: RelayGoal,
): RelayCandidate[] {
  const { reason } = COUNTERPARTS[goal]
  return matchingIntents(community, memberId, itemId, goal).flatMap((intent) => {
    const member = community.members.get(intent.memberId)
    if (!member) return []
    const { id, name, role, company, school, grade } = member
    return { id, name, role, company, school, grade, reason }
  })
}
