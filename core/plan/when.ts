import { inWeekOf } from "../sentences/times"
import type { AnyWord } from "../sentences/wordKinds"
import { is } from "../sentences/wordKinds"

/** When two are to meet, each part as it was said: so that "周五" leaves "三点". */
export type When = { day?: string; part?: string; hour?: string }

const FIGURES = ["零", "一", "二", "三", "四", "五", "六", "七", "八", "九", "十", "十一", "十二"]
const numberOf = (figure: string): number => {
  const said = figure.replace("两", "二")
  return FIGURES.includes(said) ? FIGURES.indexOf(said) : Number(said)
}

/** The hours, from 1 to 12, that go with a part of the day. */
const HOURS_OF: [part: RegExp, from: number, to: number][] = [
  [/早|晨|上午|朝|morning/, 5, 11],
  [/中午|午间|正午|noon$/, 11, 13],
  [/下午|午后|afternoon/, 1, 6],
  [/晚|夜|evening|night/, 5, 12],
]
const A_PART = /^[早晚]$/

const isDay = (word: AnyWord) => is(word, "day", "englishDay", "date", "feast")
const isPart = (word: AnyWord) => is(word, "part", "evening") || A_PART.test(word.plain)
const isHour = (word: AnyWord) => is(word, "clock", "hour", "span")
const isSilent = (word: AnyWord) =>
  is(word, "mark", "space", "light", "particle", "captain", "saying", "beijingTime") ||
  /^(的|那天|当天|开始|集合|sharp|same time|也|都|有空|抽空)$/.test(word.plain)

/** "晚一个小时", "提前半小时", "往后推一天", "half an hour earlier" */
const MOVED =
  /(?:晚|推|早|提前|往[前后]|再|延后|挪|\b(?:later|earlier|an?|one|two|half)\b)[^，,。]*?(?:小时|钟头|天|分钟|刻钟|\b(?:hour|day|minutes?))/i
const WEEKDAYS = "一二三四五六日"

function movedBy(text: string): { days: number; minutes: number } | undefined {
  if (!MOVED.test(text) || /点|\d:\d/.test(text)) return undefined
  const sign = /提前|往前|早|earlier|sooner|before/i.test(text) ? -1 : 1
  const [figure = "一"] = /[一二两三四五六]|\d+|two/.exec(text.replace(/一下/, "")) ?? []
  const count = /two/i.test(figure) ? 2 : numberOf(figure)
  if (/天|day/i.test(text)) return { days: sign * count, minutes: 0 }
  if (/分钟|minute/i.test(text)) {
    const [, minutes = "30"] = /(\d+|[二三四五]?十五?)/.exec(text) ?? []
    const spelt = 10 * (numberOf(minutes.split("十")[0] ?? "") || 1) + (minutes.endsWith("五") ? 5 : 0)
    return { days: 0, minutes: sign * (Number(minutes) || spelt) }
  }
  if (/刻钟/.test(text)) return { days: 0, minutes: sign * 15 * count }
  const half = /半|half/i.test(text) ? 30 : 0
  const isHalfAlone = /半个?(小时|钟头)|half an hour/i.test(text) && !/[一二两三]个半/.test(text)
  return { days: 0, minutes: sign * (isHalfAlone ? half : 60 * count + half) }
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
  const after = (before + minutes + 24 * 60) % (24 * 60)
  const [whole, rest] = [Math.floor(after / 60), after % 60]
  if (suffix || colon || /^\d+$/.test(hour))
    return `${whole}${rest || colon ? `:${String(rest).padStart(2, "0")}` : ""}${suffix && ` ${suffix}`}`
  const inWords = /\d/.test(figure) ? String(whole) : (FIGURES[whole === 2 ? -1 : whole] ?? "两")
  return `${inWords}点${rest === 30 ? "半" : rest ? `${rest}分` : ""}`
}

const ENGLISH_DAYS = ["monday", "tuesday", "wednesday", "thursday", "friday", "saturday", "sunday"]

