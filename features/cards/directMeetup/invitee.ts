import type { UseQueryResult } from "@tanstack/react-query"
import type { MemberCard } from "@/core/queries/members"
import { namedIn } from "@/core/sentences/people"
import { callsAnotherCard } from "../detectIntent"
import type { TurnOfCard } from "../kit/turnOfCard"
import { type Exchange, planOfTalk } from "../planOfTalk"
import { invitationTo } from "./invitationTo"
import type { Letter } from "./letterOf"

type Talk = Pick<TurnOfCard, "aiContent"> & Exchange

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
  | { step: "offer" | "send"; member: MemberCard; invitation: Letter }
  | { step: "choose"; people: MemberCard[] }
  /** Each has an invitation of their own; those in a row share a name. */
  | { step: "offerEach"; rows: readonly MemberCard[][] }

/** What becomes of the invitation, as far as the members are known by now. */
export function invitationStep(
  { aiContent, ...talk }: Talk,
  { directory, lookup, maySend }: Known,
): InvitationStep {
  const asked = { reply: aiContent, ...talk }
  const found = lookup.data ?? []
  // For sending unasked an earlier answer won't do.
  if (lookup.isFetching && (maySend || !lookup.isFetched)) return { step: "wait" }
  const others = directory.data?.filter(({ id }) => !found.some((one) => one.id === id)) ?? []
  const members = [...found, ...others]
  const rows = planOfTalk(asked, members).people
  const [people = []] = rows
  const [member, namesake] = people
  const invitation = invitationTo(member, asked, members)
  // "好的，我这就约苏晚晴" is no yes to an invitation of somebody else.
  const agreedTo = namedIn(aiContent, members)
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
