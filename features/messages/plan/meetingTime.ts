import {
  chineseWeekdayOf,
  clockOf,
  daysAfter,
  daysUntilWeekday,
  isLongAgo,
  isoDayOf,
  slashedDayOf,
  typedTime,
} from "@/core/localTime"
import { counted } from "@/core/numbers"
import { DAY_MS, HOUR_MS } from "@/core/shanghaiTime"
import { joinFacts } from "@/core/textLine"
import { type Language, textsIn } from "@/ui/texts/pairs"
import { withBeijingTime } from "@/ui/withBeijingTime"

const SATURDAY = 6
const WEDNESDAY = 3

const chineseTime = (date: Date) => `${slashedDayOf(date)} ${chineseWeekdayOf(date)} ${clockOf(date)}`
const ENGLISH_TIME = {
  weekday: "short",
  month: "short",
  day: "numeric",
  hour: "numeric",
  minute: "2-digit",
} as const

const TEXTS = {
  tonight: ["今晚 19:00", "Tonight 7 PM"],
  tomorrowEvening: ["明晚 19:00", "Tomorrow 7 PM"],
  tomorrow: ["明天 14:30", "Tomorrow 2:30 PM"],
  weekend: ["本周末 10:00", "This weekend 10 AM"],
  nextWednesday: ["下周三 19:00", "Next Wed 7 PM"],

  agreed: [chineseTime, (date: Date) => date.toLocaleString("en-US", ENGLISH_TIME)],
  withYear: [
    (date: Date) => `${date.getFullYear()}/${chineseTime(date)}`,
    (date: Date) => date.toLocaleString("en-US", { ...ENGLISH_TIME, year: "numeric" }),
  ],
  isOver: ["这个时间已经过了", "already over"],

  inDays: [
    (days: number, hours: number) => `还有 ${days} 天 ${hours} 小时`,
    (days: number, hours: number) => `${days}d ${hours}h away`,
  ],
  inHours: [(hours: number) => `${hours} 小时后`, (hours: number) => `in ${counted(hours, "hour")}`],
  soon: ["快到了", "soon"],
} as const

export type QuickPick = { label: string; date: Date }

/** Times that many meetups fall on, offered to be taken with one tap. */
export function quickPicks(now: Date, language: Language): QuickPick[] {
  const t = textsIn(TEXTS, language)
  const tonight = daysAfter(now, 0, 19)
  return [
    tonight >= now
      ? { label: t.tonight, date: tonight }
      : { label: t.tomorrowEvening, date: daysAfter(now, 1, 19) },
    { label: t.tomorrow, date: defaultCustomTime(now) },
    { label: t.weekend, date: daysAfter(now, daysUntilWeekday(SATURDAY, now) || 7, 10) },
    { label: t.nextWednesday, date: daysAfter(now, daysUntilWeekday(WEDNESDAY, now) + 7, 19) },
  ]
}

export const isQuickTime = (time: Date, now: Date): boolean =>
  quickPicks(now, "en").some(({ date }) => date.getTime() === time.getTime())

/** What a time of the member's own starts from. */
export const defaultCustomTime = (now: Date) => daysAfter(now, 1, 14, 30)

/** "2026-07-05T14:30", in local time. */
export const toLocalDtStr = (time: Date): string => `${isoDayOf(time)}T${clockOf(time)}`

const CUSTOM_TIME = /^\d{4}-\d{2}-\d{2}(T\d{2}:\d{2}(:\d{2})?| \d{2}:\d{2})$/

/** The local time that a member wrote as "2026-07-05 14:30" or "2026-07-05T14:30", or null. */
export function readCustomTime(text: string): Date | null {
  const written = typedTime(text)
  if (!CUSTOM_TIME.test(written)) return null
  const iso = written.replace(" ", "T")
  const time = new Date(iso)
  // The 30th of February is read as a day in March.
  return iso.startsWith(toLocalDtStr(time)) ? time : null
}

/**
 * "7/5 周日 14:30", with its year once it is long ago and with Beijing's time where that differs; nothing for a time that
 * can't be read.
 */
export function fmtAgreed(time: string | Date | null, language: Language, now: number): string {
  const date = new Date(time ?? Number.NaN)
  if (Number.isNaN(date.getTime())) return ""
  const { agreed, withYear } = textsIn(TEXTS, language)
  return withBeijingTime((isLongAgo(date, now) ? withYear : agreed)(date), date, language)
}

/** The same for a time that is being chosen, where another year or a time gone by would go unnoticed. */
export function fmtChosen(time: Date, now: Date, language: Language): string {
  const { agreed, withYear, isOver } = textsIn(TEXTS, language)
  const when = time.getFullYear() === now.getFullYear() ? agreed(time) : withYear(time)
  return joinFacts(withBeijingTime(when, time, language), time <= now && isOver)
}

/** How long it is until a meetup, given in milliseconds. */
export function countdownText(ms: number, language: Language): string {
  const days = Math.floor(ms / DAY_MS)
  const hours = Math.floor((ms % DAY_MS) / HOUR_MS)
  const t = textsIn(TEXTS, language)
  if (days > 0) return t.inDays(days, hours)
  return hours > 0 ? t.inHours(hours) : t.soon
}
