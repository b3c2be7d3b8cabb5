import { type Person, readPeople } from "@/core/chat/suggestedPeople"
import { joinFacts } from "@/core/textLine"
import { MARITIME } from "@/ui/palette"
import type { TurnOfCard } from "../kit/turnOfCard"

/**
 * Those whom a reply suggests. Where a button has asked about somebody, the service, which knows only the name, may
 * have found another bearer of it.
 */
export const peopleFoundFor = ({ matches, personId, query }: TurnOfCard): Person[] =>
  matches
    ? readPeople(matches).filter(({ id, name }) => !personId || id === personId || !query?.includes(name))
    : []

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

export function personAccentOf({ school, grade }: Person): string {
  const found = SCHOOL_ACCENTS.find(([key]) => school.includes(key) || grade.includes(key))
  return found?.[1] ?? MARITIME.inkSoft
}

export const isVerified = ({ school }: Person): boolean => school === "zu" || school === "北大"

/** What somebody does, in one line. */
export const occupationOf = ({ role, company, grade }: Person): string => joinFacts(role, company) || grade
