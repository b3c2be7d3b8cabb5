/*
 * Turns time words into a day, a part of the day and an hour, and works what a later message says
 * into an earlier When. whenAfter calls changed, which first looks for a step such as half an hour
 * later, then reads the new words with whenSaid, adds them as an alternative or puts them in place
 * of the old ones, and keeps what wasn't said again. partFor fits the part of the day to a new
 * hour. The earlier When is not altered, though it may be returned itself; tellWhen puts one into
 * text.
 */
import { dayMoved, inWeekOfDay, numberOf } from "../sentences/times"
import type { AnyWord } from "../sentences/wordKinds"
import { is } from "../sentences/wordKinds"

/** When two are to meet, each part as it was said: so that "周五" leaves "三点". */
export type When = {
  day?: string
  part?: string
  hour?: string
  /** "今晚", and not "今天晚上" */
  isShort?: boolean
}

const FIGURES = ["零", "一", "二", "三", "四", "五", "六", "七", "八", "九", "十", "十一", "十二"]
/** The hours, from 1 to 12, that go with a part of the day. */
const HOURS_OF: [part: RegExp, from: number, to: number][] = [
  [/早|晨|上午|朝|morning/, 5, 11],
  [/中午|午间|正午|noon$/, 11, 13],
  [/下午|午后|afternoon/, 1, 6],
  [/晚|夜|evening|night/, 5, 12],
]
const A_PART = /^[早晚]$/

/** "改顺一点" and "说慢一点" tell no hour. */
export const saysDegree = (before: string, said: string): boolean =>
  /^\p{Script=Han}?一点儿?$/u.test(said) &&
  /[^改到成在约午上晨晚天早得，,\s]$/.test(before + said.slice(0, -2))

const isDay = (word: AnyWord) =>
  is(word, "day", "englishDay", "date", "feast") || /^(每|天天)/.test(word.plain)
const isPart = (word: AnyWord) => is(word, "part", "evening") || A_PART.test(word.plain)
const isHour = (word: AnyWord) => is(word, "clock", "hour", "span")
const isSilent = (word: AnyWord) =>
  is(word, "mark", "space", "light", "particle", "captain", "saying", "beijingTime") ||
  /^(的|诶|欸|那天|当天|开始|集合|左右|前后|sharp|same time|也|都|有空|抽空)$/.test(word.plain)

/** "晚一个小时", "提前半小时", "往后推一周": not "推迟到周五" */
const MOVED =
  /(?:推|提前|往[前后]|再|迟|延|挪|[晚早](?!上))[^，,。到\d]{0,3}?(半|[一二两三四五六七八九十]+|\d+) ?个?(半?)(小时|钟头|天|日|分钟|刻钟?|周|星期|礼拜)(?![一二三四五六日天])/
/**
 * The empty group stands where MOVED has its second "半", so that movedBy can take figure, half and
 * unit from either match alike.
 */
const STEP_IN_ENGLISH = /\b(half|an?|one|two|three|\d+)()(?: an?)? (minute|hour|day|week)s?\b/i
const MOVED_IN_ENGLISH = /\b(later|earlier|sooner|back|forward|push|delay)\b/i
/**
 * The first match wins, so /./ must stay last: it takes any unit not named above it as a week.
 */
const UNITS: [unit: RegExp, minutes: number][] = [
  [/分钟|minute/i, 1],
  [/刻/, 15],
  [/小时|钟头|hour/i, 60],
  [/天|日|day/i, 24 * 60],
  [/./, 7 * 24 * 60],
]

