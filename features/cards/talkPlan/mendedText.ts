/*
 * Changes the text of an existing plan as a message asks: a line is replaced, moved, restored,
 * struck out or added. `mendedText` tries these readings in a fixed order and returns at the first
 * that holds, with the changed plan and whatever the message still says beside it. Requests are
 * matched against the text that `textOf` builds for the first row of guests. Changes go into the
 * plan's own fields; a swap or removal that doesn't show in the rebuilt text is noted in `swaps`
 * or `struck`. The plan as it was goes into `earlier`, from which `lastAdded` can later tell what
 * is new.
 */
import { missedIn, toneIn, withMissed, withSaid } from "@/core/plan/corrections"
import { readMessage } from "@/core/plan/readMessage"
import { withoutStruck } from "@/core/plan/struck"
import { changedWords, clauseLike, lineInstead, type Swap, takenOut } from "@/core/plan/takenOut"
import { addressed, occasionOf } from "@/core/plan/tellPlan"
import { cut } from "@/core/sentences/cut"
import type { Person } from "@/core/sentences/names"
import { isTime } from "@/core/sentences/wordKinds"
import type { AskedBefore } from "../askedBefore"
import { letterOf } from "../directMeetup/letterOf"
import type { TalkPlan } from "./talkPlan"

/** What a letter says by itself of why the two should meet. */
const REASON = "看你在做这块——我这边也在看这块，想听你踩过的坑。想认识你。I'd love to get to know you. "

/** What the first of the invited reads. */
function textOf<P extends Person>(plan: TalkPlan<P>, now: number): string {
  if (plan.isTable) return occasionOf(plan)
  const { isForTalk, ask } = letterOf(plan, plan.people[0]?.[0])
  return (isForTalk ? REASON : "") + ask(now)
}

/**
 * Takes off an opening such as "想问问你" and one closing mark, so that only the matter itself is
 * compared: "想问问你家搬运车什么价" leaves "家搬运车什么价".
 */
const bare = (text: string) =>
  addressed(text)
    .replace(/^(?:想|再|顺便|另外)*(?:问(?:一?[下问])?)?你?|[。.？?]$/g, "")
    .toLowerCase()
/** "想问问你家搬运车什么价" is how "问问他家搬运车什么价" reads. */
const saysSame = (one: string, other: string): boolean =>
  bare(other).length > 1 && (bare(one).includes(bare(other)) || bare(other).includes(bare(one)))
/**
 * An exact match wins over a clause that merely says the same. A Latin full stop splits only
 * before a space or at the end, so "3.5" stays in one piece.
 */
const inText = (text: string, said = ""): string | undefined =>
  (said && text.includes(addressed(said)) && addressed(said)) ||
  text
    .split(/[，。？！]|[.?!](?= |$)/)
    .find((clause) => clause.trim().length > 1 && saysSame(clause.trim(), said))
    ?.trim()

/**
 * This is one more than the number of occurrences, which does no harm as long as two results are
 * only compared with each other.
 */
const timesIn = (text: string, words: string) => text.split(words).length

/** A plan with each of its texts changed; one of which hardly anything is left goes. */
function withTexts<P>(plan: TalkPlan<P>, change: (text: string) => string): TalkPlan<P> {
  const changed = (text?: string) => {
    const next = text && change(text)
    // More than a third must be left, and at least two characters: of nine characters, three are
    // too few and four will do.
    return next && next.length > Math.max(1, text.length / 3) ? next : undefined
  }
  const all = (texts: readonly string[]) => texts.flatMap((one) => changed(one) ?? [])
  const { deed, place, meetingPoint, length, opening, wording } = plan
  return {
    ...plan,
    deed: changed(deed),
    place: changed(place),
    meetingPoint: changed(meetingPoint),
    length: changed(length),
    opening: changed(opening),
    wording: changed(wording),
    matters: all(plan.matters),
    sentences: all(plan.sentences),
  }
}

