/** Claim a shared past. */
const FABRICATED_RAPPORT_PATTERNS = [
  /好久(没|不)/,
  /(我们|咱们|之前|以前|上次|上回|先前)(都)?(聊|见|谈|约|碰|合作)过/,
  /上次/,
  /上回/,
  /已约过/,
  /老(朋友|同学|熟人|相识)/,
  /久仰/,
  /还记得/,
  /再次(联系|见|聊)/,
  /叙旧/,
  /好久没聊/,
]

/** Rest on the app's judgement or on fate, and not on a fact. */
const GROUNDLESS_REASON_PATTERNS = [
  /漾(觉得|认为|判断)/,
  /很(配|搭)/,
  /有缘/,
  /缘分/,
  /命中注定/,
  /(天生|注定)一对/,
  /漾为你挑的/,
]

/** Why the app must not put this text into a member's mouth, or null. */
export function draftHonestyViolation(text: string): string | null {
  const violation = (code: string, patterns: RegExp[]) => {
    const found = patterns.find((pattern) => pattern.test(text))
    return found ? `${code}:${found.source}` : null
  }
  return (
    violation("fabricated-rapport", FABRICATED_RAPPORT_PATTERNS) ??
    violation("groundless-reason", GROUNDLESS_REASON_PATTERNS)
  )
}
