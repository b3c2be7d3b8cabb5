/*
 * Checks typed sign-in input before it is sent. Each function returns the message for the first
 * fault it finds, or undefined, so callers can chain checks with `??`. The order of the tests
 * within a function therefore decides which message is shown.
 */
import { characterCount } from "@/core/cutText"
import { lookUpText } from "@/ui/texts/locale"
import type { Proof } from "../proof/proofs"
import { SCHOOL_MAIL_DOMAINS } from "./schoolMailDomains"

// Each check says the first thing that is wrong with what was typed, or nothing.

export function rosterFault({ last4, name }: { last4: string; name: string }): string | undefined {
  if (!last4.trim()) return lookUpText("auth.signin.err_last4")
  if (characterCount(name.trim()) < 2) return lookUpText("auth.signin.err_roster_name")
  return undefined
}

export function schoolAddressFault(address: string): string | undefined {
  // Anything after a second "@" lands in `rest`, which must be empty. The dot in the `endsWith`
  // test is what separates "mails.zur.example", which passes, from "notzur.example", which
  // doesn't.
  const [mailbox, domain, ...rest] = address.trim().toLowerCase().split("@")
  const isSchoolMail =
    mailbox &&
    domain &&
    rest.length === 0 &&
    SCHOOL_MAIL_DOMAINS.some((accepted) => domain === accepted || domain.endsWith(`.${accepted}`))
  return isSchoolMail ? undefined : lookUpText("auth.signin.err_edu_domain")
}

export const mailCodeFault = (code: string): string | undefined =>
  /^\d{6}$/.test(code) ? undefined : lookUpText("auth.signin.err_otp_code")

/**
 * Asks only that the address isn't blank, with no test of its domain. The message for a missing
 * photo comes from the proof, so each kind of proof can word its own.
 */
export function proofFault(
  proof: Proof,
  { email, hasPhoto }: { email: string; hasPhoto: boolean },
): string | undefined {
  if (!email.trim()) return lookUpText("auth.signin.err_need_alumni_email")
  return hasPhoto ? undefined : lookUpText(proof.noPhoto)
}

/**
 * A 1 and ten more digits, eleven in all, with no spaces or country code.
 */
const MOBILE_NUMBER = /^1\d{10}$/

export function phoneFault({ phone, password }: { phone: string; password: string }): string | undefined {
  if (!MOBILE_NUMBER.test(phone)) return lookUpText("auth.signin.err_phone")
  return password ? undefined : lookUpText("auth.signin.err_password")
}

export type Credentials = { phone: string; password: string; confirmation: string }

/**
 * Stops at a password shorter than six before comparing, so the mismatch message appears only for
 * one that is long enough.
 */
export function credentialsFault({ phone, password, confirmation }: Credentials): string | undefined {
  if (!MOBILE_NUMBER.test(phone)) return "请输入有效的 11 位手机号"
  if (password.length < 6) return "密码至少 6 位"
  return confirmation === password ? undefined : "两次输入的密码不一致"
}
