// Which of six pictures a stance card gets.

/** The hash of a card's id points into this order: changing it changes the cards that members know. */
const STANCE_ART_THEMES = ["decision", "identity", "relationship", "family", "values", "boundary"] as const

export type StanceArtTheme = (typeof STANCE_ART_THEMES)[number]

export const STANCE_ART: Record<StanceArtTheme, number> = {
  decision: require("@/assets/stance-art/stance-art-decision.jpg"),
  identity: require("@/assets/stance-art/stance-art-identity.jpg"),
  relationship: require("@/assets/stance-art/stance-art-relationship.jpg"),
  family: require("@/assets/stance-art/stance-art-family.jpg"),
  values: require("@/assets/stance-art/stance-art-values.jpg"),
  boundary: require("@/assets/stance-art/stance-art-boundary.jpg"),
}

/** The first that matches holds. */
const KEYWORDS: ReadonlyArray<[StanceArtTheme, RegExp]> = [
  ["relationship", /结婚|婚姻|恋爱|感情|分手|异地|亲密|爱情|伴侣|相亲|对象|暧昧|前任|脱单|喜欢的人/],
  ["family", /父母|爸妈|家庭|家里|长辈|亲戚|孩子|生育|催婚|原生|养老|传承/],
  ["values", /钱|收入|工资|薪|买房|存款|值不值|物质|消费|稳定|铁饭碗|财富|理财|房子|穷|富/],
  ["boundary", /边界|朋友|社交|信任|人脉|圈子|独处|合群|隐私|距离|深交|社恐|人际|拒绝|筛掉/],
  ["identity", /文凭|学历|学位|名校|自我|标签|挂嘴|出身|履历|身份|光环|我清北|哪个学校/],
  ["decision", /offer|专业|选择|决定|要不要|该不该|跳槽|读研|考研|保研|出国|留学|职业|方向|规划|大决策/],
]

/** djb2 in its XOR form, over UTF-16 code units. */
export function hashIndex(text: string, modulus: number): number {
  let hash = 5381
  for (let at = 0; at < text.length; at++) hash = (Math.imul(hash, 33) ^ text.charCodeAt(at)) >>> 0
  return hash % modulus
}

/** All themes, beginning with the one that the text's hash points at. */
function themesFrom(text: string): StanceArtTheme[] {
  const start = hashIndex(text, STANCE_ART_THEMES.length)
  return [...STANCE_ART_THEMES.slice(start), ...STANCE_ART_THEMES.slice(0, start)]
}

export const stanceArtTheme = (question: string, id: string): StanceArtTheme =>
  KEYWORDS.find(([, words]) => words.test(question))?.[0] ?? themesFrom(id || question)[0] ?? "decision"

/** The question's own theme, or another while that one is used and others are not. */
function stanceArtThemeDedup(
  question: string,
  id: string,
  used: ReadonlySet<StanceArtTheme>,
): StanceArtTheme {
  const natural = stanceArtTheme(question, id)
  return [natural, ...themesFrom(id || question || "stance")].find((theme) => !used.has(theme)) ?? natural
}

/** A theme for each card of a list, so that its first six all look different. */
export function stanceArtThemes(cards: ReadonlyArray<{ question: string; id: string }>): StanceArtTheme[] {
  const used = new Set<StanceArtTheme>()
  return cards.map(({ question, id }) => {
    const theme = stanceArtThemeDedup(question, id, used)
    used.add(theme)
    return theme
  })
}
