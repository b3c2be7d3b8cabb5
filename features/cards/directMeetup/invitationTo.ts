import { calledName } from "@/core/calledName"
import { withoutClause, withoutSecrets, withoutStruck } from "@/core/plan/struck"
import { askOnce, tellPlan, tellSentences, tellTime, wishOf } from "@/core/plan/tellPlan"
import { tellWhen } from "@/core/plan/when"
import type { MemberCard } from "@/core/queries/members"
import { type Invitation, mealIn, readInvitation } from "@/core/sentences/invitation"
import { changesIn, type Exchange, planOfTalk, type TalkPlan } from "../planOfTalk"
import { reworded } from "./reworded"

export type InvitationToOne = Invitation & {
  /** Who else is asked, by name. */
  others?: string[]
  /** When its plan began, which may have sent another before. */
  beganAt?: number
  isFurther?: boolean
}

/** Who is asked besides; of "周屿或者苏晚晴" only one is to come. */
const othersIn = ({ people, request, isApart }: TalkPlan<MemberCard>, { name }: MemberCard): string[] =>
  isApart ||
  /或|还是|\bor\b/.test(request?.query ?? "") ||
  !people.some((row) => row.some((one) => one.name === name))
    ? []
    : people.flatMap(([one]) => (one && one.name !== name ? [one.name] : []))

/** What one of those whom a talk invites is told: what the member has written by hand stays, with what has changed since. */
export function invitationTo(
  member: MemberCard | undefined,
  asked: Exchange,
  members: readonly MemberCard[],
): InvitationToOne {
  const drafted = draftedTo(member, asked, members)
  const own = member && writtenByHand(member, asked, members)
  return own ? { ...drafted, ask: own, isForTalk: false, isPlain: false, others: [] } : drafted
}

const ANNOUNCES = /^(?:之前约的想改一下：|About my last invitation: )/

/** The text that the member has sent in place of the draft, as far as what has changed since can be told beside it. */
function writtenByHand(
  member: MemberCard,
  asked: Exchange,
  members: readonly MemberCard[],
): InvitationToOne["ask"] | undefined {
  const { askedBefore = [] } = asked
  const at = askedBefore.findIndex(({ sentTexts }) => sentTexts?.[member.id])
  const last = askedBefore[at]
  const sent = last?.sentTexts?.[member.id]
  if (!last || !sent) return undefined
  const then = { ...last, askedBefore: askedBefore.slice(at + 1) }
  const [before, after] = [planOfTalk(then, members), planOfTalk(asked, members)]
  const isDraft = sent.includes(draftedTo(member, then, members).ask(last.askedAt))
  if (isDraft || before.isTable || (after.beganAt ?? 0) > last.askedAt) return undefined
  const changes = changesIn(before, after)
  if (changes.some(({ part }) => !["when", "sentences"].includes(part))) return undefined
  const isMoved = changes.some(({ part }) => part === "when")
  const added = tellSentences(after.sentences.filter((one) => !before.sentences.includes(one)))
  const hello = new RegExp(`^[^，,!！。]{0,6}${calledName(member.name)}[^，,!！。]{0,4}[，,!！]\\s*`)
  const text = sent.replace(hello, "").replace(ANNOUNCES, "")
  return (now) => {
    const [told, to = ""] = [before, after].map((plan) => tellTime(plan, now))
    // By hand one writes "周六上午", without the date.
    const from = [told, tellWhen(before.when)].find((time) => !!time && text.includes(time))
    const asks = after.isInEnglish ? ` Would ${to} suit you?` : `改到${to}，方便吗？`
    const own = !isMoved ? text : from ? text.replace(from, to) : text + asks
    return withoutSecrets(withoutStruck(swapped(own + added, after), after.struck), after.secrets)
  }
}

const swapped = (text: string, { swaps = [] }: TalkPlan<MemberCard>): string =>
  swaps.reduce((said, { from, to }) => said.replaceAll(from, to), text)

function draftedTo(
  member: MemberCard | undefined,
  asked: Exchange,
  members: readonly MemberCard[],
): InvitationToOne {
  const talk = planOfTalk(asked, members)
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
            withoutSecrets(swapped(withoutClause(invitation.ask(now), added) + told, plan), plan.secrets),
          )
    const isForTalk = invitation.isForTalk && !told
    return { ...invitation, ask, isForTalk, isPlain, others, beganAt, isFurther }
  }
  const inOwnWords = isWished ? undefined : reworded(plan, members)
  const { kind } = mealIn([deed, ...matters, wording].join("，"))
  const isBare = !deed && !wording && matters.length + sentences.length === 0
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
          withoutStruck(swapped(inOwnWords?.ask(now) ?? tellPlan(plan, now), plan), plan.struck),
          plan.secrets,
        ),
      ),
    others,
    beganAt,
    isFurther,
  }
}
