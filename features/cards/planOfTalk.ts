import { readMessage } from "@/core/plan/readMessage"
import type { Change } from "@/core/plan/whatChanged"
import type { Person } from "@/core/sentences/names"
import { type AskedBefore, talkOfMeeting } from "./askedBefore"
import { afterExchange } from "./talkPlan/afterExchange"
import { offersOther } from "./talkPlan/calledOff"
import { changesIn, NOTHING, type TalkPlan } from "./talkPlan/talkPlan"

export { undoes } from "./talkPlan/afterQuestion"
export { BEGINS_A_TABLE } from "./talkPlan/anotherPlan"
export { changesIn, isAtSent, SEATS, type TalkPlan } from "./talkPlan/talkPlan"
export { turnedDownIn } from "./talkPlan/whoComes"

/** A question, the reply to it, and what was said before, the last message first. */
export type Exchange = AskedBefore & { askedBefore?: readonly AskedBefore[] }

/** What was agreed on before a question. */
export const planBefore = <P extends Person>(
  { askedBefore = [] }: Exchange,
  members: readonly P[],
): TalkPlan<P> =>
  talkOfMeeting(askedBefore).reduceRight<TalkPlan<P>>(
    (plan, asked) => afterExchange(plan, asked, members),
    NOTHING,
  )

/** What a question leaves agreed on, with the reply to it. */
export function planOfTalk<P extends Person>(asked: Exchange, members: readonly P[]): TalkPlan<P> {
  return afterExchange(planBefore(asked, members), asked, members)
}

/** "不跑步了，散步吧", "明晚约不了 后天呢": whatever ends, they meet for something else, or on another day. */
export function goesOnWithOther<P extends Person>(
  before: TalkPlan<P>,
  asked: Exchange,
  members: readonly P[],
): boolean {
  const isOffered = offersOther(readMessage(asked.query, asked.askedAt, members))
  const isOther = ({ part, to }: Change) => !!to && ["when", "deed", "place"].includes(part)
  return isOffered && changesIn(before, planOfTalk(asked, members)).some(isOther)
}
