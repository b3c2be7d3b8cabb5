import { createHash } from "node:crypto"
import { type Community, defineState } from "../../community"
import type { Member } from "../../members/member"

/** Without the letters and digits that look alike. */
const ALPHABET = "ABCDEFGHJKLMNPQRSTUVWXYZ23456789"
const CODE_LENGTH = 6

/** Who invited each member, by their ids. */
export const inviters = defineState(() => new Map<string, string>())

/** Worked out from the id, so that a poster's code still holds after a restart of the service. */
export const inviteCodeOf = (memberId: string): string =>
  [...createHash("sha256").update(memberId).digest().subarray(0, CODE_LENGTH)]
    .map((byte) => ALPHABET[byte % ALPHABET.length])
    .join("")

export const ownerOfInviteCode = ({ members }: Community, code: string): Member | undefined =>
  [...members.values()].find(({ id }) => inviteCodeOf(id) === code.toUpperCase())

/** How many members have come with this member's code. */
export const inviteCountOf = (community: Community, memberId: string): number =>
  [...inviters(community).values()].filter((inviterId) => inviterId === memberId).length

export const invitedMembersOf = (community: Community, memberId: string): Member[] =>
  [...community.members.values()].filter(({ id }) => inviters(community).get(id) === memberId)

/** The first code that a member redeems counts, unless it is their own. */
export function noteInvitation(community: Community, inviter: Member, invited: Member): void {
  if (invited.id !== inviter.id && !inviters(community).has(invited.id))
    inviters(community).set(invited.id, inviter.id)
}