function movedBy(text: string): { days: number; minutes: number } | undefined {
  // A clock time is no step, so "推迟到三点" is left to whenSaid.
  if (/点|\d:\d/.test(text)) return undefined
  const [, beside] = /^(前一|后一|第二)天$/.exec(text) ?? []
  if (beside) return { days: beside === "前一" ? -1 : 1, minutes: 0 }
  const english = MOVED_IN_ENGLISH.test(text) ? STEP_IN_ENGLISH.exec(text) : null
  const [, figure, half, unit = ""] = MOVED.exec(text) ?? english ?? []
  if (!figure) return undefined
  // A "半" behind the figure adds a half: "晚1个半小时" gives 1.5 and so 90 minutes.
  const count = /^(半|half)$/i.test(figure) ? 0.5 : numberOf(figure) + (half ? 0.5 : 0)
  const sign = /提前|往前|早|earlier|sooner|forward/i.test(text) ? -1 : 1
  const minutes = sign * count * (UNITS.find(([one]) => one.test(unit))?.[1] ?? 0)
  // Full days move the day and leave the hour alone: 48 hours are 2 days, while 90 minutes stay
  // minutes.
  const isInDays = minutes % (24 * 60) === 0
  return isInDays ? { days: minutes / (24 * 60), minutes: 0 } : { days: 0, minutes }
}

/** "三点半" an hour later is "四点半", and "3 pm" "4 pm". */
function hourMoved(hour: string, minutes: number): string | undefined {
  const [, figure = "", colon, half, quarter, suffix = ""] =
    /^([\d一二三四五六七八九十两]+)(?:[:：](\d\d)|点?(半)?(?:过?([一三])刻)?)?[整钟]?\s*([ap]m)?$/i.exec(
      hour,
    ) ?? []
  const said = numberOf(figure)
  if (!figure || Number.isNaN(said)) return undefined
  const before = 60 * said + (colon ? Number(colon) : half ? 30 : quarter ? 15 * numberOf(quarter) : 0)
  // The added day keeps the sum from going negative for a step back of up to a day: 1 o'clock less
  // 2 hours is 60 - 120 + 1440 = 1380, so 23.
  const after = (before + minutes + 24 * 60) % (24 * 60)
  const [whole, rest] = [Math.floor(after / 60), after % 60]
  if (suffix || colon || /^\d+$/.test(hour))
    return `${whole}${rest || colon ? `:${String(rest).padStart(2, "0")}` : ""}${suffix && ` ${suffix}`}`
  // Index -1 finds nothing, so 2 falls through to "两": "一点" an hour later is "两点", not "二点".
  const inWords = /\d/.test(figure)
    ? String(whole)
    : (FIGURES[whole === 2 ? -1 : whole > 12 ? whole - 12 : whole] ?? "两")
  return `${inWords}点${rest === 30 ? "半" : rest ? `${rest}分` : ""}`
}

/** "三点到五点" */
const hoursMoved = (said: string, minutes: number) =>
  hourMoved(said, minutes) ??
  said.replace(
    /[\d一二三四五六七八九十两]+(点(半|过?[一三]刻|[整钟])?|:\d\d)/g,
    (one) => hourMoved(one, minutes) ?? one,
  )

const textOf = (words: readonly AnyWord[]) =>
  words
    .map(({ text }) => text)
    .join("")
    .replace(/^[\s，,、。]+|[\s，,、。]+$/g, "")

/** A day with its part in one word: "今晚" is "今天" and "晚上". */
function apart(day: string): When {
  const [, which, part] = /^([今明])([早晚])$/.exec(day) ?? []
  if (which) return { day: `${which}天`, part: part === "早" ? "早上" : "晚上", isShort: true }
  return /^tonight$/i.test(day) ? { day: "today", part: "evening" } : { day }
}

const isYearsEnd = ({ plain }: AnyWord) => /^跨年夜?$/.test(plain)

