/** Members who sign in by phone get an address of this domain, which is no mailbox. */
const MADE_UP_DOMAIN = "@varade.ve"

/** A member's e-mail address as it may be shown; "" when they have none. */
export function displayEmail(email: string): string {
  if (email.endsWith(MADE_UP_DOMAIN)) return ""
  try {
    return decodeURIComponent(email)
  } catch {
    return email
  }
}
