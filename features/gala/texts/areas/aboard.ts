/**
 * Pairs of Chinese and English, in that order; both sides must keep the same placeholders.
 */
export const aboardTexts = {
  titleToday: ["今天新上船 · {{n}} 人", "Newly aboard today · {{n}}"],
  titleYesterday: ["昨天新上船 · {{n}} 人", "Newly aboard yesterday · {{n}}"],
  quietToday: ["今天还没有人 —— 第一个是你？", "No one yet today — be the first?"],
  pickA11y: ["看看{{name}}（{{classLabel}}）", "View {{name}} ({{classLabel}})"],
} as const
