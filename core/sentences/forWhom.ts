import { cut } from "./cut"
import type { Person } from "./names"
import { inPieces } from "./tagger"
import learnt from "./weights.json"
import { isItself, isRefused, peopleAt } from "./whoIsAsked"
import { type AnyWord, is, mayBeName } from "./wordKinds"

/** What is for one person, each in its own way: of "让周屿引荐陈一" an introduction is for 陈一. */
export const CARDS_FOR_ONE = ["opener", "secretary", "intro", "memo"] as const
export type CardForOne = (typeof CARDS_FOR_ONE)[number]

const textOf = (word?: AnyWord) => (mayBeName(word) ? "@" : (word?.plain ?? "^"))
const kindOf = (word?: AnyWord) => (mayBeName(word) ? "@" : (word?.kind ?? "^"))
const leads = (word: AnyWord) => mayBeName(word) || is(word, "ask", "with", "to", "about", "question", "talk")

/** What a name is known by: the words about it, and those of its clause. */
export function featuresOfName(card: CardForOne, words: readonly AnyWord[], at: number): string[] {
  const names = words.flatMap((word, place) => (mayBeName(word) ? [place] : []))
  const isBeside = (word: AnyWord) => word.clause === words[at]?.clause
  const [before, after] = [words.slice(0, at).filter(isBeside), words.slice(at + 1).filter(isBeside)]
  const [lead, next] = [before.findLast(leads), after.find(leads)]
  const features = [
    "",
    `b${textOf(words[at - 1])}`,
    `B${kindOf(words[at - 1])}`,
    `a${textOf(words[at + 1])}`,
    `A${kindOf(words[at + 1])}`,
    `2${textOf(words[at - 2])} ${textOf(words[at - 1])}`,
    `3${textOf(words[at + 1])} ${textOf(words[at + 2])}`,
    `l${textOf(lead)}`,
    `L${kindOf(lead)}`,
    `n${textOf(next)}`,
    `N${kindOf(next)}`,
    ...before.map((word) => `g${textOf(word)}`),
    ...after.map((word) => `h${textOf(word)}`),
    at === names[0] ? "first" : at === names.at(-1) ? "last" : "between",
    `refused ${isRefused(words, at)}`,
  ]
  return features.flatMap((feature) => [feature, `${card} ${feature}`])
}

export type NameWeights = Readonly<Record<string, number>>
const WEIGHTS: NameWeights = learnt.forWhom

export const scoreOfName = (features: readonly string[], weights: NameWeights): number =>
  features.reduce((sum, feature) => sum + (weights[feature] ?? 0), 0)

/** By so much somebody must stand out among the others. */
const LEAD = 50

/** So little speaks for the only one who is named where somebody else is meant, who isn't aboard. */
const LEAST = -50

/**
 * Whom a question wants such a card for: everybody whom it names, where that isn't plain, and undefined where it names
 * nobody.
 */
export function forWhom<P extends Person>(
  card: CardForOne,
  question: string,
  members: readonly P[],
): P[] | undefined {
  const words = inPieces(cut(question, members))
  const found: Array<{ people: P[]; score: number }> = []
  for (const [at, word] of words.entries()) {
    if (!mayBeName(word) || !isItself(words, at)) continue
    const score = scoreOfName(featuresOfName(card, words, at), WEIGHTS)
    const people = peopleAt(word)
    const known = found.find((one) => one.people.some((person) => people.includes(person)))
    if (!known) found.push({ people, score })
    else known.score = Math.max(known.score, score)
  }
  const [best, second] = [...found].sort((one, other) => other.score - one.score)
  if (!best) return undefined
  if (!second) return best.score > LEAST ? best.people : []
  const isPlain = best.score > 0 && best.score - second.score > LEAD
  return isPlain ? best.people : found.flatMap(({ people }) => people)
}
