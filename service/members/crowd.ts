import type { Community } from "../community"
import { madeUpMembers } from "."
import type { Member } from "./member"
import { schoolsOfNameless } from "./memberCard"

const CROWD_IDS = madeUpMembers(0)
  .slice(2)
  .map(({ id }) => id)

/** The made-up members but the first two, each with a sign of the pattern, which is repeated as often as it takes. */
export const crowdWithSigns = ({ members }: Community, pattern: string) =>
  CROWD_IDS.flatMap((id, place) =>
    members.has(id) ? [[id, pattern.charAt(place % pattern.length)] as const] : [],
  )

const LEAST_NEIGHBOURS = 3

function countBy(members: Member[], keyOf: (member: Member) => string): Map<string, number> {
  const counts = new Map<string, number>()
  for (const key of members.map(keyOf)) counts.set(key, (counts.get(key) ?? 0) + 1)
  return counts
}

/**
 * A few words about up to three members, which tell nobody who they are: a city only where enough of the school live there,
 * and enough elsewhere, since these go by the school alone.
 */
export function namelessLabels(community: Community, described: Member[]): string[] {
  const schoolOf = schoolsOfNameless(community)
  const withCity = (member: Member) => [schoolOf(member), member.city].filter(Boolean).join(" · ")
  const everybody = [...community.members.values()]
  const neighbours = countBy(everybody, withCity)
  const isAmongMany = (member: Member) => (neighbours.get(withCity(member)) ?? 0) >= LEAST_NEIGHBOURS
  const scattered = countBy(
    everybody.filter((member) => !isAmongMany(member)),
    schoolOf,
  )
  const labels = described.map((member) => {
    const school = schoolOf(member)
    const isCityTold = isAmongMany(member) && (scattered.get(school) ?? LEAST_NEIGHBOURS) >= LEAST_NEIGHBOURS
    return (school && isCityTold ? withCity(member) : school) || "一位船员"
  })
  return [...new Set(labels)].slice(0, 3)
}
