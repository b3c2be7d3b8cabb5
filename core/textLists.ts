import { parseJson } from "./json"

const LEADING_BULLETS = /^[\s·•-]+/
const TAG_SEPARATORS = /[\s,，、;；|/]+/
const HIGHLIGHT_SEPARATORS = /[\r\n;；]+/
const MAX_TAGS = 6

/** A text or number without the bullet before it; anything else is no text. */
export const cleanTextValue = (value: unknown): string =>
  typeof value === "string" || typeof value === "number"
    ? String(value).replace(LEADING_BULLETS, "").trim()
    : ""

function itemsOf(value: unknown, separators: RegExp): unknown[] {
  if (typeof value !== "string") return Array.isArray(value) ? value : []
  const parsed = value.trim().startsWith("[") ? parseJson(value) : undefined
  return Array.isArray(parsed) ? parsed : value.split(separators)
}

/** The service keeps some lists as they were typed: as a list, as its JSON, or as one separated text. */
const coerceTextList = (value: unknown, separators: RegExp): string[] =>
  itemsOf(value, separators).map(cleanTextValue).filter(Boolean)

export const coerceEveryTag = (value: unknown): string[] => coerceTextList(value, TAG_SEPARATORS)

/** As many as a card shows. */
export const coerceTags = (value: unknown): string[] => coerceEveryTag(value).slice(0, MAX_TAGS)

export const coerceHighlights = (value: unknown): string[] => coerceTextList(value, HIGHLIGHT_SEPARATORS)
