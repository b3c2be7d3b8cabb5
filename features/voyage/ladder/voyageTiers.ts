/*
 * Joins the invite ladder with a look for each rank, and finds the tier a count has reached and
 * the one after it. Both searches rely on the ladder rising by threshold, since one takes the last
 * match and the other the first.
 */
import { INVITE_LADDER, type InviteRank } from "@/core/progression/inviteLadder"

const insignia = (
  metal: string,
  shapeName: string,
  glyph: string,
  [dark, mid, bright]: [string, string, string],
) => ({ metal, shapeName, glyph, dark, mid, bright })

type Insignia = ReturnType<typeof insignia>

/** A rank of the invite ladder with its look on the voyage map. */
export type VoyageTier = Insignia & { level: number; threshold: number; rank: string; unlock?: string }

/**
 * The `Record` type makes a rank without an entry here a compile error.
 */
const INSIGNIA: Record<InviteRank, Insignia> = {
  候补水手: insignia("铁", "圆", "●", ["#525a62", "#8a9298", "#c4cdd4"]),
  水手: insignia("锡", "环", "◎", ["#7a7268", "#b0a898", "#d8d0c4"]),
  水手长: insignia("铅", "方", "■", ["#5a5e64", "#909498", "#c8ccd0"]),
  三副: insignia("铜", "菱", "◆", ["#7a4818", "#b87840", "#e0b070"]),
  二副: insignia("黄铜", "五边", "⬟", ["#8a6a10", "#c8a228", "#ecc868"]),
  大副: insignia("赤铜", "六边", "⬢", ["#883020", "#c86048", "#e8a080"]),
  轮机长: insignia("青铜", "五星", "★", ["#0a5250", "#1a8a80", "#3abcb0"]),
  船务长: insignia("蓝钢", "六星", "✶", ["#182848", "#3260a8", "#6898d8"]),
  副船长: insignia("钴蓝", "盾", "盾", ["#102058", "#2848a8", "#5880d8"]),
  船长: insignia("紫金", "八星", "✴", ["#3a2068", "#6848a8", "#a080d8"]),
  舰长: insignia("玫瑰金", "十二星", "✹", ["#881038", "#c83068", "#e870a0"]),
}

/**
 * The level comes from the position and starts at 1, which leaves 0 to the unranked tier.
 */
export const VOYAGE_TIERS: readonly VoyageTier[] = INVITE_LADDER.map((rung, index) => ({
  ...rung,
  ...INSIGNIA[rung.rank],
  level: index + 1,
}))

/** Before the first invitation. */
const UNRANKED_TIER: VoyageTier = {
  level: 0,
  threshold: 0,
  rank: "未入列",
  ...insignia("航前", "点", "•", ["#6f685f", "#9f8d62", "#eadb9a"]),
}

/**
 * A count equal to the threshold has reached the tier.
 */
export const inviteTier = (count: number): VoyageTier =>
  VOYAGE_TIERS.findLast(({ threshold }) => threshold <= count) ?? UNRANKED_TIER

/**
 * Strictly above the count, so a tier just reached is not also the next. Undefined once the last
 * threshold is met.
 */
export const nextInviteTier = (count: number): VoyageTier | undefined =>
  VOYAGE_TIERS.find(({ threshold }) => threshold > count)

/**
 * An estimate by number of characters, without measuring: a rank of three characters with the
 * count 12 gives 58 + 45 + 16 = 119 at scale 1. It has to follow changes to the pin's font size or
 * padding.
 */
export const invitePinWidth = (rank: string, count: number, scale: number): number =>
  Math.round((58 + 15 * rank.length + 8 * String(count).length) * scale)
