/*
 * Turns ISO time strings into display text in either language. Each exported function passes its
 * input through parsedDate, directly or by way of parsedSpan, and returns undefined when an
 * instant it needs is missing, so that callers can put their own fallback there. Times stay in
 * milliseconds until shanghaiCalendar splits them into calendar fields, and TEXTS then supplies
 * the word order of each language.
 */
import { WEEKDAY_ZH } from "@/core/localTime"
import { twoDigits } from "@/core/numbers"
import { shanghaiCalendar, shanghaiDayNumber } from "@/core/shanghaiTime"
import { type Language, textsIn } from "@/ui/texts/pairs"

type Parts = ReturnType<typeof shanghaiCalendar>

const TEXTS = {
  weekdays: [WEEKDAY_ZH, ["Sun", "Mon", "Tue", "Wed", "Thu", "Fri", "Sat"]],
  date: [
    ({ year, month, day }: Parts) => `${year}年${month}月${day}日`,
    ({ year, month, day }: Parts) => `${month}/${day}/${year}`,
  ],
  dateInYear: [({ month, day }: Parts) => `${month}月${day}日`, ({ month, day }: Parts) => `${month}/${day}`],
  withWeekday: [
    (date: string, weekday: string) => `${date} ${weekday}`,
    (date: string, weekday: string) => `${weekday}, ${date}`,
  ],
  minutes: [(m: number) => `${m} 分钟`, (m: number) => `${m} min`],
  hours: [
    (h: number, m: number) => (m ? `${h} 小时 ${m} 分` : `${h} 小时`),
    (h: number, m: number) => (m ? `${h} hr ${m} min` : `${h} hr`),
  ],
  days: [(d: number) => `${d} 天`, (d: number) => (d === 1 ? "1 day" : `${d} days`)],
  effort: [
    (duration: string) => `按来源预留 ${duration}`,
    (duration: string) => `Allow ${duration} per source`,
  ],
} as const

const DAY_MINUTES = 1_440
/**
 * Group 1 captures the date alone, which parsedDate needs for its calendar check. Seconds and
 * offset are optional, but neither can follow a bare date.
 */
const ISO_TIME = /^(\d{4}-\d{2}-\d{2})(?:T\d{2}:\d{2}(?::\d{2}(?:\.\d+)?)?(?:Z|[+-]\d{2}:?\d{2})?)?$/

/** The form is tested first: Chromium reads "TBD 1" as a day of 2001, and "2026-02-30" as 2 March. */
function parsedDate(value: string | undefined): number | undefined {
  const [text, date] = ISO_TIME.exec(value?.trim() ?? "") ?? []
  // An impossible date either gives an invalid Date, whose toJSON is null, or rolls over:
  // 2026-02-30 becomes 2026-03-02 and no longer starts with what was given.
  if (!text || !date || !new Date(date).toJSON()?.startsWith(date)) return undefined
  const instant = Date.parse(text)
  // The pattern lets an hour such as 25 through; Date.parse answers it with NaN.
  return Number.isFinite(instant) ? instant : undefined
}

/** An end counts only after a start. */
function parsedSpan(startsAt: string | undefined, endsAt: string | undefined) {
  const [start, end] = [parsedDate(startsAt), parsedDate(endsAt)]
  // An end equal to the start is dropped as well, so a span that has an end is longer than zero.
  return { start, end: start !== undefined && end !== undefined && end > start ? end : undefined }
}

const clockTime = ({ hour, minute }: Parts) => `${twoDigits(hour)}:${twoDigits(minute)}`

function dateTime(parts: Parts, form: "date" | "dateInYear", language: Language): string {
  const t = textsIn(TEXTS, language)
  return `${t.withWeekday(t[form](parts), t.weekdays[parts.weekday] ?? "")} ${clockTime(parts)}`
}

/** On Shanghai's calendar, wherever the device is. The end leaves out what it shares with the start. */
export function formatActivityExactTime(
  startsAt: string | undefined,
  endsAt: string | undefined,
  language: Language,
): string | undefined {
  const { start, end } = parsedSpan(startsAt, endsAt)
  if (start === undefined) return undefined
  const from = shanghaiCalendar(start)
  const beginning = dateTime(from, "date", language)
  if (end === undefined) return beginning
  const until = shanghaiCalendar(end)
  // Within one Shanghai day the end is a clock time only. Otherwise it carries its date, with the
  // year only if that differs: 31 December 2026 20:00 to 1 January 2027 01:00 names 2027 in the
  // end.
  if (shanghaiDayNumber(start) === shanghaiDayNumber(end)) return `${beginning}—${clockTime(until)}`
  return `${beginning} → ${dateTime(until, from.year === until.year ? "dateInYear" : "date", language)}`
}

function durationLabel(minutes: number, language: Language): string {
  const t = textsIn(TEXTS, language)
  if (minutes < 60) return t.minutes(minutes)
  if (minutes < DAY_MINUTES) return t.hours(Math.floor(minutes / 60), minutes % 60)
  // Days are rounded up and lose their hours: 1,441 minutes become 2 days, while 1,439 still read
  // as 23 hr 59 min.
  return t.days(Math.ceil(minutes / DAY_MINUTES))
}

export function formatActivityEffort(
  startsAt: string | undefined,
  endsAt: string | undefined,
  language: Language,
): string | undefined {
  const { start, end } = parsedSpan(startsAt, endsAt)
  if (start === undefined || end === undefined) return undefined
  // Minutes are rounded up before the unit is chosen, so 90 seconds read as 2 min and 59.5 minutes
  // as 1 hr.
  return textsIn(TEXTS, language).effort(durationLabel(Math.ceil((end - start) / 60_000), language))
}

/** Date and time without the weekday, for when a source was changed or read. */
export function formatSourceTime(time: string | undefined, language: Language): string | undefined {
  const instant = parsedDate(time)
  if (instant === undefined) return undefined
  const parts = shanghaiCalendar(instant)
  return `${textsIn(TEXTS, language).date(parts)} ${clockTime(parts)}`
}
