import type { ProbePayoff } from "@/features/rituals/probe/probeRecords"
import type { Community } from "../../community"
import type { Member } from "../../members/member"
import { abbreviatedName } from "../../members/memberCard"
import { bearersOf, type DailyQuestion } from "./dailyQuestions"
import { fellowsOf, revealedPeersOf } from "./sameSide"

/** With fewer answers, shares are marked as a sample. */
export const LEAST_REAL_ANSWERS = 5

/** Whole percents that add up to 100: what rounding down leaves over goes to the largest remainders. */
export function percentsOf(counts: number[]): number[] {
  const total = counts.reduce((sum, count) => sum + count, 0)
  if (total === 0) return counts
  const shares = counts.map((count) => ({
    pct: Math.floor((100 * count) / total),
    rest: (100 * count) % total,
  }))
  const leftOver = 100 - shares.reduce((sum, { pct }) => sum + pct, 0)
  for (const share of [...shares].sort((one, other) => other.rest - one.rest).slice(0, leftOver)) share.pct++
  return shares.map(({ pct }) => pct)
}

export function payoffOf(
  community: Community,
  question: DailyQuestion,
  member: Member,
  picked: number,
): ProbePayoff {
  const answers = [...question.answers.values()]
  const percents = percentsOf(
    question.options.map((_, index) => answers.filter(({ optionIndex }) => optionIndex === index).length),
  )
  const alike = fellowsOf(community, question, member).filter(({ answer }) => answer.optionIndex === picked)
  // Not worked out here: whoever puts somebody's tag on their own card afterwards would read how that one chose.
  const storedTag = question.answers.get(member.id)?.sharedTag
  const sharedTag = member.tags.find((tag) => tag === storedTag)
  return {
    dist: percents.map((pct) => ({ pct })),
    myPct: percents[picked],
    distSeeded: answers.length < LEAST_REAL_ANSWERS,
    probeNo: question.probeNo,
    sameAnswerCount: alike.length,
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
