const DANGLING_HALF = /[\uD800-\uDBFF]$/

/** At most the first `units` UTF-16 units of a text. A character that the cut would halve goes whole. */
export const cutText = (text: string, units: number): string =>
  text.slice(0, units).replace(DANGLING_HALF, "")

/** The text, or its beginning and "…" where it is longer than so many units. */
export const shortened = (text: string, units: number): string =>
  text.length > units ? `${cutText(text, units)}…` : text

/** In whole characters, of which an emoji is one. */
export const characterCount = (text: string): number => [...text].length

/** What joins onto a character: accents, variants and skin tones, a joined emoji, and the letters of some flags. */
const JOINED = "(?:\\u200d.|[\\p{M}\\u{1f3fb}-\\u{1f3ff}\\u{e0020}-\\u{e007f}])*"
/** For patterns with the flags "su". */
export const WHOLE_CHARACTER = `(?:[\\u{1f1e6}-\\u{1f1ff}]{2}|.)${JOINED}`
const WHOLE_CHARACTERS = new RegExp(WHOLE_CHARACTER, "gsu")

/** The characters as a reader sees them: a family emoji is one. `Intl.Segmenter` is missing on phones. */
export const wholeCharacters = (text: string): string[] => text.match(WHOLE_CHARACTERS) ?? []

export const firstCharacters = (text: string, count: number): string =>
  wholeCharacters(text).slice(0, count).join("")

/** The longest beginning that fits, in whole characters. */
export function fittingStart(text: string, fits: (start: string) => boolean): string {
  const kept = wholeCharacters(text)
  while (kept.length > 0 && !fits(kept.join(""))) kept.pop()
  return kept.join("")
}
