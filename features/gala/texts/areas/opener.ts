/**
 * Suggests a first question to ask someone, based on the line they picked. Someone without a pick
 * gets fallback, which says "six" in words and so depends on the number of lines staying six.
 * askMe instead passes on a question the person offered in {{q}}. Several English texts keep the
 * Chinese inscription with a gloss, because that wording is what the two people have in common.
 * The keys match those of mottoItemTexts, which lets one key find both the description and the
 * question.
 */
export const openerTexts = {
  fallback: [
    "还没挑自己那句 —— 问问他会挑哪一句，六句里选一句。",
    "They haven't picked their line yet — ask them which of the six they'd choose.",
  ],
  deeds: [
    "你选的是行胜于言 —— 最近在做的那件事是什么？",
    "You picked 行胜于言 (actions over words) — what's the thing you're actually building right now?",
  ],
  strive: [
    "跟自己较劲那一类的？你现在较的是哪一件劲？",
    "One of the 自强不息 (relentless self-improvement) crowd? What are you pushing against at the moment?",
  ],
  virtue: [
    "你选厚德载物 —— 最近容下过谁？",
    "You picked 厚德载物 (carry others with virtue) — who have you made room for lately?",
  ],
  vision: [
    "先看格局那一派 —— 你现在盯的是哪个大局？",
    "The 器识为先 (judgement before craft) school — which big picture are you watching right now?",
  ],
  renew: [
    "常学常新 —— 你最近学的新东西是什么？",
    "常学常新 (always learning, always new) — what's the newest thing you've picked up?",
  ],
  legacy: [
    "想留下点什么 —— 你想留下的是什么？",
    "Wanting to leave something behind — what is it you want to leave?",
  ],
  askMe: ["TA 说了随便问：『{{q}}』", "They said — ask away: “{{q}}”"],
} as const