function dayMoved(day: string, days: number): string | undefined {
  const near = ["今天", "明天", "后天", "大后天"]
  const at = near.indexOf(day)
  if (at >= 0) return near[at + days]
  const place = WEEKDAYS.indexOf(day.slice(-1).replace("天", "日"))
  if (/周|星期|礼拜/.test(day) && place >= 0) {
    const week = Math.floor((place + days) / 7)
    const weekday = WEEKDAYS.charAt((place + days + 7) % 7)
    return `${week > 0 ? "下" : ""}${day.slice(0, -1)}${weekday}`
  }
  const english = ENGLISH_DAYS.findIndex(
    (one) => day.length > 2 && one.startsWith(day.toLowerCase().slice(0, 3)),
  )
  const moved = ENGLISH_DAYS[(english + days + 7) % 7]
  return english < 0 || !moved ? undefined : moved.charAt(0).toUpperCase() + moved.slice(1)
}

const textOf = (words: readonly AnyWord[]) =>
  words
    .map(({ text }) => text)
    .join("")
    .replace(/^[\s，,、。]+|[\s，,、。]+$/g, "")

/** A day with its part in one word: "今晚" is "今天" and "晚上". */
function apart(day: string): When {
  const [, which, part] = /^([今明])([早晚])$/.exec(day) ?? []
  if (which) return { day: `${which}天`, part: part === "早" ? "早上" : "晚上" }
  return /^tonight$/i.test(day) ? { day: "today", part: "evening" } : { day }
}

/** What one piece of a message says of the time. */
function read(words: readonly AnyWord[]): When {
  const [days, parts, hours] = [words.filter(isDay), words.filter(isPart), words.filter(isHour)]
  const isLoose = words.some((word) => !isDay(word) && !isPart(word) && !isHour(word) && !isSilent(word))
  const whole = textOf(words)
  if (days.length > 1) return { day: whole }
  const [day] = days
  // "晚自习下课以后", "四点以后"
  if (isLoose || hours.length > 1 || parts.length > 1) {
    const begins = day ? words.indexOf(day) + 1 : 0
    const rest = day && begins > 1 ? "" : textOf(words.slice(begins))
    return rest ? { ...(day && apart(day.text)), hour: rest } : { day: whole }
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
  if (said >= from && said <= to) return part
  // "下午六点" may follow "上午".
  return /[a-z]/i.test(part)
    ? undefined
    : said < 6
      ? "下午"
      : said < 11 && !/早|上午|晨/.test(part)
        ? "晚上"
        : undefined
}

/** The time with what one piece of a message says of it. */
export function whenAfter(before: When, words: readonly AnyWord[], isAlternative: boolean, lead = ""): When {
  const text = lead + textOf(words)
  const moved = movedBy(text)
  if (moved) {
    const hour = before.hour && moved.minutes ? hourMoved(before.hour, moved.minutes) : before.hour
    const day = before.day && moved.days ? dayMoved(before.day, moved.days) : before.day
    return { day: day ?? text, part: hour ? partFor(hour, before.part) : before.part, hour }
  }
  const said = read(words)
  if (isAlternative && before.day && said.day) return { day: `${tellWhen(before)}或${text}` }
  // "改周五" stays in the week that was said before.
  const day = said.day ? inWeekOf(before.day, said.day) : before.day
  // Of "周三下午或者周四下午" only "周四" is left.
  const isOneOf = said.day && before.day && before.day.length > said.day.length + 1
  const [kept] = (isOneOf ? /上午|中午|下午|晚上?|早上/.exec(before.day ?? "") : null) ?? []
  const oldPart = before.part ?? kept
  if (said.hour) return { day, part: said.part ?? partFor(said.hour, oldPart), hour: said.hour }
  // No "下午" is left of "跨年夜".
  if (said.part || (/夜$/.test(day ?? "") && !/晚|夜/.test(oldPart ?? "夜"))) return { day, part: said.part }
  return { day, part: oldPart, hour: before.hour }
}

export const tellWhen = ({ day = "", part = "", hour = "" }: When): string =>
  /[a-z]/i.test(day + part + hour) ? [day, part, hour].filter(Boolean).join(" ") : day + part + hour
