import i18next from "i18next"
import { useSyncExternalStore } from "react"
import { initReactI18next, useTranslation } from "react-i18next"
import { kv } from "@/core/stores/kv"
import { dictionary } from "./dictionary"
import { type Language, sideOf, type TextPair, type TextPairs } from "./pairs"

const LOCALE_KEY = "kq_locale_v1"

type Paths<Tree> = {
  [Key in keyof Tree & string]: Tree[Key] extends TextPair ? Key : `${Key}.${Paths<Tree[Key]>}`
}[keyof Tree & string]

/** The path of a dictionary entry. */
export type TextKey = Paths<typeof dictionary>
export type TextValues = Record<string, string | number>

const listeners = new Set<() => void>()
const stored = kv.getString(LOCALE_KEY)
let current: Language = stored === "en" ? "en" : "zh"

i18next.use(initReactI18next).init({
  lng: current,
  resources: {
    zh: { translation: sideOf(dictionary, "zh") },
    en: { translation: sideOf(dictionary, "en") },
  },
  supportedLngs: ["zh", "en"],
  load: "currentOnly",
  fallbackLng: false,
  nsSeparator: false,
  returnNull: false,
  interpolation: { escapeValue: false, skipOnVariables: true },
  react: { useSuspense: false },
  initAsync: false,
})

export const getLocale = (): Language => current

export function setLocale(language: Language): void {
  if (language === current) return
  current = language
  kv.set(LOCALE_KEY, language)
  i18next.changeLanguage(language)
  for (const listener of [...listeners]) listener()
}

function subscribe(listener: () => void): () => void {
  listeners.add(listener)
  return () => listeners.delete(listener)
}

/** The language, for a component that carries its own texts. */
export function useLocale(): [Language, typeof setLocale] {
  return [useSyncExternalStore(subscribe, getLocale), setLocale]
}

/** A dictionary text at this moment, for code outside components. */
export const lookUpText = (key: TextKey, values: TextValues = {}): string => i18next.t(key, values)

/** The lookup of dictionary texts; the component follows the language. */
export function useText(): (key: TextKey, values?: TextValues) => string {
  const { t } = useTranslation()
  return (key, values = {}) => t(key, values)
}

type OneSide<Pairs extends TextPairs> = {
  [Key in keyof Pairs]: Pairs[Key] extends readonly [string, string] ? string : readonly string[]
}

/** A component's own texts in the member's language: `const t = useOwnTexts({ back: ["返回", "Back"] })`. */
export function useOwnTexts<Pairs extends Record<string, TextPair>>(pairs: Pairs): OneSide<Pairs> {
  const [language] = useLocale()
  return sideOf(pairs, language) as OneSide<Pairs>
}
