/*
 * Works out how the first request can be sent again after the plan has changed. The first plan is
 * compared with the current one, and each kind of change has its own route: a time or a newly
 * named place goes in through readInvitation, other changed values are swapped inside the text,
 * and added ones follow behind it. A change that fits no route, or one that would leave the text
 * contradicting itself, ends in undefined. The ask returned writes the text anew for the moment it
 * is given.
 */
import { withoutClause } from "@/core/plan/struck"
import { addressed, placeOf, tellSentences } from "@/core/plan/tellPlan"
import { type Change, whatChanged } from "@/core/plan/whatChanged"
import { tellWhen } from "@/core/plan/when"
import type { MemberCard } from "@/core/queries/members"
import { type Invitation, readInvitation } from "@/core/sentences/invitation"
import type { TalkPlan } from "../planOfTalk"

/** What is said later of it stands behind the first words. */
const BEHIND: Partial<Record<Change["part"], (to: string) => string>> = {
  // A bare duration needs a verb to stand as a sentence: "两个小时" becomes "两个小时就够", while wording
  // that doesn't end in a unit of time is added as it is.
  length: (to) =>
    /^\p{Script=Han}*半?(?:个?小时|分钟|钟头)$|^\d+ ?(?:个?小时|分钟)$/u.test(to) ? `${to}就够` : to,
  meetingPoint: (to) => `在${to}见`,
}
/**
 * "六点半" and "18:30" count as one hour each. "一点儿" means "a little", so the lookahead leaves it
 * out.
 */
const HOUR = /[\d一二三四五六七八九十两]+(点(?!儿)|[:：]\d\d)/g

/**
 * The first request in the member's own words, with what has changed since in its place: whatever nobody spoke of stays word for
 * word. Undefined where that can't be done.
 */
export function reworded(
  plan: TalkPlan<MemberCard>,
  members: readonly MemberCard[],
): Pick<Invitation, "kind" | "ask"> | undefined {
  const { begun, isInEnglish, leavesTime, sentences, wording } = plan
  if (!begun || isInEnglish || wording) return undefined
  const { request, plan: first } = begun
  const changes = whatChanged(first, plan)
  // A place where there was none has no old words to replace. It is told right behind the time, so
  // it forces the time to be retold even if the hour stayed the same.
  const isNewPlace = changes.some(({ part, from, to }) => part === "place" && !from && to)
  const isNewTime = isNewPlace || changes.some(({ part }) => part === "when")
  const when = tellWhen(plan.when)
  const time = isNewTime || leavesTime ? when + (isNewPlace ? placeOf(plan) : "") : undefined
  const [[invited] = []] = first.people
  const saidAt = isNewTime ? plan.saidAt : request.askedAt
  const { kind, isForTalk, topic, ask } = readInvitation(request.query, members, saidAt, invited, time)
  // "方便喝咖啡吗？" has no place for more.
  if (isForTalk || first.people.length > 1 || (isNewTime && !when && !leavesTime)) return undefined

  // With no earlier value there is nothing in the text to swap, so these are appended.
  const isNewBehind = ({ part, from, to }: Change) => !from && !!to && part in BEHIND
  const swapped = changes.filter(
    (one) =>
      !["people", "when", "sentences"].includes(one.part) &&
      !(one.part === "place" && isNewPlace) &&
      !isNewBehind(one),
  )
  // When the time is left open, the question about the day takes the place of the whole first
  // request, with its topic kept.
  const told = leavesTime
    ? () => `${topic}，你哪天方便？`
    : (now: number) => withoutClause(ask(now), begun.told)
  // A sample of the text as of the first request, for the checks below; the ask returned is built
  // later with its own now.
  const own = told(request.askedAt)
  // "跑步，六点半操场见" would contradict another hour.
  if (isNewTime && (own.match(HOUR) ?? []).length > 1) return undefined
  // A replace that finds nothing leaves the text as it was, and the change would be lost without a
  // sign.
  if (swapped.some(({ from, to }) => !from || !to || !own.includes(from))) return undefined
  const gone = first.sentences.filter((one) => !sentences.includes(one))
  // A sentence dropped from the plan can't be cut out here, so its presence in the text ends the
  // attempt.
  if (gone.some((one) => own.includes(one))) return undefined
  const added = tellSentences([
    ...changes.filter(isNewBehind).map(({ part, to = "" }) => BEHIND[part]?.(to) ?? to),
    ...sentences.filter((one) => !first.sentences.includes(one)),
  ])
  return {
    kind,
    // Swaps run on the retold request before the additions are joined on, so they can't alter the
    // added sentences.
    ask: (now) =>
      swapped.reduce((text, { from = "", to = "" }) => text.replace(from, addressed(to)), told(now)) + added,
  }
}
