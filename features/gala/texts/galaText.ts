import { lookUpTextWith, setLocale, useText } from "@/ui/texts/locale"
import type { TextPairs } from "@/ui/texts/pairs"
import { GALA_AREAS } from "./galaAreas"

export const GALA_LANG_PARAM = "lang"

/**
 * The page's texts with further areas, which then load with the panel that names them:
 * `const auctionTable = galaTextsWith({ auction: auctionTexts })`, read by `useText(auctionTable)`.
 */
export const galaTextsWith = <Areas extends TextPairs>(areas: Areas) => ({
  gala: { ...GALA_AREAS, ...areas },
})

const galaTexts = { gala: GALA_AREAS }

/** A text in the language of this moment, for rules and actions: `galaText("gala.err.waitSeconds", { n: 5 })`. */
export const galaText = lookUpTextWith(galaTexts)

/** The same look-up for a component, which then follows the language. */
export const useGalaText = () => useText(galaTexts)

/** Takes the language that the page's address names, if it names one. It then stays for later visits. */
export function applyGalaLang(lang: string | undefined): void {
  const language = lang?.trim().toLowerCase()
  if (language === "en" || language === "zh") setLocale(language)
}

/**
 * What a rule writes its texts with. A component hands it the one of `useGalaText`: React Compiler would otherwise
 * keep the rule's result through a change of language.
 */
export type GalaLookUp = typeof galaText
