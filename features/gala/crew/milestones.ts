import { wholeCount } from "@/core/numbers"

/** Each time so many names are lit, one more thing is promised for the evening. */
export const GALA_MILESTONES = [
  { at: 30, key: "reveal1" },
  { at: 60, key: "peek" },
  { at: 100, key: "photos" },
  { at: 150, key: "extraDraw" },
] as const

/** Null once all are reached. */
export function galaMilestoneNext(litCount: number) {
  const lit = wholeCount(litCount)
  const next = GALA_MILESTONES.find(({ at }) => lit < at)
  return next ? { ...next, remaining: next.at - lit } : null
}

export const galaMilestones = (litCount: number) =>
  GALA_MILESTONES.map((tier) => ({
    ...tier,
    reached: wholeCount(litCount) >= tier.at,
    current: tier.key === galaMilestoneNext(litCount)?.key,
  }))
