import { shanghaiDayNumber } from "@/core/shanghaiTime"
import type { Community } from "../../community"
import { crowdWithSigns } from "../../members/crowd"
import { DAY_MS } from "../../time"
import { PROPOSITION_BANK, type WrittenProposition } from "./propositionBank"
import { type Proposition, propositions, type Take } from "./stances"

/** A capital letter guessed that the majority is for, a small one that it is against; "-" didn't answer. */
const TAKES: Record<string, Omit<Take, "at">> = {
  Y: { stance: "accept", predictSide: "accept" },
  y: { stance: "accept", predictSide: "reject" },
  N: { stance: "reject", predictSide: "accept" },
  n: { stance: "reject", predictSide: "reject" },
  "?": { stance: "note" },
}

type Signs = (pattern: string) => ReadonlyArray<readonly [memberId: string, sign: string]>

export function putNextProposition(community: Community, at: number, signsOf: Signs): Proposition {
  const known = propositions(community)
  const { takes, ...written } = PROPOSITION_BANK[known.size % PROPOSITION_BANK.length] as WrittenProposition
  const given = signsOf(takes).flatMap(([memberId, sign]) => {
    const take = TAKES[sign]
    return take ? [[memberId, { ...take, at }] as const] : []
  })
  const proposition = {
    ...written,
    id: `divide-${known.size + 1}`,
    day: shanghaiDayNumber(at),
    writtenSplit: { accept: takes.match(/y/gi)?.length ?? 0, reject: takes.match(/n/gi)?.length ?? 0 },
    takes: new Map(given),
  }
  known.set(proposition.id, proposition)
  return proposition
}

/** None in a community whose scenes have not begun the ritual. The made-up members answer at once, but for the first two. */
export function todaysProposition(community: Community): Proposition | undefined {
  const known = [...propositions(community).values()]
  if (known.length === 0) return undefined
  const now = community.clock.now()
  return (
    known.find(({ day }) => day === shanghaiDayNumber(now)) ??
    putNextProposition(community, now, (pattern) => crowdWithSigns(community, pattern.replaceAll("-", "")))
  )
}

/** On earlier days, a sign stands for each member in their order, Lin first. */
function putEarlier(community: Community, daysAgo: number[]) {
  const signsOf: Signs = (pattern) =>
    [...community.members.keys()].map((id, place) => [id, pattern.charAt(place)])
  for (const days of daysAgo) putNextProposition(community, community.clock.now() - days * DAY_MS, signsOf)
}

export const sevenDivides = (community: Community) => putEarlier(community, [12, 11, 10, 7, 5, 3, 1])

/** For measuring: the same questions, asked again and again for 200 days. */
export const twoHundredDivides = (community: Community) =>
  putEarlier(
    community,
    Array.from({ length: 200 }, (_, index) => 200 - index),
  )
