import { DAY_MS, isAbroad, shanghaiCalendar, shanghaiDayNumber } from "@/core/shanghaiTime"
import { withBeijingTime } from "@/ui/withBeijingTime"
import {
  DATES,
  DAY_WORDS,
  dayMeant,
  MORE_THAN_A_DAY,
  NUMBER,
  ownDayNumber,
  withDates,
} from "../kit/meetingTimes"
import { namesNoDay } from "./plainWords"

const PARTS_OF_DAY = "早上|上午|中午|下午(?!茶)|傍晚|晚上|下[班课]后?|课后"
const CLOCKS = `\\d\\d?(?:[:：]\\d\\d)?\\s*[ap]m|\\d\\d?[:：]\\d\\d|${NUMBER}点(?:[半整钟]|[一三]刻|${NUMBER}分?)?`

const FEASTS = [
  "元旦|跨年|小年|除夕|大?年三十|(?:大年|正月|年)?初[一二三四五六七八九十]|正月十五|元宵|春节|过年",
  "清明|[五十]一(?![\\d点月日号分起块个人位])|劳动节|端午|七夕|中秋|国庆|圣诞|平安夜",
  `[春夏秋冬]天|[夏冬]至|[寒暑]假|放假|开学|(?:${NUMBER}?月|年)[初底]`,
].join("|")
/** Days with a place of their own in the year, and those about them. */
const HOLIDAYS = `(?:[今明]年)?(?:${FEASTS})节?(?:假期|期间)?(?:[当那][天晚]|夜)?(?:[之以]?[前后])?|[年节][前后]`

/** What has no hour that could be another one in Beijing. */
const WITHOUT_CLOCK = new RegExp(`${MORE_THAN_A_DAY.source}|^(?:${HOLIDAYS})$`)

/** The words of which a time is made. */
export const TIMES = [DAY_WORDS, DATES, HOLIDAYS, PARTS_OF_DAY, CLOCKS].join("|")

const ONE_TIME = new RegExp(
  `^(?:(${DAY_WORDS})|(${DATES}))?\\s*(?:${PARTS_OF_DAY}|(晚))?\\s*(${CLOCKS})?$`,
  "i",
)

const ENGLISH_DAYS = "today|tomorrow|tonight|(?:mon|tues|wednes|thurs|fri|satur|sun)day|week(?:end)?"
/** What only a draft repeats. */
const LOOSE_TIMES = `[（(](?:${DATES})[）)]|晚(?![饭餐])|吃完饭后?|[早午晚]?[饭餐]后|左右|\\d+[-~～到](?=\\d)|这两天|[这下]个?月|(?:(?:this|next) )?(?:${ENGLISH_DAYS})`
const ANY_TIME = `(?:${TIMES}|${LOOSE_TIMES})`
// By itself, "一点" is a little rather than an hour, and "晚" part of a name.
const ALL_TIMES = new RegExp(
  `(?![（(]|一点|晚(?![上饭餐]|${CLOCKS}))${ANY_TIME}(?:\\s*(?:[-~～—、到至和或]|或者|还是|at|的(?=${PARTS_OF_DAY}|${CLOCKS}))?\\s*${ANY_TIME})*`,
  "gi",
)

/** "上周五" is over, "三年后" no day, and "下周的路演" what they would talk about; "周五的晚饭" is a time to meet. */
const isForMeeting = ({ 0: said, index, input }: RegExpExecArray): boolean =>
  !/(?:^|[^约])上个?$|[几两\d一二三四五六七八九十]$/.test(input.slice(0, index)) &&
  !/^的(?!.?[饭餐酒]|咖啡|时间|周|星期|礼拜)/.test(input.slice(index + said.length))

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

const BEIJING_TIME = /\s*[（(]?按?(?:北京时间|国内时间|beijing time)[）)]?/gi

const OWN_CLOCK = { dayOf: ownDayNumber, hourOf: (time: number) => new Date(time).getHours() }
const BEIJINGS_CLOCK = { dayOf: shanghaiDayNumber, hourOf: (time: number) => shanghaiCalendar(time).hour }

type NamedTime = {
  /** The request without it. */
  rest: string
  /** The whole request, as somebody reads it elsewhere and later. */
  inRequest: string
  /** As an invitation says it. */
  words: string
  /** What a reader in Beijing needs behind the words, where the clock that they go by isn't plain. */
  beside: string
  isOver: (now: number) => boolean
  /** It is one time, and can mean no other, also in Beijing. */
  isSure: boolean
}

/** The time that a member asked for at `saidAt`, unless it was over by then. */
export function namedTime(request: string, saidAt: number): NamedTime | undefined {
  const text = request.replace(BEIJING_TIME, "")
  const [time, ...others] = [...text.matchAll(ALL_TIMES)].filter(isForMeeting)
  if (!time) return undefined
  const [said] = time
  const before = text.slice(0, time.index)
  const after = text.slice(time.index + said.length)

  const isBeijings = text !== request
  const { dayOf, hourOf } = isBeijings ? BEIJINGS_CLOCK : OWN_CLOCK
  const today = dayOf(saidAt)
  const [isOne, dayWords = "", date, evening, clock = ""] = ONE_TIME.exec(said) ?? []
  const dayNamed = date ? dayOfDate(date, today) : dayWords ? dayMeant(dayWords, today) : undefined
  const isToday = isOne !== undefined && !dayWords && !date && !others.length && namesNoDay(before)
  const day = isToday ? today : dayNamed
  if (day !== undefined && (day < today || (day === today && hourOf(saidAt) >= latestHour(said)))) {
    return undefined
  }

  const isElsewhere = isAbroad(saidAt)
  const isOneDay = day !== undefined && !MORE_THAN_A_DAY.test(dayWords)
  const minute = isOneDay ? minuteMeant(said, clock, day) : undefined
  const ownClock = minute ? withBeijingTime("", minute, "zh") : "我这边的时间"
  const clockToTell = isElsewhere && !WITHOUT_CLOCK.test(said) ? ownClock : ""
  const beside = isBeijings ? "（北京时间）" : clockToTell && `（${clockToTell}）`

  // On a Friday, "周五" may be the next one, and on a Sunday "下周" the week after.
  const isLoose = /^[周星礼]/.test(dayWords) || MORE_THAN_A_DAY.test(dayWords)
  const isOpen = isLoose && dayMeant(dayWords, today + 1) !== day
  const isDayNamed = dayNamed !== undefined && !isOpen
  return {
    rest: `${before} ${after}`,
    inRequest: withDates(before + said, today) + beside + withDates(after, today),
    words: withDates(isToday ? `今天${said}` : said, today),
    beside,
    isOver: (now) => day !== undefined && dayOf(now) > day,
    // "周四晚一点" may be a little later than usual.
    isSure: isDayNamed && !evening && !isElsewhere && !isBeijings,
  }
}
