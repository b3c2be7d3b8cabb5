/*
 * Applies what a message takes out, retimes or corrects in a plan, then hands what is left of the
 * text to afterQuestion. Each stage works on the plan and the remaining text of the one before, so
 * their order matters.
 */
import { corrected, correctionsIn, missedInEnglish, withHourOfLine } from "@/core/plan/corrections"
import { isInEnglish } from "@/core/sentences/english"
import type { Person } from "@/core/sentences/names"
import type { AskedBefore } from "../askedBefore"
import { afterQuestion } from "./afterQuestion"
import type { TalkPlan } from "./talkPlan"
import { withoutTakenOut } from "./withoutTakenOut"

/** "怎么没说滑冰呀，改周日": what the text lacks is mended first, and the rest of the message read as any other. */
export function afterCorrections<P extends Person>(
  before: TalkPlan<P>,
  exchange: AskedBefore,
  members: readonly P[],
): TalkPlan<P> {
  const { plan, rest: query } = withoutTakenOut(before, exchange)
  // After a removal, fewer than two characters left are taken as no further request.
  if (plan !== before && query.length < 2) return plan
  const asked = { ...exchange, query }
  const isEnglish = isInEnglish(asked.query, members)
  const isForLetter = plan.people.length > 0
  const retimed =
    isForLetter && !isEnglish && !plan.isTable ? withHourOfLine<P, TalkPlan<P>>(plan, asked.query) : undefined
  if (retimed) {
    const next = { ...retimed.plan, doubtful: undefined, earlier: plan }
    // The remaining text may hold more corrections, so it goes through the whole function again,
    // with the retimed plan as its start.
    return retimed.rest.length > 1 ? afterCorrections(next, { ...asked, query: retimed.rest }, members) : next
  }
  const { corrections, rest } = (isEnglish ? missedInEnglish : correctionsIn)(asked.query)
  if (
    corrections.length === 0 ||
    !isForLetter ||
    (plan.isTable && corrections.some(({ kind }) => kind !== "back"))
  )
    return afterQuestion(plan, asked, members)
  let mended: TalkPlan<P> = plan
  for (const one of corrections) {
    const next = corrected(mended, one, { said: plan.said ?? [], members })
    // One correction that can't be applied discards those already made: the unmended plan and the
    // whole text go to afterQuestion.
    if (!next) return afterQuestion(plan, asked, members)
    mended = { ...mended, ...next }
  }
  if (mended !== plan) mended = { ...mended, doubtful: undefined, earlier: plan }
  return rest.length > 1 ? afterQuestion(mended, { ...asked, query: rest }, members) : mended
}
