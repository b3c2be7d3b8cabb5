/**
 * Holds the fixed content of the atlas: which cluster each test belongs to, which tests have a
 * captain, and the wording of each mode and card state. The entries refer to tests by id, and
 * atlasRows joins them with the member's cards by that id. An id without a card yields nothing on
 * the wall, and a test that no cluster lists is missing from it without an error. The order of the
 * clusters, of their motifs and of the captains is the order on the screen.
 */
export type AtlasCluster = {
  /**
   * Part of the row keys as well as the heading, so two clusters must not share a name.
   */
  name: string
  /**
   * Passed along with each cell, where it becomes the badge accent of a card that has no result
   * yet.
   */
  tint: string
  /** Test id to its motif, in the order of the wall. */
  motifs: Readonly<Record<string, string>>
}

/** Together they hold every test once. */
export const ATLAS_CLUSTERS: readonly AtlasCluster[] = [
  {
    name: "社交与关系",
    tint: "#9b1e26",
    motifs: {
      social: "🫂",
      dinner: "🍻",
      love: "💘",
      friendship: "🤝",
      comm: "💬",
      trust: "🔐",
      battery: "🔋",
      conflict: "🌋",
    },
  },
  {
    name: "思维与学习",
    tint: "#8fa9c4",
    motifs: {
      decide: "🧭",
      learn: "📚",
      intake: "📡",
      breadth: "🧠",
      curiosity: "🔭",
      express: "🎤",
      review: "🔁",
    },
  },
  {
    name: "驱动与事业",
    tint: "#cf8a64",
    motifs: {
      hustle: "🔥",
      anchor: "⚓",
      chrono: "🕰️",
      risk: "🎲",
      motiv: "🚀",
      resilience: "🛡️",
      team: "🧩",
      action: "⚡",
    },
  },
  {
    name: "情感与内在",
    tint: "#b07aa1",
    motifs: { emotion: "🌧️", emoexpr: "🎭", innervoice: "🔊", security: "🔒", vuln: "🫧", empathy: "🤍" },
  },
  {
    name: "生活方式",
    tint: "#83b08c",
    motifs: {
      money: "💸",
      aesthetic: "🎨",
      city: "🌆",
      body: "🫀",
      leisure: "🍃",
      content: "📱",
      travel: "✈️",
      ritual: "🕯️",
    },
  },
  {
    name: "价值与自我",
    tint: "#d6b46c",
    motifs: {
      values: "🎯",
      ethics: "⚖️",
      optimism: "🌅",
      futurefear: "🌙",
      idol: "✨",
      humor: "😂",
      label: "🏷️",
    },
  },
]

/** A captain's card, which opens the test `dim`. */
export type CaptainFeature = Record<"no" | "dim" | "name" | "en" | "badge" | "line" | "tint", string>

/**
 * `dim` must be the id of a test, or the captain drops out of the wall. `no` has to be unique,
 * since the loading screen uses it as a React key. A test listed here also keeps its profile card,
 * so "dinner" can appear twice on one wall.
 */
export const CAPTAIN_FEATURES: readonly CaptainFeature[] = [
  {
    no: "01",
    dim: "dinner",
    name: "饭局情报官",
    en: "DINNER RADAR",
    badge: "常见",
    line: "一桌人里，你是哪一个",
    tint: "#9b1e26",
  },
  {
    no: "02",
    dim: "decide",
    name: "航线规划师",
    en: "VOYAGE STRATEGIST",
    badge: "优秀",
    line: "面前两条路，你怎么选",
    tint: "#8fa9c4",
  },
  {
    no: "03",
    dim: "learn",
    name: "学术潜水员",
    en: "ACADEMIC DIVER",
    badge: "优秀",
    line: "你是怎么学会东西的",
    tint: "#d6b46c",
  },
  {
    no: "04",
    dim: "emotion",
    name: "情绪医官",
    en: "EMOTIONAL MEDIC",
    badge: "稀有",
    line: "你的情绪怎么流动",
    tint: "#b07aa1",
  },
  {
    no: "05",
    dim: "love",
    name: "瓶中信邮差",
    en: "BOTTLE MESSENGER",
    badge: "常见",
    line: "谈恋爱时你是哪种人",
    tint: "#83b08c",
  },
  {
    no: "06",
    dim: "futurefear",
    name: "夜航守望者",
    en: "NIGHT WATCH",
    badge: "稀有",
    line: "夜里最让你睡不着的",
    tint: "#24324c",
  },
  {
    no: "07",
    dim: "aesthetic",
    name: "审美馆长",
    en: "AESTHETIC CURATOR",
    badge: "优秀",
    line: "你的审美长什么样",
    tint: "#cf8a64",
  },
  {
    no: "08",
    dim: "team",
    name: "甲板指挥官",
    en: "DECK COMMANDER",
    badge: "史诗",
    line: "你在团队里怎么推进",
    tint: "#9b1e26",
  },
]

/** "recover" is a test that is finished, but whose result neither this device nor the service knows. */
type AtlasState = "collected" | "recover" | "pending"
/**
 * Apart from "all", a mode is spelled exactly like the card state it selects, because cardsInMode
 * compares the two directly.
 */
export type AtlasMode = "all" | AtlasState

/**
 * `whenEmpty` becomes the title of the row that takes the place of the clusters when no card
 * matches the mode.
 */
export const ATLAS_MODES: Readonly<Record<AtlasMode, { label: string; whenEmpty: string }>> = {
  all: { label: "全部航图", whenEmpty: "这一栏暂时为空" },
  collected: { label: "我的卡册", whenEmpty: "卡册还空着" },
  pending: { label: "待点亮", whenEmpty: "这一栏暂时为空" },
  recover: { label: "待找回", whenEmpty: "没有待找回卡片" },
}

/**
 * A collected card takes its poster texts from the persona, so it needs only a label and an action
 * here. The quote of `pending` has a second use: it fills in for a persona that has no quote.
 */
export const ATLAS_STATE_COPY = {
  collected: { label: "已收录", action: "查看结果" },
  recover: {
    label: "待找回",
    action: "重测找回",
    eyebrow: "SYNC",
    meta: "这台设备缺少快照 · 30 秒重测",
    kicker: "待你找回",
    quote: "旧航迹等待重新显影。",
  },
  pending: {
    label: "未点亮",
    action: "开始测评",
    eyebrow: "LOCKED",
    meta: "完成后收进我的卡册",
    kicker: "待你点亮",
    quote: "答案尚未浮出水面。",
  },
} as const
