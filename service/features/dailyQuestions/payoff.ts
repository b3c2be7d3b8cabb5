import type { ProbePayoff } from "@/features/rituals/probe/probeRecords"
import type { Community } from "../../community"
import type { Member } from "../../members/member"
import { abbreviatedName } from "../../members/memberCard"
import { bearersOf, type DailyQuestion } from "./dailyQuestions"
import { revealedPeersOf } from "./sameSide"
import { countedFor, percentsOf } from "./shares"

export function payoffOf(
  community: Community,
  question: DailyQuestion,
  member: Member,
  picked: number,
): ProbePayoff {
  const counted = countedFor(member.id, [...question.answers])
  const counts = question.options.map(
    (_, index) => counted.filter(([, { optionIndex }]) => optionIndex === index).length,
  )
  const isSample = counted.length === 0
  const percents = percentsOf(isSample ? question.writtenCounts : counts)
  // Not worked out here: whoever puts somebody's tag on their own card afterwards would read how that one chose.
  const storedTag = question.answers.get(member.id)?.sharedTag
  const sharedTag = member.tags.find((tag) => tag === storedTag)
  return {
    dist: percents.map((pct) => ({ pct })),
    myPct: percents[picked],
    distSeeded: isSample,
    probeNo: question.probeNo,
    sameAnswerCount: isSample ? 0 : (counts[picked] ?? 0) - 1,
    matchTeaser:
      sharedTag && bearersOf(community, member, sharedTag).length > 0
        ? { label: `「${sharedTag}」的同路人` }
        : null,
    // A chip opens the profile, so only those are named with whom the member has agreed to be known.
    samePeers: revealedPeersOf(community, question, member)
      .filter(({ isConnected }) => isConnected)
      .slice(0, 4)
      .map((peer) => ({ userId: peer.member.id, masked: abbreviatedName(peer.member) })),
  }
}
