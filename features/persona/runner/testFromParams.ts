import { TESTS, testById } from "../personaTests"
import type { PersonaTest } from "../scoring/persona"

/** The test that an address names by index or id. An inviter's family, or anything unknown, means the social test. */
export function testFromParams({ test = "", cp }: { test?: string; cp?: string }): PersonaTest {
  const [social] = TESTS
  if (cp) return social
  const index = Number.parseInt(test, 10)
  return (Number.isNaN(index) ? testById(test) : TESTS[index]) ?? social
}
