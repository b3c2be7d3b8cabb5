import { calledName } from "../calledName"
import { cut } from "../sentences/cut"
import type { Person } from "../sentences/names"
import type { Plan } from "./plan"
import { tellWhen, whenAfter } from "./when"
import { timesIn } from "./wording"

const ANNOUNCES = /之前约的想改一下：|About my last invitation: /
/** "周六（1月2日）", "Saturday (Jan 2)": whoever reads it is told the date anew. */
const DATES = /（(?:\d{1,2}月\d{1,2}日|[今明]天)[^）]*）| ?\([A-Z][a-z]{2} \d{1,2}\)/g
const ASKS = { zh: "方便吗？", en: "Would that suit you?" }

/** A plan whose draft the member has written anew for one of the invited: what comes later changes that text. */
export function writtenByHand<P extends Person>(plan: Plan<P>, text: string, to: P, saidAt: number): Plan<P> {
  const greeting = new RegExp(`^[^，,!！。]{0,6}${calledName(to.name)}[^，,!！。]{0,4}[，,!！]\\s*`)
  const wording = text.replace(greeting, "").replace(ANNOUNCES, "").replace(DATES, "")
  const [time] = timesIn(cut(wording, []))
  return {
    ...plan,
    wording,
    when: time ? whenAfter({}, time, { saidAt }) : {},
    saidAt,
    // "I'm asking 知夏, too" is English.
    isInEnglish: /(?:[a-z'’]+[ ,]+){2}/i.test(wording) && !/\p{Script=Han}{5}/u.test(wording),
    matters: [],
    sentences: [],
    place: undefined,
    meetingPoint: undefined,
    deed: undefined,
    length: undefined,
    struck: undefined,
    swaps: undefined,
    leavesTime: false,
  }
}

/**
 * Of a text by hand that has gone out, what can't be changed within it is told alone: whoever read "周五拍合影，周四来拿" isn't to
 * read it again with another day in front.
 */
export function toldAlone<P>(before: Plan<P>, after: Plan<P>): Plan<P> {
  const { wording = "" } = before
  const isMoved = tellWhen(before.when) !== tellWhen(after.when)
  const isUnclear = isMoved && timesIn(cut(wording, [])).length !== 1
  const isBehind = after.wording !== wording && !!after.wording?.endsWith(wording)
  if (after.sentences.includes(wording))
    return { ...after, sentences: after.sentences.filter((one) => one !== wording) }
  if (!isUnclear && !isBehind) return after
  const asks = ASKS[after.isInEnglish ? "en" : "zh"]
  return { ...after, wording: isBehind ? after.wording?.replace(wording, asks) : asks }
}
