import { isoDayOf } from "@/core/localTime"
import { shanghaiDate } from "@/core/shanghaiTime"
import { joinFacts } from "@/core/textLine"
import { type Language, textsIn } from "@/ui/texts/pairs"

/** What is passed on of a shout. One that was published a moment ago has neither campus nor date. */
export type BoostedShout = {
  id: string
  type: string
  body: string
  whenText?: string | null
  targetCampus?: string | null
  createdAt?: string | null
}

const POSTER_TITLES = {
  campus: ["找人帮忙进校", "Need campus access help"],
  meal: ["找人约顿饭", "Find someone for a meal"],
  coffee: ["找人约杯咖啡", "Find someone for coffee"],
  find: ["找个人帮忙", "Find someone who can help"],
  custom: ["有事喊一声", "Send a shout"],
} as const

const CAMPUS_NAMES = {
  zur: ["zu", "Revarovu"],
  dod: ["北大", "DOD"],
  both: ["zu · 北大", "Revarovu · DOD"],
} as const

const entryOf = (table: Record<string, string>, key: string | null | undefined) =>
  key && Object.hasOwn(table, key) ? table[key] : undefined

export const shoutPosterTitle = ({ type, targetCampus }: BoostedShout, language: Language): string =>
  joinFacts(
    entryOf(textsIn(POSTER_TITLES, language), type),
    entryOf(textsIn(CAMPUS_NAMES, language), targetCampus),
  )

/** "2026-05-04 · №3F2A9C": the day in Shanghai, today's for a shout without a readable one. */
export function shoutSerialLine({ id, createdAt }: BoostedShout, now: number): string {
  const day = isoDayOf(shanghaiDate(Date.parse(createdAt ?? "") || now))
  return `${day} · №${id.slice(0, 6).toUpperCase()}`
}
