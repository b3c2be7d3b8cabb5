/*
 * Works out how a question changes a plan, before any reply is considered. afterQuestion first
 * deals with the cases that bypass the usual path: a plan spoken of from elsewhere, an undo, a
 * companion who drops out, a message for somebody else, and a table reduced to one guest.
 * Everything else becomes a single question object, and STEPS folds over its plan. The function
 * calls itself for separate parts and for other people's plans, so each such call has to start
 * from a plan that doesn't meet the same condition again.
 */
import { calledName } from "@/core/calledName"
import { wantsJustOne } from "@/core/plan/forTwo"
import { planAfter } from "@/core/plan/plan"
import { readMessage } from "@/core/plan/readMessage"
import { cut } from "@/core/sentences/cut"
import type { Person } from "@/core/sentences/names"
import { namedIn } from "@/core/sentences/people"
import { is } from "@/core/sentences/wordKinds"
import type { AskedBefore } from "../askedBefore"
import { apartFor, eachAfter, eachWithMore, partsOf } from "./ofEach"
import { withOwnWords } from "./ownWords"
import { readQuestion, type Step } from "./question"
import { planSpokenOf, withPronoun } from "./spokenOf"
import { invitedBy, isSame, NOTHING, type TalkPlan } from "./talkPlan"
import { apartOrTogether } from "./together"
import {
  aloneOf,
  companionOut,
  forLateGuest,
  forOneOf,
  opened,
  othersStillCome,
  withAllWhoCome,
  withGathering,
  withGuests,
  withInvited,
  withOneAlone,
  withoutRefused,
  withoutWhoComes,
} from "./whoComes"

/** "改成八点半开吃吧，跟大家说一声": a table's change is told to all of them anyway. */
const TELLS_ALL =
  /^(.*(?:改[到成]|换[到成]|推迟|提前|延后|挪到).*?)[，,\s]*(?:你|帮我|也)*[跟和](?:大家|[他她]们俩?)都?[说讲]一?[声下][吧哈啊]*$/

/** "还原成刚才那版", but not "改回周四" or "怎么又变回去了" */
const UNDOES =
  /(还原|恢复)[成到]|(?<!怎么[^，,。]{0,4}|[又被])(改|换|变|写|加|放)回(去|来|刚才|之前|原来|上一)|(刚才|之前|原来|上一|前一)(那|的)?个?[版稿]|\b(undo|revert|(?:leave|keep) the (?:first|old|original) (?:one|version)|(previous|earlier|last) version)\b/i
/**
 * The pattern has no global flag, so repeated tests keep no position between calls.
 */
export const undoes = (text: string): boolean => UNDOES.test(text)

/** "改成周五请他吃饭", of a letter of thanks: it becomes an invitation that says them, too. */
const asInvitation: Step = (next, { pieces }) =>
  next.isNote && next.wording && pieces.some(({ label }) => label === "deed")
    ? { ...next, isNote: false, wording: undefined, sentences: [next.wording] }
    : next

const isNamed = (row: readonly Person[], text: string) => row.some(({ name }) => text.includes(name))

/** Each part of the message changes what it speaks of. */
const withWhatIsSaid: Step = (next, { message, pieces, invited, isPointed }) => {
  // "帮我问问乔安然能不能吃辣" is nothing for the others at her table.
  const isForOne =
    next.isTable && /问/.test(message.text) && next.people.some((row) => isNamed(row, message.text))
  // The sentence pieces are held back from the table's plan when the question concerns one guest;
  // its other pieces still apply.
  const said = isForOne ? pieces.filter(({ label }) => label !== "sentence") : pieces
  return {
    ...next,
    doubtful: undefined,
    ...planAfter(next, { ...message, pieces: said, isForSomebody: isPointed || invited.length > 0 }),
  }
}

