import type { MemberCard } from "@/core/queries/members"
import { holdsWords, onOneLine } from "@/core/textLine"

const SUGGESTED = 8
const MOST_FOUND = 12
/** The directory's sample entries, behind which nobody reads. */
const SAMPLE_ID = /^m\d+$/

export const canBeWhisperedTo = ({ id, name }: MemberCard) => name !== "" && !SAMPLE_ID.test(id)

/** Whoever is called exactly so comes first: many a longer name, and many a tag, may hold a common one. */
export function searchRecipients(members: readonly MemberCard[], search: string): MemberCard[] {
  const sought = onOneLine(search).toLowerCase()
  if (!sought) return members.slice(0, SUGGESTED)
  const isCalledSo = ({ name }: MemberCard) => ` ${sought} `.includes(` ${name.trim().toLowerCase()} `)
  return members
    .filter(({ name, grade, company, role, tags }) =>
      holdsWords([name, grade, company, role, ...tags].join(" "), sought),
    )
    .sort((one, other) => Number(isCalledSo(other)) - Number(isCalledSo(one)))
    .slice(0, MOST_FOUND)
}
