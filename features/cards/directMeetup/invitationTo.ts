import { withoutSecrets, withoutStruck } from "@/core/plan/struck"
import { askOnce, BARE, tellPlan, tellSentences, wishOf } from "@/core/plan/tellPlan"
import type { MemberCard } from "@/core/queries/members"
import { type Invitation, mealIn, readInvitation } from "@/core/sentences/invitation"
import { type Exchange, planOfTalk, type TalkPlan } from "../planOfTalk"

export type InvitationToOne = Omit<Invitation, "topic"> & {
  /** Who else is asked, by name. */
  others?: string[]
  /** When its plan began, which may have sent another before. */
  beganAt?: number
  isFurther?: boolean
}

/** Who is asked besides; of "周屿或者苏晚晴" only one is to come. */
const othersIn = (
  { people, said = [], isApart, isByHand }: TalkPlan<MemberCard>,
  { name }: MemberCard,
): string[] =>
  isApart ||
  isByHand ||
  /或者|还是|\bor\b/.test(said.at(-1) ?? "") ||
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

/** "约周屿喝咖啡", which goes out by itself: nothing that was said before changes what it says. */
function asPlainRequest(asked: Exchange, members: readonly MemberCard[], member?: MemberCard) {
  const { isPlain, isSettled } = readInvitation(asked.query, members, asked.askedAt, member)
  const alone = () => tellPlan(planOfTalk({ ...asked, askedBefore: [] }, members), asked.askedAt)
  const talk = () => tellPlan(planOfTalk(asked, members), asked.askedAt)
  return { isPlain: isPlain && alone() === talk(), isSettled }
}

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
  const { deed = "", matters, sentences, wording, isInEnglish, beganAt, isFurther } = plan
  const { kind } = mealIn([deed, ...matters, wording].join("，"))
  const opening = plan.opening ? [plan.opening] : []
  const isBare =
    (!deed || BARE.test(deed)) && !wording && matters.length + sentences.length + opening.length === 0
  const { isPlain, isSettled } = asPlainRequest(asked, members, member)
  return {
    kind,
    isInEnglish,
    isForTalk: isBare && !wishOf(plan) && !plan.withoutReason,
    isPlain: isPlain && others.length === 0,
    isSettled,
    ask: (now) =>
      askOnce(
        withoutSecrets(
          withoutStruck(
            swapped(toAll(tellSentences(opening) + tellPlan(plan, now), others), plan),
            // Of "this" an English "the last line" would strike the "th".
            isInEnglish ? [] : plan.struck,
          ),
          plan.secrets,
        ),
      ),
    others,
    beganAt,
    isFurther,
  }
}
