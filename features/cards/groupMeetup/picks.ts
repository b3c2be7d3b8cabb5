import type { MemberCard } from "@/core/queries/members"
import { refusedIn } from "@/core/sentences/people"
import { rankByOverlap } from "../kit/overlap"
import { SEATS } from "../planOfTalk"

export const LEAST_GUESTS = 2
const MAX_DRAWS = 6
/** The first only shuffles equals; the second lets somebody two points behind come first. */
const JITTER = { first: 0.3, again: 3 }

/** Those whose profiles share the most with the topic, but for whoever isn't to come. */
function scorePool(members: readonly MemberCard[], topic: string, jitter: number): MemberCard[] {
  const refused = refusedIn(topic, members)
  const others = refused.length > 0 ? members.filter((member) => !refused.includes(member)) : members
  return rankByOverlap(others, topic, { count: SEATS, jitter })
}

/** Those who were agreed on, if they make a table; otherwise those who fit the topic best. */
export function initialPicks(
  members: readonly MemberCard[],
  topic: string,
  guests: readonly MemberCard[][],
): MemberCard[] {
  if (guests.length < LEAST_GUESTS) return scorePool(members, topic, JITTER.first)
  // Of several with one name a single one will come, and nobody else loses a seat to them.
  return guests.slice(0, SEATS).flat()
}

/** Who shares a name with others: which of them is meant, only the member knows. */
export const namesakes = (guests: readonly MemberCard[][]): MemberCard[] =>
  guests.filter(({ length }) => length > 1).flat()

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
