import { DAY_MS, isAbroad, shanghaiCalendar } from "@/core/shanghaiTime"
import { withBeijingTime } from "@/ui/withBeijingTime"
import {
  DAY_WORDS,
  dayMeant,
  isSoonMisread,
  MORE_THAN_A_DAY,
  ownDayNumber,
  withDates,
} from "../kit/meetingTimes"

const NUMBER = "[\\d一二三四五六七八九十两]{1,3}"
const DATES = `${NUMBER}月${NUMBER}[日号]?|${NUMBER}[日号]|\\d\\d?[./]\\d\\d?`
const PARTS_OF_DAY = "早上|上午|中午|下午(?!茶)|傍晚|晚上|下[班课]后?|课后"
const CLOCKS = `\\d\\d?(?:[:：]\\d\\d)?\\s*[ap]m|\\d\\d?[:：]\\d\\d|${NUMBER}点(?:[半整钟]|[一三]刻|${NUMBER}分?)?`

/** The words of which a time is made. */
export const TIMES = [DAY_WORDS, DATES, PARTS_OF_DAY, CLOCKS].join("|")

const ONE_TIME = new RegExp(`^(?:(${DAY_WORDS})|(${DATES}))?\\s*(?:${PARTS_OF_DAY})?\\s*(${CLOCKS})?$`, "i")

const ENGLISH_DAYS = "today|tomorrow|tonight|(?:mon|tues|wednes|thurs|fri|satur|sun)day|week(?:end)?"
/** What only a draft repeats. */
const LOOSE_TIMES = `晚(?![饭餐])|吃完饭后?|[早午晚]?[饭餐]后|左右|\\d+[-~～到](?=\\d)|这两天|[这下]个?月|(?:(?:this|next) )?(?:${ENGLISH_DAYS})`
const ANY_TIME = `(?:${TIMES}|${LOOSE_TIMES})`
// By itself, "一点" is a little rather than an hour, and "晚" part of a name.
const ALL_TIMES = new RegExp(
  `(?!一点|晚(?![上饭餐]))${ANY_TIME}(?:\\s*(?:[-~～—、到至和或]|或者|还是|at)?\\s*${ANY_TIME})*`,
  "i",
)

const HOURS = ["零", "一", "二", "三", "四", "五", "六", "七", "八", "九", "十", "十一", "十二"]

const hourOf = (figure: string) => Number(figure) || HOURS.indexOf(figure.replace("两", "二"))

/** The latest hour that such a time can mean: of "8点" that is the evening's. */
function latestHour(time: string): number {
  const isMorning = /早|上午|am/i.test(time)
  const isNoon = time.includes("中午")
  const [, figure] = /([\d一二三四五六七八九十两]+)\s*(?:点|[:：]|[ap]m)/i.exec(time) ?? []
  if (!figure) return isMorning ? 11 : isNoon ? 13 : time.includes("下午") ? 17 : 21
  const hour = hourOf(figure)
  return isMorning || hour >= (isNoon ? 10 : 12) ? hour : hour + 12
}

/** The hours that a part of the day can mean. */
const SPANS: Array<[part: RegExp, from: number, to: number]> = [
  [/早|上午|am/i, 5, 11],
  [/中午/, 11, 13],
  [/下午|pm/i, 12, 23],
  [/晚/, 17, 23],
]
const CLOCK = /^([\d一二三四五六七八九十两]+)(?:[:：](\d\d)|点(半)?[整钟]?)?\s*(?:[ap]m)?$/i

/** The minute on the device's clock that a time can only mean; undefined for "8点", which may be the evening's. */
function minuteMeant(time: string, clock: string, day: number): Date | undefined {
  const [, figure = "", minutes = 0, half] = CLOCK.exec(clock) ?? []
  const said = hourOf(figure)
  const span = SPANS.find(([part]) => part.test(time))
  const [, from, to] = span ?? ["", 13, 23]
  const hour = [said, span ? said + 12 : said].find((one) => one >= from && one <= to)
  if (said < 1 || hour === undefined) return undefined
  return new Date(1970, 0, 1 + day, hour, half ? 30 : Number(minutes))
}

const HALF_A_YEAR = 183

/** The next day with such a date; undefined for "2月30日", and for one that has just passed. */
function dayOfDate(date: string, today: number): number | undefined {
  const [day, month] = (date.match(/\d+/g) ?? []).map(Number).reverse()
  return Array.from({ length: HALF_A_YEAR }, (_, ahead) => today + ahead).find((one) => {
    const calendar = shanghaiCalendar(one * DAY_MS)
    return calendar.day === day && (month === undefined || calendar.month === month)
  })
}

type NamedTime = {
  /** As the member wrote it. */
  said: string
  /** As an invitation says it. */
  words: string
  /** What a reader in Beijing needs behind the words, where the member's own clock shows another hour. */
  beside: string
  /** After that day it is over; undefined where only the words tell. */
  day?: number
  /** It is one time, and can mean no other, also in Beijing. */
  isSure: boolean
}

/** The time that a member asked for at `saidAt`, unless it was over by then. */
export function namedTime(request: string, saidAt: number): NamedTime | undefined {
  const said = ALL_TIMES.exec(request)?.[0]
  if (!said) return undefined
  const today = ownDayNumber(saidAt)
  const [isOne, dayWords = "", date, clock = ""] = ONE_TIME.exec(said) ?? []
  const words = withDates(said, saidAt)
  const day = date ? dayOfDate(date, today) : dayWords ? dayMeant(dayWords, today) : today
  const minute =
    day === undefined || MORE_THAN_A_DAY.test(dayWords) ? undefined : minuteMeant(said, clock, day)
  const isElsewhere = isAbroad(saidAt)
  const beside = isElsewhere ? `（${minute ? withBeijingTime("", minute, "zh") : "我这边的时间"}）` : ""
  if (isOne === undefined || day === undefined) return { said, words, beside, isSure: false }

  if (day < today || (day === today && new Date(saidAt).getHours() >= latestHour(said))) return undefined
  if (date) return { said, words, beside, day, isSure: !isElsewhere }
  if (!dayWords) return { said, words: withDates(`今天${said}`, saidAt), beside, day, isSure: false }
  // On a Friday, "周五" may be the next one.
  const isOpen = day === today && /^[周星礼]/.test(dayWords)
  const isClear = !isOpen && (words !== said || !isSoonMisread(dayWords, today))
  return { said, words, beside, day, isSure: isClear && !isElsewhere }
}
