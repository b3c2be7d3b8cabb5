import { randomInt } from "node:crypto"
import type { Context } from "hono"
import { type Community, defineState, endTokens, memberWithAddress } from "../../community"
import { refusal, type ServiceEnv } from "../../http/context"
import type { Member } from "../../members/member"
import { MINUTE_MS } from "../../time"

export const CODE_LIFE_MS = 10 * MINUTE_MS
export const TRIES_A_CODE = 5
/** The sign-in form counts it down. */
const BETWEEN_MAILS_MS = MINUTE_MS

/** A mail that the real service would send. */
export type Mail = { at: number; to: string; code: string }

/** Oldest first. */
export const sentMail = defineState((): Mail[] => [])

/** The sign-in code last mailed to each address. */
export const emailCodes = defineState(
  () => new Map<string, { code: string; sentAt: number; wrongTries: number }>(),
)

/** Mails a code to sign in with, at most one a minute, and returns what to tell whoever asked for it. */
export function mailCode({ var: { community, print } }: Context<ServiceEnv>, email: string): string {
  const now = community.clock.now()
  const sent = emailCodes(community).get(email)
  if (sent && Math.abs(now - sent.sentAt) < BETWEEN_MAILS_MS) {
    if (sent.wrongTries >= TRIES_A_CODE) throw refusal(429, "请一分钟后再发一次验证码")
    // A form opened anew or on another device, or whose answer was lost, shows its code field only after a success.
    return "验证码刚刚发过，请查收邮件"
  }
  const code = String(randomInt(1_000_000)).padStart(6, "0")
  emailCodes(community).set(email, { code, sentAt: now, wrongTries: 0 })
  sentMail(community).push({ at: now, to: email, code })
  print(`Mail to ${email}: the code is ${code}`)
  return "验证码已发送，10 分钟内有效"
}

/** The e-mail address that each unused invite code was issued for. */
export const inviteCodes = defineState(() => new Map<string, string>())

/** The ids of the members who came by a photo, whose address anybody could have named. */
export const unconfirmedMembers = defineState(() => new Set<string>())

/** An account that no app has used yet doesn't count: the answer to its only sign-in was lost. */
export function hasAccount(community: Community, email: string): boolean {
  const member = memberWithAddress(community, email)
  if (!member) return false
  return !unconfirmedMembers(community).has(member.id) || community.lastSeenAt.has(member.id)
}

/** Whoever reads the address's mail owns the account. Whatever opened it before does so no longer. */
export function confirmAddress(community: Community, member: Member): void {
  if (!unconfirmedMembers(community).delete(member.id)) return
  endTokens(community, (memberId) => memberId === member.id)
  Object.assign(member, { phone: "", password: "" })
}
