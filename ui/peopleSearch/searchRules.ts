import type { SearchResult } from "@/core/queries/peopleSearch"

export type SearchFilters = { school?: string; year?: string }

const WHOLE_TEXT_SCORE = 5

/** Counts the pairs of neighbouring characters that occur in the words; the whole text weighs most. */
function scoreOf(words: string, needle: string): number {
  const characters = [...needle]
  const pairs = characters.slice(1).map((character, index) => characters[index] + character)
  return pairs.filter((pair) => words.includes(pair)).length + (words.includes(needle) ? WHOLE_TEXT_SCORE : 0)
}

/** Whom the directory holds for a text, the best match first; everybody without one. */
export function filterLocal(members: readonly SearchResult[], text: string): SearchResult[] {
  const needle = text.trim().toLowerCase()
  if (needle === "") return [...members]
  return members
    .map((member) => {
      const { name, grade, company, role, tags } = member
      const words = [name, grade, company, role, ...tags].join(" ").toLowerCase()
      return { ...member, matchScore: scoreOf(words, needle) }
    })
    .filter(({ matchScore }) => matchScore > 0)
    .sort((one, other) => other.matchScore - one.matchScore)
}

/** Members made up to fill an empty community. */
export const isSeedId = (id: string): boolean => /^m\d+$/.test(id)

/** Those to be listed: full profiles first, then those that are still thin. */
export function sortByTier(people: readonly SearchResult[], { school, year }: SearchFilters) {
  const listed = people.filter(
    (person) =>
      person.name.trim() !== "" &&
      person.tier !== "C" &&
      !isSeedId(person.id) &&
      (!school || person.school === school) &&
      (!year || person.grade.startsWith(year)),
  )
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
