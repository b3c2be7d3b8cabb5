import type { Member } from "../members/member"
import type { Language } from "./matchPeople"

/** What the member has just stood up for, between quotation marks or after a colon. */
function claimIn(question: string): string | undefined {
  return question.match(/[「“"]([^」”"]{4,})[」”"]/)?.[1] ?? question.match(/[:：]\s*(.{4,})$/)?.[1]
}

/** The other side of what a member says, or of what the member is after. */
export function argueBack(question: string, asker: Member, language: Language): string {
  const claim = claimIn(question)
  const theme = asker.tags[0]
  if (language === "en") {
    if (claim) {
      return `Suppose you are wrong about "${claim}". What would you have seen by now? If you can't name it, you are steering by a star you never checked.\n\nAsk one person who would lose by agreeing with you: under what conditions does this fail?`
    }
    return theme
      ? `Your card says "${theme}". My objection: the people nearest to you in it will nod first and teach you least. Meet one who gave it up, and ask why.`
      : "My objection: you are asking for an objection before you have taken a position. Say in one sentence what you believe, and I will lean against it."
  }
  if (claim) {
    return `先假设「${claim}」是错的。如果真错了，现在应该已经能看见什么？说不出来，就说明这颗星你还没核对过，只是一直朝它开。\n\n去问一个同意你就会吃亏的人，只问一句：什么情况下，这件事不成立？`
  }
  return theme
    ? `你的名片上写着「${theme}」。我的反对意见是：离你最近的同行最爱点头，也最教不了你。去见一个做过、后来放弃了的人，问 TA 为什么。`
    : "我的反对意见是：你还没站到一边，就先来要反方。用一句话说出你相信什么，我来顶着风推你。"
}

/** Quotes a line of a rehearsal, and mends one word of it. */
export function noteOnWording(line: string): string {
  const hedge = line.match(/可能|也许|大概|好像|有点|一下|随便|我觉得/)?.[0]
  const mend = hedge
    ? `「${hedge}」在替你留退路，删掉它，换成一个日期或数字。`
    : "话是直的，只缺一个期限：句尾加上「这周五之前」。"
  return `你刚才说：「${line}」。${mend}`
}
