import type { StanceReveal } from "@/features/rituals/divide/divideRecords"
import type { Community } from "../../community"
import type { Member } from "../../members/member"
import { countedFor, LEAST_REAL_ANSWERS, percentsOf } from "../dailyQuestions/shares"
import {
  majorityOf,
  type Proposition,
  readMindScores,
  sidedTakes,
  splitFor,
  splitOf,
  type Take,
} from "./stances"

/** Up to this share of the member's own school, a side is rare. */
const RARE_PCT = 25

/** How many answers only one of the two lists holds. */
const differenceOf = <Answer>(one: Answer[], other: Answer[]) =>
  2 * new Set([...one, ...other]).size - one.length - other.length

/** By school and by city. Two that differed in a few members alone would tell how those answered. */
function slicesOf({ members }: Community, proposition: Proposition, viewer: Member) {
  const sided = sidedTakes(proposition)
  const schoolOf = (id: string) => members.get(id)?.school
  const cityOf = (id: string) => members.get(id)?.city && `在${members.get(id)?.city}`
  const shown = [{ label: "", takes: countedFor(viewer.id, sided) }]
  for (const cohortOf of [schoolOf, cityOf])
    for (const label of new Set(sided.map(([id]) => cohortOf(id)))) {
      const takes = label ? countedFor(viewer.id, sided, (id) => cohortOf(id) === label) : []
      const isApart = shown.every((other) => differenceOf(takes, other.takes) >= LEAST_REAL_ANSWERS)
      if (label && takes.length > 0 && isApart) shown.push({ label, takes })
    }
  return shown.slice(1).map(({ label, takes }) => {
    const { accept, reject } = splitOf(takes)
    const [acceptPct = 0] = percentsOf([accept, reject])
    return { label, acceptPct }
  })
}

/** The share of the other guessers who were right less often; empty where that is none. */
function readMindLead(community: Community, memberId: string): string {
  const scores = readMindScores(community, memberId)
  const behind = [...scores.values()].filter((score) => score < (scores.get(memberId) ?? 0)).length
  return behind > 0 ? `${Math.round((100 * behind) / (scores.size - 1))}%` : ""
}

export function revealOf(
  community: Community,
  proposition: Proposition,
  member: Member,
  { stance, predictSide }: Take,
): StanceReveal {
  const { split, isWritten } = splitFor(member.id, proposition)
  const [acceptPct = 0, rejectPct = 0] = percentsOf([split.accept, split.reject])
  const openerOrdinal = sidedTakes(proposition).findIndex(([id]) => id === member.id) + 1
  const slices = slicesOf(community, proposition, member)
  const ownSchool = slices.find(({ label }) => label === member.school)
  const pctInCohort = ownSchool && (stance === "accept" ? ownSchool.acceptPct : 100 - ownSchool.acceptPct)
  const isRare = stance !== "note" && pctInCohort !== undefined && pctInCohort <= RARE_PCT
  return {
    // Nobody's place may lie behind the last one.
    split: { acceptPct, rejectPct, total: Math.max(split.accept + split.reject, openerOrdinal) },
    seeded: isWritten,
    openerOrdinal,
    slices: slices.slice(0, 4),
    me: {
      stance,
      predictSide,
      correct: predictSide !== undefined && predictSide === majorityOf(split),
      readMindPct: readMindLead(community, member.id),
    },
    rareBadge: isRare ? { pctInCohort, axis: proposition.axis[stance] } : undefined,
  }
}
