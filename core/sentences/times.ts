import { clockOf, slashedDayOf, WEEKDAY_ZH } from "../localTime"
import {
  DAY_MS,
  isAbroad,
  shanghaiCalendar,
  shanghaiClockOf,
  shanghaiDate,
  shanghaiDayNumber,
} from "../shanghaiTime"
import { cut } from "./cut"
import { translated } from "./english"
import type { Person } from "./names"
import { type AnyKind, type AnyWord, is, isDoing, isTime } from "./wordKinds"

/** Whole days since 1 January 1970; it steps at the device's midnight, by which a member means "明天". */
function ownDayNumber(time: number): number {
  const date = new Date(time)
  return Date.UTC(date.getFullYear(), date.getMonth(), date.getDate()) / DAY_MS
}

const OWN_CLOCK = { dayOf: ownDayNumber, hourOf: (time: number) => new Date(time).getHours() }
const BEIJINGS_CLOCK = { dayOf: shanghaiDayNumber, hourOf: (time: number) => shanghaiCalendar(time).hour }

const ENGLISH: Record<string, string> = {
  ...{ mon: "周一", tue: "周二", wed: "周三", thu: "周四", fri: "周五", sat: "周六", sun: "周日" },
  ...{ tod: "今天", ton: "今晚", tom: "明天", tmr: "明天" },
}
const inChinese = ({ kind, plain }: AnyWord): string => {
  if (kind !== "englishDay") return plain
  const [, next, day = ""] = /^(next )?(?:this )?(.*)$/.exec(plain) ?? []
  const said = /^week/.test(day) ? (day === "weekend" ? "周末" : "这周") : (ENGLISH[day.slice(0, 3)] ?? day)
  return next ? `下${said.replace("这", "")}` : said
}

const A_PAIR = /[一二三四五六][二三四五六日天]$/
/** "下周", "周末" and "周二三" are more than a day. */
const isLong = (words: string) => /[周期拜末]$/.test(words) || A_PAIR.test(words)

/** The day, as the clocks above count, that such words mean on `today`; of a week or weekend, the last. */
function dayMeant(words: string, today: number): number {
  const daysAhead = "今明后大".indexOf(words.charAt(0))
  if (daysAhead >= 0) return today + daysAhead
  const place = "一二三四五六".indexOf(words.slice(-1))
  // Day 0 was a Thursday.
  const inThisWeek = today - ((today + 3) % 7) + (place < 0 ? 6 : place)
  if (/^[这本]/.test(words)) return inThisWeek
  const weeksAhead = words.lastIndexOf("下") + 1
  return inThisWeek + 7 * (weeksAhead || Number(inThisWeek < today))
}

/** "周四" of "下周" is "下周四", and "Thursday" of "next week" "next Thursday", where it doesn't name a week of its own. */
function inWeekOf(week: string | undefined, day: string): string {
  const [ahead] = /^(再?下+(?=个?[周星礼])|next )/i.exec(week ?? "") ?? []
  return ahead && !isLong(day) && /^([周星礼]|(mon|tue|wed|thu|fri|sat|sun))/i.test(day) ? ahead + day : day
}

/** "下周约周屿…" and "下周组个局…", but not "下周我要出差，约周屿…". */
const ASKS_FOR_WEEK =
  /(下+个?(?:周|星期|礼拜))(?:我们?|咱们?|想要?|要|能不能|可以|帮我?|一起|[,，\s])*(?:约(?!了)|叫|请(?!假)|喊|邀|组|凑|攒|拼|来[一个场局桌])|\b(next week),? (?:please |can you |could you |let's |i'd like to )*(?:invite|ask|meet|get)\b/i

/** The week for which a message asks, where it is said before anything else. */
export const weekAskedFor = (text: string): string | undefined => {
  const [, inChinese, inEnglish] = ASKS_FOR_WEEK.exec(text) ?? []
  return inChinese ?? inEnglish
}

const A_DAY =
  "(?:再?下+|[这本])?个?(?:周|星期|礼拜)[一二三四五六日天末]?|[今明]天|大?后天|(?:\\d{1,2}月)?\\d{1,2}[号日]"
const IS_THERE = "(?:在|落地|抵达|[到来去回飞](?![不过]|下*周))"
const STAYS = new RegExp(
  `((?:${A_DAY})(?:[到至](?:下+)?周?[一二三四五六日天](?!点))?)(?:[早中晚]上|[上中下]午|我们?|人|都|也|会|要|就|正好|刚好|应该|可能|\\s)*${IS_THERE}`,
)

