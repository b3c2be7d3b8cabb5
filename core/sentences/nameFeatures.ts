/*
 * Describes a name in a message by short strings about the words around it, and adds up what those
 * strings weigh for a card. The strings are the keys of the weights, so a changed prefix or
 * placeholder no longer finds what was learnt for it.
 */
import { isRefused } from "./whoIsAsked"
import { type AnyWord, is, mayBeName } from "./wordKinds"

/** What is for one person, each in its own way: of "让周屿引荐陈一" an introduction is for 陈一. */
export const CARDS_FOR_ONE = ["opener", "secretary", "intro", "memo"] as const
export type CardForOne = (typeof CARDS_FOR_ONE)[number]

/**
 * Any name becomes "@", so that it doesn't matter who is called; "^" stands beyond either end of
 * the message.
 */
const textOf = (word?: AnyWord) => (mayBeName(word) ? "@" : (word?.plain ?? "^"))
const kindOf = (word?: AnyWord) => (mayBeName(word) ? "@" : (word?.kind ?? "^"))
const leads = (word: AnyWord) => mayBeName(word) || is(word, "ask", "with", "to", "about", "question", "talk")

/** What a name is known by: the words about it, and those of its clause. */
export function featuresOfName(card: CardForOne, words: readonly AnyWord[], at: number): string[] {
  const names = words.flatMap((word, place) => (mayBeName(word) ? [place] : []))
  const isBeside = (word: AnyWord) => word.clause === words[at]?.clause
  // These stay within the clause, whereas the direct neighbours below may belong to the next one.
  const [before, after] = [words.slice(0, at).filter(isBeside), words.slice(at + 1).filter(isBeside)]
  const [lead, next] = [before.findLast(leads), after.find(leads)]
  // A lone name counts as "first". Words that recur give the same feature again, and it weighs
  // each time.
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
  // Once for what the cards share, once for this card alone, as in "memo first".
  return features.flatMap((feature) => [feature, `${card} ${feature}`])
}

export type NameWeights = Readonly<Record<string, number>>
/**
 * A feature without a weight adds nothing.
 */
export const scoreOfName = (features: readonly string[], weights: NameWeights): number =>
  features.reduce((sum, feature) => sum + (weights[feature] ?? 0), 0)
