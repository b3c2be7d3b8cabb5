import type { MemberCard } from "@/core/queries/members"

/** Role and company, or whichever of the two is known. */
export const roleAndCompany = ({ role, company }: MemberCard, between = " · "): string =>
  [role, company].filter(Boolean).join(between)

/** A name, followed by what is known of the person in brackets. */
export const nameWith = (name: string, known: string): string => (known ? `${name}（${known}）` : name)
