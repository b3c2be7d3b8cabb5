import type { MemberCard } from "@/core/queries/members"
import { meantIn, namedIn, refusedIn } from "@/core/sentences/people"
import { rankByOverlap } from "../kit/overlap"

const SEATS = 4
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

/** Those whom the question names, and then the reply, in one row for each name. */
function namedGuests(members: readonly MemberCard[], topic: string, reply?: string): MemberCard[][] {
  const refused = refusedIn(topic, members)
  const named = new Set([...meantIn(topic, members), ...namedIn(reply, members)])
  const byName = new Map<string, MemberCard[]>()
  for (const member of named)
    if (!refused.includes(member)) byName.set(member.name, [...(byName.get(member.name) ?? []), member])
  return [...byName.values()]
}

/** Those who are named, if they make a table; otherwise those who fit the topic best. */
export function initialPicks(members: readonly MemberCard[], topic: string, reply?: string): MemberCard[] {
  const named = namedGuests(members, topic, reply)
  if (named.length < LEAST_GUESTS) return scorePool(members, topic, JITTER.first)
  // Of several with one name a single one will come, and nobody else loses a seat to them.
  return named.slice(0, SEATS).flat()
}

/** Who was named together with others of the same name: which of them is meant, only the member knows. */
export const namesakes = (members: readonly MemberCard[], topic: string, reply?: string): MemberCard[] =>
  namedGuests(members, topic, reply)
    .filter(({ length }) => length > 1)
    .flat()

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
