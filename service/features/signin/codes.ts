import { type Community, defineState, endTokens, memberWithAddress } from "../../community"
import type { Member } from "../../members/member"

/** A mail that the real service would send. */
export type Mail = { at: number; to: string; code: string }

/** Oldest first. */
export const sentMail = defineState((): Mail[] => [])

/** The sign-in code last mailed to each address. */
export const emailCodes = defineState(
  () => new Map<string, { code: string; sentAt: number; wrongTries: number }>(),
)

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
