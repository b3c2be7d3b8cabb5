/*
 * Turns a profile percentage and a number of finished tests into stars, a merit tier and the
 * distance to the next one. Both figures are cleaned first, the tests become stars, and the
 * highest tier whose two minimums are met is taken. The search relies on the ascending order of
 * the table, and no state is kept between calls.
 */
import { wholeCount } from "../numbers"

/** The persona tests that count towards stars. */
export const PORTRAIT_ASSESSMENT_TOTAL = 44

/** The tests needed for the first to the seventh star. */
const PORTRAIT_STAR_THRESHOLDS = [1, 3, 5, 8, 12, 18, 27] as const

export type MeritTierId = "seed" | "ready" | "bronze" | "silver" | "gold" | "honor" | "exemplar" | "legacy"

export type MeritTier = {
  id: MeritTierId
  level: number
  minPct: number
  /**
   * Counted in stars, while the members read a number of tests in lockedCopy: 5 stars are the 12
   * tests named there. A change to PORTRAIT_STAR_THRESHOLDS therefore touches those texts too.
   */
  minStars?: number
  label: string
  /** Follows "画像" on the small pin. */
  shortLabel: string
  stage: string
  material: string
  description: string
  /** What it takes to get there. */
  lockedCopy: string
  /** For borders and text; the other two are for fills. */
  dark: string
  mid: string
  bright: string
}

/** In ascending order: neither minimum ever falls. */
export const PORTRAIT_MERIT_TIERS: readonly [MeritTier, ...MeritTier[]] = [
  {
    id: "seed",
    level: 1,
    minPct: 0,
    label: "初识",
    shortLabel: "初识",
    stage: "启程阶段",
    material: "瓷白",
    description: "资料刚开始建立，系统已经能记住你的少量基础信号。",
    lockedCopy: "补上基础资料，就能拿到第一枚正式完整度章。",
    dark: "#8A6A30",
    mid: "#C6AE79",
    bright: "#F6EFD8",
  },
  {
    id: "ready",
    level: 2,
    minPct: 12.5,
    label: "准成员章",
    shortLabel: "准成员",
    stage: "基础完善",
    material: "浅金",
    description: "基础资料已经成形，别人能看懂你是谁、在哪里、做什么。",
    lockedCopy: "完整度到 12.5%，即可进入准成员章。",
    dark: "#7A5A20",
    mid: "#B8923A",
    bright: "#EAD18B",
  },
  {
    id: "bronze",
    level: 3,
    minPct: 25,
    label: "铜章",
    shortLabel: "铜章",
    stage: "信息充实",
    material: "青铜",
    description: "资料和标签开始充实，匹配理由会明显更具体。",
    lockedCopy: "完整度到 25%，即可点亮铜章。",
    dark: "#7A4818",
    mid: "#B87840",
    bright: "#E0B070",
  },
  {
    id: "silver",
    level: 4,
    minPct: 37.5,
    label: "银章",
    shortLabel: "银章",
    stage: "资料完整",
    material: "银",
    description: "核心资料比较完整，重类型功能和圈内资源开始可用。",
    lockedCopy: "完整度到 37.5%，即可点亮银章。",
    dark: "#5C6268",
    mid: "#9EA6AC",
    bright: "#E6ECEF",
  },
  {
    id: "gold",
    level: 5,
    minPct: 50,
    label: "金章",
    shortLabel: "金章",
    stage: "优质完善",
    material: "金",
    description: "资料质量较高，AI 已经能围绕你生成更准的连接线索。",
    lockedCopy: "完整度到 50%，即可点亮金章。",
    dark: "#8A6518",
    mid: "#C89A2A",
    bright: "#F3D477",
  },
  {
    id: "honor",
    level: 6,
    minPct: 62.5,
    label: "荣誉章",
    shortLabel: "荣誉",
    stage: "全面优秀",
    material: "红釉金边",
    description: "资料接近全面，身份、测评和标签能共同支撑推荐。",
    lockedCopy: "完整度到 62.5%，即可进入荣誉章。",
    dark: "#8A1F1A",
    mid: "#C84A34",
    bright: "#F0A070",
  },
  {
    id: "exemplar",
    level: 7,
    minPct: 75,
    minStars: 5,
    label: "典范章",
    shortLabel: "典范",
    stage: "深度卓越",
    material: "白釉桂冠",
    description: "完整度和测评深度同时达标，适合成为高质量资料样本。",
    lockedCopy: "完整度到 75%，并完成 12 项测评，可进典范章。",
    dark: "#7A6426",
    mid: "#D2B95F",
    bright: "#FFF7D8",
  },
  {
    id: "legacy",
    level: 8,
    minPct: 87.5,
    minStars: 7,
    label: "传承章",
    shortLabel: "传承",
    stage: "臻达巅峰",
    material: "黑金铂边",
    description: "资料、测评深度和质量信号都进入最高档，适合承载认证与年度荣誉纹样。",
    lockedCopy: "完整度到 87.5%，并完成 27 项测评，可进传承章。",
    dark: "#171717",
    mid: "#4A3A18",
    bright: "#F0D47A",
  },
]

type Figure = number | null | undefined

/**
 * Rounds before the tiers are compared: 12.4 becomes 12 and misses the minimum of 12.5, while 24.5
 * becomes 25 and reaches bronze. Whatever isn't a number gives 0.
 */
export const clampPortraitPct = (value: unknown): number =>
  typeof value === "number" ? Math.min(100, wholeCount(Math.round(value))) : 0

/**
 * One star for each threshold reached: 11 tests reach 1, 3, 5 and 8 and give 4 stars, 12 give 5.
 */
const portraitStarCount = (completed: Figure): number =>
  PORTRAIT_STAR_THRESHOLDS.filter((threshold) => threshold <= wholeCount(completed)).length

const isPortraitTierUnlocked = ({ minPct, minStars = 0 }: MeritTier, pct: number, stars: number) =>
  pct >= minPct && stars >= minStars

export type PortraitMerit = {
  pct: number
  completed: number
  stars: number
  tier: MeritTier
  nextTier: MeritTier | undefined
  /** What is missing for the next tier; one of the two is above 0 as long as there is one. */
  pctGap: number
  /**
   * In stars, not in tests.
   */
  starGap: number
}

export function portraitMeritFor(portraitPct: Figure, completedAssessments: Figure): PortraitMerit {
  const pct = clampPortraitPct(portraitPct)
  const completed = Math.min(PORTRAIT_ASSESSMENT_TOTAL, wholeCount(completedAssessments))
  const stars = portraitStarCount(completed)
  // Searched from the top, since a high tier's lower neighbours are unlocked as well. At 100
  // percent without a test, the last two tiers fail on their stars and "honor" is held.
  const tier =
    PORTRAIT_MERIT_TIERS.findLast((one) => isPortraitTierUnlocked(one, pct, stars)) ?? PORTRAIT_MERIT_TIERS[0]
  // Undefined at the last level; the minimums below then fall back to 0, and so do both gaps.
  const nextTier = PORTRAIT_MERIT_TIERS.find(({ level }) => level > tier.level)
  // Measured from the rounded percentage: 12.4 counts as 12 and leaves 0.5 to 12.5.
  const pctGap = Math.max(0, (nextTier?.minPct ?? 0) - pct)
  const starGap = Math.max(0, (nextTier?.minStars ?? 0) - stars)
  return { pct, completed, stars, tier, nextTier, pctGap, starGap }
}
