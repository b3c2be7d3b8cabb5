import type { StanceReveal } from "@/features/rituals/divide/divideRecords"
import type { Community } from "../../community"
import type { Member } from "../../members/member"
import { LEAST_REAL_ANSWERS, percentsOf } from "../dailyQuestions/payoff"
import { LEAST_SAMPLE, type Proposition, readMindScores, splitOf, type Take } from "./stances"

/** Up to this share of the member's own school, a side is rare. */
const RARE_PCT = 25

/** By school and by city. One with too few takes is left out: its share would tell how somebody answered. */
function slicesOf({ members }: Community, proposition: Proposition, cohortOf: (member: Member) => string) {
  const cohorts = new Map<string, Proposition["takes"]>()
  for (const [id, take] of proposition.takes) {
    const member = members.get(id)
    const label = member && cohortOf(member)
    if (label) cohorts.set(label, (cohorts.get(label) ?? new Map()).set(id, take))
  }
  return [...cohorts].flatMap(([label, takes]) => {
    const { accept, reject } = splitOf({ takes })
    const [acceptPct = 0] = percentsOf([accept, reject])
    return accept + reject >= LEAST_SAMPLE ? [{ label, acceptPct }] : []
  })
}

/** The share of the other guessers who were right less often; empty where that is none. */
function readMindLead(community: Community, memberId: string): string {
  const scores = readMindScores(community)
  const behind = [...scores.values()].filter((score) => score < (scores.get(memberId) ?? 0)).length
  return behind > 0 ? `${Math.round((100 * behind) / (scores.size - 1))}%` : ""
}

export function revealOf(
  community: Community,
  proposition: Proposition,
  member: Member,
  { stance, predictSide }: Take,
): StanceReveal {
  const { accept, reject, majority } = splitOf(proposition)
  const [acceptPct = 0, rejectPct = 0] = percentsOf([accept, reject])
  const sided = [...proposition.takes].filter(([, take]) => take.stance !== "note")
  const schools = slicesOf(community, proposition, ({ school }) => school)
  const cities = slicesOf(community, proposition, ({ city }) => city && `在${city}`)
  const ownSchool = schools.find(({ label }) => label === member.school)
  const pctInCohort = ownSchool && (stance === "accept" ? ownSchool.acceptPct : 100 - ownSchool.acceptPct)
  const isRare = stance !== "note" && pctInCohort !== undefined && pctInCohort <= RARE_PCT
  return {
    split: { acceptPct, rejectPct, total: sided.length },
    seeded: sided.length < LEAST_REAL_ANSWERS,
    openerOrdinal: sided.findIndex(([id]) => id === member.id) + 1,
    slices: [...schools, ...cities].slice(0, 4),
    me: {
      stance,
      predictSide,
      correct: predictSide !== undefined && predictSide === majority,
      readMindPct: readMindLead(community, member.id),
    },
    rareBadge: isRare ? { pctInCohort, axis: proposition.axis[stance] } : undefined,
  }
}
