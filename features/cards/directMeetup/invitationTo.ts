/*
 * Works out what one member is told when a talk may invite several. The talk is read into a plan,
 * the member's own part is picked from it and letterOf words that part. Separately, the question
 * is judged for whether it may go out without a press.
 */
import { tellPlan } from "@/core/plan/tellPlan"
import type { MemberCard } from "@/core/queries/members"
import { readInvitation } from "@/core/sentences/invitation"
import { type Exchange, planOfTalk, type TalkPlan } from "../planOfTalk"
import { type Letter, letterOf } from "./letterOf"

/** "约周屿喝咖啡", which goes out by itself: nothing that was said before changes what it says. */
function asPlainRequest(asked: Exchange, members: readonly MemberCard[], member?: MemberCard) {
  const { isPlain, isSettled } = readInvitation(asked.query, members, asked.askedAt, member)
  // Reads the question as if nothing had been said before. If "约许念安" gets its exhibition from an
  // earlier message, the two texts differ and it isn't plain.
  const alone = () => tellPlan(planOfTalk({ ...asked, askedBefore: [] }, members), asked.askedAt)
  const talk = () => tellPlan(planOfTalk(asked, members), asked.askedAt)
  return { isPlain: isPlain && alone() === talk(), isSettled }
}

/** What one of those whom a talk invites is told. */
export function invitationTo(
  member: MemberCard | undefined,
  asked: Exchange,
  members: readonly MemberCard[],
): Letter {
  const askedBefore = asked.askedBefore?.map((one) => ({ ...one, readerId: member?.id }))
  const talk = planOfTalk({ ...asked, askedBefore }, members)
  const isTheirs = ({ people }: TalkPlan<MemberCard>) => people.flat().some(({ id }) => id === member?.id)
  // A talk without separate plans, or none for this member, falls back to the whole.
  const own = talk.each?.find(isTheirs) ?? talk
  // Where all are told the same, everybody's names are put back, so that letterOf can mention the
  // others.
  const letter = letterOf(talk.isSameForAll ? { ...own, people: talk.people } : own, member)
  const { isPlain, isSettled } = asPlainRequest(asked, members, member)
  return { ...letter, isPlain: isPlain && !letter.others?.length, isSettled }
}
