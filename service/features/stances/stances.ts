import type { AnsweredStance, StanceSpectrum } from "@/core/queries/stanceSpectrum"
import type { Side } from "@/features/rituals/divide/divideRecords"
import { type Community, defineState } from "../../community"
import { countedFor } from "../dailyQuestions/shares"
import type { WrittenProposition } from "./propositionBank"

export type Take = {
  stance: AnsweredStance["stance"]
  /** The member's guess of the majority; none with an abstention. */
  predictSide?: Side
  at: number
}

/** How many are for it, and how many against. */
export type Split = { accept: number; reject: number }

export type Proposition = Omit<WrittenProposition, "takes"> & {
  id: string
  /** Shanghai's day on which it was put. */
  day: number
  /** The written shares, which stand for the real ones until enough have taken a side. */
  writtenSplit: Split
  /** By member id, in the order in which they came. */
  takes: Map<string, Take>
}

export const propositions = defineState(() => new Map<string, Proposition>())

export const sidedTakes = ({ takes }: Proposition) => [...takes].filter(([, { stance }]) => stance !== "note")

export function splitOf(takes: ReadonlyArray<[memberId: string, Take]>): Split {
  const count = (side: Side) => takes.filter(([, { stance }]) => stance === side).length
  return { accept: count("accept"), reject: count("reject") }
}

export function majorityOf({ accept, reject }: Split): Side | undefined {
  if (accept === reject) return undefined
  return accept > reject ? "accept" : "reject"
}

/** How everybody has split, as the member may know it: until enough have taken a side, by the written shares. */
export function splitFor(memberId: string, proposition: Proposition): { split: Split; isWritten: boolean } {
  const counted = countedFor(memberId, sidedTakes(proposition))
  const isWritten = counted.length === 0
  return { split: isWritten ? proposition.writtenSplit : splitOf(counted), isWritten }
}

/** The member's answers, the newest first. */
export const takesOf = (community: Community, memberId: string) =>
  [...propositions(community).values()]
    .flatMap((proposition) => {
      const take = proposition.takes.get(memberId)
      return take ? [{ proposition, ...take }] : []
    })
    .sort((one, other) => other.at - one.at)

/** How many majorities each member who has guessed one got right, as one of them may know. */
export function readMindScores(community: Community, viewerId: string): Map<string, number> {
  const scores = new Map<string, number>()
  for (const proposition of propositions(community).values()) {
    const takes = countedFor(viewerId, sidedTakes(proposition))
    const majority = majorityOf(splitOf(takes))
    for (const [id, { predictSide }] of takes)
      if (predictSide) scores.set(id, (scores.get(id) ?? 0) + Number(predictSide === majority))
  }
  return scores
}

/** The member's place among all who have guessed a majority, by their right guesses; empty without a guess. */
function readMindStanding(community: Community, memberId: string): string {
  const scores = readMindScores(community, memberId)
  const own = scores.get(memberId)
  if (own === undefined) return ""
  const asGood = [...scores.values()].filter((score) => score >= own).length
  return `TOP ${Math.ceil((100 * asGood) / scores.size)}%`
}

export function spectrumOf(community: Community, memberId: string): StanceSpectrum {
  const shares: number[] = []
  const spectrum = takesOf(community, memberId).map(({ proposition, stance }) => {
    const { split, isWritten } = splitFor(memberId, proposition)
    const majority = majorityOf(split)
    if (stance !== "note" && !isWritten) shares.push((100 * split[stance]) / (split.accept + split.reject))
    const minority = stance !== "note" && majority !== undefined && majority !== stance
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
