import { DAY_MS, shanghaiCalendar, shanghaiDayNumber } from "@/core/shanghaiTime"
import { DAY_WORDS, dayMeant, isSoonMisread, withDates } from "../kit/meetingTimes"

const NUMBER = "[\\d一二三四五六七八九十两]{1,3}"
const DATES = `${NUMBER}月${NUMBER}[日号]?|${NUMBER}[日号]|\\d\\d?[./]\\d\\d?`
const PARTS_OF_DAY = "早上|上午|中午|下午(?!茶)|傍晚|晚上|下[班课]后?|课后"
const CLOCKS = `\\d\\d?(?:[:：]\\d\\d)?\\s*[ap]m|\\d\\d?[:：]\\d\\d|${NUMBER}点(?:[半整钟]|[一三]刻|${NUMBER}分?)?`

/** The words of which a time is made. */
export const TIMES = [DAY_WORDS, DATES, PARTS_OF_DAY, CLOCKS].join("|")

const ONE_TIME = new RegExp(`^(?:(${DAY_WORDS})|(${DATES}))?\\s*(?:${PARTS_OF_DAY})?\\s*(?:${CLOCKS})?$`, "i")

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

/** The latest hour that such a time can mean: of "8点" that is the evening's. */
function latestHour(time: string): number {
  const isMorning = /早|上午|am/i.test(time)
  const isNoon = time.includes("中午")
  const [, figure] = /([\d一二三四五六七八九十两]+)\s*(?:点|[:：]|[ap]m)/i.exec(time) ?? []
  if (!figure) return isMorning ? 11 : isNoon ? 13 : time.includes("下午") ? 17 : 21
  const hour = Number(figure) || HOURS.indexOf(figure.replace("两", "二"))
  return isMorning || hour >= (isNoon ? 10 : 12) ? hour : hour + 12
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
  /** After that day it is over; undefined where only the words tell. */
  day?: number
  /** It is one time, and can mean no other. */
  isSure: boolean
}

/** The time that a member asked for at `saidAt`, unless it was over by then. */
export function namedTime(request: string, saidAt: number): NamedTime | undefined {
  const said = ALL_TIMES.exec(request)?.[0]
  if (!said) return undefined
  const today = shanghaiDayNumber(saidAt)
  const [isOne, dayWords, date] = ONE_TIME.exec(said) ?? []
  const words = withDates(said, saidAt)
  const day = date ? dayOfDate(date, today) : dayWords ? dayMeant(dayWords, today) : today
  if (isOne === undefined || day === undefined) return { said, words, isSure: false }

  if (day < today || (day === today && shanghaiCalendar(saidAt).hour >= latestHour(said))) return undefined
  if (date) return { said, words, day, isSure: true }
  if (!dayWords) return { said, words: withDates(`今天${said}`, saidAt), day, isSure: false }
  // On a Friday, "周五" may be the next one.
  const isOpen = day === today && /^[周星礼]/.test(dayWords)
  return { said, words, day, isSure: !isOpen && (words !== said || !isSoonMisread(dayWords, today)) }
}
