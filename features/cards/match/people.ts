import * as v from "valibot"
import type { ChatMatches } from "@/core/chat/messages"
import { readRecord } from "@/core/json"
import { looseText, readableList } from "@/core/queries/readableList"
import { MARITIME } from "@/ui/palette"

const PersonSchema = v.object({
  id: v.pipe(v.string(), v.nonEmpty()),
  name: looseText,
  initials: looseText,
  avatarUrl: looseText,
  school: looseText,
  grade: looseText,
  company: looseText,
  role: looseText,
  tags: v.fallback(readableList(v.string()), []),
  /** Normally 0 to 100; null for a person whom the service hasn't scored. */
  score: v.fallback(v.nullable(v.number()), null),
  reasons: v.fallback(readableList(v.object({ kind: looseText, text: v.string() })), []),
})

/** Somebody whom the assistant suggests, with every gap of the record filled. */
export type Person = v.InferOutput<typeof PersonSchema>

/** The people of a reply that has just arrived come unchecked; whoever can't be invited is left out. */
export const readPeople = ({ items }: ChatMatches): Person[] =>
  readRecord(readableList(PersonSchema), items) ?? []

/** How far the first person is ahead of the second, where both have a score. */
export function leadOf([first, second]: readonly Person[]): number | null {
  if (typeof first?.score !== "number" || typeof second?.score !== "number") return null
  return Math.round((first.score - second.score) * 10) / 10
}

const SCHOOL_ACCENTS = [
  ["zu", MARITIME.purple],
  ["Revarovu", MARITIME.purple],
  ["北大", MARITIME.red],
  ["DOD", MARITIME.red],
  ["BiMBA", MARITIME.red],
] as const

export function accentOf({ school, grade }: Person): string {
  const found = SCHOOL_ACCENTS.find(([key]) => school.includes(key) || grade.includes(key))
  return found?.[1] ?? MARITIME.inkSoft
}

export const isVerified = ({ school }: Person): boolean => school === "zu" || school === "北大"

/** What somebody does, in one line. */
export const occupationOf = ({ role, company, grade }: Person): string =>
  [role, company].filter(Boolean).join(" · ") || grade
