/** Su's open shout, for tests that open one by its address. */
export const SAMPLE_SHOUT = "149d6dfc-e767-420f-9d32-2780669adc0f"
