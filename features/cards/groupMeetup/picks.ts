import { guestsAfter } from "@/core/plan/guests"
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

/** Those who were agreed on, and those who fit the topic best where that makes no table yet. */
export function initialPicks(
  members: readonly MemberCard[],
  topic: string,
  guests: readonly MemberCard[][],
): MemberCard[] {
  if (guests.length < LEAST_GUESTS) {
    const named = guests.flat()
    const others = scorePool(members, topic, JITTER.first).filter((member) => !named.includes(member))
    return [...named, ...others].slice(0, Math.max(SEATS, named.length))
  }
  // Of several with one name a single one will come, and nobody else loses a seat to them.
  return guests.slice(0, SEATS).flat()
}

type Drawn = {
  picks: readonly MemberCard[]
  untickedIds: readonly string[]
  /** Who was agreed on by then, where others were drawn. */
  agreed?: readonly MemberCard[][]
}

/** The table that was drawn above, with what a message says of its guests; undefined where those agreed on sit down instead. */
export function picksAfter(
  { picks, untickedIds, agreed }: Drawn,
  {
    members,
    query,
    guests,
  }: { members: readonly MemberCard[]; query: string; guests: readonly MemberCard[][] },
): MemberCard[] | undefined {
  if (!agreed || (agreed.length < LEAST_GUESTS && guests.length >= LEAST_GUESTS)) return undefined
  const isIn = (member: MemberCard, row: readonly MemberCard[]) => row.some(({ id }) => id === member.id)
  const isNamed = ({ name }: MemberCard) => query.includes(name)
  const [before, now] = [agreed.flat(), guests.flat()]
  const left = before.filter((guest) => !isIn(guest, now))
  // "就沈知夏和乔安然"
  if (left.length > 0 && now.some((guest) => isNamed(guest) && isIn(guest, before))) return undefined
  const seated = guestsAfter(
    picks.map((one) => [one]),
    query,
    members,
  ).flat()
  const gone = [...left, ...picks.filter((member) => !isIn(member, seated))]
  const added = now.filter(
    (guest) => (!isIn(guest, before) || isNamed(guest)) && !isIn(guest, [...picks, ...gone]),
  )
  const stay = picks.filter((member) => isIn(member, members) && !isIn(member, gone))
  const seats = SEATS - added.length
  const ticked = stay.filter(({ id }) => !untickedIds.includes(id))
  const next = [...(stay.length > seats ? ticked : stay).slice(0, Math.max(0, seats)), ...added]
  return next.length < LEAST_GUESTS ? undefined : next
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
