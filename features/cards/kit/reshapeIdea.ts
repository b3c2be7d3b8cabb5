/** The tones in which an idea can be put, by their number. */
export const IDEA_TONE_LABELS = ["默认", "更客气", "更直", "只丢问题"] as const

/** An idea in another tone. It goes out as the member's own words, so it stays Chinese in either language. */
export function reshapeIdea(text: string, tone: number): string {
  const idea = text.trim()
  if (idea === "") return ""
  switch (IDEA_TONE_LABELS[tone]) {
    case "更客气":
      return `最近在琢磨一件事，想请教下 ——\n${idea}\n若有空,任何方向的反馈都欢迎。`
    case "更直":
      return `一个判断丢出来：${idea}\n不想要客气,就想听反对意见。`
    case "只丢问题":
      return `${idea.replace(/[。.!?！？]+$/, "")}？`
    default:
      return idea
  }
}