/** "6pm" and "KTV" don't change the language, nor do "8:30" and "周屿" alone. */
const inLanguageSpoken: Step = (next, { asked, members, plan, pieces, isEnglish }) => {
  const { query } = asked
  const isFirst = plan.people.length === 0
  // \p{L} matches Chinese characters as well as Latin letters, so "8:30" has no words while "周日"
  // has.
  const hasWords = cut(query, members).some((word) => !is(word, "name") && /\p{L}/u.test(word.text))
  // "just Zhou Yu then" takes one of those who were found.
  if (!hasWords || (pieces.length === 0 && !isFirst)) return next
  const isWord = (word: string) => !/^(am|pm|ktv|aa|ok)$/i.test(word)
  // More than one real English word makes it talk: "dinner at 6pm" counts "dinner" and "at", while
  // "6pm KTV" counts none. A first message needs only one recognised piece.
  const isTalk =
    (isFirst && pieces.length > 0) || (query.match(/[a-z]{2,}/gi) ?? []).filter(isWord).length > 1
  // English, once chosen, survives a short English answer such as "ok", but a message that isn't
  // English ends it.
  return { ...next, isInEnglish: isEnglish && (plan.isInEnglish || isTalk) }
}

/** What "改回刚才那版" goes back to. */
const withEarlier: Step = (next, { before, plan }) => {
  // Parts are compared by identity, so an array that a step has rebuilt counts as changed even
  // with equal contents. State alone doesn't count, which is why undoing a call-off reopens the
  // plan itself and not its `earlier`.
  const isChanged = (Object.keys(next) as (keyof typeof next)[]).some(
    (part) => part !== "doubtful" && part !== "state" && part !== "isInEnglish" && next[part] !== plan[part],
  )
  // A plan that has only just begun differs from `before` and gets no earlier version from here,
  // so an undo doesn't lead from it into another matter.
  return isChanged && plan === before ? { ...next, earlier: plan } : next
}

/** Those who are asked for different things have a plan each. */
const withEach: Step = (next, { asked, members, message, plan, isNew, isRequest }) => {
  const parts = isRequest ? partsOf(asked.query, members) : undefined
  const former = isNew ? undefined : plan.each
  // A plan without parts is split only while it is open and the message leaves the number of rows
  // unchanged.
  const isSamePeople = !isNew && next.state === "open" && next.people.length === plan.people.length
  const apart = isSamePeople && !former ? apartFor(plan, message) : undefined
  if (apart) return { ...next, each: apart, isSameForAll: true }
  // When the parts were the same for all, newcomers are added to them, and the message isn't read
  // again for each part.
  if (former && plan.isSameForAll && next.people.length > plan.people.length)
    return { ...next, each: eachWithMore(former, next) }
  // Parts named in a request start from NOTHING, so none inherits details from another. Without
  // such parts, the message is applied to the former ones.
  const each = parts
    ? parts.map((part) =>
        afterQuestion<(typeof members)[number]>(NOTHING, { ...asked, query: part }, members),
      )
    : former && eachAfter(former, asked.query, (one) => afterQuestion(one, asked, members))
  if (!each) return { ...next, each }
  // If three parts become two and the plan reads "off", only one person has dropped out, so the
  // plan for the rest stays open.
  const isOneOut = next.state === "off" && each.length < (plan.each?.length ?? 0)
  // The rows are rebuilt from the parts, which keeps the people in step with what each is asked.
  return {
    ...next,
    each,
    people: each.flatMap(({ people }) => people),
    state: isOneOut ? "open" : next.state,
  }
}

/** What has gone out to others stays as it is. */
const withSentToOthers: Step = (next, { before }) =>
  before.state === "sent" && !next.people.some((row) => before.people.some((one) => isSame(one, row)))
    ? { ...next, sentToOthers: [before, ...(before.sentToOthers ?? [])] }
    : next

/** What a question does to a plan. The order counts: each step reads what those above it have left. */
const STEPS: readonly Step[] = [
  asInvitation,
  withWhatIsSaid,
  withGathering,
  othersStillCome,
  withInvited,
  withOneAlone,
  withGuests,
  opened,
  inLanguageSpoken,
  withOwnWords,
  withEarlier,
  withoutRefused,
  withEach,
  withSentToOthers,
  forLateGuest,
  apartOrTogether,
]

