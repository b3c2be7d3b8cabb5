import { AMBITION_TESTS } from "./ambition"
import type { DimensionTest } from "./dimensionTest"

/** The tests that are pure data. Members see a test's number, so a new one goes to the end. */
export const DIMENSIONS: readonly DimensionTest[] = [...AMBITION_TESTS]
