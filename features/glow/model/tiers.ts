import { GLOW_BASELINE_COUNT } from "@/features/persona/glowBaselineTests"
import { TOTAL_TESTS } from "@/features/persona/personaTests"

/** A member's standing in the pool, by the number of persona tests done. */
export type GlowTier = { id: string; minDone: number; label: string; unlock: string }

const GLOW_TIERS: readonly [GlowTier, ...GlowTier[]] = [
  { id: "T0", minDone: 0, label: "围观中", unlock: "可浏览池子 · 不能投签名 / 亮灯" },
  { id: "T1", minDone: GLOW_BASELINE_COUNT, label: "基线达标", unlock: "可投签名 + 亮灯 · 池子曝光底档" },
  { id: "T2", minDone: 10, label: "画像成型", unlock: "可见 4 维同款 priority · 池子曝光中档" },
  { id: "T3", minDone: 20, label: "画像精确", unlock: "可见 6 维同款 · 头部曝光位 · 亮灯 quota ×2" },
  { id: "T4", minDone: 30, label: "画像深度", unlock: "高合拍人主动推送 · 解锁所有 prompt 模板" },
  { id: "T5", minDone: TOTAL_TESTS, label: "画像满级", unlock: "终极档 · 满级徽章 · 优先曝光" },
]

/** No number of other tests makes up for a missing baseline test. */
export function tierFor(doneCount: number, baselineDoneCount: number): GlowTier {
  const counted = baselineDoneCount < GLOW_BASELINE_COUNT ? 0 : doneCount
  return GLOW_TIERS.findLast(({ minDone }) => minDone <= counted) ?? GLOW_TIERS[0]
}

export function nextTier({ id }: GlowTier): GlowTier | null {
  const index = GLOW_TIERS.findIndex((tier) => tier.id === id)
  return (index >= 0 && GLOW_TIERS[index + 1]) || null
}

/** How complete a portrait of so many tests is. */
export const portraitPercent = (doneCount: number): number => Math.round((doneCount * 100) / TOTAL_TESTS)
