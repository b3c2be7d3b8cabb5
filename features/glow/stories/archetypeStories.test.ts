/*
 * Holds the archetype stories to the list of persona tests and to the room on the card. The first
 * test compares titles, the others check the length, uniqueness and closing mark of the lines,
 * fallbacks included.
 */
import { TESTS } from "@/features/persona/personaTests"
import { ARCHETYPE_STORIES, FALLBACK_STORIES } from "./archetypeStories"

const STORIES = [...ARCHETYPE_STORIES.values()]

test("every archetype has a story, but for the social test's, which mostly take a fallback", () => {
  // Where personaOf gives no title, the result key itself is expected as the story's key.
  const titles = TESTS.filter(({ id }) => id !== "social").flatMap(({ resultKeys, personaOf }) =>
    resultKeys.map((key) => personaOf(key)?.title ?? key),
  )
  // Sorted on both sides, so order is free, but a missing, surplus or repeated title fails.
  expect([...ARCHETYPE_STORIES.keys()].sort()).toEqual(
    [...titles, "操盘手", "直接派", "安全感·自带", "户外党"].sort(),
  )
  expect(STORIES).toHaveLength(176)
})

test.each([
  ["an archetype's", "signal", 13, 21, STORIES],
  ["an archetype's", "opener", 10, 22, STORIES],
  ["a fallback", "signal", 14, 23, FALLBACK_STORIES],
  ["a fallback", "opener", 12, 18, FALLBACK_STORIES],
] as const)("%s %s fits the card, at %i to %i characters", (_kind, field, least, most, stories) => {
  const lines = stories.map((story) => story[field])
  expect(lines.filter(({ length }) => length < least || length > most)).toEqual([])
})

test("no line stands twice, and every opener asks something", () => {
  const stories = [...STORIES, ...FALLBACK_STORIES]
  const lines = stories.flatMap(({ signal, opener }) => [signal, opener])
  // A line whose first position isn't its own is a repeat, so a failure prints the repeated words.
  expect(lines.filter((line, index) => lines.indexOf(line) !== index)).toEqual([])
  expect(stories.filter(({ opener }) => !opener.endsWith("？"))).toEqual([])
})
