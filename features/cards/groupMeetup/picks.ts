import { aiMentioned, type MemberCard } from "@/core/queries/members"
import { rankByOverlap } from "../kit/overlap"

const SEATS = 4
export const LEAST_GUESTS = 2
const MAX_DRAWS = 6
/** The first only shuffles equals; the second lets somebody two points behind come first. */
const JITTER = { first: 0.3, again: 3 }

const scorePool = (members: readonly MemberCard[], topic: string, jitter: number) =>
  rankByOverlap(members, topic, { count: SEATS, jitter })

/** Those whom the reply names, if they make a table; otherwise those who fit the topic best. */
export function initialPicks(members: readonly MemberCard[], topic: string, reply?: string): MemberCard[] {
  const named = aiMentioned(members, reply).slice(0, SEATS)
  return named.length >= LEAST_GUESTS ? named : scorePool(members, topic, JITTER.first)
}

/** Another table, with somebody new at it if a few draws find one. */
export function otherPicks(
  members: readonly MemberCard[],
  topic: string,
  shown: readonly MemberCard[],
): MemberCard[] {
  const isNew = ({ id }: MemberCard) => !shown.some((member) => member.id === id)
  let picks: MemberCard[] = []
  for (let draws = 0; draws < MAX_DRAWS && !picks.some(isNew); draws++)
    picks = scorePool(members, topic, JITTER.again)
  return picks
}
