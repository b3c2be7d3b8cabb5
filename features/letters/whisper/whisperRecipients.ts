import type { MemberCard } from "@/core/queries/members"

const SUGGESTED = 8
const MOST_FOUND = 12
/** The directory's sample entries, behind which nobody reads. */
const SAMPLE_ID = /^m\d+$/

export const canBeWhisperedTo = ({ id, name }: MemberCard) => name !== "" && !SAMPLE_ID.test(id)

export function searchRecipients(members: readonly MemberCard[], search: string): MemberCard[] {
  const sought = search.trim().toLowerCase()
  if (!sought) return members.slice(0, SUGGESTED)
  const fits = ({ name, grade, company, role, tags }: MemberCard) =>
    [name, grade, company, role, ...tags].join(" ").toLowerCase().includes(sought)
  return members.filter(fits).slice(0, MOST_FOUND)
}
