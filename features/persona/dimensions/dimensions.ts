import { AMBITION_TESTS } from "./ambition"
import type { DimensionTest } from "./dimensionTest"
import { DRIVE_TESTS } from "./drive"
import { FEELINGS_TESTS } from "./feelings"
import { FREE_TIME_TESTS } from "./freeTime"
import { LIFESTYLE_TESTS } from "./lifestyle"
import { OUTLOOK_TESTS } from "./outlook"
import { RELATIONSHIP_TESTS } from "./relationships"
import { SELF_IMAGE_TESTS } from "./selfImage"
import { THINKING_TESTS } from "./thinking"

/** The tests that are pure data. Members see a test's number, so a new one goes to the end. */
export const DIMENSIONS: readonly DimensionTest[] = [
  ...AMBITION_TESTS,
  ...RELATIONSHIP_TESTS,
  ...THINKING_TESTS,
  ...DRIVE_TESTS,
  ...FEELINGS_TESTS,
  ...OUTLOOK_TESTS,
  ...SELF_IMAGE_TESTS,
  ...LIFESTYLE_TESTS,
  ...FREE_TIME_TESTS,
]