/** What one piece of a message says of the time. */
export function whenSaid(said: readonly AnyWord[]): When {
  // "就说一点 一点开饭"
  const isRepeated = (word: AnyWord, at: number) =>
    isHour(word) && said.slice(0, at).some(({ text }) => text === word.text)
  // "thursday jan 7 now"
  const words = said.filter((word, at) => word.plain !== "now" && !isRepeated(word, at))
  // "明晚跨年"
  if (words.filter(isDay).length > 1 && words.some(isYearsEnd))
    return whenSaid(words.filter((word) => !isYearsEnd(word)))
  const [days, parts, hours] = [words.filter(isDay), words.filter(isPart), words.filter(isHour)]
  // True if a word is neither a time nor one that may be passed over; the time is then kept as it
  // was said.
  const isLoose = words.some((word) => !isDay(word) && !isPart(word) && !isHour(word) && !isSilent(word))
  const whole = textOf(words)
  // Of a weekday and a date, as in "thursday jan 7", the date stays. Each call of whenSaid from
  // within has fewer words, so it comes to an end.
  if (
    days.length === 2 &&
    is(days[0], "englishDay") &&
    /^[a-z]{3}/i.test(days[1]?.text ?? "") &&
    !/^the/i.test(days[1]?.text ?? "")
  )
    return whenSaid(words.filter((word) => word !== days[0]))
  if (days.length > 1) return { day: whole }
  const [day] = days
  // "晚自习下课以后", "四点以后"
  if (isLoose || hours.length > 1 || parts.length > 1) {
    // A day in front is set apart and the rest is kept whole as the hour: "周五下午四点以后" gives "周五",
    // "下午" and "四点以后". If other words stand before the day, all of it becomes the day.
    const begins = day ? words.indexOf(day) + 1 : 0
    if (day && begins > 1) return { day: whole }
    const [part, next] = words.slice(begins)
    const isApart = !!part && isPart(part) && !!next && isHour(next)
    const hour = textOf(words.slice(begins + Number(isApart)))
    return hour ? { ...(day && apart(day.text)), ...(isApart && { part: part.text }), hour } : { day: whole }
  }
  return {
    ...(day && apart(day.text)),
    ...(parts[0] && { part: parts[0].text }),
    ...(hours[0] && { hour: hours[0].text }),
  }
}

function partFor(hour: string, part: string | undefined): string | undefined {
  const [figure = ""] = /^[\d一二三四五六七八九十两]+/.exec(hour) ?? []
  const said = numberOf(figure)
  const span = HOURS_OF.find(([one]) => one.test(part ?? ""))
  if (!part || !span || !figure) return part
  if (said > 12 || /[ap]m/i.test(hour)) return undefined
  const [, from, to] = span
  // A part stays while the hour fits it. Otherwise a Chinese one is chosen anew: "上午" with 3
  // becomes "下午", "下午" with 7 becomes "晚上", and "下午" with 12 "中午".
  if (said >= from && said <= to) return part
  // "下午六点" may follow "上午".
  return /[a-z]/i.test(part)
    ? undefined
    : said < 6
      ? "下午"
      : said < 11 && !/早|上午|晨/.test(part)
        ? "晚上"
        : said === 12
          ? "中午"
          : undefined
}