/** "I'm in Beijing from Monday to Thursday next week" */
const STAYS_NEXT_WEEK =
  /\b(?:i['’]?m|i am|i['’]ll be|i (?:land|arrive|get)|flying|visiting|coming|back) (?:back )?(?:in|to|into|at|there|from)\b[^.!?]*?\b(next week)\b/i

/** "下周二到周四" of "下周二到周四人在北京" and "下周三" of "下周三到北京出差，晚上…": what is said next happens then. */
export const stayIn = (text: string): string | undefined =>
  (STAYS.exec(text) ?? STAYS_NEXT_WEEK.exec(text))?.[1]

/** The words with their first day in a week that was said apart from it. */
export function inWeekAskedFor<W extends AnyWord>(words: readonly W[], week: string | undefined): W[] {
  const first = words.findIndex(isDay)
  return words.map((word, at) =>
    at === first ? { ...word, text: inWeekOf(week, word.text), plain: inWeekOf(week, word.plain) } : word,
  )
}

/** Of "下周三下午喝咖啡" it tells when they are to meet, and of "下周三的面试" and "下周期末考试" something else. */
function isForMeeting(words: readonly AnyWord[], at: number): boolean {
  const next = words
    .slice(at + 1)
    .find((word) => !isTime(word) && word.kind !== "space" && !/^(我们?|人|都)$/.test(word.plain))
  const isThere = /^(落地|抵达)/.test(next?.plain ?? "")
  return !next || isThere || isDoing(next) || is(next, "mark", "light", "with", "until", "link")
}

const A_WEEK = /^(再?下+个?(周|星期|礼拜)|next week)$/

/** "下周喝咖啡，周四下午" asks for "下周四下午". */
function withWeekJoined<W extends AnyWord>(words: readonly W[]): readonly W[] {
  const at = words.findIndex((word) => isDay(word) && A_WEEK.test(word.plain))
  const week = words[at]
  if (!week || !isForMeeting(words, at)) return words
  const day = words[at - 2]
  // "Wednesday next week"
  if (day?.kind === "englishDay" && is(words[at - 1], "space") && /^\w+day$/.test(day.plain))
    return [...words.slice(0, at - 2), ...inWeekAskedFor([day], week.plain), ...words.slice(at + 1)]
  const rest = words.slice(at + 1)
  const joined = inWeekAskedFor(rest, week.plain)
  return joined.some((word, place) => word.text !== rest[place]?.text)
    ? [...words.slice(0, at), ...joined]
    : words
}

const calendarOf = (dayNumber: number) => shanghaiCalendar(dayNumber * DAY_MS)

/** "1月6日"; of a week or weekend "1月4日至10日". */
function datesOf(words: string, today: number): string {
  const last = dayMeant(words, today)
  const { month, day } = calendarOf(last)
  const date = `${month}月${day}日`
  if (!isLong(words)) return date
  const first = calendarOf(last - (/[周期拜]$/.test(words) ? 6 : 1))
  return `${first.month}月${first.day}日至${first.month === month ? `${day}日` : date}`
}

const isDay = (word?: AnyWord) => word?.kind === "day" || word?.kind === "englishDay"

/** "20号" and "the 8th", which lack their month. */
const A_DAY_ALONE = /^(the )?[^\s月/.]+$/

