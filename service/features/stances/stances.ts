import type { AnsweredStance, StanceSpectrum } from "@/core/queries/stanceSpectrum"
import type { Side } from "@/features/rituals/divide/divideRecords"
import { type Community, defineState } from "../../community"
import type { WrittenProposition } from "./propositionBank"

export type Take = {
  stance: AnsweredStance["stance"]
  /** The member's guess of the majority; none with an abstention. */
  predictSide?: Side
  at: number
}

export type Proposition = Omit<WrittenProposition, "takes"> & {
  id: string
  /** Shanghai's day on which it was put. */
  day: number
  /** By member id, in the order in which they came. */
  takes: Map<string, Take>
}

export const propositions = defineState(() => new Map<string, Proposition>())

/** With fewer on a question, a share says nothing. */
export const LEAST_SAMPLE = 3

export function splitOf({ takes }: Pick<Proposition, "takes">) {
  const count = (side: Side) => [...takes.values()].filter(({ stance }) => stance === side).length
  const [accept, reject] = [count("accept"), count("reject")]
  const larger: Side = accept > reject ? "accept" : "reject"
  return { accept, reject, majority: accept === reject ? undefined : larger }
}

/** The member's answers, the newest first. */
export const takesOf = (community: Community, memberId: string) =>
  [...propositions(community).values()]
    .flatMap((proposition) => {
      const take = proposition.takes.get(memberId)
      return take ? [{ proposition, ...take }] : []
    })
    .sort((one, other) => other.at - one.at)

/** How many majorities each member who has guessed one got right. */
export function readMindScores(community: Community): Map<string, number> {
  const scores = new Map<string, number>()
  for (const proposition of propositions(community).values()) {
    const { majority } = splitOf(proposition)
    for (const [id, { predictSide }] of proposition.takes)
      if (predictSide) scores.set(id, (scores.get(id) ?? 0) + Number(predictSide === majority))
  }
  return scores
}

/** The member's place among all who have guessed a majority, by their right guesses; empty without a guess. */
function readMindStanding(community: Community, memberId: string): string {
  const scores = readMindScores(community)
  const own = scores.get(memberId)
  if (own === undefined) return ""
  const asGood = [...scores.values()].filter((score) => score >= own).length
  return `TOP ${Math.ceil((100 * asGood) / scores.size)}%`
}

export function spectrumOf(community: Community, memberId: string): StanceSpectrum {
  const shares: number[] = []
  const spectrum = takesOf(community, memberId).map(({ proposition, stance }) => {
    const split = splitOf(proposition)
    const sided = split.accept + split.reject
    if (stance !== "note" && sided >= LEAST_SAMPLE) shares.push((100 * split[stance]) / sided)
    const minority = stance !== "note" && split.majority !== undefined && split.majority !== stance
    return { propId: proposition.id, text: proposition.text, stance, minority }
  })
  const sampleProps = shares.length
  return {
    answered: spectrum.length,
    rareCount: spectrum.filter(({ minority }) => minority).length,
    spectrum,
    same: {
      pct: sampleProps ? Math.round(shares.reduce((sum, share) => sum + share) / sampleProps) : null,
      rarestPct: sampleProps ? Math.round(Math.min(...shares)) : null,
      sampleProps,
    },
    readMind: { topPct: readMindStanding(community, memberId) },
  }
}
