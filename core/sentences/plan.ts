import { cut, type Word } from "./cut"
import type { Person } from "./names"
import { findTime } from "./times"
import { type AnyWord, is, isPlan, isTime, says } from "./wordKinds"

/** What two do when they meet. */
const isDeed = (word?: AnyWord): boolean =>
  is(word, "coffee", "drink", "meal", "lunchOrDinner", "food", "liquor", "soft", "deed")

/** "不喝酒", "刚跑完步" and "喜欢看书" are no plans. */
const isNoPlan = (word: AnyWord): boolean =>
  is(word, "never", "past", "mended", "own") || /^(不|别|没法|会|懂|爱)$|喜欢|除外|腻/.test(word.plain)

/** "给一点", "一周一次" and "以后" tell no time. */
const isNoTime = (words: readonly AnyWord[], from: number, to: number): boolean =>
  /[一两几每上]$/.test(words[from - 1]?.plain ?? "") ||
  words
    .slice(from, to + 1)
    .every((word) => !isTime(word) || is(word, "loose", "evening") || says(word, "一点"))

const SETS_TIME = /时间[就先]?[定放约改]|[定约放]在|改[到成在]/

/** Its clause is about a meeting: "周三晚上有空的" and "周日想去看展", but not "寒假我回家". */
function isToMeet(words: readonly AnyWord[], at: number): boolean {
  const clause = words.filter((word) => word.clause === words[at]?.clause && !is(word, "mark", "space"))
  const says = (word: AnyWord) =>
    isTime(word) ||
    is(word, "light", "particle", "suits", "captain", "wish") ||
    /^[的吗也都]$/.test(word.plain)
  const isSet = SETS_TIME.test(clause.map(({ plain }) => plain).join(""))
  return clause.every(says) || isSet || (clause.some(isDeed) && !clause.some(isNoPlan))
}

/** When a message would have two meet; of the last one that needs no further word. */
function timeIn<P>(message: readonly Word<P>[], isLast: boolean): Word<P>[] {
  // "周末有空的"
  const isWhen = (word: Word<P>, at: number) =>
    !says(word, "有空", "抽空") && (!says(word, "的") || message[at + 1]?.clause === word.clause)
  const words = message.filter(isWhen)
  const [from = 0, to = -1] = findTime(words) ?? []
  return isNoTime(words, from, to) || !(isLast || isToMeet(words, from)) ? [] : words.slice(from, to + 1)
}

export const namesDay = (word?: AnyWord): boolean => is(word, "day", "englishDay", "date", "feast")

/** A time without a day has that which was said before, the last first: after "周日下午踢球" "三点" is on Sunday. */
export function withDayOf<P>(
  words: readonly Word<P>[],
  before: readonly (readonly Word<P>[])[],
): readonly Word<P>[] {
  const [from, to] = findTime(words) ?? []
  const earlier = before.find((one) => one.some(namesDay))
  if (from === undefined || to === undefined || !earlier || words.some(namesDay)) return words
  const at = earlier.findIndex(namesDay)
  const part = earlier.slice(at + 1).find((word) => is(word, "part"))
  const hasPart = words.slice(from, to + 1).some((word) => is(word, "part"))
  // "今晚" and then "早上八点" is another day.
  if (hasPart && /[早晚夜]/.test(earlier[at]?.plain ?? "")) return words
  const day = [earlier[at], hasPart ? undefined : part].filter((word) => word !== undefined)
  return [...words.slice(0, from), ...day, ...words.slice(from)]
}

/** "第二食堂" */
const isOfPlace = (words: readonly AnyWord[], word: AnyWord): boolean =>
  /^第.$/.test(word.plain) && is(words[words.indexOf(word) + 1], "place")

/** The clauses of a message that say nothing but when, where and what for: "就她了，明天上午图书馆见". */
export function clausesOfPlan<P>(words: readonly Word<P>[]): Word<P>[] {
  const isPlanned = (word: Word<P>) => isTime(word) || isPlan(word)
  const isWithin = (word: Word<P>) =>
    isPlanned(word) ||
    isOfPlace(words, word) ||
    is(word, "light", "space", "until") ||
    (is(word, "particle") && word.plain !== "呢")
  const said = (clause: number) => words.filter((word) => word.clause === clause && !is(word, "mark"))
  return words.filter(({ clause }) => said(clause).every(isWithin) && said(clause).some(isPlanned))
}

/** What for: of "想找个打球的一起吃火锅" that is "吃火锅", of "有没有早上跑步的人" "跑步". */
function deedIn<P>(words: readonly Word<P>[]): Word<P>[] {
  const isInPlan = (at: number) =>
    isDeed(words[at]) &&
    !words.some((word, before) => before < at && word.clause === words[at]?.clause && isNoPlan(word))
  const places = words.flatMap((_, at) => (isInPlan(at) ? [at] : []))
  const at = places.find((place) => !says(words[place + 1], "的")) ?? places[0]
  if (at === undefined) return []
  return words.slice(is(words[at - 1], "verb") ? at - 1 : at, at + 1)
}

export type Said = { query: string; askedAt: number }

export const isSameDay = (one: number, other: number) =>
  new Date(one).toDateString() === new Date(other).toDateString()

/** Nothing but when and where: "后天操场见" leaves open what for. */
const isOpen = (words: readonly AnyWord[]): boolean =>
  words.every(
    (word) =>
      isTime(word) ||
      isOfPlace(words, word) ||
      is(word, "place", "meet", "light", "particle", "space", "mark", "until"),
  )

/**
 * What an invitation repeats, with the time and the purpose that it lacks from what was said before, the last message first.
 * Only known words are taken: whatever else a member told the captain isn't for somebody else.
 */
export function withPlanOf<P extends Person>(
  own: readonly Word<P>[],
  before: readonly Said[],
  members: readonly P[],
  saidAt: number,
): Word<P>[] {
  const messages = before.map(({ query, askedAt }) => ({ words: cut(query, members), askedAt }))
  const isSaid = (words: readonly unknown[]) => words.length > 0
  // "明天" is another day by now.
  const times = messages.map(({ words, askedAt }) =>
    isSameDay(askedAt, saidAt) ? timeIn(words, askedAt === saidAt) : [],
  )
  const hasTime = own.some(isTime)
  const time = hasTime ? [] : withDayOf(times.find(isSaid) ?? [], times)
  const deed = isOpen(own) ? (messages.map(({ words }) => deedIn(words)).find(isSaid) ?? []) : []
  const comma: Word<P> = { kind: "mark", text: "，", plain: "，", clause: 0 }
  const isParted = deed.length > 0 && own.some((word) => is(word, "place", "meet"))
  // "今晚八点呗" goes on with "烧烤".
  const said = deed.length > 0 ? own.filter((word) => !is(word, "particle")) : own
  return [...time, ...(hasTime ? withDayOf(said, times) : said), ...(isParted ? [comma] : []), ...deed]
}