/** The words with the dates that they mean on `today`: whoever reads "明天" days later would take it for another day. */
function withDates<W extends AnyWord>(words: readonly W[], today: number): W[] {
  let weeksAhead = ""
  let monthTold = 0
  let isKept = false
  const isMark = (word?: AnyWord) => word?.kind === "mark" || word?.kind === "space"
  return words.map((word, at) => {
    const day = is(word, "date") && A_DAY_ALONE.test(word.plain) ? dayOfDate(word.plain, today) : undefined
    if (day !== undefined) {
      const { month } = calendarOf(day)
      const isTold = month === monthTold
      monthTold = month
      if (!isTold)
        return {
          ...word,
          text: /^the/.test(word.plain)
            ? `${word.text}（${datesOf("今天", day)}）`
            : `${month}月${word.text}`,
        }
    }
    // "下周三下午，周四也行" names two days of one week.
    if (word.kind === "mark" && (isKept ? /[。.;；]/ : /[,，。.;；]/).test(word.text)) weeksAhead = ""
    if (!isDay(word)) return word
    const said = inChinese(word)
    const joined = /^[周星礼]/.test(said) && !isLong(said) ? weeksAhead + said : said
    weeksAhead = /^下*/.exec(joined)?.[0] ?? ""
    isKept = isForMeeting(words, at)
    const before = words[at - 1]
    /** "Wednesday, January 6" */
    const beside = (step: 1 | -1) => {
      let place = at + step
      while (isMark(words[place]) && Math.abs(place - at) < 3) place += step
      return words[place]
    }
    const isDated = is(beside(-1), "date") || is(beside(1), "date")
    if (isDated || /^[上每几两]/.test(before?.plain.slice(-1) ?? "") || before?.plain === "每") return word
    // "约个周末下午"
    return { ...word, text: `${word.text.replace(/^个/, "")}（${datesOf(joined, today)}）` }
  })
}

const FIGURES = ["零", "一", "二", "三", "四", "五", "六", "七", "八", "九", "十"]
const ENGLISH_FIGURES = ["an", "one", "two", "three"]

/** "21", "二十一", "两", "two" */
export function numberOf(said: string): number {
  if (/^\d+$/.test(said)) return Number(said)
  if (/[a-z]/i.test(said)) return Math.max(1, ENGLISH_FIGURES.indexOf(said.toLowerCase()))
  const figures = said.replace("两", "二")
  const [tens = "", ones = ""] = figures.includes("十") ? figures.split("十") : ["零", figures]
  return 10 * (tens ? FIGURES.indexOf(tens) : 1) + (ones ? FIGURES.indexOf(ones) : 0)
}

/** The hours that a part of the day can mean. */
const SPANS: Array<[part: RegExp, from: number, to: number]> = [
  [/早|上午|晨|am|morning/, 5, 11],
  [/中午|午间|noon/, 11, 13],
  [/下午|午后|pm|afternoon/, 12, 23],
  [/晚|夜|evening|night/, 17, 23],
]

/** The part of the day that a meal tells: "六点半吃早饭" is no evening. */
const PARTS_BY_MEAL: Array<[meal: RegExp, part: string]> = [
  [/^早[饭餐茶]|breakfast/, "清晨"],
  [/^[中午][饭餐]|lunch|brunch/, "中午"],
  [/^晚[饭餐]|dinner/, "晚上"],
]

/** The latest hour that such a time can mean: of "8点" that is the evening's. */
function latestHour(time: string, clock: string): number {
  const [part] = SPANS.find(([one]) => one.test(time)) ?? []
  const [isMorning, isNoon, isAfternoon] = [
    part === SPANS[0]?.[0],
    part === SPANS[1]?.[0],
    part === SPANS[2]?.[0],
  ]
  const [figure] = /^[\d一二三四五六七八九十两]+/.exec(clock) ?? []
  if (!figure && /清晨|凌晨|大早/.test(time)) return 9
  if (!figure) return isMorning ? 11 : isNoon ? 13 : isAfternoon ? 17 : 21
  const hour = numberOf(figure)
  return isMorning || hour >= (isNoon ? 10 : 12) ? hour : hour + 12
}

/** The minute on the device's clock that a time can only mean; undefined for "8点", which may be the evening's. */
function minuteMeant(time: string, clock: string, day: number): Date | undefined {
  const [, figure = "", minutes = 0, half] =
    /^([\d一二三四五六七八九十两]+)(?:[:：](\d\d)|点(半)?[整钟]?)?\s*(?:[ap]m)?$/.exec(clock) ?? []
  const said = numberOf(figure)
  const span = SPANS.find(([part]) => part.test(time))
  const [, from, to] = span ?? ["", 13, 23]
  const hour = [said, span ? said + 12 : said].find((one) => one >= from && one <= to)
  if (said < 1 || hour === undefined) return undefined
  return new Date(1970, 0, 1 + day, hour, half ? 30 : Number(minutes))
}

const HALF_A_YEAR = 183
const MONTHS = ["jan", "feb", "mar", "apr", "may", "jun", "jul", "aug", "sep", "oct", "nov", "dec"]

