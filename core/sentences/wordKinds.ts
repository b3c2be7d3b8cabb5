import type { Word } from "./cut"

export type AnyWord = Word<unknown>
export type AnyKind = AnyWord["kind"]

export const is = (word: AnyWord | undefined, ...kinds: AnyKind[]): boolean =>
  word !== undefined && kinds.includes(word.kind)

export const says = (word: AnyWord | undefined, ...texts: string[]): boolean =>
  word !== undefined && texts.includes(word.plain)

const group =
  (...kinds: AnyKind[]) =>
  (word: AnyWord | undefined): boolean =>
    is(word, ...kinds)

/** It tells when. */
export const isTime = group(
  "day",
  "englishDay",
  "part",
  "feast",
  "date",
  "clock",
  "hour",
  "span",
  "loose",
  "evening",
)

/** What two do when they meet, or where. */
export const isPlan = group(
  ...(["coffee", "drink", "meal", "lunchOrDinner", "meet"] as const),
  ...(["food", "liquor", "soft", "deed", "place"] as const),
)

export const isDoing = (word: AnyWord | undefined): boolean => isPlan(word) || is(word, "verb", "talk")

/** Some call themselves 周末 or 学长; whoever turns to them means the person. */
export const mayBeName = (word: AnyWord | undefined): boolean =>
  is(word, "name") || word?.bearers?.isWhole === true

/** An invitation's usual words say as much. */
export const isSilent = (word: AnyWord): boolean =>
  is(
    word,
    "coffee",
    "drink",
    "meal",
    "meet",
    "light",
    "particle",
    "space",
    "mark",
    "captain",
    "suits",
    "link",
  ) || /^([吃喝个顿点聊谈]|聊聊天?|聊个?天|聊一?会儿|聊一聊|谈一?谈)$/.test(word.plain)

/** What may go out unasked. */
export const isUnderstood = (word: AnyWord): boolean =>
  isSilent(word) || is(word, "lunchOrDinner", "food", "liquor", "soft", "deed", "place")
