import { DIMENSIONS } from "./dimensions/dimensions"
import { DECIDE_TEST } from "./handBuilt/decide"
import { DINNER_TEST } from "./handBuilt/dinner"
import { SOCIAL_TEST } from "./handBuilt/social"
import type { Persona, PersonaResult, PersonaTest } from "./scoring/persona"
import { serialText } from "./scoring/serialText"
import { votedTest } from "./scoring/votedTest"

/** Links name a test by its place here, and posters print it: the order never changes. */
export const TESTS: readonly [PersonaTest, ...PersonaTest[]] = [
  SOCIAL_TEST,
  DINNER_TEST,
  DECIDE_TEST,
  ...DIMENSIONS.map(votedTest),
]

export const TOTAL_TESTS = TESTS.length

export const testById = (id: string): PersonaTest | undefined => TESTS.find((test) => test.id === id)

/** A test's place among all, such as "05 / 44". An id that is no test counts as the first. */
export function testSerialForDim(id: string): string {
  const index = TESTS.findIndex((test) => test.id === id)
  return serialText(Math.max(0, index), TOTAL_TESTS)
}

/** The first test that is still to be taken. */
export const nextTestAfter = (doneIds: readonly string[]): PersonaTest | undefined =>
  TESTS.find(({ id }) => !doneIds.includes(id))

export const personaFromKey = (testId: string, resultKey: string): Persona | null =>
  testById(testId)?.personaOf(resultKey) ?? null

/** Up to four tags that stand in for the member's own answers where only the result key is known. */
export const representativeTags = (testId: string, resultKey: string): string[] =>
  testById(testId)?.tagsOf(resultKey) ?? []

/** A result as far as its key tells it. */
export function resultFromKey(testId: string, resultKey: string | undefined): PersonaResult | undefined {
  if (!resultKey) return undefined
  const persona = personaFromKey(testId, resultKey)
  return persona ? { persona, tags: representativeTags(testId, resultKey) } : undefined
}

const ARCHETYPE_TITLE_BY_KEY: ReadonlyMap<string, string> = new Map(
  DIMENSIONS.flatMap(({ archetypes }) => archetypes.map(({ key, title }) => [key, title] as const)),
)

const HAS_CHINESE = /[\u4e00-\u9fff]/

/**
 * The title for a result key whose test isn't known, or "". A key that several tests use gives the last one's title:
 * who knows the test asks `personaFromKey`.
 */
export function archetypeTitleFromKey(resultKey: string | null | undefined): string {
  const key = resultKey?.trim() ?? ""
  return HAS_CHINESE.test(key) ? key : (ARCHETYPE_TITLE_BY_KEY.get(key) ?? "")
}
