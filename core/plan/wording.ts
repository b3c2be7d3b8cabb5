import { cut, type Word } from "../sentences/cut"
import { findTime } from "../sentences/times"
import { type AnyWord, is, isTime } from "../sentences/wordKinds"
import { tellWhen, type When, whenAfter } from "./when"

const PARTS = ["day", "part", "hour"] as const
const asWord = (said: string) =>
  new RegExp(`\\b${said.replace(/[.*+?^${}()|[\]\\]/g, "\\$&")}(?![\\w:])`, "i")

/** Whether an English text tells the day that was agreed on, or else the hour. */
export const saysTime = (wording: string, { day, part, hour }: When): boolean =>
  asWord(day ?? hour ?? part ?? "").test(wording) || (day === "today" && /\btonight\b/i.test(wording))

/** "in the sun", "I sat next to you" */
const NO_DAY = /\b(?:the sun|(?:i|we|you|he|she|they) sat)$/i
const isNoDay = (before: string, said: string): boolean => NO_DAY.test(before + said)

/** The words of an English text that was dictated. */
export const wordsOf = (wording: string): Word<never>[] =>
  cut<never>(wording, []).map((word, at, all) => {
    const before = all.slice(Math.max(0, at - 2), at).map(({ text }) => text)
    return isNoDay(before.join(""), word.text) ? { ...word, kind: "latin" } : word
  })

/** Between the words of one time, as in "Thursday at 3pm" */
const JOINS = /^(?:[\s,]|at|on|in|the|around)*$/i
const inWords = ({ day, part, hour = "" }: When): string =>
  [day, part, hour.replace(/^(?=\d|noon)/i, "at ")].filter(Boolean).join(" ")

/** An English text that was dictated, once its time has changed. */
export function retimed(wording: string, before: When, after: When): string {
  const found = PARTS.flatMap((part) => {
    const { 0: said = "", index = 0 } =
      (before[part] && (asWord(before[part]).exec(wording) ?? /\btonight\b/i.exec(wording))) || {}
    return said ? { part, from: index, to: index + said.length } : []
  }).sort((one, other) => one.from - other.from)
  const [first, last] = [found[0], found.at(-1)]
  if (!first || !last || inWords(before) === inWords(after)) return wording
  const isOne = found.every(({ from }, at) => JOINS.test(wording.slice(found[at - 1]?.to ?? from, from)))
  // "Are you free on Friday? The film starts at 8."
  if (!isOne)
    return PARTS.reduce(
      (text, part) => text.replace(asWord(before[part] ?? "\0"), after[part] ?? "$&"),
      wording,
    )
  // "Lunch at 1?" names no day, which is asked for behind it.
  const told = found.some(({ part }) => part === "day") ? after : { ...after, day: undefined }
  const time = inWords(told) || inWords(after)
  const lead = wording.slice(0, first.from)
  return lead.replace(/\bat $/i, /^at /.test(time) ? "" : "$&") + time + wording.slice(last.to)
}

/** Each on its own; "around" alone is none. */
export function timesIn(words: readonly AnyWord[]): (readonly AnyWord[])[] {
  const [from, to = 0] = findTime(words) ?? []
  if (from === undefined) return []
  const time = words.slice(from, to + 1)
  const rest = timesIn(words.slice(to + 1))
  return time.some((word) => isTime(word) && !is(word, "loose")) ? [time, ...rest] : rest
}

/** Whether a time in dictated words is the one agreed on, so that "晚上八点以后" may stay as it was said. */
function isSameTime(words: readonly AnyWord[], when: When, saidAt: number): boolean {
  const own = whenAfter({}, words, { saidAt })
  const [hour = "", agreed = ""] = [own.hour, when.hour]
  const rest = hour.slice(hour.indexOf(agreed) + agreed.length)
  // "七点半" isn't "七点".
  const isSameHour = !agreed || (hour.includes(agreed) && !/^(?:半|过?[一三]刻|[:：\d])/.test(rest))
  return own.day === when.day && (!own.part || own.part === when.part) && isSameHour
}

/** Where a Chinese text tells when to meet: of "面试提前到下周二了，这周六练" that is the day agreed on. */
export function timeWithin(words: readonly AnyWord[], when: When, saidAt: number) {
  const times = timesIn(words)
  const agreed = times.find((time) => isSameTime(time, when, saidAt))
  const time = agreed ?? times[0] ?? []
  const from = time[0] ? words.indexOf(time[0]) : 0
  return { from, to: from + time.length - 1, isAgreed: agreed !== undefined }
}

/** A Chinese text that was dictated, once its time has changed: no other day in it does. */
export function movedWithin(wording: string, before: When, after: When, saidAt: number): string {
  const words = cut<never>(wording, [])
  const { from, to, isAgreed } = timeWithin(words, before, saidAt)
  const textOf = (some: readonly AnyWord[]) => some.map(({ text }) => text).join("")
  const rest = textOf(words.slice(to + 1))
  // "元旦没回家的，一起吃个火锅"
  return isAgreed && !rest.startsWith("没") ? textOf(words.slice(0, from)) + tellWhen(after) + rest : wording
}
