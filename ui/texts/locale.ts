import { useSyncExternalStore } from "react"
import { getLocale, noteLanguage } from "@/core/language"
import { createListeners } from "@/core/listeners"
import { KEYS } from "@/core/stores/keys"
import { kv } from "@/core/stores/kv"
import { pageFacts } from "@/platform/page"
import { dictionary } from "./dictionary"
import {
  isPair,
  type Language,
  type OwnTextPairs,
  sideOf,
  type TextPair,
  type TextPairs,
  type Texts,
  textsIn,
} from "./pairs"

const LOCALE_KEY = KEYS.language

type Paths<Tree, Side> = {
  [Key in keyof Tree & string]: Tree[Key] extends TextPair
    ? Tree[Key] extends readonly [Side, Side]
      ? Key
      : never
    : `${Key}.${Paths<Tree[Key], Side>}`
}[keyof Tree & string]

type NoGroup = Record<never, never>
type KeyOf<Group, Side> = Paths<typeof dictionary, Side> | Paths<Group, Side>

/** The path of a text in the dictionary, or in the group: `TextKey<typeof meTexts>`. */
export type TextKey<Group = NoGroup> = KeyOf<Group, string>
/** The path of a list of texts, which is read whole. */
type TextListKey<Group = NoGroup> = KeyOf<Group, readonly string[]>
export type TextValues = Record<string, string | number>

interface LookUpText<Group> {
  /** The text with its {{placeholders}} filled as they stand; a key that nothing holds shows itself. */
  (key: TextKey<Group>, values?: TextValues): string
  (key: TextListKey<Group>): readonly string[]
}

export { getLocale }

const { subscribe, tell } = createListeners()

function note(language: Language): void {
  noteLanguage(language)
  pageFacts.setLanguage(language === "zh" ? "zh-CN" : language)
}

note(kv.getString(LOCALE_KEY) === "en" ? "en" : "zh")

export function setLocale(language: Language): void {
  if (language === getLocale()) return
  note(language)
  kv.set(LOCALE_KEY, language)
  tell()
}

/** The language, for a component that carries its own texts. */
export function useLocale(): [Language, typeof setLocale] {
  return [useSyncExternalStore(subscribe, getLocale), setLocale]
}

function pairAt(path: string, pairs: TextPairs): TextPair | undefined {
  let entry: TextPairs | TextPair | undefined = pairs
  for (const name of path.split(".")) {
    if (!entry || isPair(entry) || !Object.hasOwn(entry, name)) return undefined
    entry = entry[name]
  }
  return entry && isPair(entry) ? entry : undefined
}

const lookUpIn = <Group extends TextPairs>(language: () => Language, group?: Group) =>
  ((key: string, values: TextValues = {}) => {
    const pair = (group && pairAt(key, group)) ?? pairAt(key, dictionary)
    if (!pair) return key
    const text = sideOf(pair, language())
    if (typeof text !== "string") return text
    return text.replace(/\{\{(\w+)\}\}/g, (placeholder, name) =>
      Object.hasOwn(values, name) ? String(values[name]) : placeholder,
    )
  }) as LookUpText<Group>

/** A dictionary text at this moment, for code outside components. */
export const lookUpText = lookUpIn<NoGroup>(getLocale)

/** The same with the keys of a group that loads with its screens. */
export const lookUpTextWith = <Group extends TextPairs>(group: Group) => lookUpIn(getLocale, group)

/**
 * The lookup of dictionary texts; the component follows the language. A key of a later group is a type error until
 * that group is named, `useText(meTexts)`, so no text can be asked for before it has loaded.
 */
export function useText<Group extends TextPairs = NoGroup>(group?: Group): LookUpText<Group> {
  const [language] = useLocale()
  return lookUpIn(() => language, group)
}

/** Texts in the member's language at this moment, for plain functions. */
export const ownTexts = <Pairs extends OwnTextPairs>(pairs: Pairs): Texts<Pairs> =>
  textsIn(pairs, getLocale())

/** A component's own texts in the member's language: `const t = useOwnTexts({ back: ["返回", "Back"] })`. */
export function useOwnTexts<Pairs extends OwnTextPairs>(pairs: Pairs): Texts<Pairs> {
  const [language] = useLocale()
  return textsIn(pairs, language)
}
