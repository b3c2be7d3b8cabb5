import { readAsking } from "./asking"
import { cut, type Word } from "./cut"
import { askInEnglish, isInEnglish, speaksOfTheirs } from "./english"
import type { Person } from "./names"
import { findTime, inWeekAskedFor, offeredTimes, tellTimes, weekAskedFor } from "./times"
import { type AnyWord, is, isSilent, isTime, isUnderstood, says } from "./wordKinds"

/** What the service knows an invitation to be for. */
export type Meal = "吃饭" | "喝一杯" | "喝咖啡"

function mealOf(words: readonly AnyWord[]): Meal {
  if (words.some((word) => is(word, "meal", "lunchOrDinner", "food") || says(word, "吃"))) return "吃饭"
  return words.some((word) => is(word, "drink", "liquor")) ? "喝一杯" : "喝咖啡"
}

const textOf = (words: readonly AnyWord[]) => words.map(({ text }) => text).join("")

const AT_BOTH_ENDS = /^[\s,，、。.!！?？;；:：~～…—–-]+|[\s,，、。.!！?？;；:：~～…—–-]+$/g
const HOW_IT_SUITS = /(，?(好吗|好不好|行吗|行不行|可以吗|方便吗|方不方便|有空吗|怎么样|吗|呢|吧))+$/

/** On one line; a blank between Chinese words becomes a comma. */
function tidy(words: readonly AnyWord[]): string {
  const isLatin = (word?: AnyWord) => /[a-z]/.test(word?.plain ?? "")
  const apart = words.filter((word, at) => !is(word, "space") || !is(words[at - 1], "space"))
  const inClauses = apart.map((word, at) => {
    const [before, after] = [apart[at - 1], apart[at + 1]]
    const isWithin = isLatin(before) || isLatin(after) || (isTime(before) && isTime(after))
    return is(word, "space") ? { ...word, text: isWithin ? " " : "，" } : word
  })
  return textOf(inClauses)
    .replace(/\s*\n\s*/g, "，")
    .replace(/[，、,；;]*([。！？!?])[，、,；;]*/g, "$1")
    .replace(/[，,][，、,]+/g, "，")
    .replace(AT_BOTH_ENDS, "")
}

/** The time alone, with what stands within it. */
const timeOf = (words: readonly AnyWord[]): string =>
  tidy(
    words.filter((word, at) => {
      const isWithin =
        words.slice(0, at).some(isTime) && isTime(words.slice(at + 1).find((one) => !is(one, "space")))
      return isTime(word) || is(word, "until", "mark", "space") || (isWithin && says(word, "at", "的"))
    }),
  )

/** "喝咖啡吗" asks for no more than "喝咖啡". */
const isWhether = (word: AnyWord): boolean => says(word, "吗", "么")

/** "午饭" and "夜宵" are no good at the times that an invitation offers by itself. */
const hasOwnTime = (word: AnyWord) => /[早午晚夜宵]|lunch|dinner|breakfast/.test(word.plain) && !isTime(word)

const MEALS = ["coffee", "drink", "meal", "lunchOrDinner", "food", "liquor"] as const
const ENGLISH_MEALS = { 喝咖啡: "coffee", 吃饭: "a meal", 喝一杯: "a drink" } satisfies Record<Meal, string>

export type Invitation = {
  kind: Meal
  isInEnglish: boolean
  /** They are to drink, eat or talk, and nothing was said of what about. */
  isForTalk: boolean
  /** All of it was understood, and is about one meeting ahead. */
  isPlain: boolean
  /** Nothing that was said can belong to a longer name, of somebody who isn't known yet. */
  isSettled: boolean
  /** What the member said beside the name, or "". */
  topic: string
  /** The sentence that asks. Times that the invitation offers by itself lie ahead of `now`. */
  ask: (now: number) => string
}

/** No film, no game, and nothing of its own to talk about: why the two should meet is still to be said. */
const isForTalk = (words: readonly AnyWord[]): boolean =>
  words.every((word) => isUnderstood(word) && !is(word, "deed", "soft")) &&
  !words.some((word) => is(word, "talk") && !isSilent(word))

