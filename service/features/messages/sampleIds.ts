/** Lin's thread with Zhou, for tests that open one by its address. A UUID, or the app refuses an action's link to it. */
export const SAMPLE_THREAD = "6b0e4d1a-7c35-4f82-9a16-d4e8b2c70f53"
