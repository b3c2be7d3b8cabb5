import { NO_TOPIC, PARTICLE, STOP_WORDS } from "./stopWords"

const LATIN_WORDS = /[a-z][a-z0-9+#]+/g
const HAN_RUNS = /[\u4E00-\u9FFF]{2,}/g
/** Chinese has no blanks between words, so every slice of a word's length stands for one. */
const SLICE_LENGTHS = [2, 3, 4]

const slicesOf = (run: string): string[] =>
  SLICE_LENGTHS.flatMap((length) =>
    Array.from({ length: run.length - length + 1 }, (_, start) => run.slice(start, start + length)),
  )

/** The comparable words of a text, in lower case: first the English ones, then the Chinese. */
export function galaCodexTokens(text = ""): Set<string> {
  const lower = text.toLowerCase()
  const runs = lower.replace(NO_TOPIC, " ").match(HAN_RUNS) ?? []
  const words = [...(lower.match(LATIN_WORDS) ?? []), ...runs.flatMap(slicesOf)]
  return new Set(words.filter((word) => !STOP_WORDS.has(word) && !PARTICLE.test(word)))
}

/** Not by locale: every device must come to the same order. */
export const byCodeUnits = (a: string, b: string): number => Number(a > b) - Number(a < b)

export const longestFirst = (a: string, b: string): number => b.length - a.length || byCodeUnits(a, b)

/** The longest word that two texts share. */
export function galaWordOverlap(a?: string, b?: string): string | null {
  const others = galaCodexTokens(b)
  return [...galaCodexTokens(a)].filter((token) => others.has(token)).sort(longestFirst)[0] ?? null
}

/** The same for two lists of texts; no word spans two of a list. */
export const galaSharedToken = (a: readonly string[], b: readonly string[]): string | null =>
  galaWordOverlap(a.join("\n"), b.join("\n"))
