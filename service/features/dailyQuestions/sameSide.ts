import type { ProbeSameSide } from "@/features/rituals/probe/probeRecords"
import type { Community } from "../../community"
import type { Member } from "../../members/member"
import { maskedName } from "../../members/memberCard"
import { findConversation } from "../messages/conversations"
import { isBlockedBetween } from "../safety/blocks"
import { isInShadow } from "../safety/shadow"
import { idForViewer } from "../safety/standIns"
import type { Answer, DailyQuestion } from "./dailyQuestions"

/** The others who have answered, the latest first; also across a block and in shadow, since few are more than counted. */
export const fellowsOf = ({ members }: Community, { answers }: DailyQuestion, viewer: Member) =>
  [...members.values()]
    .flatMap((member) => {
      const answer = answers.get(member.id)
      return answer && member.id !== viewer.id ? [{ member, answer }] : []
    })
    .sort((one, other) => other.answer.at - one.answer.at)

const hasReached = ({ asked }: Answer, memberId: string) => asked.get(memberId)?.isLost === false

/**
 * Those who chose alike and have revealed themselves; nobody for a viewer who hasn't. A block takes away only those whose
 * names the viewer has learned: it would tell who a masked one is.
 */
export function revealedPeersOf(community: Community, question: DailyQuestion, viewer: Member) {
  const own = question.answers.get(viewer.id)
  if (!own?.isRevealed) return []
  return fellowsOf(community, question, viewer)
    .filter(({ answer }) => answer.isRevealed && answer.optionIndex === own.optionIndex)
    .filter(({ member }) => !isInShadow(community, member.id))
    .map(({ member, answer }) => {
      const peerToken = idForViewer(`question ${question.probeId}`, viewer.id, member.id)
      const hasAsked = hasReached(answer, viewer.id)
      const isConnected = hasAsked && hasReached(own, member.id)
      return { member, peerToken, isAsked: own.asked.has(member.id), hasAsked, isConnected }
    })
    .filter(({ member, isConnected }) => !isConnected || !isBlockedBetween(community, viewer.id, member.id))
}

export function sameSideOf(community: Community, question: DailyQuestion, viewer: Member): ProbeSameSide {
  const peers = revealedPeersOf(community, question, viewer)
  const roster = peers.map(({ member, peerToken, isAsked, isConnected }) => {
    const onceAsked = isConnected ? "connected" : "pending"
    return { peerToken, masked: maskedName(community, member), connectState: isAsked ? onceAsked : "none" }
  })
  const connections = peers
    .filter(({ isConnected }) => isConnected)
    .map(({ member, peerToken }) => ({
      peerToken,
      displayName: member.name,
      conversationId: findConversation(community, [viewer.id, member.id])?.id ?? "",
    }))
  return { status: peers.length > 0 ? "cohort" : "thin", roster, connections }
}
