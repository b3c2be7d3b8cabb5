import type { Language } from "@/core/language"

export type { Language }

/** The locale in which a language writes dates and times. */
export const dateLocaleOf = (language: Language): string => (language === "en" ? "en-US" : "zh-CN")

/** A text, or a list of texts, in Chinese and in English. Side by side, neither language can lack a key. */
export type TextPair =
  readonly [zh: string, en: string] | readonly [zh: readonly string[], en: readonly string[]]

export type TextPairs = { readonly [key: string]: TextPair | TextPairs }

export const isPair = (entry: TextPair | TextPairs): entry is TextPair => Array.isArray(entry)

export const sideOf = (pair: TextPair, language: Language): string | readonly string[] =>
  pair[language === "zh" ? 0 : 1]

/** A text that takes values: `[(n: number) => `${n} 人`, (n: number) => `${n} people`]`. */
type TextWithValues = (...values: never[]) => string

export type OwnTextPairs = {
  readonly [key: string]: TextPair | readonly [zh: TextWithValues, en: TextWithValues] | OwnTextPairs
}

type Side<Text> = Text extends string ? string : Text extends TextWithValues ? Text : readonly string[]

/** A table of pairs with each pair replaced by one of its sides. */
export type Texts<Pairs> = {
  readonly [Key in keyof Pairs]: Pairs[Key] extends readonly [infer Chinese, unknown]
    ? Side<Chinese>
    : Texts<Pairs[Key]>
}

/** Each table's texts by language, picked once: every row of a long list asks for them. */
const picked = { zh: new WeakMap<object, unknown>(), en: new WeakMap<object, unknown>() }

export function textsIn<Pairs extends OwnTextPairs>(pairs: Pairs, language: Language): Texts<Pairs> {
  if (!picked[language].has(pairs)) {
    const sides = Object.entries(pairs).map(([key, entry]) => [
      key,
      Array.isArray(entry) ? entry[language === "zh" ? 0 : 1] : textsIn(entry as OwnTextPairs, language),
    ])
    picked[language].set(pairs, Object.fromEntries(sides))
  }
  return picked[language].get(pairs) as Texts<Pairs>
}