function withoutWords<P extends Person>(plan: TalkPlan<P>, words: string, now: number): TalkPlan<P> {
  const less = (text: string) => {
    const read = addressed(text)
    // A text that lies wholly within the struck words goes altogether; a longer one loses just
    // those words and the commas left at its ends.
    if (words.includes(read)) return ""
    return read.includes(words) ? withoutStruck(read, [words]).replace(/^[，,\s]+|[，,\s]+$/g, "") : text
  }
  const next = { ...withTexts(plan, less), withoutReason: true }
  // Counting, rather than asking whether the words are still there, lets a removal succeed where
  // they stand twice and one of them goes.
  const isGone = timesIn(textOf(next, now), words) < timesIn(textOf(plan, now), words)
  // Words that the letter brings by itself are in no field and can't be cut from one, so they are
  // noted here.
  return isGone ? next : { ...next, struck: [...(next.struck ?? []), words] }
}

function withSwap<P extends Person>(plan: TalkPlan<P>, { from, to }: Swap, now: number): TalkPlan<P> {
  const next = withTexts(plan, (text) => text.replaceAll(from, to))
  return textOf(next, now).includes(to) ? next : { ...next, swaps: [...(next.swaps ?? []), { from, to }] }
}

/** With another line where one stood, or behind the rest: "聊聊储能，你带相机吗，方便吗？" would ask twice. */
function withLine<P extends Person>(plan: TalkPlan<P>, { from, to }: Swap, now: number): TalkPlan<P> {
  // Wording that holds the old line exactly is changed in place, before any looser match is tried.
  if (plan.wording?.includes(from)) return withSwap(plan, { from, to }, now)
  const isFrom = (one: string) => saysSame(from, one)
  const put = (lines: readonly string[]) => lines.map((one) => (isFrom(one) ? to : one))
  if (plan.sentences.some(isFrom)) return { ...plan, sentences: put(plan.sentences) }
  // A matter gives way only to a line without a full-width comma or a question at its end. "你带相机吗"
  // is such a question, so the old line is taken out and the new one becomes a sentence at the
  // end.
  if (plan.matters.some(isFrom) && !/[吗呢？?]$|，/.test(to)) return { ...plan, matters: put(plan.matters) }
  const rest = withoutWords(plan, from, now)
  return { ...rest, sentences: [...rest.sentences, to] }
}

/** What the last change has brought, or else the last line. */
function lastAdded<P extends Person>({ earlier, sentences, matters }: TalkPlan<P>): string | undefined {
  const isNew = (one: string) => !!earlier && ![...earlier.sentences, ...earlier.matters].includes(one)
  // Sentences come after matters in this list, so the last new sentence is found before any new
  // matter. Without `earlier` nothing counts as new, and the last sentence is taken.
  return [...matters, ...sentences].findLast(isNew) ?? sentences.at(-1)
}

/** "早饭那句放前面" */
const MOVED_IN_FRONT =
  /^(?:把|将)?([^，,。]{2,12}?)(?:那|这)[句条](?:话)?(?:放|挪|移|写|提)[到在]?(?:最?前|开头)/

const A_PLACE = /^(?:那?(?:地[点方]|位置|在哪))/

/** "这句不通 改成：…" */
function withLineInstead<P extends Person>(before: TalkPlan<P>, query: string, now: number) {
  const plan = { ...before, doubtful: undefined, earlier: before }
  const text = textOf(plan, now)
  // "地点改成：你来定" drops the place and adds "你来定" as a sentence. "地点改成东门书店" names a real place, so it
  // gives undefined and is left to the later readings.
  if (A_PLACE.test(query) && plan.place) {
    const [, to] = /[改换写]成[:：\s]*(.+)$/.exec(query) ?? []
    return to && /[你他她]们?来?[定选挑]/.test(to)
      ? { ...plan, place: undefined, sentences: [...plan.sentences, to] }
      : undefined
  }
  // `lastAdded` needs `before` here: in `plan`, `earlier` already is `before`, and no line would
  // look new.
  const swap = lineInstead(query, text, inText(text, lastAdded(before)))
  return swap && (swap.isQuoted ? withSwap : withLine)(plan, swap, now)
}

