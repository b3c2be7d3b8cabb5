/**
 * Chooses the words of a stance poster from how a member answered. The picker tests its rules from
 * top to bottom and returns the first persona that fits, so their order is part of the result. The
 * accent lookup goes the other way, from a whole title to its character, and so relies on titles
 * being unique in the table.
 */
type SpectrumPersona = {
  title: string
  /** The character of the title that a poster sets in the brand's colours. */
  accent: string
  statement: string
  tags: readonly string[]
}

const PERSONAS = {
  undeveloped: {
    title: "底色待显影",
    accent: "显",
    statement: "第一道选择，会成为你的第一枚坐标。",
    tags: ["好奇启航", "诚实作答", "边界待定"],
  },
  contrarian: {
    title: "逆风定锚派",
    accent: "锚",
    statement: "不跟着多数走，也不靠对抗证明自己。",
    tags: ["独立判断", "情感自主", "边界清晰"],
  },
  romantic: {
    title: "清醒浪漫派",
    accent: "浪",
    statement: "判断靠自己，关系相信真心，边界从不含糊。",
    tags: ["工具理性", "情感自主", "边界清晰"],
  },
  guarded: {
    title: "清醒守界派",
    accent: "界",
    statement: "先辨清边界，再决定把真心交给谁。",
    tags: ["独立判断", "谨慎信任", "边界清晰"],
  },
  eager: {
    title: "热望行动派",
    accent: "行",
    statement: "愿意先向前一步，也愿意为选择负责。",
    tags: ["主动选择", "关系真诚", "行动明确"],
  },
  watchful: {
    title: "克制观察派",
    accent: "察",
    statement: "不急着站队，先把复杂看得更清楚。",
    tags: ["审慎判断", "情绪自持", "留白有度"],
  },
  steady: {
    title: "温柔坚定派",
    accent: "柔",
    statement: "听得见不同声音，也守得住自己的坐标。",
    tags: ["理性共情", "关系真诚", "立场稳定"],
  },
} satisfies Record<string, SpectrumPersona>

export function spectrumPersona(
  rows: readonly { stance: string }[],
  answeredCount: number,
  rareCount: number,
): SpectrumPersona {
  // No rows give a share of 0 instead of NaN, so the three share rules below then fail.
  const shareOf = (stance: string) => rows.filter((row) => row.stance === stance).length / (rows.length || 1)
  // Must come first, as the next rule divides by this count.
  if (answeredCount === 0) return PERSONAS.undeveloped
  // One rare answer of two is 0.5 and lands here; two of ten are 0.2 and fall to the next rule,
  // whatever the rows say.
  if (rareCount / answeredCount >= 0.45) return PERSONAS.contrarian
  if (rareCount > 0) return PERSONAS.romantic
  if (shareOf("reject") >= 0.65) return PERSONAS.guarded
  if (shareOf("accept") >= 0.65) return PERSONAS.eager
  // Reached only when neither side has 65%, so three notes among twelve rows are enough.
  if (shareOf("note") >= 0.25) return PERSONAS.watchful
  return PERSONAS.steady
}

/** A title that a caller made up has none. */
export const titleAccent = (title: string): string | undefined =>
  Object.values(PERSONAS).find((persona) => persona.title === title)?.accent
