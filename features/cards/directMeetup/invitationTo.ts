import { withoutStruck } from "@/core/plan/struck"
import { askOnce, tellPlan } from "@/core/plan/tellPlan"
import type { MemberCard } from "@/core/queries/members"
import { type Invitation, mealIn, readInvitation } from "@/core/sentences/invitation"
import { weekAskedFor } from "@/core/sentences/times"
import { type Exchange, invitedBy, planOfTalk, type TalkPlan } from "../planOfTalk"
import { reworded } from "./reworded"

/** Of "明天约周屿吃饭，后天约苏晚晴喝咖啡" what one of them is asked; else all of it. */
function partFor({ id }: MemberCard, query: string, members: readonly MemberCard[]): string {
  const parts = query.split(/[，,。;；\n]/).filter((part) => part.trim())
  const asked = parts.map((part) => invitedBy(part, members)?.flat() ?? [])
  const isForOneEach = asked.every((people) => people.length === 1) && new Set(asked.flat()).size > 1
  const own = isForOneEach && parts.find((_, at) => asked[at]?.[0]?.id === id)
  if (!own) return query
  // "下周约周屿周三吃饭，约许念安周四喝咖啡"
  const week = weekAskedFor(query) ?? ""
  return own.includes(week) ? own : week + own
}

export type InvitationToOne = Invitation & {
  /** Who else is asked, by name. */
  others?: string[]
  /** When its plan began, which may have sent another before. */
  beganAt?: number
  isFurther?: boolean
}

/** Who is asked besides; of "周屿或者苏晚晴" only one is to come. */
const othersIn = ({ people, request }: TalkPlan<MemberCard>, { name }: MemberCard): string[] =>
  /或|还是|\bor\b/.test(request?.query ?? "") || !people.some((row) => row.some((one) => one.name === name))
    ? []
    : people.flatMap(([one]) => (one && one.name !== name ? [one.name] : []))

/** What one of those whom a talk invites is told. */
export function invitationTo(
  member: MemberCard | undefined,
  asked: Exchange,
  members: readonly MemberCard[],
): InvitationToOne {
  const plan = planOfTalk(asked, members)
  const others = member ? othersIn(plan, member) : []
  const { request, deed, matters, sentences, wording, isInEnglish, beganAt, isFurther } = plan
  if (request) {
    const query = member ? partFor(member, request.query, members) : request.query
    const invitation = readInvitation(query, members, request.askedAt, member)
    // Nothing that involves somebody else goes out unasked, nor anything that was said before.
    const isPlain = invitation.isPlain && query === asked.query && others.length === 0
    const ask = isPlain ? invitation.ask : (now: number) => askOnce(invitation.ask(now))
    return { ...invitation, ask, isPlain, others: query === request.query ? others : [], beganAt, isFurther }
  }
  const inOwnWords = reworded(plan, members)
  const { kind } = mealIn([deed, ...matters, wording].join("，"))
  const isBare = !deed && !wording && matters.length + sentences.length === 0
  return {
    kind,
    isInEnglish,
    isForTalk: !inOwnWords && isBare && !plan.withoutReason,
    isPlain: false,
    isSettled: false,
    topic: "",
    ...inOwnWords,
    ask: (now) => askOnce(withoutStruck(inOwnWords?.ask(now) ?? tellPlan(plan, now), plan.struck)),
    others,
    beganAt,
    isFurther,
  }
}
