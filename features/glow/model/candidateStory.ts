/*
 * Turns a cleaned candidate into the texts of its card. The id gives a seed, the first archetype
 * picks headline and opener, and all archetypes together with the seed give the focus areas. The
 * shared count alone picks the level, whose reason is then written around those areas.
 */
import { ARCHETYPE_STORIES, FALLBACK_STORIES } from "../stories/archetypeStories"
import { FALLBACK_ARCHETYPE, type GlowPoolCandidate } from "./candidate"
import { focusAreasFor } from "./focusAreas"

/** The anonymous portrait on a candidate's card. */
export type PoolCandidateStory = {
  /** Stands for the name, such as "zu · 38". */
  code: string
  headline: string
  opener: string
  focusLine: string
  reason: string
  level: MatchLevel
  matchLine: string
}

type MatchLevel = {
  label: string
  /**
   * Gets the areas in the order of focusAreasFor; a level may name fewer than it is given.
   */
  reason: (focusAreas: readonly string[]) => string
  /** Follows the label; none where the count tells too little. */
  verdict?: (matchedCount: number) => string | undefined
}

/**
 * Has to run from the highest threshold down, as matchLevelFor takes the first that fits. With the
 * lowest first, a count of 5 would stop at 1.
 */
const MATCH_LEVELS: ReadonlyArray<MatchLevel & { from: number }> = [
  {
    from: 5,
    label: "强同款",
    reason: ([first, second]) =>
      `你们最接近的是${first}和${second}：不是只看表面热闹，而是会先确认节奏是否合拍。`,
    verdict: (count) => `${count} 个关键维度站在同一边。`,
  },
  {
    from: 3,
    label: "高同款",
    reason: ([first, second]) => `同频点集中在${first}和${second}，适合先从一个具体问题轻轻试探。`,
    verdict: () => "有几个选择逻辑可以自然接上。",
  },
  {
    from: 1,
    label: "可聊型",
    reason: ([first]) => `目前只露出${first}这条线索，反而适合用低压力的亮灯看看后续。`,
    // A count of 2 falls in this level too but gets no verdict, so its matchLine becomes
    // UNCALIBRATED_LINE.
    verdict: (count) => (count === 1 ? "一个共同维度，适合轻亮试探。" : undefined),
  },
]

const UNCALIBRATED: MatchLevel = {
  label: "待校准",
  reason: () => "画像还在校准，先看气质和开场问题，别急着把人定型。",
}

const UNCALIBRATED_LINE = "待校准：测完画像后，会显示你们真正重合的地方。"

const matchLevelFor = (matchedCount: number): MatchLevel =>
  MATCH_LEVELS.find(({ from }) => matchedCount >= from) ?? UNCALIBRATED

/** A number from the id alone, so that a candidate always reads the same way. */
const storySeed = (id: string): number =>
  [...(id || "glow")].reduce((sum, character) => sum + character.charCodeAt(0), 0)

export function describePoolCandidate({
  id,
  school,
  archetypes,
  matchedCount,
}: GlowPoolCandidate): PoolCandidateStory {
  // The id "abc" gives 97 + 98 + 99 = 294, and the code shows 294 % 89 + 11 = 38. That number
  // stays between 11 and 99, so different candidates can share it.
  const seed = storySeed(id)
  const story =
    ARCHETYPE_STORIES.get(archetypes[0] ?? FALLBACK_ARCHETYPE) ??
    FALLBACK_STORIES[seed % FALLBACK_STORIES.length] ??
    FALLBACK_STORIES[0]
  const focusAreas = focusAreasFor(archetypes, seed)
  const level = matchLevelFor(matchedCount)
  const verdict = level.verdict?.(matchedCount)
  return {
    code: `${school || "同频"} · ${(seed % 89) + 11}`,
    headline: story.signal,
    opener: story.opener,
    focusLine: focusAreas.join(" / "),
    reason: level.reason(focusAreas),
    level,
    matchLine: verdict ? `${level.label}：${verdict}` : UNCALIBRATED_LINE,
  }
}
