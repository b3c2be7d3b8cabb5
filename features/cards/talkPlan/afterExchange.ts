/*
 * Carries a plan through one exchange, the member's question first and the reply after it. Replies
 * that drop a change or restore a regretted plan return at once. Otherwise the question is mended
 * and read by mendedText and afterQuestion, afterReply settles the people and the state, and
 * withOwnText comes last, so that a handwritten text prevails over whatever was worked out before.
 */
import { toldAlone, writtenByHand } from "@/core/plan/byHand"
import { withFullNames, withGuestNames } from "@/core/plan/guests"
import { withoutProtests } from "@/core/plan/toTheCaptain"
import { heard } from "@/core/sentences/heard"
import type { Person } from "@/core/sentences/names"
import type { AskedBefore } from "../askedBefore"
import { dropsChange, standsAgain } from "../directMeetup/agrees"
import { afterQuestion } from "./afterQuestion"
import { afterReply } from "./afterReply"
import { afterCalledOff, afterRegret } from "./calledOff"
import { mendedText } from "./mendedText"
import { changesIn, type TalkPlan } from "./talkPlan"

const isRewritten = <P extends Person>(before: TalkPlan<P>, after: TalkPlan<P>): boolean =>
  changesIn(before, after).length > 0 ||
  after.struck?.length !== before.struck?.length ||
  after.swaps !== before.swaps

/** What the member has written in place of the draft, for whoever is to read it. */
function withOwnText<P extends Person>(
  plan: TalkPlan<P>,
  { ownTexts = {}, readerId, askedAt }: AskedBefore,
): TalkPlan<P> {
  const people = plan.people.flat()
  const isOfReader = people.some(({ id }) => id === readerId)
  // If the reader is among the plan's people, only their own text counts; otherwise the first
  // person with a text is taken.
  const to = people.find(({ id }) => (isOfReader ? id === readerId : true) && ownTexts[id])
  const text = to && ownTexts[to.id]
  if (!text || plan.isTable) return plan
  return { ...plan, ...writtenByHand(plan, text, to, askedAt), each: undefined, isByHand: true }
}

/** A message with the names of those whom it calls otherwise. */
function heardIn<P extends Person>(plan: TalkPlan<P>, query: string, members: readonly P[]): string {
  const { people, found = [], isTable, about } = plan
  // Before anybody is chosen, each person found stands as a row of their own, so that names can
  // still be completed from them.
  const known = people.length > 0 ? people : found.map((one) => [one])
  const text = withFullNames(heard(query, members), known)
  return isTable ? withGuestNames(text, people, about?.[0]) : text
}

/** The plan after one more question and its reply. */
/** Without what has changed since it went out. */
function asSent<P extends Person>(plan: TalkPlan<P>): TalkPlan<P> {
  // Walks back past versions that were never told. If C came from an untold B, and B from a told
  // A, this returns A.
  const { earlier } = plan
  if (!earlier) return plan
  return earlier.isUntold ? asSent(earlier) : earlier
}

export function afterExchange<P extends Person>(
  before: TalkPlan<P>,
  asked: AskedBefore,
  members: readonly P[],
): TalkPlan<P> {
  if (dropsChange(asked.reply)) return asSent(before)
  if (standsAgain(asked.reply) && before.beforeRegret) return before.beforeRegret
  const query = heardIn(before, asked.query, members)
  const plan =
    before.isCalledOff && asked.intent !== "regret"
      ? afterCalledOff(before, { ...asked, query }, members)
      : before
  // "谢谢"
  if (!plan) return before
  const said = { ...asked, query: plan.people.length > 0 ? withoutProtests(query) : query }
  if (asked.intent === "regret") return afterRegret(plan, said)
  const { plan: mended, rest } = mendedText(plan, said, members)
  // The question is done only if mendedText used up some of it and left fewer than two characters.
  // An untouched message, however short, still goes to afterQuestion.
  const isDone = rest !== said.query && rest.length < 2
  const changed = isDone ? mended : afterQuestion(mended, { ...said, query: rest }, members)
  // An equal beganAt means that it is still the same plan and not a new one begun by this message.
  const isSameText = plan.isByHand && plan.state === "sent" && changed.beganAt === plan.beganAt
  const next = isSameText ? { ...changed, ...toldAlone(plan, changed) } : changed
  if (next.state === "sent" && next.beganAt === plan.beganAt && isRewritten(plan, next)) next.isUntold = true
  // "只约叶知秋一个人": whatever he replies.
  const isTableUndone = plan.isTable && !next.isTable && next.beganAt === plan.beganAt
  const replied = {
    ...afterReply(next, said, members, isTableUndone),
    said: [...(plan.said ?? []), query],
  }
  // Going out clears the untold mark that this same question may have set above.
  return withOwnText(asked.hasGoneOut ? { ...replied, isUntold: false } : replied, asked)
}
