import type { MemberCard } from "@/core/queries/members"
import { holdsWords } from "@/core/textLine"

const wordsOf = ({ name, school, grade, role, company, tags }: MemberCard) =>
  [name, school, grade, role, company, ...tags].join(" ")

/** The members who match the filter: those of the campus's school first, each group by the service's score. */
export function candidatesFor(members: readonly MemberCard[], school: string, filter: string): MemberCard[] {
  const isLocal = (member: MemberCard) => Number(member.school === school)
  return members
    .filter((member) => holdsWords(wordsOf(member), filter))
    .sort((one, other) => isLocal(other) - isLocal(one) || (other.rankScore ?? 0) - (one.rankScore ?? 0))
}
