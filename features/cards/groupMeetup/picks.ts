import { aiMentioned, type MemberCard } from "@/core/queries/members"
import { isAlsoAWord } from "../kit/namedPeople"
import { rankByOverlap } from "../kit/overlap"

const SEATS = 4
export const LEAST_GUESTS = 2
const MAX_DRAWS = 6
/** The first only shuffles equals; the second lets somebody two points behind come first. */
const JITTER = { first: 0.3, again: 3 }

const scorePool = (members: readonly MemberCard[], topic: string, jitter: number) =>
  rankByOverlap(members, topic, { count: SEATS, jitter })

/** Those whom the question names, and then the reply. */
const namedGuests = (members: readonly MemberCard[], topic: string, reply?: string): MemberCard[] =>
  [...new Set([topic, reply].flatMap((text) => aiMentioned(members, text)))].filter(
    (member) => !isAlsoAWord(member),
  )

/** Those who are named, if they make a table; otherwise those who fit the topic best. */
export function initialPicks(members: readonly MemberCard[], topic: string, reply?: string): MemberCard[] {
  const named = namedGuests(members, topic, reply)
  const isTable = new Set(named.map(({ name }) => name)).size >= LEAST_GUESTS
  return isTable ? named.slice(0, SEATS) : scorePool(members, topic, JITTER.first)
}

/** Who was named together with others of the same name: which of them is meant, only the member knows. */
export const namesakes = (members: readonly MemberCard[], topic: string, reply?: string): MemberCard[] =>
  namedGuests(members, topic, reply).filter(({ id, name }, _, named) =>
    named.some((other) => other.name === name && other.id !== id),
  )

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
