import type { Word } from "./cut"
import { type AnyWord, is, mayBeName } from "./wordKinds"

/** What becomes of a word: it is left out, the invitation repeats it, or it says who is invited. */
export const LEFT_OUT = 0
export const REPEATED = 1
export const INVITED = 2
const TAGS = [LEFT_OUT, REPEATED, INVITED] as const
export type Tag = (typeof TAGS)[number]

/** By how much each feature speaks for the second tag, and for the third, rather than for the first. */
export type Weights = Readonly<Record<string, readonly number[]>>

/** The same words, with unknown text in single characters. */
export const inPieces = <P>(words: readonly Word<P>[]): Word<P>[] =>
  words.flatMap((word) =>
    // An emoji is alike in both.
    word.kind === "unknown"
      ? Array.from(word.text, (text, at) => ({ ...word, text, plain: Array.from(word.plain)[at] ?? text }))
      : [word],
  )

const kindOf = (word: AnyWord) => (mayBeName(word) ? `@${word.kind}` : word.kind)
/** Every name is alike, and so is every figure: what is learnt holds for others, too. */
const textOf = (word: AnyWord) =>
  mayBeName(word)
    ? `@${word.kind}`
    : is(word, "clock", "span", "hour", "date", "length", "figure")
      ? "#"
      : word.plain

const FARTHEST = 2
const LONGEST = 6

/** What a message is known by, and then what each of its words is known by. */
export function featuresOf(words: readonly AnyWord[]): [ofMessage: string[], ...ofWords: string[][]] {
  const texts = words.map(textOf)
  const kinds = words.map(kindOf)
  const names = words.flatMap((word, at) => (mayBeName(word) ? [at] : []))
  const named = words[names[0] ?? 0]?.clause ?? 0
  const clauses: Array<{ begins?: string; holds: string }> = []
  for (const [at, word] of words.entries()) {
    if (is(word, "mark", "space")) continue
    const clause = (clauses[word.clause] ??= { begins: kinds[at], holds: "" })
    const sign = mayBeName(word) ? "@" : is(word, "ask") ? "a" : is(word, "with", "to", "question") ? "w" : ""
    if (!clause.holds.includes(sign)) clause.holds = [...clause.holds, sign].sort().join("")
  }

  const ofWords = words.map((word, at) => {
    const [text, kind] = [texts[at], kinds[at]]
    const [before = "^", after = "$"] = [texts[at - 1], texts[at + 1]]
    const away = Math.max(-FARTHEST, Math.min(FARTHEST, word.clause - named))
    const { begins = "", holds = "" } = clauses[word.clause] ?? {}
    const repeats = `${kinds.indexOf(word.kind) < at ? "<" : ""}${kinds.lastIndexOf(word.kind) > at ? ">" : ""}`
    const features = [
      `t${text}`,
      `k${kind}`,
      `T${before} ${text}`,
      `K${kinds[at - 1] ?? "^"} ${kind}`,
      `d${away}${text}`,
      `D${away}${kind}`,
      `b${before}`,
      `a${after}`,
      `f${begins} ${kind}`,
      `c${kind}${holds}`,
      `r${kind}${repeats}`,
    ]
    if (names.length > 1 && at === names[0]) features.push("first")
    if (names.length > 1 && at === names.at(-1)) features.push("last")
    return features
  })
  const ofMessage = [
    ...new Set(ofWords.flat()),
    `^${texts[0]}`,
    `$${texts.at(-1)}`,
    `$${texts.at(-2)} ${texts.at(-1)}`,
    `l${Math.min(LONGEST, Math.floor(words.length / 8))}`,
    `L${Math.min(LONGEST, words.at(-1)?.clause ?? 0)}`,
  ]
  return [ofMessage.map((feature) => `*${feature}`), ...ofWords]
}

function scoresOf(features: readonly string[], weights: Weights): [0, number, number] {
  const sums: [0, number, number] = [0, 0, 0]
  for (const feature of features) {
    const [repeated = 0, invited = 0] = weights[feature] ?? []
    sums[REPEATED] += repeated
    sums[INVITED] += invited
  }
  return sums
}

/** How much speaks for it that a message asks somebody to meet. */
export const askingScore = (ofMessage: readonly string[], weights: Weights): number =>
  scoresOf(ofMessage, weights)[INVITED]

/** A feature of a word: the tag before it. */
export const behind = (tag: Tag | undefined) => `>${tag}`

/** The best row of tags for the words of a message that asks somebody, by Viterbi's algorithm. */
export function bestTags(ofWords: readonly string[][], weights: Weights): Tag[] {
  const ways: Tag[][] = []
  const afterTag = TAGS.map((tag) => scoresOf([behind(tag)], weights))
  let sums = [0, 0, 0]
  for (const [at, features] of ofWords.entries()) {
    const scores = scoresOf(features, weights)
    const way: Tag[] = []
    sums = TAGS.map((tag) => {
      const sumsSoFar = TAGS.map((before) => (sums[before] ?? 0) + (at > 0 ? (afterTag[before]?.[tag] ?? 0) : 0))
      const best = Math.max(...sumsSoFar)
      way[tag] = sumsSoFar.indexOf(best) as Tag
      return best + scores[tag]
    })
    ways.push(way)
  }
  const tags: Tag[] = []
  let tag = sums.indexOf(Math.max(...sums)) as Tag
  for (let at = ways.length - 1; at >= 0; at--) {
    tags[at] = tag
    tag = ways[at]?.[tag] ?? LEFT_OUT
  }
  return tags
}
