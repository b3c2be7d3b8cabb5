export type Language = "zh" | "en"

/** A text, or a list of texts, in Chinese and in English. Side by side, neither language can lack a key. */
export type TextPair =
  readonly [zh: string, en: string] | readonly [zh: readonly string[], en: readonly string[]]

export type TextPairs = { readonly [key: string]: TextPair | TextPairs }

export const isPair = (entry: TextPair | TextPairs): entry is TextPair => Array.isArray(entry)

export const sideOf = (pair: TextPair, language: Language): string | readonly string[] =>
  pair[language === "zh" ? 0 : 1]
