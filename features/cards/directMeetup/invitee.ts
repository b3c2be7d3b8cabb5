import type { UseQueryResult } from "@tanstack/react-query"
import { readPeople } from "@/core/chat/suggestedPeople"
import type { MemberCard } from "@/core/queries/members"
import { namedIn, peopleMeant, placeIn } from "@/core/sentences/people"
import { callsAnotherCard } from "../detectIntent"
import type { TurnOfCard } from "../kit/turnOfCard"
import { settledOn } from "./agrees"
import { type Asked, type InvitationToOne, invitationTo, invitedBy } from "./invitationTo"

type Talk = Pick<TurnOfCard, "aiContent" | "personId" | "matches"> & Asked

/** Whom to invite, in a row for each name: several in a row share it. */
function findInvitees(members: readonly MemberCard[], talk: Talk): MemberCard[][] {
  const { query, aiContent, personId, matches } = talk
  if (personId) return [members.filter(({ id }) => id === personId)]
  const invited = invitedBy(query, members)
  const settled = settledOn(aiContent, members)
  // "约第二位，周屿就算了"
  const isPointedAt = settled.length > 0 && placeIn(query) !== undefined
  if (invited && invited.length > 0 && !isPointedAt) return invited
  // "就她吧" and "约她看展": the captain's reply says who that is, and its people which one of that name.
  const told = settled.length > 0 || !invited ? settled : peopleMeant(members, { aiContent })
  const shown = matches ? readPeople(matches) : []
  const isShown = told.filter(({ id }) => shown.some((person) => person.id === id))
  return told.length > 0 ? [isShown.length > 0 ? isShown : told] : []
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
  | { step: "offer" | "send"; member: MemberCard; invitation: InvitationToOne }
  | { step: "choose"; people: MemberCard[] }
  /** Each has an invitation of their own; those in a row share a name. */
  | { step: "offerEach"; rows: MemberCard[][] }

/** What becomes of the invitation, as far as the members are known by now. */
export function invitationStep(talk: Talk, { directory, lookup, maySend }: Known): InvitationStep {
  const found = lookup.data ?? []
  // For sending unasked an earlier answer won't do.
  if (lookup.isFetching && (maySend || !lookup.isFetched)) return { step: "wait" }
  const others = directory.data?.filter(({ id }) => !found.some((one) => one.id === id)) ?? []
  const members = [...found, ...others]
  const rows = findInvitees(members, talk)
  const [people = []] = rows
  const [member, namesake] = people
  const invitation = invitationTo(member, talk, members)
  // "好的，我这就约苏晚晴" is no yes to an invitation of somebody else.
  const agreedTo = namedIn(talk.aiContent, members)
  const isMeant = agreedTo.length === 0 || agreedTo.some(({ id }) => id === member?.id)
  const isForOne = rows.length === 1 && !namesake
  const isDue = maySend && invitation.isPlain && isMeant && isForOne && !callsAnotherCard(talk.query)
  // Everybody of that name is known, and nothing that was said can belong to a longer one.
  if (maySend && directory.isPending)
    return member && isDue && invitation.isSettled ? { step: "send", member, invitation } : { step: "wait" }
  if (rows.length > 1) return { step: "offerEach", rows }
  if (namesake) return { step: "choose", people }
  if (member) return { step: isDue ? "send" : "offer", member, invitation }
  return { step: directory.data || directory.errorUpdateCount === 0 ? "wait" : "unreadable" }
}
