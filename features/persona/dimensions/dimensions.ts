import { AMBITION_TESTS } from "./ambition"
import type { DimensionTest } from "./dimensionTest"
import { DRIVE_TESTS } from "./drive"
import { RELATIONSHIP_TESTS } from "./relationships"
import { THINKING_TESTS } from "./thinking"

/** The tests that are pure data. Members see a test's number, so a new one goes to the end. */
export const DIMENSIONS: readonly DimensionTest[] = [
  ...AMBITION_TESTS,
  ...RELATIONSHIP_TESTS,
  ...THINKING_TESTS,
  ...DRIVE_TESTS,
]
