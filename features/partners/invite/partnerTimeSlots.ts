import { chineseDayOf, chineseWeekdayOf, daysUntilWeekday } from "@/core/localTime"
import {
  DAY_MS,
  HOUR_MS,
  shanghaiCalendar,
  shanghaiClockOf,
  shanghaiDate,
  shanghaiInstant,
} from "@/core/shanghaiTime"
import type { PartnerScene } from "@/shell/pending/partnerInvite"

export type PartnerTimeSlot = { id: string; iso: string; label: string }

const SLOT_COUNT = 3
const LEAST_NOTICE_MS = HOUR_MS

type Time = readonly [hour: number, minute: number]
/** So many days ahead, or the next such weekday after today. */
type Day = number | keyof typeof WEEKEND
const WEEKEND = { saturday: 6, sunday: 0 }

/** Three proposals, and the time of day that fills the gap where two of them coincide. */
// biome-ignore format: a row a scene
const PROPOSALS: Record<PartnerScene, { first: ReadonlyArray<readonly [Day, ...Time]>; usual: Time }> = {
  food: { first: [[1, 12, 0], [1, 18, 30], ["saturday", 12, 0]], usual: [18, 30] },
  study: { first: [[0, 19, 0], [1, 14, 0], ["saturday", 10, 0]], usual: [19, 0] },
  walk: { first: [[1, 18, 0], ["saturday", 16, 0], ["sunday", 10, 0]], usual: [18, 0] },
  sport: { first: [[1, 19, 0], ["saturday", 10, 0], ["sunday", 16, 0]], usual: [19, 0] },
  boardgame: { first: [[1, 19, 0], ["saturday", 14, 0], ["sunday", 14, 0]], usual: [19, 0] },
  music: { first: [[1, 19, 0], ["saturday", 15, 0], ["sunday", 19, 0]], usual: [19, 0] },
}

function futureAt(now: Date, day: Day, hour: number, minute: number): number {
  const days = typeof day === "number" ? day : daysUntilWeekday(WEEKEND[day], shanghaiDate(now)) || 7
  const today = shanghaiCalendar(now.getTime())
  let instant = shanghaiInstant(today.year, today.month, today.day + days, hour, minute)
  while (instant <= now.getTime() + LEAST_NOTICE_MS) instant += DAY_MS
  return instant
}

function slotLabel(time: Date): string {
  const day = shanghaiDate(time)
  return `${chineseDayOf(day)} ${chineseWeekdayOf(day)} ${shanghaiClockOf(time)}`
}

/** Three times to meet on campus, by its clocks, each more than an hour ahead; the likeliest first, not the earliest. */
export function partnerTimeSlots(scene: PartnerScene, now: Date): PartnerTimeSlot[] {
  const { first, usual } = PROPOSALS[scene]
  const instants = new Set(first.map((proposal) => futureAt(now, ...proposal)))
  for (let days = 2; instants.size < SLOT_COUNT; days++) instants.add(futureAt(now, days, ...usual))
  return [...instants].map((instant) => {
    const date = new Date(instant)
    return { id: date.toISOString(), iso: date.toISOString(), label: slotLabel(date) }
  })
}