/** "周六呢" asks for another day, and not for a line. */
const isOfTime = (words: string): boolean => cut(words, []).every(isTime)

/**
 * The plan after what a message wants changed in the text as it stands there, whoever wrote it; `rest` is what else the message
 * says.
 */
export function mendedText<P extends Person>(
  before: TalkPlan<P>,
  { query, askedAt }: AskedBefore,
  members: readonly P[],
): { plan: TalkPlan<P>; rest: string } {
  const none = { plan: before, rest: query }
  if (before.people.length === 0 || before.state === "off" || before.each) return none
  const plan = { ...before, doubtful: undefined, earlier: before }
  const text = textOf(before, askedAt)
  const inFront = MOVED_IN_FRONT.exec(query)?.[1]
  const line = inFront && before.sentences.find((one) => saysSame(inFront, one))
  // The line goes first and the set drops its old position: moving C in A, B, C gives C, A, B.
  if (line) return { plan: { ...plan, sentences: [...new Set([line, ...before.sentences])] }, rest: "" }
  const { pieces } = readMessage(query, askedAt, members)
  // "no!! I meant lunch with 周屿, not her" is of the guests.
  const isOfPeople = pieces.some(({ label }) => ["added", "instead", "left"].includes(label))
  const rewritten = isOfPeople ? undefined : withLineInstead(before, query, askedAt)
  if (rewritten) return { plan: rewritten, rest: "" }
  const { missed, rest: others } = missedIn(query)
  // Up to four characters must stand there literally; longer words may also match a clause that is
  // like them.
  const stands = (words: string) =>
    text.includes(addressed(words)) || (words.length > 4 && clauseLike(text, words) !== undefined)
  const lacking = missed.filter((words) => !stands(words))
  // The reduction starts from `plan` and keeps that very object while nothing applies, so
  // comparing by identity tells whether anything was restored. A needless copy on the way would
  // pass for a change.
  const restored = lacking.reduce<TalkPlan<P>>((next, words) => withMissed(next, words) ?? next, plan)
  // "接他那句写哪了" asks for what stands there.
  if (restored !== plan || (missed.length > 0 && lacking.length === 0))
    return { plan: restored === plan ? before : restored, rest: others }
  const changed = changedWords(query, text, before.when.hour)
  // "哪儿都行换成东门书店" names another place.
  const isOfPlan = changed.swaps.some(
    ({ to, isQuoted }) =>
      isQuoted === false && pieces.some((one) => one.label !== "sentence" && to.includes(one.text)),
  )
  // Where a swap is about the plan itself, all swaps are dropped and the whole message is read on
  // for removals.
  const { swaps, rest: unchanged } = isOfPlan ? { swaps: [], rest: query } : changed
  const { gone, rest } = takenOut(unchanged, text, inText(text, lastAdded(before)))
  if (swaps.length + gone.length > 0) {
    // Swaps come first, so that each removal works on the texts as already changed.
    const swapped = swaps.reduce<TalkPlan<P>>((next, swap) => withSwap(next, swap, askedAt), plan)
    return { plan: gone.reduce((next, words) => withoutWords(next, words, askedAt), swapped), rest }
  }
  const isRead = pieces.some(({ label }) => label !== "time")
  // What is reported missing but couldn't be restored is tried as something new to say, unless the
  // message reads as more than a time or the words are only a time.
  const said = isRead ? [] : lacking.filter((words) => !isOfTime(words))
  const found = said.reduce<TalkPlan<P>>(
    (next, words) => withSaid(next, words, { said: before.said ?? [], members }) ?? next,
    plan,
  )
  if (found !== plan) return { plan: found, rest: others }
  const tone = before.isTable || isRead ? undefined : toneIn(query)
  return tone ? { plan: { ...plan, swaps: tone }, rest: "" } : none
}
