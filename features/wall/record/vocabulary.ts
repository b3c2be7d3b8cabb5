/** In the order in which they are offered. */
export const UNDERTOW_TOPICS = [
  { key: "study", label: "升学 · 科研" },
  { key: "course", label: "选课" },
  { key: "intern", label: "实习" },
  { key: "career", label: "职业选择" },
  { key: "offer", label: "offer 真相" },
  { key: "referral", label: "内推真相" },
  { key: "industry", label: "行业内幕" },
  { key: "campus", label: "校园杂谈" },
  { key: "life", label: "生活 · 处境" },
  { key: "vent", label: "树洞" },
] as const

export const UNDERTOW_KINDS = [
  { key: "ask", label: "提问", glyph: "？" },
  { key: "hole", label: "树洞", glyph: "🕳" },
  { key: "truth", label: "爆料", glyph: "⚓" },
  { key: "poll", label: "投票", glyph: "⚖" },
] as const

export type UndertowTopic = (typeof UNDERTOW_TOPICS)[number]["key"]
export type UndertowKind = (typeof UNDERTOW_KINDS)[number]["key"]

/** A topic that the app doesn't know is shown as it comes, and so is a kind. */
export const topicLabel = (topic: string) => UNDERTOW_TOPICS.find(({ key }) => key === topic)?.label ?? topic
export const kindLabel = (kind: string) => UNDERTOW_KINDS.find(({ key }) => key === kind)?.label ?? kind

export const TOPIC_CHOICES = UNDERTOW_TOPICS.map(({ key, label }) => ({ value: key, label }))
export const KIND_CHOICES = UNDERTOW_KINDS.map(({ key, label, glyph }) => ({
  value: key,
  label: `${glyph} ${label}`,
}))

/** Of a post or an answer, trimmed. */
export const BODY_LENGTH = { least: 2, most: 500 }
export const POLL_OPTIONS = { least: 2, most: 6, length: 40 }

export const authorLine = ({ anonymous, authorLabel }: { anonymous: boolean; authorLabel: string }) =>
  anonymous ? `匿名 · ${authorLabel}` : authorLabel
