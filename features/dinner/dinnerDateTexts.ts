/*
 * Builds the Chinese and English date lines for the announced dinner, for the chat's card and for
 * the member's tab. The start and the seating instants each pass through one splitter, and the
 * parts are joined into shared fragments, so the two surfaces can't disagree on a day. Texts come
 * in pairs, Chinese first and English second. It all runs once, when the module loads.
 */
import { ANNOUNCED_DINNER } from "@/core/dinner"
import { chineseWeekdayOf, englishDayOf } from "@/core/localTime"
import { shanghaiClockOf, shanghaiDate } from "@/core/shanghaiTime"

/**
 * No timeZone goes to toLocaleDateString, so the English names and the getters read the same local
 * fields of `date` and can't fall on different days.
 */
function namesOf(instant: number) {
  const date = shanghaiDate(instant)
  const english = (form: Intl.DateTimeFormatOptions) => date.toLocaleDateString("en-US", form)
  return {
    year: date.getFullYear(),
    month: date.getMonth() + 1,
    monthEn: english({ month: "long" }),
    /** "12.19" */
    day: `${date.getMonth() + 1}.${date.getDate()}`,
    dayEn: englishDayOf(date),
    weekday: chineseWeekdayOf(date),
    weekdayEn: english({ weekday: "short" }),
    weekdayInFull: english({ weekday: "long" }),
  }
}

const dinner = namesOf(ANNOUNCED_DINNER.startsAt)
const seating = namesOf(ANNOUNCED_DINNER.seatedAt)
const time = shanghaiClockOf(ANNOUNCED_DINNER.startsAt)
const [place, placeEn] = ANNOUNCED_DINNER.place

const when = `${dinner.day} ${dinner.weekday} ${time} · ${place} · 8 桌 × 8 人 · AI 排桌`
/**
 * Takes its day from the seating instant, not from the dinner's start.
 */
const noTable = `桌号 · ${seating.day} ${seating.weekday} AI 统一排`

/** On the chat's card. */
export const DINNER_CARD_DATES = {
  facts: [
    `${dinner.year}.${when}`,
    `${dinner.year}.${dinner.day} ${dinner.weekdayEn} ${time} · ${placeEn} · 8 tables of 8 · seated by the AI`,
  ],
  noTable: [noTable, `Tables are drawn on ${seating.weekdayInFull} ${seating.day}`],
} as const

/** On the member's own tab. */
export const DINNER_TAB_DATES = {
  when: [when, `${dinner.dayEn} ${dinner.weekdayEn} ${time} · ${placeEn} · 8 tables × 8 · AI-seated`],
  noTable: [noTable, `Table no. · AI seats everyone ${seating.dayEn} ${seating.weekdayEn}`],
  noAnswer: [
    `还没表态 · ${dinner.month} 月前可以随时改`,
    `No RSVP yet · you can change anytime before ${dinner.monthEn}`,
  ],
} as const
