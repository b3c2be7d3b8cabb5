import { clampPercent } from "@/core/numbers"

/** How rare a result is, from the rarest: a tier takes the shares of members, in percent, up to its `upTo`. */
const RARITY_TIERS = [
  { upTo: 6, bucket: "legendary", label: "隐藏款人格", english: "HIDDEN PERSONA" },
  { upTo: 12, bucket: "epic", label: "高辨识人格", english: "DISTINCTIVE PERSONA" },
  { upTo: 20, bucket: "rare", label: "同频稀缺款", english: "RARE MATCH" },
] as const

const COMMON_TIER = { bucket: "common", label: "清北常驻款", english: "ALUMNI CLASSIC" } as const

const rarityTier = (rarity: number) => RARITY_TIERS.find(({ upTo }) => rarity <= upTo) ?? COMMON_TIER

export const socialTierLabel = (rarity: number): string => rarityTier(rarity).label

export const rarityBucket = (rarity: number) => rarityTier(rarity).bucket

export const personaTierLabel = (rarity: number, lang: "zh" | "en" = "zh"): string =>
  rarityTier(rarity)[lang === "en" ? "english" : "label"]

export const formatPosterRarityBadge = (rarity: number): string => `${clampPercent(Math.round(rarity))}% 同款`

/** The two halves of a text that `formatPosterRarityBadge` wrote; undefined for any other. */
export function splitPosterRarityBadge(text: string): { metric: string; suffix: string } | undefined {
  const [, metric, suffix] = /^(\d+%)\s*(同款)$/.exec(text.trim()) ?? []
  return metric && suffix ? { metric, suffix } : undefined
}
