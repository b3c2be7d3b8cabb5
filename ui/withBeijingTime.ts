import { clockOf, englishDayOf, slashedDayOf } from "@/core/localTime"
import { shanghaiClockOf, shanghaiDate } from "@/core/shanghaiTime"
import { joinFacts } from "@/core/textLine"
import { type Language, textsIn } from "./texts/pairs"

const TEXTS = {
  beside: [
    (day: Date, clock: string) => `北京时间 ${slashedDayOf(day)} ${clock}`,
    (day: Date, clock: string) => `Beijing time ${englishDayOf(day)}, ${clock}`,
  ],
} as const

/**
 * An appointment as the device's clock tells it, with Beijing's beside it where the two differ:
 * "12/31 周四 18:00 · 北京时间 1/1 10:00".
 */
export function withBeijingTime(words: string, time: Date, language: Language): string {
  const clock = shanghaiClockOf(time)
  return joinFacts(
    words,
    clock !== clockOf(time) && textsIn(TEXTS, language).beside(shanghaiDate(time), clock),
  )
}
