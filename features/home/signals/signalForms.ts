/*
 * Defines the three forms a signal can take, with the colour, the completeness gate and the words
 * of each. The composer reads all of it by the current form, and the sending hook and the gate
 * notice read the same gates, so a threshold is set in one place.
 */
import { HEAVY_GATE_PCT, IDEA_GATE_PCT } from "@/core/progression/gates"
import { MARITIME } from "@/ui/palette"

/** A letter for one reader, an idea for a few, or a question with a reward for a few. */
export type SignalForm = "bottle" | "idea" | "bounty"

/**
 * A member at or above gatePct may send, so the bottle's 0 shuts nobody out. The satisfies clause
 * demands an entry for every form and still keeps the exact type of each.
 */
export const SIGNAL_FORMS = {
  bottle: { accent: MARITIME.purple, gatePct: 0 },
  idea: { accent: MARITIME.purple, gatePct: IDEA_GATE_PCT },
  bounty: { accent: MARITIME.brassDeep, gatePct: HEAVY_GATE_PCT },
} satisfies Record<SignalForm, object>

const TO_SAY = ["你想说什么", "What would you like to say?"] as const
/**
 * An idea and a bounty share their button words; the bottle has its own.
 */
const TO_SEVERAL = { send: ["撒出去", "Send"], sending: ["撒中…", "Sending…"] } as const

/**
 * note stands beside the forms because it is the same for all three. The composer picks it and the
 * form's entry from this one record, so no form can be called "note".
 */
export const SIGNAL_FORM_TEXTS = {
  bottle: {
    eyebrow: ["漂  流  瓶", "M E S S A G E  B O T T L E"],
    title: ["✉ 漂流瓶", "✉ Message bottle"],
    lead: [
      "给 1 位同学写一封 · 船长定向投 · 回应后互见",
      "Write to one classmate · delivered privately · reveal after a reply",
    ],
    label: TO_SAY,
    placeholder: [
      "写给一位你想认识的同学 · 这里说什么，对方就先看到什么…",
      "Write to one classmate you would like to meet · they see this first…",
    ],
    send: ["把这一瓶投出去", "Cast this bottle"],
    sending: ["投递中…", "Sending…"],
  },
  idea: {
    eyebrow: ["想  法  窄  播", "I D E A  N A R R O W C A S T"],
    title: ["💭 想法窄播", "💭 Idea narrowcast"],
    lead: [
      "一句话匿名公开在想法池 · AI 先选 3-5 人 push 进 inbox",
      "One thought, unsigned in the public pool · AI sends it to 3–5 people first",
    ],
    label: TO_SAY,
    placeholder: [
      "想约北京朝阳周六的同学一起看那场脱口秀…",
      "Looking for someone in Chaoyang this Saturday to see a comedy show…",
    ],
    ...TO_SEVERAL,
  },
  bounty: {
    eyebrow: ["悬  赏", "B O U N T Y"],
    title: ["☕ 悬赏", "☕ Bounty"],
    lead: [
      "付 ☕ 求一个具体答案 · 匿名公开在频道 · AI 先挑 3-5 位船员",
      "Offer ☕ for a concrete answer · unsigned in the public channel · AI tells 3–5 people first",
    ],
    label: ["你要问什么", "What would you like to ask?"],
    placeholder: [
      "找人聊 xx 业务重组 · 一杯咖啡可解",
      "Looking for someone to discuss a business reorganization · coffee offered",
    ],
    ...TO_SEVERAL,
  },
  note: [
    "AI 选人 · 脱敏可见 · 不暴露你的名字",
    "AI selects recipients · anonymized · your name stays hidden",
  ],
} as const
