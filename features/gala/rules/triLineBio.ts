import { cutText } from "@/core/cutText"
import { onOneLine } from "@/core/textLine"
import { getLocale } from "@/ui/texts/locale"
import type { Language } from "@/ui/texts/pairs"
import {
  bioSections,
  GALA_BIO_FIELD_KEYS,
  GALA_BIO_LINE_KEYS,
  type GalaBioField,
  parseTriLineBio,
} from "./bioFields"

export type TriLineBio = Record<GalaBioField, string>

/** Of a line's content, without its label. */
export const GALA_BIO_LINE_MAX = 60

/** Each is also a cue word of `parseTriLineBio`. */
const GALA_BIO_LABELS: Record<Language, TriLineBio> = {
  zh: { doing: "在做", seeking: "想找", canTalk: "可聊", askMe: "问我" },
  en: { doing: "Doing", seeking: "Seeking", canTalk: "Ask me", askMe: "Ask me anything" },
}

const COLONS: Record<Language, string> = { zh: "：", en: ": " }

const EVERY_LABEL = Object.values(GALA_BIO_LABELS).flatMap((labels) => Object.values(labels))
const TYPED_LABEL = new RegExp(String.raw`^\s*(?:${EVERY_LABEL.join("|")})\s*[:：]`, "i")

const lineOf = (field: GalaBioField, content: string, language: Language) =>
  GALA_BIO_LABELS[language][field] + COLONS[language] + content

export const galaBioTemplate = (language = getLocale()): string =>
  GALA_BIO_LINE_KEYS.map((field) => lineOf(field, "", language)).join("\n")

/** A labelled line for each filled field. A label that the member typed too is not written twice. */
export const composeTriLineBio = (fields: Partial<TriLineBio>, language = getLocale()): string =>
  GALA_BIO_FIELD_KEYS.flatMap((field) => {
    const content = cutText(onOneLine(fields[field]?.replace(TYPED_LABEL, "")), GALA_BIO_LINE_MAX).trim()
    return content ? lineOf(field, content, language) : []
  }).join("\n")

/** The cue word, if any, at which a reader of the bio takes the rest of a line for another one. */
export function strayCue(field: GalaBioField, content: string, language = getLocale()): string | undefined {
  const sections = bioSections(composeTriLineBio({ [field]: content }, language))
  return sections.find((section, place) => place > 0 || section.field !== field)?.cue
}

export function readTriLineBio(bio?: string): TriLineBio {
  const { doing, seeking, canTalk, askMe } = parseTriLineBio(bio)
  return {
    doing: onOneLine(doing),
    seeking: onOneLine(seeking),
    canTalk: onOneLine(canTalk),
    askMe: onOneLine(askMe),
  }
}

/** How many of the three lines are filled; the ask-me line is none of them. */
export function triLineBioCompleteness(bio?: string): number {
  const fields = parseTriLineBio(bio)
  return GALA_BIO_LINE_KEYS.filter((field) => fields[field]).length
}

export const isTriLineBio = (bio?: string): boolean => triLineBioCompleteness(bio) > 0

/** Whether reading a bio into lines and writing it back keeps all of it: no prose, no field twice, none too long. */
export function fitsTriLines(bio: string): boolean {
  const sections = bioSections(bio)
  return (
    new Set(sections.map(({ field }) => field)).size === sections.length &&
    sections.every(({ field, content }) => field && onOneLine(content).length <= GALA_BIO_LINE_MAX)
  )
}
