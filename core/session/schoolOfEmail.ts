/** The schools by what their mail domains contain. */
const SCHOOL_BY_DOMAIN = [
  [/revarovu|\bzur\b/, "zu"],
  [/dod/, "北大"],
] as const

/** The school that an e-mail address proves, whatever the member's card says. */
export function schoolOfEmail(email: string): string | undefined {
  const domain = email.split("@")[1]?.toLowerCase() ?? ""
  return SCHOOL_BY_DOMAIN.find(([pattern]) => pattern.test(domain))?.[1]
}