/** The next day with such a date; undefined for "2月30日", and for one that has just passed. */
function dayOfDate(date: string, today: number): number | undefined {
  const inEnglish = MONTHS.findIndex((name) => date.includes(name))
  const figures =
    date
      .replace(/^20\d\d年/, "")
      .replace("元月", "1月")
      .match(/\d+|[一二三四五六七八九十]+/g) ?? []
  const [day, month = inEnglish < 0 ? undefined : inEnglish + 1] = figures.map(numberOf).reverse()
  return Array.from({ length: HALF_A_YEAR }, (_, ahead) => today + ahead).find((one) => {
    const calendar = calendarOf(one)
    return calendar.day === day && (month === undefined || calendar.month === month)
  })
}

/** The feasts that are the same day each year. Others only the member knows. */
const DATES_OF_FEASTS = new Map([
  ["元旦", "1月1日"],
  ["元旦节", "1月1日"],
  ["跨年夜", "12月31日夜"],
  ["跨年", "12月31日夜"],
  ["new year's eve", "12月31日夜"],
  ["new years eve", "12月31日夜"],
  ["new year's day", "1月1日"],
  ["new years day", "1月1日"],
])

/** With "元旦" as a date, where it tells a day: "元旦晚会", "一起跨年" and "New Year's Eve concert" don't. */
function withFeastsDated<W extends AnyWord>(words: readonly W[], today: number): W[] {
  const isDate = (word?: AnyWord) => word?.kind === "date"
  return words.map((word, at) => {
    const date = word.kind === "feast" ? DATES_OF_FEASTS.get(word.plain) : undefined
    const next = words.slice(at + 1).find(({ kind }) => kind !== "space")
    const follows = next?.plain ?? ""
    const isItsDay =
      is(next, "part", "clock", "hour") ||
      /^[那当]天$/.test(follows) ||
      (word.plain !== "跨年" && !/^(过|[a-z]{3})/.test(follows) && isForMeeting(words, at))
    const day = date && isItsDay ? dayOfDate(date, today) : undefined
    if (!date || day === undefined) return word
    const isTold = [words[at - 1], words[at + 1], words[at + 2]].some(isDate)
    const text = isTold ? word.text : `${word.text}（${date.replace("夜", "")}）`
    return { ...word, kind: "date" as const, text, plain: date }
  })
}

/** What Beijing's clock shows at that time, where it differs: "（北京时间 12/30 07:00）". */
function besideOf(time: Date): string {
  const clock = shanghaiClockOf(time)
  return clock === clockOf(time) ? "" : `（北京时间 ${slashedDayOf(shanghaiDate(time))} ${clock}）`
}

export type ToldWords<W> = {
  /** With dates, and what a reader in Beijing needs beside a time that goes by another clock. */
  words: W[]
  hasTime: boolean
  /** It is one time, ahead, and can mean no other, also in Beijing. */
  isSure: boolean
  /** The time alone, where it is one with a day, and the minute on the device's clock, where it can mean no other. */
  one?: { text: string; day: number; minute?: Date }
  /** The day that was named, as `isOver` compares it. */
  isOver: (now: number) => boolean
}

const JOINS: readonly AnyKind[] = ["until", "space", "with"]

/** Where the first time to meet begins and ends. "上周五" is over, and "下周的路演" is what they would talk about. */
export function findTime(words: readonly AnyWord[]): [from: number, to: number] | undefined {
  for (let from = 0; from < words.length; from++) {
    if (!isTime(words[from])) continue
    let to = from
    for (let here = from + 1; here < words.length; here++) {
      const word = words[here]
      if (isTime(word)) to = here
      else if (!word || !(JOINS.includes(word.kind) || /^[-–—~～（）(),]$|^的$|^at$/.test(word.plain))) break
    }
    const isTopic =
      words[to + 1]?.plain === "的" && !/^(饭|.?[饭餐酒]|咖啡|时间)/.test(words[to + 2]?.plain ?? "")
    if (!isTopic && !/上$/.test(words[from - 1]?.plain ?? "")) return [from, to]
    from = to
  }
  return undefined
}

