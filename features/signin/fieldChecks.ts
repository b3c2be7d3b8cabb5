/*
 * Checks the typed fields of each way of signing in before anything is sent. The functions are
 * pure and answer with a text key, not with words, so the choice of language stays outside.
 */
import type { TextKey } from "@/ui/texts/locale"
import { SCHOOL_MAIL_DOMAINS } from "./settings"

// Each check names the first thing that is wrong with what was typed, or nothing.

export function rosterFault({ last4, name }: { last4: string; name: string }): TextKey | undefined {
  if (!last4.trim()) return "auth.signin.err_last4"
  // Spreading counts code points, not UTF-16 units, so one rare character stored as a surrogate
  // pair still counts as one and is too short.
  if ([...name.trim()].length < 2) return "auth.signin.err_roster_name"
  return undefined
}

export function schoolAddressFault(address: string): TextKey | undefined {
  const [mailbox, domain, ...rest] = address.trim().toLowerCase().split("@")
  // Exactly one @ is allowed: "a@b@c" leaves "c" in rest and fails. The dot before the accepted
  // domain matters: for "x.edu", "mail.x.edu" passes and "notx.edu" does not.
  const isSchoolMail =
    mailbox &&
    domain &&
    rest.length === 0 &&
    SCHOOL_MAIL_DOMAINS.some((accepted) => domain === accepted || domain.endsWith(`.${accepted}`))
  return isSchoolMail ? undefined : "auth.signin.err_edu_domain"
}

export const mailCodeFault = (code: string): TextKey | undefined =>
  /^\d{6}$/.test(code) ? undefined : "auth.signin.err_otp_code"

export function alumniFault({ email, hasPhoto }: { email: string; hasPhoto: boolean }): TextKey | undefined {
  if (!email.trim()) return "auth.signin.err_need_alumni_email"
  return hasPhoto ? undefined : "auth.signin.err_need_id_image"
}

export function phoneFault({ phone, password }: { phone: string; password: string }): TextKey | undefined {
  // A 1 and ten more digits, eleven in all. Nothing is trimmed here, so a space inside or around
  // the number fails.
  if (!/^1\d{10}$/.test(phone)) return "auth.signin.err_phone"
  return password ? undefined : "auth.signin.err_password"
}
