export type Language = "zh" | "en"

/** A text, or a list of texts, in Chinese and in English. Side by side, neither language can lack a key. */
export type TextPair =
  readonly [zh: string, en: string] | readonly [zh: readonly string[], en: readonly string[]]

export type TextPairs = { readonly [key: string]: TextPair | TextPairs }

type Dictionary = { [key: string]: string | readonly string[] | Dictionary }

const isPair = (entry: TextPair | TextPairs): entry is TextPair => Array.isArray(entry)

/** One language's side of a tree of pairs. */
export function sideOf(pairs: TextPairs, language: Language): Dictionary {
  const side = language === "zh" ? 0 : 1
  return Object.fromEntries(
    Object.entries(pairs).map(([key, entry]) => [key, isPair(entry) ? entry[side] : sideOf(entry, language)]),
  )
}
