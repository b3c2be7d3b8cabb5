import { shanghaiCalendar } from "@/core/shanghaiTime"
import { type Community, defineState } from "../../community"

/** One month of one curator. Each wording of its theme has an id of its own, by which it is reported. */
export type Term = { monthKey: string; curatorId: string; theme?: { id: string; text: string } }

/** By month, such as "2026-03", in the order in which they were given out. */
export const terms = defineState(() => new Map<string, Term>())

/** This month's, or a later one's. A month goes to whichever host has waited longest, and stays theirs. */
export function termOf(community: Community, { monthsAhead = 0 } = {}): Term | undefined {
  const today = shanghaiCalendar(community.clock.now())
  const month = new Date(Date.UTC(today.year, today.month - 1 + monthsAhead))
  const monthKey = month.toISOString().slice(0, "yyyy-mm".length)
  const given = terms(community)
  if (!given.has(monthKey)) {
    const served = [...given.values()].map(({ curatorId }) => curatorId)
    const [inTurn] = [...community.members.values()]
      .filter(({ kind }) => kind === "curator")
      .sort((one, other) => served.lastIndexOf(one.id) - served.lastIndexOf(other.id))
    if (inTurn) given.set(monthKey, { monthKey, curatorId: inTurn.id })
  }
  return given.get(monthKey)
}
