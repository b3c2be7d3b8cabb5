import { chinesePastDayOf, englishPastDayOf } from "@/core/localTime"
import { shanghaiDate } from "@/core/shanghaiTime"
import { type Language, textsIn } from "./texts/pairs"

const TEXTS = {
  said: [
    (words: string, day: Date, now: number) => `${words}（${chinesePastDayOf(day, now)}发布）`,
    (words: string, day: Date, now: number) => `${words} (posted ${englishPastDayOf(day, now)})`,
  ],
} as const

/** A time in its author's own words, with the day on which they wrote it: "明天 14:00" is another day by tomorrow. */
export const whenSaid = (words: string, at: string, language: Language, now: number): string =>
  words.trim() && !Number.isNaN(Date.parse(at))
    ? textsIn(TEXTS, language).said(words.trim(), shanghaiDate(at), now)
    : words
