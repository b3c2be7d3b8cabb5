import { EXPLORATION_REFLECTION_CONTRACT_VERSION } from "@/core/api/contractVersions"

export const EXPLORATION_REFLECTION_PROMPT_VERSION = EXPLORATION_REFLECTION_CONTRACT_VERSION

/** In UTF-16 units. */
export const REFLECTION_NOTE_LIMIT = 280

export const DISCOVERY_OPTIONS = [
  { value: "liked_more", label: "比预想更喜欢" },
  { value: "as_expected", label: "和预想差不多" },
  { value: "liked_less", label: "比预想更不喜欢" },
  { value: "still_unclear", label: "还说不清" },
] as const

export const NEXT_STEP_OPTIONS = [
  { value: "repeat", label: "再来一次" },
  { value: "adjust", label: "换种方式" },
  { value: "branch", label: "试相邻方向" },
  { value: "pause", label: "先停在这里" },
] as const

/** Each covers its last second whole, hence 21,000 for "10_20s". */
export const ELAPSED_BUCKETS = [
  { value: "lt_10s", belowMs: 10_000 },
  { value: "10_20s", belowMs: 21_000 },
  { value: "21_35s", belowMs: 36_000 },
  { value: "36_60s", belowMs: 61_000 },
  { value: "gt_60s", belowMs: Number.POSITIVE_INFINITY },
] as const

/** How long the member took over the questions, as coarsely as the service keeps it. */
export const reflectionElapsedBucket = (ms: number) =>
  ELAPSED_BUCKETS.find(({ belowMs }) => ms < belowMs)?.value ?? "gt_60s"
