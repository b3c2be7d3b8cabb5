const DANGLING_HALF = /[\uD800-\uDBFF]$/

/** At most the first `units` UTF-16 units of a text. A character that the cut would halve goes whole. */
export const cutText = (text: string, units: number): string =>
  text.slice(0, units).replace(DANGLING_HALF, "")

/** The text, or its beginning and "…" where it is longer than so many units. */
export const shortened = (text: string, units: number): string =>
  text.length > units ? `${cutText(text, units)}…` : text

/** In whole characters, of which an emoji is one. */
export const characterCount = (text: string): number => [...text].length

export const firstCharacters = (text: string, count: number): string => [...text].slice(0, count).join("")

/** The longest beginning that fits, in whole characters. */
export function fittingStart(text: string, fits: (start: string) => boolean): string {
  const kept = [...text]
  while (kept.length > 0 && !fits(kept.join(""))) kept.pop()
  return kept.join("")
}
