/** The tests that open the glow bottle, in the order in which missing ones are shown. */
export const GLOW_BASELINE_TESTS = [
  { id: "social", motif: "🫂", label: "社交人格" },
  { id: "decide", motif: "🧭", label: "决策风格" },
  { id: "trust", motif: "🔐", label: "信任与边界" },
  { id: "battery", motif: "🔋", label: "社交电量" },
  { id: "love", motif: "💘", label: "恋爱人格" },
] as const

export const GLOW_BASELINE_TEST_IDS = GLOW_BASELINE_TESTS.map(({ id }) => id)
export const GLOW_BASELINE_COUNT = GLOW_BASELINE_TESTS.length

export type GlowBaselineTest = (typeof GLOW_BASELINE_TESTS)[number]
