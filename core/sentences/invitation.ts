import { type Asking, readAsking } from "./asking"
import type { Word } from "./cut"
import { askInEnglish, isInEnglish } from "./english"
import type { Person } from "./names"
import { ownWords } from "./ownWords"
import { offeredTimes, tellTimes } from "./times"
import { mayGoOn } from "./whoIsAsked"
import { type AnyWord, is, isTime, says } from "./wordKinds"

/** What the service knows an invitation to be for. */
export type Meal = "吃饭" | "喝一杯" | "喝咖啡"

function mealOf(words: readonly AnyWord[]): Meal {
  if (words.some((word) => is(word, "meal", "lunchOrDinner", "food") || says(word, "吃"))) return "吃饭"
  return words.some((word) => is(word, "drink", "liquor")) ? "喝一杯" : "喝咖啡"
}

/** The invitation's own words say as much. */
const isSilent = (word: AnyWord): boolean =>
  is(
    word,
    "coffee",
    "drink",
    "meal",
    "meet",
    "light",
    "particle",
    "space",
    "mark",
    "captain",
    "suits",
    "link",
  ) || /^([吃喝个顿点聊谈]|聊聊天?|聊个?天|聊一?会儿|聊一聊|谈一?谈)$/.test(word.plain)

/** What may go out unasked. */
const isUnderstood = (word: AnyWord): boolean =>
  isSilent(word) || is(word, "lunchOrDinner", "food", "liquor", "soft", "deed", "place")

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
  /** They are to drink, eat or talk: no film, and no game. */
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

/** "约周屿喝咖啡？", "约周屿吧……" */
const isHesitant = (word: AnyWord, at: number, words: readonly AnyWord[]): boolean =>
  (/[?？]/.test(word.text) && !is(words[at - 1], "suits")) ||
  /([.。…]).*\1|…/.test(word.text) ||
  (is(word, "particle") && is(words[at - 1], "particle"))

/** "想约周屿" and "帮我约周屿" ask for it; "能约周屿" may wonder. */
const PLAIN_OPENING = /^(我?想|(请|麻烦)?你?帮我)?$/

/** What is said to the captain may be a question, too: "去不去", "行". */
const isPlainWord = (word: AnyWord): boolean =>
  isTime(word) ||
  (isUnderstood(word) && !is(word, "captain", "suits", "particle")) ||
  /^([吧呗呀啦]|好吗|谢谢.*|多谢|拜托了?|麻烦你?|辛苦了?|please|pls)$/.test(word.plain)

/** "约周屿…" and "帮我约周屿…", with nobody else and nothing unknown in it. */
function isPlainlyAsked<P extends Person>({ words, by, who, people }: Asking<P>): boolean {
  const name = words[who]
  const isAlone = is(name, "name") && name?.bearers?.isWhole && name.plain.length > 1 && people.length === 1
  const opening = words.slice(0, by).filter((word) => !is(word, "space"))
  return (
    !!isAlone &&
    says(words[by], "约") &&
    PLAIN_OPENING.test(opening.map(({ plain }) => plain).join("")) &&
    words.slice(by + 1, who).every((word) => is(word, "space")) &&
    words.slice(who + 1).every(isPlainWord) &&
    !words.some(isHesitant)
  )
}

/** What a question of `saidAt` would tell one member. `members` are all who can be named in it. */
export function readInvitation<P extends Person>(
  question: string,
  members: readonly P[],
  saidAt: number,
  to?: P,
): Invitation {
  const read = readAsking(question, members, to)
  const isForOther = to && read && read.people.length > 0 && !read.people.some(({ id }) => id === to.id)
  const asking = isForOther ? undefined : read
  const kept = asking ? ownWords(asking) : []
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
  const isEnglish = isInEnglish(question, members)

  return {
    kind,
    isInEnglish: isEnglish,
    isForTalk:
      (isMeal || besides.some((word) => is(word, "talk"))) && !besides.some((word) => is(word, "deed")),
    isPlain: asking !== undefined && isPlainlyAsked(asking) && told.isSure && !isTimeless,
    isSettled: asking !== undefined && !mayGoOn(asking.words, asking.who),
    topic: isBare && !told.hasTime ? "" : tidy(told.words),
    ask(now) {
      const isOver = told.isOver(now)
      const offered = isOver || !told.hasTime ? offeredTimes(now, isEnglish) : ""
      if (isBare && !isEnglish) {
        const meal = lunchOrDinner && !offered ? `吃${lunchOrDinner}` : kind
        return `${offered || timeOf(told.words)}方便${meal}吗？30 分钟就行。`
      }
      const words = tidy(told.words.filter((word) => !isOver || !isTime(word))).replace(HOW_IT_SUITS, "")
      const others = isOver || (besides.every(isUnderstood) && !isTimeless) ? offered : ""
      if (!isEnglish) return `${words}，${others}方便吗？`
      const meal = isMeal ? ENGLISH_MEALS[kind] : undefined
      return askInEnglish({
        words: isBare ? "" : words,
        time: offered || timeOf(told.words),
        offered: others,
        meal,
      })
    },
  }
}
