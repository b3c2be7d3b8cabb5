/*
 * Picks the captain for a poster. A valid variant id wins, then the test's dimension, then the
 * first title pattern that matches, and failing all these the voyage strategist. The groups of
 * tests are turned round once, when the module loads, into a lookup from test to captain.
 */
import type { ImageRequireSource } from "react-native"
import type { PosterDimension } from "./dimensionLines"

/**
 * The keys of the group table are the ids, so a new captain starts there. The compiler then
 * demands an entry in CAPTAIN_VARIANTS, but no row in TITLE_KEYWORDS.
 */
export type CaptainVariantId = keyof typeof CAPTAIN_DIM_GROUPS

/** The captain in one of eight roles. */
export type CaptainVariant = {
  id: CaptainVariantId
  name: string
  role: string
  asset: ImageRequireSource
  line: string
}

/** The tests that each captain stands for. */
const CAPTAIN_DIM_GROUPS = {
  "dinner-intel": ["social", "dinner", "intake"],
  "voyage-strategist": ["decide", "anchor", "values", "travel", "city"],
  "academic-diver": ["learn", "breadth", "curiosity", "express", "review", "idol"],
  "emotional-medic": ["emotion", "emoexpr", "innervoice", "security", "vuln", "empathy", "body", "optimism"],
  "bottle-messenger": ["love", "friendship", "comm", "trust", "conflict"],
  "night-watch": ["futurefear", "risk", "resilience", "chrono", "battery"],
  "aesthetic-curator": ["aesthetic", "label", "humor", "money", "leisure", "content", "ritual"],
  "deck-commander": ["hustle", "motiv", "team", "action", "ethics"],
} as const satisfies Record<string, readonly PosterDimension[]>

/**
 * Each picture's path is written out because React Native's bundler resolves `require` while it
 * builds; a path put together from the id would not be found.
 */
const CAPTAIN_VARIANTS: Readonly<Record<CaptainVariantId, CaptainVariant>> = {
  "dinner-intel": {
    id: "dinner-intel",
    name: "饭局情报官",
    role: "DINNER INTEL",
    asset: require("@/assets/captain-variants/captain-dinner-intel.png"),
    line: "负责读空气、听暗流、把全桌关系画成雷达图",
  },
  "voyage-strategist": {
    id: "voyage-strategist",
    name: "航线规划师",
    role: "VOYAGE STRATEGIST",
    asset: require("@/assets/captain-variants/captain-voyage-strategist.png"),
    line: "负责看航线、定下一站、把选择变成可出发的地图",
  },
  "academic-diver": {
    id: "academic-diver",
    name: "学术潜水员",
    role: "ACADEMIC DIVER",
    asset: require("@/assets/captain-variants/captain-academic-diver.png"),
    line: "负责下潜资料、打捞线索、把门道翻到水面上",
  },
  "emotional-medic": {
    id: "emotional-medic",
    name: "情绪医官",
    role: "EMOTIONAL MEDIC",
    asset: require("@/assets/captain-variants/captain-emotional-medic.png"),
    line: "负责查体征、补能量、提醒你别把自己硬撑坏",
  },
  "bottle-messenger": {
    id: "bottle-messenger",
    name: "瓶中信邮差",
    role: "BOTTLE MESSENGER",
    asset: require("@/assets/captain-variants/captain-bottle-messenger.png"),
    line: "负责投递暗号、送达心意、帮同频的人互相发现",
  },
  "night-watch": {
    id: "night-watch",
    name: "夜航守望者",
    role: "NIGHT WATCH",
    asset: require("@/assets/captain-variants/captain-night-watch.png"),
    line: "负责提灯守夜、稳住风浪、陪你穿过不确定的海面",
  },
  "aesthetic-curator": {
    id: "aesthetic-curator",
    name: "审美馆长",
    role: "AESTHETIC CURATOR",
    asset: require("@/assets/captain-variants/captain-aesthetic-curator.png"),
    line: "负责布展细节、挑出质感、把日常整理成值得收藏的样子",
  },
  "deck-commander": {
    id: "deck-commander",
    name: "甲板指挥官",
    role: "DECK COMMANDER",
    asset: require("@/assets/captain-variants/captain-deck-commander.png"),
    line: "负责吹哨开工、拉齐队形、让混乱开始有秩序",
  },
}

/**
 * From test to captain: "travel" gives the voyage strategist. A test listed in two groups would go
 * to the later captain, since a Map keeps the last value for a key. The keys are typed as plain
 * strings so that an unknown test can be looked up too.
 */
const CAPTAIN_DIM_VARIANTS: ReadonlyMap<string, CaptainVariant> = new Map(
  Object.values(CAPTAIN_VARIANTS).flatMap((variant) =>
    CAPTAIN_DIM_GROUPS[variant.id].map((dim) => [dim, variant] as const),
  ),
)

/** For a result of no known test: the first captain with a keyword in the result's title. */
const TITLE_KEYWORDS: readonly [CaptainVariantId, RegExp][] = [
  ["dinner-intel", /饭|局|气氛|捧场|扫地僧|江湖|织网|雷达/],
  ["voyage-strategist", /船|航|路|游|城|远方|自由|未来|决策|理性|直觉/],
  ["academic-diver", /学|书|谜|星|钻研|复盘|表达|内容|知识|好奇/],
  ["emotional-medic", /情|医|安全|脆弱|共情|身体|乐观|内耗/],
  ["bottle-messenger", /爱|友|信|沟通|瓶|关系|冲突/],
  ["night-watch", /夜|焦虑|风险|韧|时间|电量|守望/],
  ["aesthetic-curator", /审美|幽默|标签|钱|休闲|仪式|生活/],
  ["deck-commander", /团队|行动|指挥|攻坚|伦理|卷|驱动|领导|执行/],
]

/**
 * `Object.hasOwn` rather than `in`, because inherited names such as "toString" would otherwise
 * pass for ids.
 */
export const isCaptainVariantId = (id: string | undefined): id is CaptainVariantId =>
  id !== undefined && Object.hasOwn(CAPTAIN_VARIANTS, id)

export function captainVariantFor(dim = "", title = "", variantId?: string): CaptainVariant {
  if (isCaptainVariantId(variantId)) return CAPTAIN_VARIANTS[variantId]
  // `find` gives undefined when no pattern matches, and the empty array then lets the default step
  // in. Row order settles a title with keywords of two captains: "夜航" has 夜 for the night watch,
  // but 航 comes in an earlier row, so the voyage strategist gets it.
  const [byTitle = "voyage-strategist"] = TITLE_KEYWORDS.find(([, keywords]) => keywords.test(title)) ?? []
  // Spaces round the test's name don't matter, but case does: " travel " is found, while "Travel"
  // falls through to the title.
  return CAPTAIN_DIM_VARIANTS.get(dim.trim()) ?? CAPTAIN_VARIANTS[byTitle]
}

export const captainTitleFor = (variant: CaptainVariant, label: string): string =>
  `dodi · ${variant.name} · ${label}分身`
