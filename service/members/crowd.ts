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

/** A few words about up to three members, which tell nobody who they are: a city only where enough live there. */
export function namelessLabels(community: Community, described: Member[]): string[] {
  const schoolOf = schoolsOfNameless(community)
  const withCity = (member: Member) =>
    schoolOf(member) && [schoolOf(member), member.city].filter(Boolean).join(" · ")
  const everybody = [...community.members.values()].map(withCity)
  const labels = described.map((member) => {
    const label = withCity(member)
    const isShared = everybody.filter((other) => other === label).length >= LEAST_NEIGHBOURS
    return (isShared ? label : schoolOf(member)) || "一位船员"
  })
  return [...new Set(labels)].slice(0, 3)
}
