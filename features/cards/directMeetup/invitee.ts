import type { UseQueryResult } from "@tanstack/react-query"
import type { MemberCard } from "@/core/queries/members"
import { readAsking } from "@/core/sentences/asking"
import { type Invitation, readInvitation } from "@/core/sentences/invitation"
import { namedIn, peopleMeant } from "@/core/sentences/people"
import { callsAnotherCard } from "../detectIntent"
import type { TurnOfCard } from "../kit/turnOfCard"

type Talk = Pick<TurnOfCard, "aiContent" | "personId"> & { query: string; askedAt: number }

/** Whom to invite: several, where they share the name. */
function findInvitees(members: readonly MemberCard[], { query, aiContent, personId }: Talk): MemberCard[] {
  if (personId) return members.filter(({ id }) => id === personId)
  const asking = readAsking(query, members)
  // "约她看展": the captain's reply says who that is.
  return asking?.invited[0] ?? (asking ? peopleMeant(members, { aiContent }) : [])
}

type MembersRead = Pick<
  UseQueryResult<MemberCard[]>,
  "data" | "isPending" | "isFetching" | "isFetched" | "errorUpdateCount"
>

type Known = {
  directory: MembersRead
  /** The members with exactly the name of `nameInvited`. */
  lookup: MembersRead
  /** The member has just typed the question, and waits for what comes of it. */
  maySend: boolean
}

type InvitationStep =
  | { step: "wait" }
  | { step: "unreadable" }
  | { step: "offer" | "send"; member: MemberCard; invitation: Invitation }
  | { step: "choose"; people: MemberCard[] }

/** What becomes of the invitation, as far as the members are known by now. */
export function invitationStep(talk: Talk, { directory, lookup, maySend }: Known): InvitationStep {
  const found = lookup.data ?? []
  // For sending unasked an earlier answer won't do.
  if (lookup.isFetching && (maySend || !lookup.isFetched)) return { step: "wait" }
  const others = directory.data?.filter(({ id }) => !found.some((one) => one.id === id)) ?? []
  const members = [...found, ...others]
  const people = findInvitees(members, talk)
  const [member, namesake] = people
  const invitation = readInvitation(talk.query, members, talk.askedAt, member)
  // "好的，我这就约苏晚晴" is no yes to an invitation of somebody else.
  const agreedTo = namedIn(talk.aiContent, members)
  const isMeant = agreedTo.length === 0 || agreedTo.some(({ id }) => id === member?.id)
  const isDue = maySend && invitation.isPlain && isMeant && !namesake && !callsAnotherCard(talk.query)
  // Everybody of that name is known, and nothing that was said can belong to a longer one.
  if (maySend && directory.isPending)
    return member && isDue && invitation.isSettled ? { step: "send", member, invitation } : { step: "wait" }
  if (namesake) return { step: "choose", people }
  if (member) return { step: isDue ? "send" : "offer", member, invitation }
  return { step: directory.data || directory.errorUpdateCount === 0 ? "wait" : "unreadable" }
}
