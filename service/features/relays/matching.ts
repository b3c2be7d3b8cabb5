import type { RelayGoal } from "@/features/relay/protocol/contracts"
import type { RelayCandidate } from "@/features/relay/protocol/relayResult"
import type { Community } from "../../community"
import { activeIntentsOfOthers } from "./intents"

/** The goals that answer each goal, and what is said of a member who has one of them. */
const COUNTERPARTS: Record<RelayGoal, { goals: RelayGoal[]; reason: (title: string) => string }> = {
  go_together: { goals: ["go_together"], reason: (title) => `也想去「${title}」，正在找同行` },
  study_together: { goals: ["study_together"], reason: (title) => `也在为《${title}》找学习搭子` },
  ask_course_experience: {
    goals: ["offer_course_experience"],
    reason: (title) => `修过《${title}》，愿意分享经验`,
  },
  offer_course_experience: {
    goals: ["ask_course_experience"],
    reason: (title) => `正在了解《${title}》，想请教修过的人`,
  },
  need_community_intro: { goals: ["offer_community_intro"], reason: (title) => `在「${title}」里，愿意引荐` },
  ask_community_fit: { goals: ["offer_community_intro"], reason: (title) => `了解「${title}」，愿意答疑` },
  offer_community_intro: {
    goals: ["need_community_intro", "ask_community_fit"],
    reason: (title) => `想了解「${title}」`,
  },
}

/** The members whose active intent for the item answers the goal. */
export function matchingMembers(
  community: Community,
  memberId: string,
  itemId: string,
  goal: RelayGoal,
): RelayCandidate[] {
  const { goals, reason } = COUNTERPARTS[goal]
  return activeIntentsOfOthers(community, itemId, memberId).flatMap((intent) => {
    const member = community.members.get(intent.memberId)
    if (!member || !goals.includes(intent.goal)) return []
    const { id, name, role, company, school, grade } = member
    return { id, name, role, company, school, grade, reason: reason(intent.title) }
  })
}
