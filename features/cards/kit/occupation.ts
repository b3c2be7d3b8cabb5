import type { MemberCard } from "@/core/queries/members"

/** Role and company, or whichever of the two is known. */
export const roleAndCompany = ({ role, company }: MemberCard, between = " · "): string =>
  [role, company].filter(Boolean).join(between)

/** A name, followed by what is known of the person in brackets. */
export const nameWith = (name: string, known: string): string => (known ? `${name}（${known}）` : name)

/** How a draft addresses somebody: by two characters of a Chinese name; of "Mia Chen" they would be "en". */
export const shortName = (name: string): string =>
  /^[A-Za-z]/.test(name) ? name.replace(/ .*/, "") : [...name].slice(-2).join("")
