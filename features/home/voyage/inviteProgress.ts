import { INVITE_LADDER } from "@/core/progression/inviteLadder"

/** The rank that so many invitations have earned, and the count to aim for; past the top that is the count itself. */
export function inviteProgress(invited: number) {
  const next = INVITE_LADDER.find(({ threshold }) => threshold > invited)
  const rank = INVITE_LADDER.findLast(({ threshold }) => threshold <= invited)?.rank ?? "航前"
  return { rank, count: `${invited}/${next?.threshold ?? invited}`, canAdvance: next !== undefined }
}