/** What a member said at `saidAt`, as somebody else reads it elsewhere and later. */
export function tellTimes<W extends AnyWord>(
  said: readonly W[],
  saidAt: number,
  isAlone = true,
): ToldWords<W> {
  const isBeijings = said.some(({ kind }) => kind === "beijingTime")
  const { dayOf, hourOf } = isBeijings ? BEIJINGS_CLOCK : OWN_CLOCK
  const today = dayOf(saidAt)
  const own = withFeastsDated(withWeekJoined(said.filter(({ kind }) => kind !== "beijingTime")), today)
  const dated = withDates(own, today)
  const place = findTime(own)
  if (!place) return { words: dated, hasTime: false, isSure: true, isOver: () => false }

  const [from, to] = place
  const time = own.slice(from, to + 1)
  const timeAlone = time.map(({ plain }) => plain).join("")
  const [, mealPart = ""] = PARTS_BY_MEAL.find(([meal]) => own.some(({ plain }) => meal.test(plain))) ?? []
  const meantText = SPANS.some(([part]) => part.test(timeAlone)) ? timeAlone : timeAlone + mealPart
  const ofKind = (...kinds: AnyKind[]) => time.filter(({ kind }) => kinds.includes(kind))
  const [days, dates, clocks] = [ofKind("day", "englishDay"), ofKind("date"), ofKind("clock", "hour")]
  const datesNamed = dates.map((date) => dayOfDate(date.plain, today))
  // "周六（1月9日）" is one day, also a week before.
  const daysNamed = days
    .map((day) => dayMeant(inChinese(day), today))
    .filter((day) => !datesNamed.some((date) => date !== undefined && (date - day) % 7 === 0))
  const named = new Set([...daysNamed, ...datesNamed])
  const isOne =
    named.size <= 1 &&
    clocks.length <= 1 &&
    ofKind("part").length <= 1 &&
    ofKind("feast", "loose", "span", "until").length === 0 &&
    ofKind("mark").every(({ plain }) => /^[()（）,，]+$/.test(plain))
  const [day, date, clock] = [days[0], dates[0], clocks[0]]
  const dayWords = day ? inChinese(day) : ""
  const dayNamed = date ? dayOfDate(date.plain, today) : day ? dayMeant(dayWords, today) : undefined
  const hasDay = own.some((word) => isDay(word) || word.kind === "date" || word.kind === "feast")
  const isNextTime = isOne && !hasDay && isAlone
  const latest = latestHour(meantText, clock?.plain ?? "")
  const isTooLate = hourOf(saidAt) >= latest
  const nextTime = isTooLate ? today + 1 : today
  const meant = isOne ? (isNextTime ? nextTime : dayNamed) : undefined
  const isElsewhere = isAbroad(saidAt)
  const isLoose = /^[周星礼]/.test(dayWords) || isLong(dayWords)
  const isOpen = isLoose && dayMeant(dayWords, today + 1) !== meant
  const minute =
    meant !== undefined && !isLong(dayWords) ? minuteMeant(meantText, clock?.plain ?? "", meant) : undefined
  const isOver = (now: number) => {
    if (meant === undefined) return false
    // "今晚十一点半", said at 23:10
    if (minute && !isBeijings) return minute.getTime() <= now
    return meant < dayOf(now) || (meant === dayOf(now) && hourOf(now) >= latest)
  }
  const hasClock = !(isLong(dayWords) && !clock) && ofKind("feast").length < time.length
  const ownClock = minute ? besideOf(minute) : "（我这边的时间）"
  const beside = isBeijings ? "（北京时间）" : isElsewhere && hasClock ? ownClock : ""
  const nextDay = isTooLate ? "明天" : "今天"
  const words = dated.map((word, at) => {
    const before = at === from && isNextTime ? `${nextDay}（${datesOf(nextDay, today)}）` : ""
    const after = at === to ? beside : ""
    return before || after ? { ...word, text: before + word.text + after } : word
  })
  const isSure =
    isOne &&
    said.filter((word) => isDay(word) || word.kind === "date").length <= 1 &&
    dayNamed !== undefined &&
    !isOpen &&
    !isElsewhere &&
    !isBeijings &&
    !isOver(saidAt) &&
    ofKind("evening", "mark").length === 0 &&
    !A_PAIR.test(dayWords) &&
    !/[a-z]/.test(date?.plain ?? "") &&
    said.every(({ kind }) => kind !== "feast")
  const text = words.slice(from, to + 1).map((word) => word.text)
  const one = meant !== undefined ? { text: text.join("").trim(), day: meant, minute } : undefined
  return { words, hasTime: true, isSure, one, isOver }
}