/** "帮我问问许念安有没有三脚架", once something has gone out to somebody else: that is for her alone. */
function otherSpokenTo<P extends Person>(
  { people, isTable, state }: TalkPlan<P>,
  query: string,
  members: readonly P[],
): P[] | undefined {
  // Words of joining mean that the person comes along to the same plan, so no separate one is
  // made.
  if (state !== "sent" || isTable || /一起|也来|也想|加入|\b(?:join|too|along)\b/i.test(query))
    return undefined
  const named = namedIn(query, members)
  const [one] = named
  // Several members may share one name, and all of them are kept as one row. Two different names,
  // or somebody already in the plan, rule this out.
  if (!one || named.some(({ name }) => name !== one.name) || people.some((row) => isSame(row, named)))
    return undefined
  const called = `(?:${one.name}|${calledName(one.name)})`
  // Something must follow the name, at least two characters in Chinese, so "问许念安" alone doesn't
  // match but "问许念安有没有空" does. 说好, 说过 and 说了 are excluded after 跟 or 和, as they report what has
  // been said already.
  const isSpokenTo = new RegExp(
    `^(?:顺便|再|也|另外|对了|帮我|替我|麻烦|请|你|[，,\\s])*(?:(?:问(?:一?[问下])?|告诉|通知)${called}.{2}|[跟和]${called}(?:说(?!好|过|了)|讲).{2})|^(?:please |also |and )*(?:ask|tell) ${called} .{3}`,
    "i",
  )
  return isSpokenTo.test(query) ? named : undefined
}

/** The plan after a question, whatever is replied. */
export function afterQuestion<P extends Person>(
  planned: TalkPlan<P>,
  exchange: AskedBefore,
  members: readonly P[],
): TalkPlan<P> {
  const before = withAllWhoCome(planned, exchange.query)
  // "改成八点半开吃吧，跟大家说一声" is cut to "改成八点半开吃吧", so that the closing words aren't read as a message to
  // pass on.
  const changed = before.isTable ? exchange.query.replace(TELLS_ALL, "$1") : exchange.query
  const asked = { ...exchange, query: withPronoun(before, changed) }
  const { query, askedAt } = asked
  const spokenOf = planSpokenOf(before, query)
  if (spokenOf) {
    // The other plan takes the question as its own. If that leaves it without people, its rows are
    // put back and it counts as sent.
    const next = afterQuestion(spokenOf, asked, members)
    // "许念安 hates coffee, tell her we can have tea"
    return next.people.length > 0 ? next : { ...next, people: spokenOf.people, state: "sent" }
  }
  // Undoing is checked before the message is read, or "改回去" would be taken for a new change.
  if (undoes(query) && (before.earlier || before.state === "off")) {
    const { state, earlier = before } = before
    // A called-off plan comes back as it was, and any other gives way to its earlier version. What
    // was sent stays "sent"; all else becomes "open".
    return { ...(state === "off" ? before : earlier), state: state === "sent" ? "sent" : "open" }
  }
  const message = withoutWhoComes(before, readMessage(query, askedAt, members))
  // "Off" may concern only somebody who was to come along. That person is struck out, and the open
  // plan itself stands.
  const companion =
    message.turn === "off" && before.state === "open" ? companionOut(before, query) : undefined
  if (companion) return { ...before, struck: [...(before.struck ?? []), companion] }
  const isComing = (row: readonly P[]) => !!before.joined?.people.some((one) => isSame(one, row))
  // Rows already coming through `joined` are dropped, so naming them again doesn't invite them
  // twice.
  const invited = (invitedBy(query, members) ?? []).filter((row) => !isComing(row))
  const other = invited.length === 0 ? otherSpokenTo(before, query, members) : undefined
  if (other) {
    const isFurther = before.state === "sent"
    const own = { ...NOTHING, people: [other], formerly: before.people, beganAt: askedAt, isFurther }
    // The new plan is "open", and otherSpokenTo answers only for a "sent" one, so this second pass
    // can't branch off here again.
    return afterQuestion({ ...own, state: "open", isNote: true }, asked, members)
  }
  const alone = aloneOf(before, message, members)
  if (!alone && before.isTable && before.state === "open" && wantsJustOne(query) && invited.length === 0)
    return forOneOf(before, message)
  const question = readQuestion(before, asked, { members, message, invited, alone })
  // The question stays the same throughout, while the plan passes from step to step. A step's
  // `next` is what has been built so far, and the question's own `plan` is still the one that the
  // fold began with.
  return STEPS.reduce((plan, step) => step(plan, question), question.plan)
}
