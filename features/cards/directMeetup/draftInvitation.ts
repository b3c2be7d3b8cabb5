import type { MemberCard } from "@/core/queries/members"
import { invitationText, readRequest } from "./invitationText"
import { withoutName } from "./invitee"

/** What a question that was asked at `askedAt` would send to one member. */
export function draftInvitation(query: string, to: MemberCard, askedAt: number, now: number) {
  const request = readRequest(withoutName(query, to), askedAt)
  return { to, kind: request.meal, message: invitationText(to, request, now) }
}