/** When a text of `saidAt` asks to meet: "1/2 周六 19:00", or "周六（1月2日）晚上" where no hour is said. */
export function timeNamedIn<P extends Person>(
  text: string,
  members: readonly P[],
  saidAt: number,
  now = saidAt,
): string | undefined {
  const { one, isOver } = tellTimes(cut(text, members), saidAt)
  // "下周" and "周末" are no time for a table.
  if (!one || one.text.includes("至") || isOver(now) || isAbroad(now)) return undefined
  const { minute } = one
  return minute
    ? `${slashedDayOf(minute)} ${WEEKDAY_ZH[minute.getDay()]} ${clockOf(minute)}`
    : /[a-z]/i.test(one.text)
      ? translated(one.text)
      : one.text
}

/** "周六（1月2日）", "Saturday, Jan 2": that day in words that mean it whenever they are read. */
function dated(day: number, isInEnglish: boolean): string {
  const date = new Date(day * DAY_MS)
  if (!isInEnglish) return `${WEEKDAY_ZH[date.getUTCDay()]}（${datesOf("今天", day)}）`
  return date.toLocaleDateString("en-US", {
    weekday: "long",
    month: "short",
    day: "numeric",
    timeZone: "UTC",
  })
}

/** A day that was said at `saidAt`, so many days later; undefined where it isn't one day. */
export function dayMoved(said: string, saidAt: number, days: number): string | undefined {
  const { one } = tellTimes(cut(said, []), saidAt)
  return one && !one.text.includes("至") ? dated(one.day + days, /[a-z]/i.test(said)) : undefined
}

const weekOf = (day: number) => Math.floor((day + 3) / 7)

/**
 * "周五", said at `now` of a meeting on "下周三" or "1月6日", is the Friday of that week, but of one on "周一" the next to come;
 * "下周" of one on "周五" is the Friday of the next.
 */
export function inWeekOfDay(agreed = "", saidAt: number, day: string, now: number): string {
  const { one } = tellTimes(cut(agreed, []), saidAt)
  if (!one || one.text.includes("至")) return inWeekOf(agreed, day)
  const today = ownDayNumber(now)
  const [, week] = /^(这|本|再?下+|next )个?(?:周|星期|礼拜|week)$/i.exec(day) ?? []
  if (week) {
    const sameDay = week + (/^周.|^\w+/.exec(dated(one.day, week === "next "))?.[0] ?? "")
    return /^n/i.test(week) || dayMeant(sameDay, today) >= today ? sameDay : day
  }
  const isEnglish = /^[a-z]/i.test(day)
  const weekday = isEnglish ? (ENGLISH[day.slice(0, 3).toLowerCase()] ?? "") : day
  if (!/^[周星礼]/.test(weekday) || isLong(weekday)) return day
  const weeksAhead = weekOf(one.day) - weekOf(today)
  const coming = dayMeant(weekday, today)
  // On a Wednesday nobody calls that day "Wednesday" to move a meeting of another one.
  if (coming === today && one.day > today) return isEnglish ? `next ${day}` : `下${day}`
  // "改到周日", of Monday 4 January, is the day before.
  const nearness = /下|next/i.test(agreed) ? 0 : /\d/.test(agreed) ? 4 : 7
  if (weekOf(one.day) <= weekOf(coming) || one.day - coming < nearness) return day
  if (weeksAhead === 1) return isEnglish ? `next ${day}` : `下${day}`
  return dated(dayMeant(`这${weekday}`, today) + 7 * weeksAhead, isEnglish)
}

const TIME_SLOTS = {
  mondayToThursday: ["这周五下午或下周二晚", "this Friday afternoon or next Tuesday evening"],
  fridayToSunday: ["周二晚或周四下午", "Tuesday evening or Thursday afternoon"],
} as const

/** Two times to meet that lie ahead, with their dates. */
export function offeredTimes(now: number, isInEnglish = false): string {
  const { weekday } = shanghaiCalendar(now)
  const times = weekday >= 1 && weekday <= 4 ? TIME_SLOTS.mondayToThursday : TIME_SLOTS.fridayToSunday
  const words = withDates(cut(times[isInEnglish ? 1 : 0], []), shanghaiDayNumber(now))
  const told = words.map(({ text }) => text).join("")
  if (!isAbroad(now)) return told
  return isInEnglish ? `${told}（北京时间）` : `北京时间${told}`
}
