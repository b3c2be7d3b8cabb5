import type { SearchResult } from "@/core/queries/peopleSearch"

export type SearchFilters = { school?: string; year?: string }

const WHOLE_TEXT_SCORE = 5
/** More than anybody reads before the service has answered. */
const MOST_MATCHES = 60

function pairsOf(needle: string): string[] {
  const characters = [...needle]
  return characters.slice(1).map((character, index) => characters[index] + character)
}

/** Counts the pairs of neighbouring characters that occur in the words; the whole text weighs most. */
function scoreOf(words: string, needle: string, pairs: readonly string[]): number {
  return pairs.filter((pair) => words.includes(pair)).length + (words.includes(needle) ? WHOLE_TEXT_SCORE : 0)
}

/** Members made up to fill an empty community. */
export const isSeedId = (id: string): boolean => /^m\d+$/.test(id)

const isListed = ({ id, name, tier }: SearchResult): boolean =>
  name.trim() !== "" && tier !== "C" && !isSeedId(id)

const passes = (person: SearchResult, { school, year }: SearchFilters): boolean =>
  (!school || person.school === school) && (!year || person.grade.startsWith(year))

/** The directory's members, each with the words that a text is looked for in. */
export type LocalMembers = ReadonlyArray<{ member: SearchResult; words: string }>

/** Made once for all searches: for tens of thousands of members, it would hold up each key. */
export const localMembers = (members: readonly SearchResult[]): LocalMembers =>
  members.filter(isListed).map((member) => {
    const { name, grade, company, role, tags } = member
    return { member, words: [name, grade, company, role, ...tags].join(" ").toLowerCase() }
  })

/** Whom the directory holds for a text, the best matches first; everybody without one. */
export function filterLocal(
  members: LocalMembers,
  text: string,
  filters: SearchFilters = {},
): SearchResult[] {
  const needle = text.trim().toLowerCase()
  const sought = members.filter(({ member }) => passes(member, filters))
  if (needle === "") return sought.map(({ member }) => member)
  const pairs = pairsOf(needle)
  return sought
    .map(({ member, words }) => ({ member, matchScore: scoreOf(words, needle, pairs) }))
    .filter(({ matchScore }) => matchScore > 0)
    .sort((one, other) => other.matchScore - one.matchScore)
    .slice(0, MOST_MATCHES)
    .map(({ member, matchScore }) => ({ ...member, matchScore }))
}

/** Those to be listed: full profiles first, then those that are still thin. */
export function sortByTier(people: readonly SearchResult[], filters: SearchFilters) {
  const listed = people.filter((person) => isListed(person) && passes(person, filters))
  return {
    full: listed.filter(({ tier }) => tier !== "B"),
    thin: listed.filter(({ tier }) => tier === "B"),
  }
}

/** The years of these classes, the latest first. */
export function classYears(grades: readonly string[]): string[] {
  const years = grades.flatMap((grade) => grade.match(/^\d{4}/) ?? [])
  return [...new Set(years)].sort().reverse()
}