/** "I'm in San Francisco", where it said "my time" */
export function withZone({ day, part, hour }: When, text: string): When {
  const [, place = ""] =
    /\b((?!My\b)[A-Z][a-z]+(?: [A-Z][a-z]+)?) time\b/.exec(text) ??
    /\bI(?:['’]?m| am) in ([A-Z][a-z]+(?: [A-Z][a-z]+)?)/i.exec(text) ??
    []
  const told = (said?: string) => (place ? said?.replace(/\bmy time\b/i, `${place} time`) : said)
  return { day: told(day), part: told(part), hour: told(hour) }
}

/** "1" and "1pm" */
const figureOf = (hour: string) => hour.replace(/ ?[ap]m$|:00/i, "")

type Said = { isAlternative?: boolean; lead?: string; saidAt: number; now?: number }

/**
 * Two parts are the same if one row of HOURS_OF matches both, as with "早上" and "上午"; a missing
 * part matches none.
 */
const isSamePart = (one = "", other = "") => HOURS_OF.some(([part]) => part.test(one) && part.test(other))

/** The time, whose day was said at `saidAt`, with what one piece of a message of `now` says of it. */
export function whenAfter(before: When, words: readonly AnyWord[], said: Said): When {
  // The short form survives only if the day and part just said come through unchanged, since
  // tellWhen builds "今晚" from their first characters.
  const after = changed(before, words, said)
  const { isShort, day, part } = whenSaid(words)
  return isShort && after.day === day && after.part === part ? { ...after, isShort } : after
}

function changed(
  before: When,
  words: readonly AnyWord[],
  { isAlternative, lead = "", saidAt, now = saidAt }: Said,
): When {
  const text = lead + textOf(words)
  const moved = movedBy(text)
  if (moved) {
    // The part follows the moved hour: "下午" "六点" an hour later is "七点", for which partFor gives
    // "晚上".
    const hour = before.hour && moved.minutes ? hoursMoved(before.hour, moved.minutes) : before.hour
    const day = before.day && moved.days ? dayMoved(before.day, saidAt, moved.days) : before.day
    return { day: day ?? before.day, part: hour ? partFor(hour, before.part) : before.part, hour }
  }
  // "就第一个吧", "packed that week"
  if (
    !words.some(
      (word) =>
        (isDay(word) && word.plain !== "week") || isPart(word) || isHour(word) || is(word, "loose", "figure"),
    )
  )
    return before
  // "推迟到1月5日"
  const said = whenSaid(words.slice(words.findIndex((word) => !is(word, "never", "until", "space"))))
  // "Wednesday next week"
  if (said.day) said.day = said.day.replace(/^([a-z]+day) (?:next week|the week after)\b/i, "next $1")
  const or = /[a-z]/i.test(text + before.day) ? " or " : "或"
  // Both choices go into the day as one text: "周五" "晚上" and then "周六" gives "周五晚上或周六", with no
  // part or hour beside it.
  if (isAlternative && before.day && said.day)
    return { day: `${tellWhen(before)}${or}${text.replace(/^or /i, "")}` }
  // An hour already offered isn't added twice: "1pm" after "1" leaves the time as it was.
  if (isAlternative && before.hour && said.hour)
    return before.hour.split(or).map(figureOf).includes(figureOf(said.hour))
      ? before
      : { ...before, hour: before.hour + or + said.hour }
  // "改周五" stays in the week that was said before.
  const day = said.day ? inWeekOfDay(before.day, saidAt, said.day, now) : before.day
  // Of "周三下午或者周四下午" only "周四" is left.
  const isOneOf = said.day && before.day && before.day.length > said.day.length + 1
  // From "周三下午或者周四下午" the choice of "周四" still takes "下午", which sat inside the old day and had no
  // field of its own.
  const [kept] = (isOneOf ? /上午|中午|下午|晚上?|早上/.exec(before.day ?? "") : null) ?? []
  const oldPart = before.part ?? kept
  // "中午之前"
  const isWhole = HOURS_OF.some(([part]) => part.test(said.hour?.replace(/最[早晚]/, "") ?? ""))
  // "10am my time" is 8pm in the same place.
  const [zone = ""] = / time$/i.test(said.hour ?? "")
    ? []
    : (/ (?:\w+ ){1,2}time$/i.exec(before.hour ?? "") ?? [])
  // "by Thursday night" leaves no "noon".
  if (/(?:morning|noon|evening|night)$/i.test(said.day ?? "")) return { day }
  // A new hour brings its own part or has the old one fitted to it: "八点" after "下午三点" becomes
  // "晚上八点".
  if (said.hour)
    return {
      day,
      part: said.part ?? (isWhole ? undefined : partFor(said.hour, oldPart)),
      hour: said.hour + zone,
    }
  // No "下午" is left of "跨年夜".
  // "改后天早上" leaves "早上七点" its hour.
  if (isSamePart(said.part, oldPart)) return { day, part: said.part, hour: before.hour }
  // A part of another kind drops the old hour: "晚上" after "下午三点" leaves no "三点".
  if (said.part || (/夜$/.test(day ?? "") && !/晚|夜/.test(oldPart ?? "夜"))) return { day, part: said.part }
  // Here just the day was new, so "周五" after "周四下午三点" gives "周五下午三点".
  return { day, part: oldPart, hour: before.hour }
}

/**
 * The short form joins first characters: "今天", "晚上" and "七点" give "今晚七点". A day that ends in a
 * digit gets blanks, or "7/8" and "3点" would run together as "7/83点".
 */
export const tellWhen = ({ day = "", part = "", hour = "", isShort }: When): string =>
  isShort
    ? day.charAt(0) + part.charAt(0) + hour
    : /[a-z]/i.test(day + part + hour) || /\d$/.test(day)
      ? [day, part, hour].filter(Boolean).join(" ")
      : day + part + hour