/** What a plan would be for. */
export function mealIn(text: string): Pick<Invitation, "kind" | "isForTalk"> {
  const words = cut(text, [])
  return { kind: mealOf(words), isForTalk: isForTalk(words) }
}

/** With another time in place of the one that it tells, or in front. */
function withTime<P>(words: readonly Word<P>[], time: string): readonly Word<P>[] {
  let [from, to] = findTime(words) ?? [0, -1]
  // "周日早八点"
  while (to >= from && (isTime(words[to + 1]) || /^[早晚]$/.test(words[to + 1]?.plain ?? ""))) to++
  // "周六有空不"
  if (/空$/.test(words[to]?.plain ?? "") && says(words[to + 1], "不", "没", "吗", "没有")) to++
  return [...words.slice(0, from), ...cut<P & Person>(time, []), ...words.slice(to + 1)]
}

/**
 * What a question of `saidAt` would tell one member. `members` are all who can be named in it. Of `time`, what has been agreed
 * on since, stands in place of the question's own.
 */
export function readInvitation<P extends Person>(
  question: string,
  members: readonly P[],
  saidAt: number,
  to?: P,
  time?: string,
): Invitation {
  const read = readAsking(question, members, to)
  const isForOther =
    to && read && read.invited.length > 0 && !read.invited.flat().some(({ id }) => id === to.id)
  const asking = isForOther ? undefined : read
  const isEnglish = isInEnglish(question, members)
  const ownWords = inWeekAskedFor(asking?.ownWords ?? [], weekAskedFor(question))
  const kept = time === undefined ? ownWords : withTime(ownWords, time)
  const untilTime = kept.slice(0, Math.max(kept.findIndex(isTime), 0))
  /** "聊聊机器人，下午三点", against "考完试下午三点" */
  const isTopic = ({ clause }: Word<P>) => untilTime.some((one) => one.clause === clause && is(one, "talk"))
  const told = tellTimes(
    kept,
    saidAt,
    untilTime.every((word) => isUnderstood(word) || isTopic(word)),
  )
  const besides = kept.filter(
    (word) => !isTime(word) && !is(word, "beijingTime", "until") && !isWhether(word),
  )
  const lunchOrDinner = told.hasTime && besides.find((word) => is(word, "lunchOrDinner"))?.text
  const isBare = besides.every((word) => isSilent(word) || (told.hasTime && is(word, "lunchOrDinner")))
  const isTimeless = !told.hasTime && besides.some(hasOwnTime)
  const kind = mealOf(besides)
  const isMeal = isBare || besides.some((word) => is(word, ...MEALS))

  return {
    kind,
    isInEnglish: isEnglish,
    isForTalk: isForTalk(besides),
    isPlain: asking?.isPlain === true && told.isSure && !isTimeless,
    isSettled: asking?.isSettled === true,
    topic: isBare && !told.hasTime ? "" : tidy(told.words),
    ask(now) {
      const isOver = told.isOver(now)
      const offered = isOver || !told.hasTime ? offeredTimes(now, isEnglish) : ""
      if (isBare && !isEnglish) {
        const meal = lunchOrDinner && !offered ? `吃${lunchOrDinner}` : kind
        return `${offered || timeOf(told.words)}方便${meal}吗？${kind === "喝咖啡" ? "30 分钟就行。" : ""}`
      }
      const words = tidy(told.words.filter((word) => !isOver || !isTime(word))).replace(HOW_IT_SUITS, "")
      const others = isOver || (besides.every(isUnderstood) && !isTimeless) ? offered : ""
      if (!isEnglish) return `${words}，${others}方便吗？`
      const meal = isMeal ? ENGLISH_MEALS[kind] : undefined
      return askInEnglish({
        words: isBare || speaksOfTheirs(question) ? "" : words,
        time: offered || timeOf(told.words),
        offered: others,
        meal,
      })
    },
  }
}
