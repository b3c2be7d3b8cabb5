import { withoutClause, withoutSecrets, withoutStruck } from "@/core/plan/struck"
import { askOnce, tellPlan, tellSentences, wishOf } from "@/core/plan/tellPlan"
import type { MemberCard } from "@/core/queries/members"
import { type Invitation, mealIn, readInvitation } from "@/core/sentences/invitation"
import { type Exchange, planOfTalk, type TalkPlan } from "../planOfTalk"
import { reworded } from "./reworded"

export type InvitationToOne = Invitation & {
  /** Who else is asked, by name. */
  others?: string[]
  /** When its plan began, which may have sent another before. */
  beganAt?: number
  isFurther?: boolean
}

/** Who is asked besides; of "周屿或者苏晚晴" only one is to come. */
const othersIn = (
  { people, request, isApart, isByHand }: TalkPlan<MemberCard>,
  { name }: MemberCard,
): string[] =>
  isApart ||
  isByHand ||
  /或|还是|\bor\b/.test(request?.query ?? "") ||
  !people.some((row) => row.some((one) => one.name === name))
    ? []
    : people.flatMap(([one]) => (one && one.name !== name ? [one.name] : []))

/** "感谢他们上次帮我搬家", for the eyes of both. */
const toAll = (text: string, others: readonly string[]): string =>
  others.length > 0
    ? text
        // "我想请念安和既明一起吃个饭"
        .replace(/我(?=一起)/, "想请你们")
        .replace(/(谢谢?|[请跟和给陪帮接让由看么哪]|^|[，。？])[他她]们/g, "$1你们")
    : text

const swapped = (text: string, { swaps = [] }: TalkPlan<MemberCard>): string =>
  swaps.reduce((said, { from, to }) => said.replaceAll(from, to), text)

/** What one of those whom a talk invites is told. */
export function invitationTo(
  member: MemberCard | undefined,
  asked: Exchange,
  members: readonly MemberCard[],
): InvitationToOne {
  const askedBefore = asked.askedBefore?.map((one) => ({ ...one, readerId: member?.id }))
  const talk = planOfTalk({ ...asked, askedBefore }, members)
  const isTheirs = ({ people }: TalkPlan<MemberCard>) => people.flat().some(({ id }) => id === member?.id)
  const plan = talk.each?.find(isTheirs) ?? talk
  const others = member ? othersIn(plan, member) : []
  const { request, deed, matters, sentences, wording, isInEnglish, beganAt, isFurther } = plan
  const isWished = wishOf(plan) !== ""
  if (request && !isWished) {
    const invitation = readInvitation(request.query, members, request.askedAt, member)
    // Nothing that involves somebody else goes out unasked, nor anything that was said before.
    const { told: added } = plan.begun ?? {}
    const told = added && sentences.includes(added) ? tellSentences([added]) : ""
    const isPlain = invitation.isPlain && request.query === asked.query && others.length === 0 && !told
    const ask = isPlain
      ? invitation.ask
      : (now: number) =>
          askOnce(
            withoutSecrets(
              swapped(toAll(withoutClause(invitation.ask(now), added) + told, others), plan),
              plan.secrets,
            ),
          )
    const isForTalk = invitation.isForTalk && !told
    return { ...invitation, ask, isForTalk, isPlain, others, beganAt, isFurther }
  }
  const inOwnWords = isWished ? undefined : reworded(plan, members)
  const { kind } = mealIn([deed, ...matters, wording].join("，"))
  const opening = plan.opening ? [plan.opening] : []
  const isBare = !deed && !wording && matters.length + sentences.length + opening.length === 0
  return {
    kind,
    isInEnglish,
    isForTalk: !inOwnWords && isBare && !isWished && !plan.withoutReason,
    isPlain: false,
    isSettled: false,
    topic: "",
    ...inOwnWords,
    ask: (now) =>
      askOnce(
        withoutSecrets(
          withoutStruck(
            swapped(
              toAll(tellSentences(opening) + (inOwnWords?.ask(now) ?? tellPlan(plan, now)), others),
              plan,
            ),
            plan.struck,
          ),
          plan.secrets,
        ),
      ),
    others,
    beganAt,
    isFurther,
  }
}
