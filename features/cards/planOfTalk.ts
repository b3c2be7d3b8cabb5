import type { Person } from "@/core/sentences/names"
import { type AskedBefore, talkOfMeeting } from "./askedBefore"
import { afterExchange } from "./talkPlan/afterExchange"
import { NOTHING, type TalkPlan } from "./talkPlan/talkPlan"

export { undoes } from "./talkPlan/afterQuestion"
export { BEGINS_A_TABLE, isPlanEmpty } from "./talkPlan/anotherPlan"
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
