import { formatPosterRarityBadge, socialTierLabel } from "@/features/posters/rarityTiers"
import type { Persona } from "../scoring/persona"
import type { AtlasCard } from "./atlasRows"

/** What stands on the plaques of a card without a result. */
const BLANK_TAGS = ["身份", "航图", "同频", "清北"]

export const wallPosterTags = ({ result }: AtlasCard): readonly string[] =>
  result?.tags.slice(0, 4) ?? BLANK_TAGS

export const rarityBadgeOf = ({ rarity }: Persona) => ({
  badgeLabel: socialTierLabel(rarity),
  badgeValue: formatPosterRarityBadge(rarity),
})

type SizeRule = { size: number; minSize: number; maxChars: number }

/** A font size that shrinks once a text has more characters than the line was made for. */
export const fittedPosterSize = (text: string, { size, minSize, maxChars }: SizeRule): number =>
  text.length <= maxChars
    ? size
    : Math.max(minSize, Math.round(((size * maxChars) / text.length) * 100) / 100)
